import { type CSSProperties, type Ref, useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { DatePickerProps } from './DatePicker.types'
import { device } from './device'
import { Modal } from './Modal'

const ENGLISH = { cancel: 'Cancel', date: 'date', time: 'time', datetime: 'date and time' }
const TEXTS: Record<string, typeof ENGLISH> = {
  it: { cancel: 'Annulla', date: 'data', time: 'ora', datetime: 'data e ora' },
  es: { cancel: 'Cancelar', date: 'fecha', time: 'hora', datetime: 'fecha y hora' },
}
const texts = TEXTS[navigator.language.slice(0, 2)] ?? ENGLISH
const INPUT: CSSProperties = {
  fontFamily: 'Geomanist',
  fontSize: 18,
  padding: 12,
  border: '1px solid #ccd',
  borderRadius: 8,
}

const pad = (value: number, length = 2) => String(value).padStart(length, '0')

type Mode = NonNullable<DatePickerProps['mode']>

/** Local time in the format of the browser's date fields. */
function textOf(date: Date, mode: Mode) {
  const day = `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`
  const time = `${pad(date.getHours())}:${pad(date.getMinutes())}`
  return { date: day, time, datetime: `${day}T${time}` }[mode]
}

/** The default minimum. It makes a half-typed year such as 0020 invalid. */
const FIRST_YEAR = new Date(1000, 0)

type FieldProps = DatePickerProps & { field?: Ref<HTMLInputElement> }

function Field({ mode = 'date', value, minimumDate = FIRST_YEAR, maximumDate, onChange, field }: FieldProps) {
  return (
    <input
      ref={field}
      required
      type={mode === 'datetime' ? 'datetime-local' : mode}
      aria-label={texts[mode]}
      defaultValue={textOf(value, mode)}
      min={textOf(minimumDate, mode)}
      max={maximumDate && textOf(maximumDate, mode)}
      style={INPUT}
      onChange={({ currentTarget }) => {
        // Ignore half-typed dates, and dates outside the limits: the browser lets the user type them.
        if (!currentTarget.value || !currentTarget.checkValidity()) return
        const parts = { date: textOf(value, 'date'), time: textOf(value, 'time'), [mode]: currentTarget.value }
        onChange(new Date(parts.datetime ?? `${parts.date}T${parts.time}`))
      }}
    />
  )
}

function Dialog(props: DatePickerProps) {
  const [date, setDate] = useState(props.value)
  const field = useRef<HTMLInputElement>(null)
  const confirm = () => {
    if (field.current?.reportValidity()) props.onChange(date) // if invalid, the browser shows why
  }
  return (
    <Modal onRequestClose={props.onDismiss}>
      <Pressable style={styles.backdrop} onPress={props.onDismiss} accessible={false}>
        <Pressable style={styles.card} accessible={false}>
          <Field {...props} field={field} onChange={setDate} />
          <View style={styles.buttons}>
            <Pressable role="button" onPress={props.onDismiss}>
              <Text style={styles.button}>{texts.cancel}</Text>
            </Pressable>
            <Pressable role="button" onPress={confirm}>
              <Text style={styles.button}>OK</Text>
            </Pressable>
          </View>
        </Pressable>
      </Pressable>
    </Modal>
  )
}

export function DatePicker(props: DatePickerProps) {
  if (device.os === 'android') return <Dialog {...props} />
  return (
    <View style={[styles.inline, props.style]}>
      <Field {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.4)' },
  card: { padding: 24, borderRadius: 16, backgroundColor: '#fff' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 24, marginTop: 24 },
  button: { fontFamily: 'Geomanist-Medium', fontSize: 16, color: '#0067d6' },
  inline: { alignItems: 'center', padding: 16 },
})
