const languages = ['en', 'it', 'es'] as const

export type Language = (typeof languages)[number]

/** The app's language for a locale such as "es-MX"; English if the app doesn't have it. */
export const languageOf = (locale = ''): Language =>
  languages.find((language) => locale.toLowerCase().startsWith(language)) ?? 'en'

// These characters enclose and separate the versions of a text. No keyboard can type them.
const [START, NEXT, END] = ['\u{E000}', '\u{E001}', '\u{E002}']
const VERSIONS = new RegExp(`${START}([^${START}${END}]*)${END}`, 'g')

/** Combines a text for each language into one text, see `localized`. */
export const inEach = (write: (language: Language) => string) => `${START}${languages.map(write).join(NEXT)}${END}`

/**
 * A text in all of the app's languages. The user's language is chosen when the answer is sent, like `{service}`.
 * The values replace "{0}", "{1}" …
 */
export function localized(en: string, it: string, es: string, ...values: (string | number)[]) {
  const texts = { en, it, es }
  return inEach((language) =>
    values.reduce<string>((text, value, index) => text.replaceAll(`{${index}}`, () => String(value)), texts[language]),
  )
}

/** The text in one language. */
export function inLanguage(text: string, language: Language): string {
  const chosen = text.replace(VERSIONS, (_, all: string) => all.split(NEXT)[languages.indexOf(language)] ?? '')
  return chosen === text ? text : inLanguage(chosen, language) // a value may be localized, too
}

/** Converts a user's text to HTML: its own markup is escaped, and the names of mentioned people are bold. */
export function asHtml(text: string, taggedUsers = '[]') {
  const names = (JSON.parse(taggedUsers) as { name: string }[]).map(({ name }) => name)
  const escaped = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')
  const marked = names.reduce((html, name) => html.replaceAll(name, () => `<b>${name}</b>`), escaped)
  return `<p>${marked.replaceAll('\n', '<br>')}</p>`
}
