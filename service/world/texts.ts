/** A text in the app's languages. */
export type Text = Record<'en' | 'it' | 'es', string>

/** The text in the language that a request asks for, "es-MX"; English for any other. */
export function inLanguage(text: Text, locale = '') {
  const language = locale.slice(0, 2)
  return language === 'it' || language === 'es' ? text[language] : text.en
}
