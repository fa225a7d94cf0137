import { cutAtHashtags } from './PhotoDescription'

test.each<[string, string[], string[]]>([
  ['At dawn #GOLDENHOUR, again', ['#goldenhour'], ['At dawn ', '#goldenhour', ', again']],
  ['#sun #sunrise #sun', ['#sun', '#sunrise'], ['', '#sun', ' ', '#sun', 'rise ', '#sun', '']],
  ['#sunrise', ['#sunrise', '#sun'], ['', '#sunrise', '']],
  ['İstanbul #a+b', ['#A+B'], ['İstanbul ', '#A+B', '']],
  ['One\nline #sun', ['', '#sun'], ['One line #sun']],
  ['No <b>tags</b>', [], ['No <b>tags</b>']],
])('the caption "%s" with the hashtags %j', (caption, hashtags, pieces) =>
  expect(cutAtHashtags(caption, hashtags)).toEqual(pieces),
)
