import { mentionAtEnd, TaggedUsers } from './TaggedUsers'

test.each([
  ['Hello @jo', 'jo'],
  ['mail@x', 'x'],
  ['@Jo.Doe7', 'Jo.Doe7'],
  ['Hello @jo ', null],
  ['@jo_', null],
  ['@josé', null],
  ['@', null],
  ['@jo\n', null],
])('%j ends with the mention of %j', (text, name) => {
  expect(mentionAtEnd(text)).toBe(name)
})

test('a mention is completed literally, and sent only while it is in the text', () => {
  const tagged = new TaggedUsers()
  expect(tagged.complete('I joke @jo', 'Jo.Doe', 7)).toBe('I joke @Jo.Doe ')
  expect(tagged.complete('@Jo.Doe and @jo', 'Jo.Doe', 7)).toBe('@Jo.Doe and @Jo.Doe ')
  expect(tagged.complete('@x', '$& "$1"', 8)).toBe('@$& "$1" ')
  expect(tagged.complete('no mention ', 'late', 9)).toBe('no mention ')

  const text = 'Hi @Jo.Doe and @$& "$1"'
  expect(tagged.idsIn(text)).toEqual([7, 8])
  expect(JSON.parse(tagged.jsonFor(text))).toEqual([
    { id: 7, name: '@Jo.Doe' },
    { id: 8, name: '@$& "$1"' },
  ])
  expect(tagged.jsonFor('Hi @jo.doe')).toBe('[]')

  expect(tagged.answer('ann', 5)).toBe('@ann ')
  expect(tagged.idsIn(`${text} @ann`)).toEqual([5])
  expect(tagged.idsIn('@anna')).toEqual([])
  expect(tagged.idsIn('@anna, and you, @ann.')).toEqual([5])
})
