import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  backgroundColor?: string
  size?: 'small' | 'rounded'
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export const Badge = ({ backgroundColor, size, style, children }: Props) => (
  <View style={[styles.badge, { backgroundColor }, size && styles[size], style]}>{children}</View>
)

const styles = ScaledSheet.create({
  badge: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '15@s',
    paddingHorizontal: '10@s',
    paddingVertical: '5@s',
  },
  small: { paddingVertical: '2@s' },
  rounded: { paddingHorizontal: '3@s', paddingVertical: '3@s', borderRadius: '32@s' },
})
