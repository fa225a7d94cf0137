import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Strings } from '@/core/Strings'
import { ChangeEmail } from './ChangeEmail'

const scenes = recordScenes()
const CHANGE = 'api/v5/requestChangeEmailAndCheckExistence'
const settle = () => act(() => new Promise<void>(setImmediate))

const open = async (email: string, new_email: string | null) => {
  const calls: unknown[] = []
  const scene = aScene({
    leave: () => calls.push('left'),
    setParams: (params) => calls.push(params),
  })
  const onChange = (address: string) => calls.push(address)
  await render(
    <ChangeEmail
      title=""
      isFirstTimeEmailInsert={!email}
      email={email}
      new_email={new_email}
      onChange={onChange}
      scene={scene}
    />,
  )
  return calls
}

const send = async (address: string) => {
  await fireEvent.changeText(screen.getByPlaceholderText('Enter a new email address'), address)
  await fireEvent.press(screen.getByText(/^(Add|Edit)$/))
  await settle()
}

test.each([
  ['email already exists', 'The email address used is not valid'],
  ['email already set', "The email address you've entered is the same as the one currently in use."],
  [undefined, 'An error has occurred.'],
])('an address refused with %j can be sent again', async (message, shown) => {
  network.plan({ [CHANGE]: message ? { status: 400, body: { message } } : { body: { success: false } } })
  const calls = await open('old@x.example', null)
  await send('a+b@x.example')
  expect(screen.getByText(shown)).toBeTruthy()
  expect(network.sent[0]?.query).toEqual([['email', 'a+b@x.example']])

  network.plan({ [CHANGE]: { body: { success: true } } })
  await fireEvent.press(screen.getByText('Add'))
  await settle()
  expect(calls.slice(-2)).toEqual(['left', 'a+b@x.example'])
})

test('an error that is shown for the whole app is not shown again', async () => {
  const conflict = { status: 409, body: { message: 'Not today' } }
  network.plan({ [CHANGE]: conflict, 'api/v5/reSendEmailChange': conflict, 'api/v5/restoreChangeEmail': conflict })
  const calls = await open('old@x.example', 'new@x.example')
  for (const button of ['Send a new confirmation email', 'Cancel any change']) {
    await fireEvent.press(screen.getByText(button))
    await settle()
  }
  await screen.unmount()
  await open('old@x.example', null)
  await send('a@x.example')
  expect(network.sent).toHaveLength(3)
  expect(screen.queryByText(Strings.message_general_error)).toBeNull()
  expect([scenes.calls, calls.includes('left')]).toEqual([[], false])
})

test('entering the current address again needs no confirmation', async () => {
  network.plan({ [CHANGE]: { body: { success: true } } })
  const calls = await open('old@x.example', null)
  await send('old@x.example')
  expect([calls.at(-1), scenes.calls]).toEqual(['old@x.example', []])
})

test('an account without a confirmed address can enter another one', async () => {
  const calls = await open('', 'typo@x.example')
  await fireEvent.press(screen.getByText('Change email address'))
  expect(calls).toEqual([{ title: 'Change email address' }])
  expect(screen.getByText('Edit')).toBeTruthy()
})
