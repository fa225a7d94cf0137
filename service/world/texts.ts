const languages = ['en', 'it', 'es'] as const

export type Language = (typeof languages)[number]

/** The language of a locale, "es-MX"; English for any other. */
export const languageOf = (locale = ''): Language =>
  languages.find((language) => locale.toLowerCase().startsWith(language)) ?? 'en'

// Around and between the versions of a text. Nobody's keyboard writes them.
const [START, NEXT, END] = ['\u{E000}', '\u{E001}', '\u{E002}']
const VERSIONS = new RegExp(`${START}([^${START}${END}]*)${END}`, 'g')

/** A text of its own for each language, as one text: see `localized`. */
export const inEach = (write: (language: Language) => string) => `${START}${languages.map(write).join(NEXT)}${END}`

/**
 * What the service says, in all of the app's languages at once: the reader's is chosen when an answer leaves, like
 * `{service}`. The values stand for "{0}", "{1}" …
 */
export function localized(en: string, it: string, es: string, ...values: (string | number)[]) {
  const texts = { en, it, es }
  return inEach((language) =>
    values.reduce<string>((text, value, index) => text.replaceAll(`{${index}}`, () => String(value)), texts[language]),
  )
}

/** The text as somebody reads it. */
export function inLanguage(text: string, language: Language): string {
  const chosen = text.replace(VERSIONS, (_, all: string) => all.split(NEXT)[languages.indexOf(language)] ?? '')
  return chosen === text ? text : inLanguage(chosen, language) // a value may have versions of its own
}

/** A user's text as it is stored: nothing of it is markup, and the names of mentioned people stand out. */
export function asHtml(text: string, taggedUsers = '[]') {
  const names = (JSON.parse(taggedUsers) as { name: string }[]).map(({ name }) => name)
  const escaped = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')
  const marked = names.reduce((html, name) => html.replaceAll(name, () => `<b>${name}</b>`), escaped)
  return `<p>${marked.replaceAll('\n', '<br>')}</p>`
}
