import { Strings } from '@/core/Strings'

/** Stands right after a prize's title; empty when there is nothing to hurry for. */
export function getTextFromQuantityStore(quantity: number) {
  if (quantity === 0 || quantity > 100) return ''
  const text = quantity === 1 ? Strings.label_quantity_store_single : Strings.label_quantity_store_multi
  return `  ${Strings.formatString(text, quantity)}`
}
