import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Pressable, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'

export interface CustomLabelHandle {
  /** Must be called at the start of every touch, anywhere on the screen. */
  hideTooltip(): void
}

interface Props {
  ref?: Ref<CustomLabelHandle>
  title: string
  subTitle?: string
  hasTooltip?: boolean
  tooltipText?: string
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  subTitleStyle?: StyleProp<TextStyle>
}

/** The heading of an editor section, with an optional tooltip. */
export const CustomLabel = memo(function CustomLabel(props: Props) {
  const { ref, title, subTitle, hasTooltip, tooltipText, style, titleStyle, subTitleStyle } = props
  const [isOpen, setIsOpen] = useState(false)
  /** The current touch has closed the tooltip, so its press must not open it again. */
  const wasClosed = useRef(false)

  const hideTooltip = () => {
    wasClosed.current = isOpen
    setIsOpen(false)
  }
  useImperativeHandle(ref, () => ({ hideTooltip }))

  const toggleTooltip = () => {
    setIsOpen(!isOpen && !wasClosed.current)
    wasClosed.current = false
  }

  if (!title) return null
  return (
    <View style={[styles.row, style]}>
      <Text style={[FontStyle.text_book_14, styles.title, titleStyle]}>{title}</Text>
      {!!subTitle && <Text style={[FontStyle.text_light_13, styles.subTitle, subTitleStyle]}>{subTitle}</Text>}
      {hasTooltip && !!tooltipText && (
        <View>
          <GlyphButton
            name="customer-care"
            label={tooltipText}
            size={scale(20)}
            color={Colors.gray2}
            onPress={toggleTooltip}
          />
          {isOpen && <View style={styles.caret} />}
        </View>
      )}
      {isOpen && (
        <Pressable style={styles.bubble} onPress={toggleTooltip}>
          <Text style={[FontStyle.text_regular_12, styles.text]}>{tooltipText}</Text>
        </Pressable>
      )}
    </View>
  )
})

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: '8@s', zIndex: 1 },
  title: { color: Colors.gray11, marginRight: '5@s' },
  subTitle: { color: Colors.gray2, marginRight: '5@s' },
  caret: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
    borderWidth: '10@s',
    borderBottomWidth: 0,
    borderColor: 'transparent',
    borderTopColor: Colors.gray1,
  },
  bubble: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
    right: 0,
    marginBottom: '9@s',
    padding: '10@s',
    borderRadius: '5@s',
    backgroundColor: Colors.gray1,
  },
  text: { color: Colors.white },
})
