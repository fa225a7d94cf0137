/** A text in the app's languages. */
export type Text = Record<'en' | 'it' | 'es', string>

/** The text in the language that a request asks for, "es-MX"; English for any other. */
export function inLanguage(text: Text, locale = '') {
  const language = locale.slice(0, 2)
  return language === 'it' || language === 'es' ? text[language] : text.en
}

/** A user's text as it is stored: nothing of it is markup, and the names of mentioned people stand out. */
export function asHtml(text: string, taggedUsers = '[]') {
  const names = (JSON.parse(taggedUsers) as { name: string }[]).map(({ name }) => name)
  const escaped = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')
  const marked = names.reduce((html, name) => html.replaceAll(name, () => `<b>${name}</b>`), escaped)
  return `<p>${marked.replaceAll('\n', '<br>')}</p>`
}
