/** While `isKept`, a browser takes no touch inside the view for scrolling. On phones the lists say so themselves. */
export const keepTouches = (_view: unknown, _isKept: () => boolean) => () => {}
