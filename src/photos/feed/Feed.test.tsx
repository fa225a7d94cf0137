import { aCampaign, aPage, aPhoto } from '@service/builders'
import { network } from '@testing/network'
import { aScene } from '@testing/scenes'
import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { store } from '@/store/store'
import { Feed } from './Feed'

test('what the service sends of another kind than it should leaves the rest of the wall as it is', async () => {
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

test('an empty wall looks again when it is entered: its user may have followed somebody', async () => {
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
