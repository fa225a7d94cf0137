import { PureComponent } from 'react'
import { View } from 'react-native'
import { DateUtils } from '@/core/DateUtils'
import { dateFormatLocale } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { device } from '@/platform/device'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { CustomTextInput } from './CustomTextInput'
import { DateDialog } from './DateDialog'
import { TouchableWithoutFeedbackDebounced } from './TouchableWithoutFeedbackDebounced'

interface Props {
  placeholder?: string
  /** The date's text until one is confirmed here; at first also the one that the service holds. */
  default?: string
  callback: (chosen: { date: Date }) => void
  /** Above 0 the date can't be changed yet. */
  daysBeforeChangingBirthday?: number
  /** Asks before a changed date is taken. */
  isEditProfile?: boolean
  placeholderHoverInput?: boolean
  hasError?: boolean
  helpText?: string
  helpLevel?: string
  testID?: string
}

interface State {
  date: Date
  dateText: string | null
  showPicker: boolean
}

/** A field that shows a past date and opens the platform's picker. */
export class DatePicker extends PureComponent<Props, State> {
  state: State = { date: DateUtils.wholeMinute(new Date()), dateText: null, showPicker: false }
  private serverDateText = this.props.default

  private open = () => {
    keyboard.dismiss()
    const days = this.props.daysBeforeChangingBirthday ?? 0
    if (days <= 0) return this.setState({ showPicker: true })
    showMessage({
      title: Strings.message_error_title,
      message: Strings.formatString(Strings.message_error_few_day_change_birthday, days),
    })
  }

  private close = () => this.setState({ showPicker: false })

  private choose = (chosen: Date) => {
    const date = DateUtils.wholeMinute(chosen)
    this.setState({ date })
    // A turned wheel is no choice yet: only its confirm button hands the date on.
    if (device.os === 'ios') return
    this.close()
    this.props.callback({ date })
  }

  private confirm = () => {
    const { date } = this.state
    const dateText = dateFormatLocale(date)
    const take = () => {
      this.setState({ dateText })
      this.props.callback({ date })
    }
    this.close()
    if (dateText === this.serverDateText || !this.props.isEditProfile) return take()
    showMessage({
      title: Strings.label_warning,
      titleColor: Colors.black,
      message: Strings.label_change_birthday,
      showConfirmButton: true,
      showCancelButton: true,
      confirmText: Strings.label_confirm,
      cancelText: Strings.label_cancel,
      onConfirm: take,
    })
  }

  render() {
    const { placeholder = '', placeholderHoverInput = true, hasError, helpLevel, helpText, testID } = this.props
    return (
      <>
        <TouchableWithoutFeedbackDebounced onPress={this.open} testID={testID}>
          <View pointerEvents="none">
            <CustomTextInput
              placeholder={placeholder}
              hasError={hasError}
              helpLevel={helpLevel}
              helpText={helpText}
              editable={false}
              placeholderHoverInput={placeholderHoverInput}
              placeholderHoverInputEmptyColor={Colors.paleGray}
            >
              {this.state.dateText ?? this.props.default}
            </CustomTextInput>
          </View>
        </TouchableWithoutFeedbackDebounced>
        {this.state.showPicker && (
          <DateDialog
            value={this.state.date}
            maximumDate={new Date()}
            onChange={this.choose}
            onDismiss={this.close}
            onConfirm={this.confirm}
          />
        )}
      </>
    )
  }
}
