import { getTextFromQuantityStore } from './quantityText'

test.each([
  [0, ''],
  [1, '  Only 1 left!'],
  [100, '  Only 100 left!'],
  [101, ''],
])('a prize of which %i are left says "%s"', (quantity, text) => expect(getTextFromQuantityStore(quantity)).toBe(text))
