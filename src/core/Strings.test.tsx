import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Strings } from '@/core/Strings'
import { en, type Texts } from '@/core/texts/en'
import { es } from '@/core/texts/es'
import { it as italian } from '@/core/texts/it'

test.each([
  [['it-CH', 'en-US'], italian],
  [['es-MX'], es],
  [['IT'], italian],
  [['en-GB', 'it-IT'], en],
  [['fr-FR', 'it-IT'], en],
  [[], en],
])('a phone set to %j reads its texts in the right language', (tags, table) => {
  jest.isolateModules(() => {
    jest.doMock('expo-localization', () => ({
      getLocales: () => tags.map((languageTag) => ({ languageTag, regionCode: null })),
    }))
    const { Strings: chosen } = require('@/core/Strings') as typeof import('@/core/Strings')
    expect(chosen.label_camera).toBe(table.label_camera)
  })
})

test.each([
  [['{0} of {1}', 3, 'ten'], '3 of ten'],
  [['{0} costs {1}', '{1}', 0.5], '{1} costs 0.5'],
  [['No placeholder', 'ignored'], 'No placeholder'],
  [['No value', ...[]], 'No value'],
] as [[string, ...(string | number)[]], string][])('%j are filled in', (args, expected) => {
  expect(Strings.formatString(...args)).toBe(expected)
})

test('styled runs stand in their places', async () => {
  await render(
    <Text testID="line">
      {Strings.formatString('Read {0} and {1}, {2} times', <Text>the terms</Text>, <Text>our policy</Text>, 2)}
    </Text>,
  )
  expect(screen.getByTestId('line')).toHaveTextContent('Read the terms and our policy, 2 times')
})

test('an unknown key has no text', () => {
  expect(Strings.find('message_is_not_adult_store')).toBe(Strings.message_is_not_adult_store)
  expect(Strings.find('message_unheard_of')).toBeUndefined()
  expect(Strings.find('toString')).toBeUndefined()
})

const keys = Object.keys(en) as (keyof Texts)[]

test.each([
  ['Italian', italian],
  ['Spanish', es],
])('%s texts take the same values and join their neighbours like the English ones', (_, table) => {
  // Screens put some texts together, so blanks and line breaks at either end count.
  const shape = (text: string) => [
    text.match(/\{\d\}|<a href=|<\/a>/g),
    text.match(/^\s*/)?.[0],
    text.match(/\s*$/)?.[0],
  ]
  const shapes = (texts: Texts) => Object.fromEntries(keys.map((key) => [key, shape(texts[key])]))
  expect(shapes(table)).toEqual(shapes(en))
})

test.each([
  ['English', en],
  ['Italian', italian],
  ['Spanish', es],
])('the words that screens print in bold occur in their %s sentences', (_, table) => {
  for (const key of keys) {
    const sentence = key.match(/^(label_tiktok_reminder_text_\d)_bold/)?.[1] as keyof Texts | undefined
    if (sentence) expect(table[sentence].toLowerCase()).toContain(table[key].toLowerCase())
  }
})
