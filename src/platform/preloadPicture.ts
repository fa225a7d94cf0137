/** Preloads one of the app's own pictures, to show it without a connection. Phones have them all on the device. */
export const preloadPicture = (_picture: unknown) => {}
