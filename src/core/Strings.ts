import { createElement, Fragment, type ReactElement, type ReactNode } from 'react'
import { chosenTexts } from '@/core/texts/chosenTexts'
import { shared } from '@/core/texts/shared'
import { textLanguage } from '@/core/texts/textLanguage'
import { device } from '@/platform/device'

const texts = { ...shared(textLanguage(device.locales)), ...chosenTexts() }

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
  find: (key: string): string | undefined => (Object.hasOwn(texts, key) ? texts[key as keyof typeof texts] : undefined),
}
