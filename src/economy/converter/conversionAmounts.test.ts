import { stepFrom, tokensFor } from './conversionAmounts'

test.each([
  [0, 5, 0],
  [3, 5, 0],
  [12, 15, 10],
  [15, 20, 10],
  [9998, 10000, 9995],
])('from %i the buttons lead to %i and %i', (amount, up, down) => {
  expect([stepFrom(amount, true), stepFrom(amount, false)]).toEqual([up, down])
})

test.each([
  [37, 0.5, 18],
  [100, 0.29, 29],
  [49, 0.02, 0],
])('%i credits at %f give %i tokens', (credits, rate, tokens) => expect(tokensFor(credits, rate)).toBe(tokens))
