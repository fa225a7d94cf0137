import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, render, screen } from '@testing-library/react-native'
import { PagedItems } from '@/api/PagedItems'
import { CampaignFeedService } from '../CampaignFeedService'
import { CampaignFeedSectionList } from './CampaignFeedSectionList'
import { CampaignPages } from './CampaignPages'
import { CampaignWizardList } from './CampaignWizardList'

const scenes = recordScenes()

const LIST = 'api/campaigns/feed/7/1'
const aList = () => new PagedItems(CampaignFeedService.buildSectionPaginator(7, 1))
const show = (campaigns: ReturnType<typeof aList>) =>
  render(<CampaignPages campaigns={campaigns} onPressCard={() => {}} gap={10} />)
const pageOf = (title: string, current_page: number): Answer => ({
  body: { data: { campaigns: { current_page, next_page_url: 'more', data: [{ id: current_page, title }] } } },
})
const asked = () => network.sent.map(({ query }) => query[0]?.[1])
const answer = (index: number, reply: Answer) => act(async () => network.sent[index]?.answer(reply))
const reachEnd = () => act(async () => void screen.getByTestId('campaigns').props.onEndReached())

beforeEach(() => network.plan({ [LIST]: 'hold' }))

test('after a failed page the next try brings that page', async () => {
  await show(aList())
  await answer(0, pageOf('One', 1))
  await reachEnd()
  await reachEnd()
  expect(asked()).toEqual(['1', '2'])
  await answer(1, 'offline')
  expect(scenes.calls).toEqual([['push', 'message', expect.objectContaining({ title: 'Oops!' })]])
  await reachEnd()
  await answer(2, pageOf('Two', 2))
  expect(asked()).toEqual(['1', '2', '2'])
  expect(screen.getByText('One')).toBeTruthy()
  expect(screen.getByText('Two')).toBeTruthy()
})

test('a list that reloads keeps its rows until the new ones are there, and ignores a late page', async () => {
  const campaigns = aList()
  await show(campaigns)
  await answer(0, pageOf('Old', 1))
  await reachEnd()
  await act(async () => void campaigns.reload())
  expect(screen.getByText('Old')).toBeTruthy()
  await answer(2, pageOf('New', 1))
  await answer(1, pageOf('Late', 2))
  expect(screen.getByText('New')).toBeTruthy()
  expect(screen.queryByText(/Old|Late/)).toBeNull()
})

const odd = [null, 'campaign', { title: 'No id' }, { id: 1, title: { text: 'A' } }, { id: 2, title: 'Good' }]

test.each([
  ['a section', <CampaignFeedSectionList key="section" title="All" templateId={7} sectionId={1} scene={aScene()} />],
  ['the wizard', <CampaignWizardList key="wizard" locale="it" scene={aScene()} />],
])('invalid rows don’t hide the others of %s', async (_, list) => {
  const page = { current_page: 1, next_page_url: null, data: odd }
  network.plan({
    [LIST]: { body: { data: { campaigns: page } } },
    'api/campaigns/feed/wizard/it': { body: { data: page } },
  })
  await render(list)
  expect(await screen.findByText('Good')).toBeTruthy()
  expect(screen.queryByText('No id')).toBeNull()
})
