import { pathSegment } from './pathSegment'

test('a value stays one segment of the path', () => {
  expect([12, 'a/b?c#d', 'più sole', '...'].map(pathSegment)).toEqual(['12', 'a%2Fb%3Fc%23d', 'pi%C3%B9%20sole', '...'])
  for (const value of ['', '.', '..']) expect(() => pathSegment(value)).toThrow()
})
