/** Splits the list into pieces of `n`. This empties the list. */
export function chunkArray<T>(list: T[], n: number) {
  const pieces: T[][] = []
  while (list.length) pieces.push(list.splice(0, n))
  return pieces
}
