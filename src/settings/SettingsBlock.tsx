import type { ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle, View } from 'react-native'
import { FontStyle } from '@/theme/FontStyle'
import { AccountSectionStyle as looks } from '@/theme/sheets/AccountSectionStyle'

interface Props {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  /** Adds a thin line below the block. */
  hasLine?: boolean
  children: ReactNode
}

/** A group of settings rows with a title. */
export const SettingsBlock = ({ title, titleStyle = FontStyle.text_book_14_l18, hasLine, children }: Props) => (
  <View style={[looks.containerBox, !title && looks.containerNoMarginTop, hasLine && looks.containerBorderBottom]}>
    {!!title && (
      <Text role="heading" style={[titleStyle, looks.containerBoxTitleText]}>
        {title}
      </Text>
    )}
    {children}
  </View>
)
