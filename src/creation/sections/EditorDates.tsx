import { PureComponent } from 'react'
import { View } from 'react-native'
import type { DateTimeText } from '@/campaigns/records'
import { CustomTextInput } from '@/components/CustomTextInput'
import { DateDialog } from '@/components/DateDialog'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { DateUtils } from '@/core/DateUtils'
import { dateFormatLocale, dateFromDb } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { device } from '@/platform/device'
import { keyboard } from '@/platform/keyboard'
import { ScaledSheet } from '@/theme/scale'
import { CampaignCreationEditorStyle } from '@/theme/sheets/CampaignCreationEditorStyle'
import { CustomLabel } from '../fields/CustomLabel'
import type { EditorDatesProps } from '../records'

type Mode = 'date' | 'time'
type Field = [value: DateTimeText | null, onChange: (date: Date) => void]

interface State {
  picker: { mode: Mode; value: Date; onChange: (date: Date) => void } | null
}

const read = (text: DateTimeText | null) => (text ? dateFromDb(text) : null)

const shown = {
  date: dateFormatLocale,
  time: (date: Date) => DateUtils.formatDateHis(date).slice(0, 5),
}

/** When the campaign, or its voting phase, opens and closes. */
export class EditorDates extends PureComponent<EditorDatesProps, State> {
  state: State = { picker: null }

  private open(mode: Mode, [text, onChange]: Field) {
    keyboard.dismiss()
    const value = DateUtils.wholeMinute(read(text) ?? new Date())
    this.setState({ picker: { mode, value, onChange } })
    onChange(value) // an empty field takes what the picker begins with
  }

  private close = () => this.setState({ picker: null })

  private choose = (date: Date) => {
    const { picker } = this.state
    if (!picker) return
    const value = DateUtils.wholeMinute(date)
    // A wheel stays open; Android's dialog has closed.
    this.setState({ picker: device.os === 'android' ? null : { ...picker, value } })
    picker.onChange(value)
  }

  private renderField(mode: Mode, title: string, field: Field) {
    const date = read(field[0])
    const value = date ? shown[mode](date) : ''
    const placeholder = mode === 'date' ? Strings.app_placeholder_date : Strings.app_placeholder_hour
    return (
      <TouchableWithoutFeedbackDebounced
        style={styles.field}
        accessibilityLabel={`${title}, ${placeholder} ${value}`}
        onPress={() => this.open(mode, field)}
      >
        <View pointerEvents="none" aria-hidden>
          <CustomTextInput editable={false} placeholder={placeholder}>
            {value}
          </CustomTextInput>
        </View>
      </TouchableWithoutFeedbackDebounced>
    )
  }

  private renderSection(title: string, date: Field, time: Field) {
    return (
      <View style={CampaignCreationEditorStyle.editorSection}>
        <CustomLabel ref={this.props.labelRef} title={title} hasTooltip tooltipText={title} />
        <View style={styles.row}>
          {this.renderField('date', title, date)}
          {this.renderField('time', title, time)}
        </View>
      </View>
    )
  }

  render() {
    const { picker } = this.state
    const { isChallengeVersion2, ...props } = this.props
    return (
      <>
        {isChallengeVersion2
          ? this.renderSection(
              Strings.title_editor_open_voting_date_hour,
              [props.dateStart2, props.onDateStart2Change],
              [props.timeStart2, props.onTimeStart2Change],
            )
          : this.renderSection(
              Strings.title_editor_open_challenge_date_hour,
              [props.dateStart, props.onDateStartChange],
              [props.timeStart, props.onTimeStartChange],
            )}
        {this.renderSection(
          isChallengeVersion2
            ? Strings.title_editor_close_voting_date_hour
            : Strings.title_editor_close_challenge_date_hour,
          [props.dateEnd, props.onDateEndChange],
          [props.timeEnd, props.onTimeEndChange],
        )}
        {picker && (
          <DateDialog
            mode={picker.mode}
            value={picker.value}
            minimumDate={device.os === 'android' && picker.mode === 'date' ? new Date() : undefined}
            onChange={this.choose}
            onDismiss={this.close}
            onConfirm={this.close}
          />
        )}
      </>
    )
  }
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', gap: '8@s' },
  field: { flex: 1 },
})
