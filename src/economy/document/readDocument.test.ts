import { Colors } from '@/theme/Colors'
import { type DocumentBlock, readDocument } from './readDocument'

const GREY = Colors.gray1

/** A paragraph as "text|face|colour|size" for each run, a picture as its address. */
const show = (block: DocumentBlock) =>
  'picture' in block
    ? block.picture.uri
    : block.runs.map(({ text, face, color, size, isUnderlined, link }) =>
        [text, face, color === GREY ? 'grey' : color, size, isUnderlined && 'underlined', link]
          .filter(Boolean)
          .join('|'),
      )

const read = (json: unknown) => readDocument(json, { color: GREY, size: 16 }).map(show)
const black = Colors.black

test.each([
  [
    'strong text is black, text nested in it is not',
    [{ type: 'strong', content: ['a', { type: 'span', content: 'b' }] }],
    [[`a|medium|${black}|16`, 'b|book|grey|16']],
  ],
  [
    'a colour and a size apply to all nested nodes',
    [
      {
        type: 'View',
        color: 'red',
        font: 20,
        content: [
          { type: 'strong', content: ['a'] },
          { type: 'Text', font: 9, content: ['b'] },
        ],
      },
    ],
    [['a|medium|red|20'], ['b|book|red|9']],
  ],
  [
    'a numbered list counts all its children',
    [{ type: 'ol', content: [{ type: 'li', content: ['a'] }, { type: 'br' }, { type: 'li' }] }],
    [
      ['1.  |bold|grey|16', 'a|book|grey|16', '\n\n|book|grey|16'],
      ['\n|book|grey|16'],
      ['3.  |bold|grey|16', '\n\n|book|grey|16'],
    ],
  ],
  [
    'an item outside of a list has a dash',
    [{ type: 'li', content: null }],
    [['-  |bold|grey|16', '\n\n|book|grey|16']],
  ],
  [
    'a link applies to all nested nodes',
    [{ type: 'link', link: 'https://a.test', content: [{ type: 'italic', content: ['a'] }] }],
    [['a|italic|grey|16|underlined|https://a.test']],
  ],
  [
    'a picture splits the text around it',
    [{ type: 'Text', content: ['a', { type: 'img', src: 'p' }, 'b'] }],
    [['a|book|grey|16'], 'p', ['b|book|grey|16']],
  ],
  [
    'nodes of an unknown type are left out',
    [{ type: 'table', content: ['a'] }, { content: ['b'] }, { type: 'constructor', content: ['c'] }, null, 7, 'd'],
    [['d|book|grey|16']],
  ],
])('%s', (_rule, content, blocks) => {
  expect(read({ content })).toEqual(blocks)
  expect(read(JSON.stringify({ content }))).toEqual(blocks)
})

test.each([[null], ['null'], [{}], [{ content: [] }], [{ content: 'text' }], [7]])('%j shows nothing', (json) =>
  expect(read(json)).toEqual([]),
)

test('text that isn’t JSON is shown as plain text', () => expect(read('Ask us.')).toEqual([['Ask us.|book|grey|16']]))
