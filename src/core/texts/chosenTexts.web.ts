import type { Texts } from '@/core/texts/en'
import { textLanguage } from '@/core/texts/textLanguage'
import { device } from '@/platform/device'

const RETRY_MS = 2000

// Each language is a separate script. The page has already requested the right one: see `scripts/build.ts`.
const tables = {
  en: (): Promise<Texts> => import('@/core/texts/en').then(({ en }) => en),
  it: () => import('@/core/texts/it').then(({ it }) => it),
  es: () => import('@/core/texts/es').then(({ es }) => es),
}

let texts: Texts | null = null

export function chosenTexts() {
  if (!texts) throw new Error('A text is read before the texts are there')
  return texts
}

/** Calls back when the texts have loaded. Import modules that read texts in `begin`, not before. */
export async function whenTextsAreLoaded(begin: () => void) {
  while (!texts) {
    try {
      texts = await tables[textLanguage(device.locales)]()
    } catch (error) {
      console.warn(error)
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS)) // the connection may come back
    }
  }
  queueMicrotask(begin) // an error in `begin` must be reported, not reject this promise
}
