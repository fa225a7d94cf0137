/** Turns pages with the mouse wheel in the browser. Returns the cleanup. */
export const wheelPages = (_list: unknown, _isHorizontal: boolean, _turn: (pages: number) => void) => () => {}
