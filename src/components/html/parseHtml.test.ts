import { parseHtml } from './parseHtml'
import { truncateHtml } from './truncateHtml'

type Blocks = ReturnType<typeof parseHtml>

/** One line per block, with its formats written like Markdown. */
const outline = (blocks: Blocks) =>
  blocks.map(({ format: { depth = 0 }, runs, picture, marker }) => {
    const texts = runs?.map(({ text, format: { bold, italic, underline, struck, link } }) => {
      const marks = `${bold ? '*' : ''}${italic ? '/' : ''}${underline ? '_' : ''}${struck ? '~' : ''}`
      const marked = marks + text + [...marks].reverse().join('')
      return link ? `[${marked}](${link.href})` : marked
    })
    const content = texts?.join('') ?? (picture ? `<${picture.uri}>` : '----')
    return '  '.repeat(depth) + (marker ? `${marker} ` : '') + content
  })

test.each<[string, string, string[]]>([
  ['nothing', '', []],
  [
    'unclosed and crossed tags',
    '<p>One <b>bold <i>both</b> plain<p>Two</div></p>',
    ['One *bold **/both/* plain', 'Two'],
  ],
  ['blanks', ' <p> One\n\t <b> two </b> <u>three</u>\n</p>\n ', ['One *two *_three_']],
  [
    'line breaks',
    '<p>One <br> two<br></p><p><br></p><p>&nbsp;</p><p></p>Three',
    ['One\ntwo', '\u00a0', '\u00a0', 'Three'],
  ],
  ['entities', 'Salt &amp; pepper &euro;5 &#128522; &lt;b&gt; &nope; R&D', ['Salt & pepper €5 😊 <b> &nope; R&D']],
  ['typed as it stands', 'One < two\r\n\r\nI <3 it --- really\n', ['One < two\n\nI <3 it --- really']],
  [
    'nested lists, also as old editors nest them',
    '<ul><li>a<ol start="9"><li>b</li><li><p>c</p><p>d</p></ol></li><ul><li>e</ul></ul><li>f',
    ['  • a', '    9. b', '    10. c', '    d', '    • e', '  • f'],
  ],
  [
    'a word processor’s remains',
    '<!--[if mso]><xml>x</xml><![endif]--><style>p { color: red }</style><p class=MsoNormal><o:p>Hi</o:p></p><?xml a?>',
    ['Hi'],
  ],
  [
    'inline styles',
    '<b style="font-weight:normal"><span style="FONT-WEIGHT: 700; color: white">a</span> b ' +
      '<span style="text-decoration: line-through; font-style:italic">c</span></b>',
    ['*a* b /~c~/'],
  ],
  [
    'what would run',
    'Hi<script>alert(1)</script><img src=x onerror=alert(1)><iframe src="https://x.example">no</iframe>' +
      '<svg><text>no</text></svg><b onclick="alert(1)">!</b><constructor>?</constructor>',
    ['Hi', '*!*?'],
  ],
  [
    'links',
    '<a href=" https://x.example ">a</a><a href="mailto:b@x.example">b</a><a href="/tournament/7">c</a>' +
      '<a href="javascript:alert(1)">d</a><a href="tel:1">e</a><a href="/home">f</a><a>g</a>',
    ['[a](https://x.example)[b](mailto:b@x.example)[c](/tournament/7)defg'],
  ],
  [
    'pictures',
    'a <img src="//x.example/1.png"> b <img src="data:image/png;base64,AA"><hr>',
    ['a', '<https://x.example/1.png>', 'b', '----'],
  ],
])('%s', (_, html, lines) => expect(outline(parseHtml(html))).toEqual(lines))

test('blocks are grouped by table row and cell, and a table inside a cell only adds its text', () => {
  const blocks = parseHtml('<table><tr><td>a<td><table><tr><td>b<td>c</table></td></tr><tr><td>d</table>e')
  const rows = [...new Set(blocks.map(({ format }) => format.row))]
  const cells = [...new Set(blocks.map(({ format }) => format.cell))]
  expect(blocks.map(({ format }) => [rows.indexOf(format.row), cells.indexOf(format.cell)])).toEqual([
    [0, 0],
    [0, 1],
    [0, 1],
    [1, 2],
    [2, 3],
  ])
})

test('deeply nested HTML can be parsed', () => {
  expect(parseHtml(`${'<div><ul><li>'.repeat(20_000)}deep`)).toHaveLength(1)
})

test.each<[string, string, number, string[], boolean]>([
  ['one that is short enough', '<p>Hello</p><p><br></p>', 5, ['Hello', '\u00a0'], false],
  ['one that is too long', '<p>Hello, <b>dear</b> you</p><p>Bye</p>', 9, ['Hello, *de…*'], true],
  ['between words', '<p>Hello <b>you</b></p>', 6, ['Hello…'], true],
  ['between paragraphs', '<p>Hello</p><img src="https://x.example/1"><p>you</p>', 5, ['Hello…'], true],
  ['white space and markup', '<ul>\n  <li>a   b</li>\n  <li>\n c</li></ul>', 4, ['  • a b', '  • c'], false],
  ['dashes', 'a --- b', 7, ['a --- b'], false],
  ['families, flags, skins, keys', '👨‍👩‍👧‍👦🇮🇹🇪🇸👍🏽1️⃣🏴󠁧󠁢󠁷󠁬󠁳󠁿!', 6, ['👨‍👩‍👧‍👦🇮🇹🇪🇸👍🏽1️⃣🏴󠁧󠁢󠁷󠁬󠁳󠁿…'], true],
  ['a family in entities', '&#x1F468;&#x200D;&#x1F467;&#128077;!', 2, ['👨‍👧👍…'], true],
  ['accents and syllables', 'e\u0301\u1112\u1161\u11abनि!', 3, ['e\u0301\u1112\u1161\u11abनि…'], true],
])('cut: %s', (_, html, length, lines, isCut) => {
  const short = truncateHtml(html, length, '…')
  expect([outline(short.html), short.isCut]).toEqual([lines, isCut])
})
