import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { DatePicker } from '@/platform/DatePicker'
import type { DatePickerProps } from '@/platform/DatePicker.types'
import { device } from '@/platform/device'
import { Modal } from '@/platform/Modal'
import { FontStyle } from '@/theme/FontStyle'
import { DatePickerStyle } from '@/theme/sheets/DatePickerStyle'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

interface Props extends DatePickerProps {
  onDismiss: () => void
  /** Not called on Android, where the system's dialog ends with `onChange`. */
  onConfirm: () => void
}

/**
 * The platform's date picker. On Android it is the system's dialog. On iOS it is a wheel in a sheet with buttons, and
 * every turn of the wheel calls `onChange`.
 */
export function DateDialog({ onConfirm, ...picker }: Props) {
  if (device.os === 'android') return <DatePicker {...picker} />
  return (
    <Modal onRequestClose={picker.onDismiss}>
      <View style={DatePickerStyle.modalContainer}>
        <View style={DatePickerStyle.dialogContainer}>
          <DatePicker {...picker} />
          <TouchableOpacityDebounced style={DatePickerStyle.confirmContainer} onPress={onConfirm}>
            <Text style={[FontStyle.text_medium_14, DatePickerStyle.confirmText]}>{Strings.label_confirm}</Text>
          </TouchableOpacityDebounced>
        </View>
        <TouchableOpacityDebounced style={DatePickerStyle.cancelContainer} onPress={picker.onDismiss}>
          <Text style={[FontStyle.text_medium_14, DatePickerStyle.cancelText]}>{Strings.label_cancel}</Text>
        </TouchableOpacityDebounced>
      </View>
    </Modal>
  )
}
