import { memo } from 'react'
import { Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { Strings } from '@/core/Strings'
import { getTextFromQuantityStore } from '@/economy/store/quantityText'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import type { EconomyScenes } from '../scenes'
import { Pattern } from './Pattern'

type Prize = EconomyScenes['storeDetails']

interface Props
  extends Pick<Prize, 'colors' | 'patternImage' | 'categoryText' | 'nameText' | 'available' | 'totalQuantity'> {
  /** The name of the chosen price. */
  priceName: string | undefined
  onClose: () => void
}

export const PrizeHeader = memo(function PrizeHeader({ colors, priceName, ...prize }: Props) {
  const left = getTextFromQuantityStore(prize.totalQuantity)
  return (
    <Gradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={StoreStyle.detailHeaderGradient}>
      {!prize.available && <View style={StoreStyle.grayOverlay} />}
      <Pattern uri={prize.patternImage} />
      <Text style={[FontStyle.text_medium_10, StoreStyle.detailsCategory]}>{prize.categoryText.toUpperCase()}</Text>
      {!!left && <Text style={[FontStyle.text_medium_10, StoreStyle.detailsCategory]}>{left.trim()}</Text>}
      <Text numberOfLines={1} style={[FontStyle.text_bold_19, StoreStyle.detailsName]}>
        {prize.nameText}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[FontStyle.text_regular_43, StoreStyle.detailsPriceEuro]}>
        {priceName || Strings.label_come_back_soon}
      </Text>
      <GlyphButton
        name="exit"
        size={scale(20)}
        color={Colors.white}
        onPress={prize.onClose}
        style={StoreStyle.containerDetailsClose}
      />
    </Gradient>
  )
})
