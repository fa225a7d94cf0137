/**
 * The language of the app's texts, from the user's preferred language tags. Import nothing here: the page calls this
 * function before the app has loaded, see `scripts/build.ts`.
 */
export const textLanguage = ([first = '']: readonly string[]) =>
  (['it', 'es'] as const).find((language) => first.toLowerCase().startsWith(language)) ?? 'en'
