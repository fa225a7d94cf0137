import { aCampaign, aPage, aPhoto } from '@service/builders'
import { network } from '@testing/network'
import { aScene } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { store } from '@/store/store'
import { Feed } from './Feed'

test('fields and items of the wrong type don’t break the rest of the wall', async () => {
  const oddities = [null, 5, {}, { photo: null }, { photo: { id: 1, approvalStatus: 1 } }]
  const odd = {
    ...aPhoto({ commentsCount: 7 }),
    message: 5,
    badges: 'none',
    tags: {},
    hasSocialBonus: 0,
    likesCount: null,
  }
  const photos = [
    ...oddities,
    { photo: odd, campaign: { ...aCampaign({ title: 'Deep Green' }), hashtags: 'green' }, user: { id: 5, name: {} } },
  ]
  const challenges = [...oddities, { id: 3, title: {} }, { id: 4, title: 'Still Water' }]
  network.plan({
    'api/feed/followers': { body: { data: { list: aPage(photos) } } },
    'api/feed/challenges': { body: { data: aPage(challenges) } },
  })
  await render(
    <Provider store={store}>
      <Feed scene={aScene()} />
    </Provider>,
  )
  expect(await screen.findByText('7 Comments')).toBeTruthy()
  expect(screen.getByText('Deep Green')).toBeTruthy()
  expect(screen.getByText('Still Water')).toBeTruthy()
})

test('an empty wall reloads when it is entered again: the user may have followed somebody', async () => {
  network.plan({ 'api/feed/followers': { body: { data: { list: aPage([]) } } } })
  const scene = aScene()
  await render(
    <Provider store={store}>
      <Feed scene={scene} />
    </Provider>,
  )
  expect(await screen.findByText(/^Follow other people/)).toBeTruthy()
  const entry = { photo: aPhoto(), campaign: aCampaign({ title: 'Deep Green' }), user: { id: 5, name: 'bea.holm' } }
  network.plan({ 'api/feed/followers': { body: { data: { list: aPage([entry]) } } } })
  await act(async () => scene.enter())
  expect(await screen.findByText('Deep Green')).toBeTruthy()
})

test('a wall whose photos are all in anonymous votes looks empty after its last page', async () => {
  network.plan({ 'api/feed/followers': 'hold' })
  const scene = aScene()
  await render(
    <Provider store={store}>
      <Feed scene={scene} />
    </Provider>,
  )
  const asked = () => network.sent.filter(({ path }) => path === 'api/feed/followers')
  const answer = async (request: number, ...titles: string[]) => {
    await waitFor(() => expect(asked()).toHaveLength(request))
    const entries = titles.map((title) => ({
      photo: aPhoto(),
      campaign: aCampaign({ title, hasStartedRandomRanking: title === 'Hidden' }),
      user: { id: 5, name: 'bea.holm' },
    }))
    await act(async () => asked()[request - 1]?.answer({ body: { data: { list: aPage(entries) } } }))
  }
  await answer(1, 'Hidden')
  expect(screen.queryByText(/^Follow other people/)).toBeNull()
  await answer(2)
  expect(screen.getByText(/^Follow other people/)).toBeTruthy()

  await act(async () => scene.enter())
  await answer(3, 'Hidden')
  await answer(4, 'Deep Green')
  expect(await screen.findByText('Deep Green')).toBeTruthy()
})

test('challenges that could not be loaded are requested again with the photos, and when the wall is entered', async () => {
  network.plan({ 'api/feed/followers': 'offline', 'api/feed/challenges': 'offline' })
  const scene = aScene()
  await render(
    <Provider store={store}>
      <Feed scene={scene} />
    </Provider>,
  )
  const asked = (list: string) => network.sent.filter(({ path }) => path === `api/feed/${list}`).length
  await fireEvent.press(await screen.findByText('Try again'))
  await waitFor(() => expect([asked('challenges'), asked('followers')]).toEqual([2, 2]))

  const challenges = aPage([{ id: 4, title: 'Still Water' }])
  network.plan({ 'api/feed/challenges': { body: { data: challenges } } })
  await act(async () => scene.enter())
  expect(await screen.findByText('Still Water')).toBeTruthy()
  await act(async () => scene.enter())
  expect([asked('challenges'), asked('followers')]).toEqual([3, 4])
})
