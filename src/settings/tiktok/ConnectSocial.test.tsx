import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Strings } from '@/core/Strings'
import { whenChanged } from '@/navigation/changes'
import type { MessageOptions } from '@/navigation/message'
import type { SocialAccountRecord } from '../records'
import { ConnectSocial } from './ConnectSocial'

const scenes = recordScenes()
const leave = jest.fn()
const searchingCallback = jest.fn(async () => [])
const confirmationCallback = jest.fn()
const settled = () => act(async () => void (await new Promise(setImmediate)))

async function open(isOpen = () => true) {
  await render(
    <ConnectSocial
      title="TikTok"
      subtitle=""
      placeholder="Name"
      searchingCallback={searchingCallback}
      connectionCallback={async (text) => ({ username: text.toLowerCase() })}
      confirmationCallback={confirmationCallback}
      scene={aScene({ leave, isOpen })}
    />,
  )
}

const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Name'), text)

/** Confirms the name, then confirms in the popup that the account is the user's. */
async function connect() {
  await type('Anna')
  await fireEvent.press(screen.getByText(Strings.label_confirm))
  await settled()
  const popup = scenes.calls[0]?.[2] as MessageOptions | undefined
  popup?.onConfirm?.({ value: false, notShowMore: false })
  await settled()
}

const settings = jest.fn()
whenChanged('settings', settings)

beforeEach(() => {
  jest.clearAllMocks()
})

test('names are searched when the user stops typing', async () => {
  jest.useFakeTimers()
  await open()
  for (const text of ['a', 'an', 'ann']) {
    await type(text)
    await act(async () => jest.advanceTimersByTime(400))
  }
  expect(searchingCallback).not.toHaveBeenCalled()
  await act(async () => jest.advanceTimersByTime(100))
  expect(searchingCallback.mock.calls).toEqual([['ann']])
  jest.useRealTimers()
})

test.each<[string, SocialAccountRecord | undefined, string[]]>([
  ['must be verified', { socialName: 'TikTok', isLinked: false }, ['message', 'verifySocial']],
  ['is linked', { socialName: 'TikTok', isLinked: true }, ['message']],
  ['is not described', undefined, ['message']],
])('an account that %s', async (_case, account, opened) => {
  confirmationCallback.mockResolvedValue(account)
  await open()
  await connect()
  expect(confirmationCallback).toHaveBeenCalledWith('anna')
  expect(leave).toHaveBeenCalledTimes(1)
  expect(scenes.calls.map(([, key]) => key)).toEqual(opened)
  expect(settings).toHaveBeenCalledTimes(1)
})

test('an account linked after the user has left opens nothing', async () => {
  let isOpen = true
  confirmationCallback.mockImplementation(async () => {
    isOpen = false
    return { socialName: 'TikTok', isLinked: false }
  })
  await open(() => isOpen)
  await connect()
  expect(leave).not.toHaveBeenCalled()
  expect(scenes.calls.map(([, key]) => key)).toEqual(['message'])
  expect(settings).toHaveBeenCalledTimes(1)
})
