/**
 * The language of the app's texts for a user who prefers these tags. It has to do without the rest of the app: the page
 * calls it before that is there, see `scripts/build.ts`.
 */
export const textLanguage = ([first = '']: readonly string[]) =>
  (['it', 'es'] as const).find((language) => first.toLowerCase().startsWith(language)) ?? 'en'
