import type { EditorTagItem } from '../records'
import { withTag, withTyped } from './tags'

const textsOf = (tags: EditorTagItem[]) => tags.map(({ text }) => text)

test.each([
  ['Summer', ['summer']],
  ['Città!', ['città']],
  ['PERCHÉ', ['perch']],
  ['#food', ['food']],
  ['2024', ['2024']],
  ['!!!', []],
])('%s typed gives the tag %j', (typed, tags) => {
  expect(textsOf(withTag([], typed))).toEqual(tags)
})

test.each([
  ['Summ', [], 'Summ'],
  ['Summer ', ['summer'], ''],
  ['Summer vi', ['summer'], 'vi'], // the letters came before the field was cleared
  ['summer SUMMER beach sun m', ['summer', 'beach', 'sun'], ''],
])('“%s” in the field makes %j and leaves “%s”', (text, tags, rest) => {
  const typed = withTyped([], text)
  expect(textsOf(typed.tags)).toEqual(tags)
  expect(typed.tagsText).toBe(rest)
})

test('a tag added after one was removed has an id of its own', () => {
  const [, ...left] = withTyped([], 'a b c ').tags
  const ids = withTag(left, 'd').map(({ id }) => id)
  expect(new Set(ids).size).toBe(3)
})
