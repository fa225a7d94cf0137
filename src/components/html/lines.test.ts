import { plainText } from './lines'

test.each([
  [
    'paragraphs and breaks',
    '<p>One <b>two</b><br>three</p><p><br></p><p>four&nbsp;five</p>',
    'One two\nthree\n \nfour five',
  ],
  [
    'a list, a link and a picture',
    '<ol><li>a<li><a href="https://x.example">b</a></ol><img src="//x.example/1">',
    '1. a\n2. b',
  ],
  ['no markup', 'R&D\n\n<3', 'R&D\n\n<3'],
])('what is copied of %s', (_, html, text) => expect(plainText(html)).toBe(text))
