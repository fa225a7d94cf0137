/** For what lies on a list: a mouse's wheel scrolls the list there, too. Phones have none. */
export const wheelThrough = {}
