import type { Texts } from '@/core/texts/en'
import { textLanguage } from '@/core/texts/textLanguage'
import { device } from '@/platform/device'

// All three languages are in the bundle; only the chosen one is evaluated.
const tables = {
  en: (): Texts => (require('@/core/texts/en') as typeof import('@/core/texts/en')).en,
  it: () => (require('@/core/texts/it') as typeof import('@/core/texts/it')).it,
  es: () => (require('@/core/texts/es') as typeof import('@/core/texts/es')).es,
}

/** The texts in the user's language. */
export const chosenTexts = tables[textLanguage(device.locales)]

/** Calls back at once: the system needs the app's root as soon as the bundle has run. */
export const whenTextsAreLoaded = (begin: () => void) => begin()
