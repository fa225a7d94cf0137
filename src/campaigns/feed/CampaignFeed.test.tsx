import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { consumeChange, notifyChange } from '@/navigation/changes'
import { UserDataStorage } from '@/session/UserDataStorage'
import { CampaignFeed } from './CampaignFeed'
import { requestFirstFeed } from './firstFeed'

const scenes = recordScenes()

const FEED = 'api/campaigns/feed'
const feedOf = (title: string, id = 7): Answer => ({
  body: { data: { id, template: { headerCampaign: { id: 1, title }, sections: null } } },
})
const requests = () => network.sent.filter(({ path }) => path === FEED)
const answer = (index: number, reply: Answer) => act(async () => requests()[index]?.answer(reply))

beforeEach(() => network.plan({ [FEED]: 'hold', 'api/ranking/top': 'hold' }))

test('a late reply never replaces a newer one', async () => {
  await render(<CampaignFeed scene={aScene()} />)
  await answer(0, feedOf('First'))
  await act(async () => notifyChange('campaignsList', 'now'))
  await act(async () => notifyChange('campaignsList', 'now'))
  expect(requests()).toHaveLength(3)
  await answer(2, feedOf('Newest'))
  await answer(1, feedOf('Late'))
  expect(screen.getByText('Newest')).toBeTruthy()
})

test('a feed that was requested ahead is not kept for the next user', async () => {
  requestFirstFeed()
  await render(<CampaignFeed scene={aScene()} />)
  await answer(0, feedOf('For guests'))
  expect(screen.getByText('For guests')).toBeTruthy()
  await screen.unmount()
  await render(<CampaignFeed scene={aScene()} />)
  await answer(1, feedOf('For members'))
  expect(screen.getByText('For members')).toBeTruthy()
})

test('coming back reloads a feed that is out of date, once there is one', async () => {
  const scene = aScene()
  await render(<CampaignFeed scene={scene} />)
  notifyChange('campaignsList')
  const enter = () => act(async () => scene.enter())
  await enter()
  expect(requests()).toHaveLength(1)
  await answer(0, feedOf('First'))
  await enter()
  await enter()
  expect(requests()).toHaveLength(2)
  expect(consumeChange('campaignsList')).toBe(false)

  await answer(1, 'offline')
  expect(scenes.calls).toEqual([['push', 'message', expect.objectContaining({ title: 'Error' })]])
  expect(screen.getByText('First')).toBeTruthy()
})

test('a first feed that fails or is empty is requested again by a press, and when the tab is entered', async () => {
  const scene = aScene()
  await render(<CampaignFeed scene={scene} />)
  await answer(0, 'offline')
  await fireEvent.press(screen.getByText('Try again'))
  expect(screen.queryByText('Try again')).toBeNull()
  await answer(1, { body: { data: { id: 7 } } })
  expect(screen.getByText('Try again')).toBeTruthy()
  expect(scenes.calls).toEqual([])

  await act(async () => scene.enter())
  await act(async () => scene.enter()) // while it is loading
  expect(requests()).toHaveLength(3)
  await answer(2, feedOf('First'))
  expect(screen.getByText('First')).toBeTruthy()
})

test('entering the tab again requests only the parts that have failed', async () => {
  const scene = aScene()
  const row = (id: number) => ({ id, name: `Row ${id}`, size: 'small' })
  const rowOf = (title: string, ...campaigns: object[]): Answer => ({ body: { data: { title, campaigns } } })
  network.plan({
    [FEED]: { body: { data: { id: 7, template: { headerCampaign: null, sections: [row(1), row(2), row(3)] } } } },
    [`${FEED}/7/1`]: 'offline',
    [`${FEED}/7/2`]: rowOf('Full', { id: 5, title: 'A campaign' }),
    [`${FEED}/7/3`]: rowOf('Empty'),
    'api/ranking/top': 'offline',
  })
  await render(<CampaignFeed scene={scene} />)
  expect(await screen.findByText('A campaign')).toBeTruthy()
  expect(await screen.findByText('Try again')).toBeTruthy() // in the place of the best users

  network.sent = []
  network.plan({ [`${FEED}/7/1`]: rowOf('Late', { id: 6, title: 'Another campaign' }) })
  await act(async () => scene.enter())
  expect(await screen.findByText('Late')).toBeTruthy()
  await act(async () => scene.enter())
  const paths = network.sent.map(({ path }) => path)
  expect(paths.sort()).toEqual([`${FEED}/7/1`, 'api/ranking/top', 'api/ranking/top'])
})

test('without a header campaign, and with a row that fails, the rest is shown', async () => {
  const row = (id: number) => ({ id, name: `Row ${id}`, size: 'small' })
  const campaigns = [{ id: 5, title: 'A campaign' }]
  network.plan({
    [FEED]: { body: { data: { id: 7, template: { headerCampaign: null, sections: [row(1), row(2)] } } } },
    [`${FEED}/7/1`]: 'offline',
    [`${FEED}/7/2`]: { body: { data: { title: 'Full', campaigns } } },
  })
  await render(<CampaignFeed scene={aScene()} />)
  await waitFor(() => expect(screen.getByText('A campaign')).toBeTruthy())
  expect(screen.getAllByRole('header').map(({ props }) => props.children)).toEqual(['Explore', 'Full'])
})

test('invalid parts of a feed don’t hide the rest', async () => {
  const sections = [null, { id: 1, size: 'large', name: 7, description: {} }, { id: 2, size: 'small' }]
  const campaigns = [
    null,
    { id: 5, title: 'A campaign', upgrades: {}, userUpgrades: 'none', typology: { name: 7 } },
    { id: 6, title: {}, owner: { name: {} }, credits: {}, likesCount: {}, votesCount: {} },
  ]
  network.plan({
    [FEED]: { body: { data: { id: 7, template: { headerCampaign: { title: [] }, sections } } } },
    [`${FEED}/7/1`]: { body: { data: { title: 'Full', campaigns } } },
    [`${FEED}/7/2`]: { body: { data: { title: 'Empty', campaigns: 'none' } } },
  })
  await render(<CampaignFeed scene={aScene()} />)
  await waitFor(() => expect(screen.getByText('A campaign')).toBeTruthy())
  expect(screen.getAllByRole('header').map(({ props }) => props.children)).toEqual(['Explore', 'Full'])
})

test('users who may create campaigns see the button as soon as the app knows it', async () => {
  await render(<CampaignFeed scene={aScene()} />)
  await answer(0, feedOf('First'))
  const button = () => screen.queryByRole('button', { name: 'Campaign creation' })
  expect(button()).toBeNull()
  await act(async () => UserDataStorage.updateData({ canCreateCampaigns: true }))
  expect(button()).toBeTruthy()
})
