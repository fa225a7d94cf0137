const kept: HTMLImageElement[] = []

export const preloadPicture = (picture: unknown) => {
  const image = new Image()
  image.src = (picture as { uri: string }).uri
  kept.push(image)
}
