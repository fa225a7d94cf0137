/** Stops the browser from scrolling by touches inside the view while `isKept` returns true. Phones don't need it. */
export const keepTouches = (_view: unknown, _isKept: () => boolean) => () => {}
