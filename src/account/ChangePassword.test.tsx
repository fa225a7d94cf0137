import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ChangePassword } from './ChangePassword'

const scenes = recordScenes()

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] })
})
afterEach(() => jest.useRealTimers())

test.each([
  ['a user who stays returns to the menu', true, ['popTo', 'refresh']],
  ['a user who has opened another screen stays there', false, []],
])('after a new password %s', async (_name, stays, ways) => {
  let isOpen = true
  network.plan({ 'api/v5/changePassword': { body: { data: true } } })
  await render(<ChangePassword scene={aScene({ isOpen: () => isOpen })} />)
  for (const label of ['New Password', 'Confirm Password'])
    await fireEvent.changeText(screen.getByLabelText(label), 'Capital1!')
  await fireEvent.press(screen.getByRole('button', { name: 'Set' }))
  await scenes.until('push') // the confirmation popup
  isOpen = stays
  scenes.calls = []
  await act(async () => jest.advanceTimersByTime(2100))
  expect(scenes.calls.map(([way]) => way)).toEqual(ways)
})

test.each([
  ['that is repeated', 'Capital1!', 'Capital1!', true],
  ['that is repeated differently', 'Capital1!', 'Capital1', false],
  ['that is too short', 'Short1!', 'Short1!', false],
])('a password %s can be set: %s, %s, %s', async (_, password, repeated, isReady) => {
  await render(<ChangePassword scene={aScene()} />)
  await fireEvent.changeText(screen.getByLabelText('New Password'), password)
  await fireEvent.changeText(screen.getByLabelText('Confirm Password'), repeated)
  expect(screen.getByRole('button', { name: 'Set' }).props.accessibilityState?.disabled ?? false).toBe(!isReady)
})
