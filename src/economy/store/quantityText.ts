import { Strings } from '@/core/Strings'

/** The text "Only … left!" after a prize's category. Empty if none or more than 100 are left. */
export function getTextFromQuantityStore(quantity: number) {
  if (quantity === 0 || quantity > 100) return ''
  const text = quantity === 1 ? Strings.label_quantity_store_single : Strings.label_quantity_store_multi
  return `  ${Strings.formatString(text, quantity)}`
}
