import { flagOf, numberOf, recordOf, recordsOf, textOf, textsOf, withFlags } from './read'

test('each field has the right type, or is absent', () => {
  const readers = { name: textOf, likes: numberOf, tags: textsOf, photos: recordsOf }
  const read = (value: unknown) => recordOf(value, readers)
  expect(read({ id: 7, name: 'Ann', likes: '3', tags: ['a', 5], photos: [{ id: 1 }, null] })).toEqual({
    id: 7,
    name: 'Ann',
    likes: 3,
    tags: ['a'],
    photos: [{ id: 1 }],
  })
  const nothing = { tags: [], photos: [] }
  for (const odd of [null, 'text', [1], { name: {}, likes: 'many', tags: null, photos: {} }])
    expect(read(odd)).toEqual(nothing)
})

test.each([
  [0, false],
  ['0', false],
  ['false', false],
  [1, true],
  ['1', true],
  [null, undefined],
])('%p as a flag', (sent, flag) => {
  expect(flagOf(sent)).toBe(flag)
  expect(withFlags({ isHide: sent })).toEqual({ isHide: !!flag })
})
