import { Colors } from '@/theme/Colors'
import { shadeColor } from '@/theme/shadeColor'
import type { StoreEntryRecord } from '../records'

/** The colours of a prize's card; paler if the prize isn't available. */
export function cardColorsOf({ card_color: card, available }: StoreEntryRecord) {
  const shade = (color: string) => (available ? color : shadeColor(color, 0.4))
  const gradient: [string, string] =
    card?.start_color && card.end_color
      ? [shade(card.start_color), shade(card.end_color)]
      : [Colors.gray2, Colors.gray2]
  return { gradient, icon: shade(card?.icon_color ?? Colors.red), text: card?.text_color ?? Colors.white }
}
