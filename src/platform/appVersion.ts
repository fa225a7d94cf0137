/** The version of the next build, shown in the stores and in the app. */
export const appVersion = '1.0.0'
