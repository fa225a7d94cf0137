import { createElement, Fragment, type ReactElement, type ReactNode } from 'react'
import { deviceLocale } from '@/core/deviceFacts'
import type { Texts } from '@/core/texts/en'

// All three are in the bundle, since texts are read synchronously from the first import on; only the chosen one is
// evaluated. The two others cost some 35 KB gzipped.
const tables = {
  en: (): Texts => (require('./texts/en') as typeof import('./texts/en')).en,
  it: () => (require('./texts/it') as typeof import('./texts/it')).it,
  es: () => (require('./texts/es') as typeof import('./texts/es')).es,
}

const texts = tables[deviceLocale === 'it' || deviceLocale === 'es' ? deviceLocale : 'en']()

type Plain = string | number

/**
 * The template with "{0}" to "{3}" replaced by the values. With an element among them (a styled run, an icon) the
 * result is a sequence to be put inside one `Text`.
 */
function formatString(template: string, ...values: Plain[]): string
function formatString(template: string, ...values: (Plain | ReactElement)[]): ReactNode[]
function formatString(template: string, ...values: (Plain | ReactElement)[]): string | ReactNode[] {
  // Splitting by a group leaves the placeholders' numbers at the odd places.
  const parts = template.split(/\{([0-3])\}/).map((part, i) => {
    const value = i % 2 ? (values[Number(part)] ?? '') : part
    return typeof value === 'object' ? createElement(Fragment, { key: i }, value) : value
  })
  return values.some((value) => typeof value === 'object') ? parts : parts.join('')
}

export const Strings = {
  ...texts,
  formatString,
  /** The text of a key made at run time, such as one from the service's error keys. */
  find: (key: string): string | undefined => (Object.hasOwn(texts, key) ? texts[key as keyof Texts] : undefined),
}
