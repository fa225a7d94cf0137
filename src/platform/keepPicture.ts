/** Has a picture of the app at hand for a moment without connection; on a phone they all are. */
export const keepPicture = (_picture: unknown) => {}
