import { type ReactNode, useState } from 'react'
import { Image, type ImageSourcePropType, Pressable, Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import type { PopupOptions } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { StockIcon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { Popup } from './Popup'

export interface ModalNoLongerDisplayOptions extends PopupOptions {
  title?: string
  message?: string
  imageSource?: ImageSourcePropType | false
  /** Shown below the message. */
  customContent?: () => ReactNode
  /** Called at once when the box is checked or unchecked, even if the user then cancels. */
  checkBoxAction?: (state: boolean) => void
  /** Despite its name, this only shows a line above the buttons. */
  noRenderContent?: boolean
  /** Called after the popup has closed. */
  onConfirm?: () => void
}

/** A notice with a "don't show again" box. The caller must save the user's choice. */
export function ModalNoLongerDisplay(props: ModalNoLongerDisplayOptions & SceneProps) {
  const { title, message, imageSource, customContent, checkBoxAction, noRenderContent } = props
  const [checked, setChecked] = useState(false)

  const toggle = () => {
    setChecked(!checked)
    checkBoxAction?.(!checked)
  }

  return (
    <Popup {...props} lineAboveButtons={!!noRenderContent}>
      <View style={styles.content}>
        {!!imageSource && <Image source={imageSource} style={styles.image} />}
        <Text style={[FontStyle.text_medium_17, styles.text]}>{title}</Text>
        {!!message && <Text style={[FontStyle.text_regular_13_lh18_ls08, styles.text]}>{message}</Text>}
        {customContent?.()}
        <Pressable
          accessibilityRole="checkbox"
          aria-checked={checked}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          onPress={toggle}
        >
          <View style={[styles.box, checked && styles.ticked]}>
            {checked && <StockIcon name="check" size={scale(13)} color={Colors.blue} />}
          </View>
          <Text style={[FontStyle.text_normal_14_ls16, styles.label]}>{Strings.label_no_longer_display_message}</Text>
        </Pressable>
      </View>
    </Popup>
  )
}

const styles = ScaledSheet.create({
  content: { width: '100%', alignItems: 'center', paddingHorizontal: '25@s' },
  image: { width: '105@s', height: '105@s' },
  text: { textAlign: 'center', marginBottom: '8@s' },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: '15@s', marginBottom: '25@s' },
  pressed: { opacity: 0.9 },
  box: {
    width: '28@s',
    height: '28@s',
    marginRight: '15@s',
    borderRadius: '4@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  ticked: { borderColor: Colors.blue },
  label: { flexShrink: 1 },
})
