/** In the browser there is always a window. */
export { Fragment as MeasuredWindow } from 'react'
