/** Props for a view that covers a part of a list: the mouse wheel then scrolls the list there, too. */
export const wheelThrough = {}
