import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import type { GradientProps } from '@/platform/Gradient.types'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

interface Props extends Pick<GradientProps, 'colors' | 'start' | 'end'> {
  children?: ReactNode
}

export const fromBottomLeft = { start: { x: 0, y: 1 }, end: { x: 1, y: 0 } }
export const fromTopRight = { start: { x: 1, y: 0 }, end: { x: 0, y: 1 } }

/** Covers a card's picture and shows the state of the campaign, or of the user's entry, in the middle. */
export const Mask = (props: Props) => <Gradient {...props} style={styles.mask} />

interface TextProps {
  style: object
  isMedium?: boolean
  children: ReactNode
}

/** On a medium card texts ignore the phone's text size: larger ones would push the button out of the card. */
export const MaskText = ({ style, isMedium, children }: TextProps) => (
  <Text allowFontScaling={!isMedium} style={[style, styles.text]}>
    {children}
  </Text>
)

const styles = ScaledSheet.create({
  mask: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', justifyContent: 'center' },
  text: { marginHorizontal: '8@s', textAlign: 'center', color: Colors.white },
})
