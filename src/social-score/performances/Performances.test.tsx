import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Performances } from './Performances'

const scenes = recordScenes()
const pause = () => act(async () => jest.advanceTimersByTime(300))
const answer = (request: number, text: string, numberHistorical: number) => {
  const data = { userPerformances: [{ value: 1, text }], numberHistorical, loginStreak: 5 }
  return act(async () => network.sent[request]?.answer({ body: { data } }))
}

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-04-02T10:00:00'), doNotFake: ['queueMicrotask'] }))
afterEach(() => jest.useRealTimers())

test('a week’s late answer changes neither the months nor the number of earlier months', async () => {
  await UserDataStorage.setData({ loginStreak: 4 })
  network.plan({ 'api/users/userPerformance': 'hold' })
  await render(<Performances />)
  await pause()
  await fireEvent.press(screen.getByRole('tab', { name: 'Monthly' }))
  await answer(0, 'This week', 0)
  expect(screen.queryByText('This week')).toBeNull()
  expect(screen.getByRole('button', { name: 'March 2025' })).toBeEnabled()

  await pause()
  expect(screen.getByText('4')).toBeOnTheScreen()
  await answer(1, 'This month', 1)
  expect(screen.getByText('This month')).toBeOnTheScreen()
  expect(screen.getByText('5')).toBeOnTheScreen()
  await fireEvent.press(screen.getByRole('button', { name: 'March 2025' }))
  await pause()
  await screen.unmount()
  await act(async () => network.sent[2]?.answer('offline'))
  expect(scenes.calls).toEqual([])
})

test('only the chosen period’s failure is shown, and the button loads that period', async () => {
  const refuse = (request: number) =>
    act(async () => network.sent[request]?.answer({ status: 400, body: { message: 'Being counted.' } }))
  const again = () => screen.queryByText('Try again')
  const months = () => network.sent.map(({ query }) => Object.fromEntries(query).month)
  network.plan({ 'api/users/userPerformance': 'hold' })
  await render(<Performances selectedFilter={1} />)
  await pause()
  await fireEvent.press(screen.getByRole('button', { name: 'March 2025' }))
  await refuse(0) // before the next request is sent
  expect(again()).toBeNull()
  expect(scenes.calls).toEqual([])

  await pause()
  await refuse(1)
  expect(scenes.calls).toHaveLength(1)
  await fireEvent.press(screen.getByText('Try again'))
  expect(again()).toBeNull()
  expect(months()).toEqual(['4', '3', '3'])
  await refuse(2)
  await fireEvent.press(screen.getByRole('button', { name: 'February 2025' }))
  expect(again()).toBeNull()
  await pause()
  await answer(3, 'This month', 2)
  expect(screen.getByText('This month')).toBeOnTheScreen()
})
