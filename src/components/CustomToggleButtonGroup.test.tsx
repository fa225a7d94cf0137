import { fireEvent, render, screen } from '@testing-library/react-native'
import { CustomToggleButtonGroup } from './CustomToggleButtonGroup'

const buttons = [
  { text: 'Yes', value: true },
  { text: 'No', value: false },
  { text: 'Other', value: null },
]

test.each([
  ['moves at the press', false, 'No'],
  ['waits for its caller', true, 'Other'],
])('the selection %s', async (_, valueEqualProps, selected) => {
  const heard: unknown[] = []
  await render(
    <CustomToggleButtonGroup<boolean | null>
      buttons={buttons}
      value={null}
      valueEqualProps={valueEqualProps}
      onChange={(value) => heard.push(value)}
    />,
  )
  await fireEvent.press(screen.getByText('Yes'))
  await fireEvent.press(screen.getByText('No'))
  expect(heard).toEqual([true, false])
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(selected)
})
