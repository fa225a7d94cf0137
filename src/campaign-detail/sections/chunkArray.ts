/** Takes the list apart into pieces of `n`. */
export function chunkArray<T>(list: T[], n: number) {
  const pieces: T[][] = []
  while (list.length) pieces.push(list.splice(0, n))
  return pieces
}
