/** Turns pages with a mouse's wheel, until the returned function is called. Phones have none. */
export const wheelPages = (_list: unknown, _isHorizontal: boolean, _turn: (pages: number) => void) => () => {}
