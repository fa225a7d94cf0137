import { formatMinAmount, readAmount } from './typedAmount'

test.each([
  ['05', 0, 250, 5],
  ['12.7', 1, 250, 12],
  ['900', 90, 250.75, 250],
  ['7', 0, 0, 0],
  ['0', 25, 250, 1],
  ['0', 0, 250, 0],
  ['-3', 0, 250, 0],
  ['', 25, 250, 0],
  ['x5', 25, 250, null],
])('%j after %i, of at most %f, is %j', (text, before, most, amount) => {
  expect(readAmount(text, before, most)).toBe(amount)
})

test.each([
  [12.3456, '12.34'],
  [2.5, '2.5'],
  [100, '100'],
])('a minimum of %f reads %s', (value, text) => expect(formatMinAmount(value)).toBe(text))
