/** Numbers that look random and are the same in every run, so that tests meet the world they expect. */
export function chance(seed: number) {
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
