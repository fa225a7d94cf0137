/** In the browser, the navigators hide scenes themselves. */
export { Fragment as HiddenScenes } from 'react'
