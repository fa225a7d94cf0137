import { fireEvent, render, screen } from '@testing-library/react-native'
import type { EditorDatesProps } from '../records'
import { EditorDates } from './EditorDates'

const changes = {
  onDateStartChange: jest.fn(),
  onTimeStartChange: jest.fn(),
  onDateStart2Change: jest.fn(),
  onTimeStart2Change: jest.fn(),
  onDateEndChange: jest.fn(),
  onTimeEndChange: jest.fn(),
}

const show = (props: Partial<EditorDatesProps>) =>
  render(
    <EditorDates
      {...changes}
      labelRef={() => () => {}}
      dateStart="2024-12-01 23:59:59"
      timeStart="2023-01-31 09:05:30"
      dateStart2="2025-02-03 00:00:00"
      timeStart2="2025-02-03 14:00:00"
      dateEnd={null}
      timeEnd={null}
      isChallengeVersion2={false}
      {...props}
    />,
  )

const fields = () =>
  screen.getAllByRole('button', { name: / and hour, / }).map((field) => field.props.accessibilityLabel)

test.each([
  [false, ['Challenge opening', 'Challenge closing'], ['12/01/2024', '09:05']],
  [true, ['Opening of the voting phase', 'Voting phase closing'], ['02/03/2025', '14:00']],
])('with a voting phase of its own: %s', async (isChallengeVersion2, [opening, closing], [date, hour]) => {
  await show({ isChallengeVersion2 })
  expect(fields()).toEqual([
    `${opening}: date and hour, Date ${date}`,
    `${opening}: date and hour, Hour ${hour}`,
    `${closing}: date and hour, Date `,
    `${closing}: date and hour, Hour `,
  ])
})

test('opening a picker sets its field to the first value shown: the field’s value, or the current minute', async () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 6, 7, 8, 9) })
  await show({})
  await fireEvent.press(screen.getByRole('button', { name: /closing.* Hour/ }))
  await fireEvent.press(screen.getByRole('button', { name: /opening.* Hour/ }))
  jest.useRealTimers()
  expect(changes.onTimeEndChange.mock.calls).toEqual([[new Date(2026, 4, 6, 7, 8)]])
  expect(changes.onTimeStartChange.mock.calls).toEqual([[new Date(2023, 0, 31, 9, 5)]])
})
