import { aScene } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ModalCustom, type ModalCustomElement } from './ModalCustom'

const leave = jest.fn()
const scene = aScene({ leave })
const onConfirmButton = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  leave.mockClear()
  onConfirmButton.mockReset()
})
afterEach(() => jest.useRealTimers())

const confirmButton = () => screen.getByRole('button', { name: 'Confirm' })
const confirmAndClose = async () => {
  await fireEvent.press(confirmButton())
  await fireEvent.press(screen.getByLabelText('Close'))
  await act(() => jest.advanceTimersByTime(1000))
}

test('confirming needs an answer, and calls back and closes only once', async () => {
  const elementList = [
    { label: 'None', value: 0 },
    { label: 'Degree', value: 1 },
  ]
  const props = { template: 'RADIO_INPUT' as const, elementList, onConfirmButton, scene }
  await render(<ModalCustom {...props} />)
  await fireEvent.press(confirmButton())
  expect(onConfirmButton).not.toHaveBeenCalled()
  await fireEvent.press(screen.getByText('None'))
  await confirmAndClose()
  expect(onConfirmButton.mock.calls).toEqual([[0]])
  expect(leave).toHaveBeenCalledTimes(1)
})

test('"none of these" can only be selected alone, and the list from the caller isn’t changed', async () => {
  const elementList: ModalCustomElement[] = [
    { label: 'Dog', value: 'dog' },
    { label: 'Cat', value: 'cat' },
    { label: 'None', value: 'none', unSelectAll: true },
  ]
  await render(<ModalCustom template="CHECKBOX_INPUT" elementList={elementList} {...{ onConfirmButton, scene }} />)
  const selected = () =>
    screen.getAllByRole('checkbox').map(({ props }) => (props.accessibilityState.checked ? 'x' : '-'))
  const seen: string[] = []
  for (const label of ['Dog', 'Cat', 'None', 'None', 'None', 'Dog']) {
    await fireEvent.press(screen.getByText(label))
    seen.push(selected().join(''))
  }
  expect(seen).toEqual(['x--', 'xx-', '--x', '---', '--x', 'x--'])
  await confirmAndClose()
  expect(onConfirmButton.mock.calls[0][0].map(({ selected: flag }: ModalCustomElement) => !!flag)).toEqual([
    true,
    false,
    false,
  ])
  expect(elementList.some((element) => element.selected)).toBe(false)
})
