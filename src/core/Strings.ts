import { createElement, Fragment, type ReactElement, type ReactNode } from 'react'
import { chosenTexts } from '@/core/texts/chosenTexts'
import { shared } from '@/core/texts/shared'
import { textLanguage } from '@/core/texts/textLanguage'
import { device } from '@/platform/device'

const texts = { ...shared(textLanguage(device.locales)), ...chosenTexts() }

type Plain = string | number

/**
 * Replaces "{0}" to "{3}" in the template by the values. If one of them is an element (a styled text, an icon), the
 * result is a list to render inside one `Text`.
 */
function formatString(template: string, ...values: Plain[]): string
function formatString(template: string, ...values: (Plain | ReactElement)[]): ReactNode[]
function formatString(template: string, ...values: (Plain | ReactElement)[]): string | ReactNode[] {
  // `split` also returns what the group matches: the placeholders' numbers, at the odd indices.
  const parts = template.split(/\{([0-3])\}/).map((part, i) => {
    const value = i % 2 ? (values[Number(part)] ?? '') : part
    return typeof value === 'object' ? createElement(Fragment, { key: i }, value) : value
  })
  return values.some((value) => typeof value === 'object') ? parts : parts.join('')
}

export const Strings = {
  ...texts,
  formatString,
  /** The text of a key that is only known at run time, such as an error key of the service. */
  find: (key: string): string | undefined => (Object.hasOwn(texts, key) ? texts[key as keyof typeof texts] : undefined),
}
