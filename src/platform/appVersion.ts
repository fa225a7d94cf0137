/** Of the next build, as the stores and the app itself show it. */
export const appVersion = '1.0.0'
