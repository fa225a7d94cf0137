import { memo, useState } from 'react'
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

interface Field {
  text: DateTimeText | null
  onChange: (date: Date) => void
}

type Open = (mode: Mode, field: Field) => void

const read = (text: DateTimeText | null) => (text ? dateFromDb(text) : null)

const shown = {
  date: dateFormatLocale,
  time: (date: Date) => DateUtils.formatDateHis(date).slice(0, 5),
}

function DateField({ mode, title, field, onOpen }: { mode: Mode; title: string; field: Field; onOpen: Open }) {
  const date = read(field.text)
  const value = date ? shown[mode](date) : ''
  const placeholder = mode === 'date' ? Strings.app_placeholder_date : Strings.app_placeholder_hour
  return (
    <TouchableWithoutFeedbackDebounced
      style={styles.field}
      accessibilityLabel={`${title}, ${placeholder} ${value}`}
      onPress={() => onOpen(mode, field)}
    >
      <View pointerEvents="none" aria-hidden>
        <CustomTextInput editable={false} placeholder={placeholder}>
          {value}
        </CustomTextInput>
      </View>
    </TouchableWithoutFeedbackDebounced>
  )
}

interface MomentProps extends Pick<EditorDatesProps, 'labelRef'> {
  title: string
  day: Field
  hour: Field
  onOpen: Open
}

const Moment = ({ labelRef, title, day, hour, onOpen }: MomentProps) => (
  <View style={CampaignCreationEditorStyle.editorSection}>
    <CustomLabel ref={labelRef} title={title} hasTooltip tooltipText={title} />
    <View style={styles.row}>
      <DateField mode="date" title={title} field={day} onOpen={onOpen} />
      <DateField mode="time" title={title} field={hour} onOpen={onOpen} />
    </View>
  </View>
)

/** The fields for the opening and closing of the campaign, or of its voting phase. */
export const EditorDates = memo(function EditorDates({ labelRef, isChallengeVersion2, ...props }: EditorDatesProps) {
  const [picker, setPicker] = useState<{ mode: Mode; value: Date; onChange: Field['onChange'] } | null>(null)

  const open: Open = (mode, { text, onChange }) => {
    keyboard.dismiss()
    const value = DateUtils.wholeMinute(read(text) ?? new Date())
    setPicker({ mode, value, onChange })
    onChange(value) // an empty field gets the value that the picker shows first
  }
  const close = () => setPicker(null)

  return (
    <>
      {isChallengeVersion2 ? (
        <Moment
          labelRef={labelRef}
          title={Strings.title_editor_open_voting_date_hour}
          day={{ text: props.dateStart2, onChange: props.onDateStart2Change }}
          hour={{ text: props.timeStart2, onChange: props.onTimeStart2Change }}
          onOpen={open}
        />
      ) : (
        <Moment
          labelRef={labelRef}
          title={Strings.title_editor_open_challenge_date_hour}
          day={{ text: props.dateStart, onChange: props.onDateStartChange }}
          hour={{ text: props.timeStart, onChange: props.onTimeStartChange }}
          onOpen={open}
        />
      )}
      <Moment
        labelRef={labelRef}
        title={
          isChallengeVersion2
            ? Strings.title_editor_close_voting_date_hour
            : Strings.title_editor_close_challenge_date_hour
        }
        day={{ text: props.dateEnd, onChange: props.onDateEndChange }}
        hour={{ text: props.timeEnd, onChange: props.onTimeEndChange }}
        onOpen={open}
      />
      {picker && (
        <DateDialog
          mode={picker.mode}
          value={picker.value}
          minimumDate={device.os === 'android' && picker.mode === 'date' ? new Date() : undefined}
          onChange={(date) => {
            const value = DateUtils.wholeMinute(date)
            // Android's dialog has closed by now. Other pickers stay open until they are confirmed.
            setPicker((open) => open && (device.os === 'android' ? null : { ...open, value }))
            picker.onChange(value)
          }}
          onDismiss={close}
          onConfirm={close}
        />
      )}
    </>
  )
})

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', gap: '8@s' },
  field: { flex: 1 },
})
