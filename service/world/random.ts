/** Random numbers that are the same in every run, so that tests can rely on the demo world. */
export function seededRandom(seed: number) {
  let state = seed
  const next = () => {
    state = (state * 1664525 + 1013904223) % 4294967296
    return state / 4294967296
  }
  return {
    between: (low: number, high: number) => low + Math.floor(next() * (high - low + 1)),
    oneOf: <Item>(items: readonly Item[]): Item => items[Math.floor(next() * items.length)] as Item,
  }
}
