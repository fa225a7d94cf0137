import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { AccountSectionStyle as looks } from '@/theme/sheets/AccountSectionStyle'

interface Props {
  title: string
  /** Shown right after the title, such as a help button. */
  besideTitle?: ReactNode
  helpText?: string
  helpColor?: string
  /** Makes the whole row a button with an arrow at its end. */
  onPress?: () => void
  /** Shown at the row's end, such as a switch. */
  children?: ReactNode
}

export function SettingsRow({ title, besideTitle, helpText, helpColor, onPress, children }: Props) {
  const content = (
    <>
      <View style={styles.texts}>
        <View style={looks.containerFlexDirectionRow}>
          <Text style={[FontStyle.text_regular_14_lh20, styles.title]}>{title}</Text>
          {besideTitle}
        </View>
        {!!helpText && (
          <Text style={[FontStyle.text_regular_12, looks.containerTextHelp, !!helpColor && { color: helpColor }]}>
            {helpText}
          </Text>
        )}
      </View>
      {children}
      {onPress && <Icon name="forward" size={scale(20)} color={Colors.black} />}
    </>
  )
  if (!onPress) return <View style={styles.row}>{content}</View>
  return (
    <TouchableWithoutFeedbackDebounced style={styles.row} onPress={onPress}>
      {content}
    </TouchableWithoutFeedbackDebounced>
  )
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '12@s', paddingVertical: '9@s' },
  texts: { flex: 1, gap: '8@s' },
  title: { flexShrink: 1 },
})
