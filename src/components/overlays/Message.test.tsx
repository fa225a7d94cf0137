import { aScene } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { messageIsOpen } from '@/navigation/message'
import { Message } from './Message'

let log: unknown[] = []
const note = (what: string) => () => {
  log.push(what)
}
const scene = aScene({ leave: note('leave') })
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

beforeEach(() => {
  jest.useFakeTimers()
  log = []
})
afterEach(() => jest.useRealTimers())

const options = {
  title: 'Buy it?',
  closable: true,
  showConfirmButton: true,
  showCancelButton: true,
  onClose: note('close'),
  onCancel: note('cancel'),
  onConfirm: (answer: object) => {
    log.push(answer, messageIsOpen())
  },
}

test('however often it is tapped, it closes once, and calls back at the end', async () => {
  await render(<Message {...options} scene={scene} />)
  expect(messageIsOpen()).toBe(true)
  await fireEvent.press(screen.getByText('Confirm'))
  await fireEvent.press(screen.getByText('Buy it?'))
  await fireEvent.press(screen.getByText('Cancel'))
  expect(log).toEqual(['close'])
  await pass(1000)
  expect(log).toEqual(['close', 'leave', { value: false, notShowMore: false }, false])
})

test('a popup that is unmounted while it fades still calls back', async () => {
  const { unmount } = await render(<Message {...options} scene={scene} />)
  await fireEvent.press(screen.getByText('Cancel'))
  await unmount()
  await pass(1000)
  expect(log).toEqual(['close', 'leave', 'cancel'])
  expect(messageIsOpen()).toBe(false)
})

test('confirming needs a choice, and "Hide" stays checked while it is offered', async () => {
  const checkboxItems = ['a', 'b', 'c'].map((text) => ({ text, value: text }))
  await render(<Message {...options} checkboxItems={checkboxItems} valuesNotShowMore={['a', 'b']} scene={scene} />)
  await fireEvent.press(screen.getByText('Confirm'))
  expect(log).toEqual([])
  await fireEvent.press(screen.getByText('a'))
  await fireEvent.press(screen.getByText('Hide'))
  await fireEvent.press(screen.getByText('b'))
  expect(screen.getByRole('checkbox')).toBeChecked()
  await fireEvent.press(screen.getByText('c'))
  expect(screen.queryByText('Hide')).toBeNull()
  await pass(600) // until then the pill ignores a second press
  await fireEvent.press(screen.getByText('b'))
  await fireEvent.press(screen.getByText('Confirm'))
  await pass(1000)
  expect(log[2]).toEqual({ value: 'b', notShowMore: false })
})

test('a popup with `until` closes itself when the promise settles, and calls nothing back', async () => {
  let end = () => {}
  const until = new Promise<void>((resolve) => {
    end = resolve
  })
  await render(<Message {...options} until={until} scene={scene} />)
  expect(log).toEqual([])
  await act(async () => end())
  expect(log).toEqual(['leave'])
})
