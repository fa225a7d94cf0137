import { aCampaign, aPhoto, aUser } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { store } from '@/store/store'
import { FeedItem } from './FeedItem'

recordScenes()

test('a guest is asked to sign in by every button', async () => {
  jest.useFakeTimers()
  Api.API_TOKEN = null
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  const photo = aPhoto({ likesCount: 12, votesCount: 34, commentsCount: 5 })
  const campaign = aCampaign({ title: 'Golden Hour', isChallenge: true })
  await render(
    <Provider store={store}>
      <FeedItem photo={photo} campaign={campaign} user={aUser()} />
    </Provider>,
  )
  const buttons = ['12 ', '34 ', '5 Comments', 'Write a comment', 'Follow', 'Golden Hour'].map((text) =>
    screen.getByText(text),
  )
  for (const button of [...buttons, screen.getByLabelText('Stars'), screen.getByLabelText('More')]) {
    network.reset()
    await fireEvent.press(button)
    jest.advanceTimersByTime(100)
    expect(network.sent.map(({ path }) => path)).toEqual(['api/users/socialToLogin'])
  }
  jest.useRealTimers()
})

test('a picture without a size has no badges or tags, which would cover the rest of the card', async () => {
  const photo = aPhoto({ tags: [{ label: 'water' }], badges: [{ title: 'Top 10', picture: '', color: 'red' }] })
  const card = (size: object) => (
    <Provider store={store}>
      <FeedItem photo={{ ...photo, ...size }} campaign={aCampaign()} user={aUser()} />
    </Provider>
  )
  await render(card({}))
  expect(screen.getByLabelText('Tag')).toBeTruthy()
  expect(screen.getByLabelText('Top 10')).toBeTruthy()
  await screen.rerender(card({ width: null, height: null }))
  expect(screen.queryByLabelText('Tag')).toBeNull()
  expect(screen.queryByLabelText('Top 10')).toBeNull()
})
