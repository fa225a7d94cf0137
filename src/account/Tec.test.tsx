import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Api } from '@/api/Api'
import { Tec } from './Tec'

const scenes = recordScenes()

test.each([
  ['accepted', 200, 'token'],
  ['whose acceptance the service refuses', 400, null],
])('terms %s lead back to the app, signed in or out', async (_name, status, token) => {
  Api.API_TOKEN = 'token'
  network.plan({ 'api/users/tec': { status } })
  await render(<Tec tec={{ id: 3 }} />)
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }))
  expect(network.sent).toEqual([]) // not agreed yet

  await fireEvent.press(screen.getByRole('checkbox'))
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }))
  await scenes.until('reset')
  expect(scenes.calls).toEqual([['reset', 'main']])
  expect(Api.API_TOKEN).toBe(token)
})
