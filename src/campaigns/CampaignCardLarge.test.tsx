import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { consumeChange } from '@/navigation/changes'
import { CampaignCardLarge } from './CampaignCardLarge'
import { openCampaign } from './openCampaign'
import type { CampaignRecord, LastPhotoInfo, UserUpgrade } from './records'

const scenes = recordScenes()

function signIn(userId: number | null) {
  Api.API_TOKEN = userId ? 'token' : null
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 12, 0, 0) })
  signIn(1)
})
afterEach(() => jest.useRealTimers())

const later = '2024-05-02 14:00:05'
const evenLater = '2024-05-04 12:00:00'
const earlier = '2024-05-01 11:00:00'

const entry = (approved: number): LastPhotoInfo => ({
  approved,
  photo_id: 5,
  campaign_id: 7,
  thumbnail: '',
  approvedByModerator: false,
  delete: false,
})
const holding = (label: string): UserUpgrade[] => [{ label, remainingHours: 3, remainingMinutes: 20 }]

const card = (fields: Partial<CampaignRecord>) => {
  const campaign: CampaignRecord = { id: 7, title: 'Still Water', likesCount: 12, ...fields }
  return <CampaignCardLarge {...campaign} campaign={campaign} />
}

const masks = {
  entry: 'Waiting for approval',
  start: 'Upcoming Campaign',
  participation: 'Join this challenge by:',
  moderation: "You're in moderation phase!\nThe Vote phase will start in:",
  between: "We're about to finish to approve: in no time you'll be able to start voting!",
  votes: 'The vote phase will finish in:',
  paused: 'Pending campaign!',
}
const all = { lastPhotoInfo: entry(0), availableAt: later, status: 'paused' } as const
const challenge = { isChallengeVersion2: true, participationEndAt: later, enableRankingAt: evenLater }
const voting = { ...challenge, participationEndAt: earlier }

test.each<[string, Partial<CampaignRecord>, keyof typeof masks | null]>([
  ['an entry under way before all else', all, 'entry'],
  ['nothing for a published entry', { lastPhotoInfo: entry(1) }, null],
  ['the start before the pause', { ...all, lastPhotoInfo: null }, 'start'],
  ['no start once it has come', { availableAt: '2024-05-01 12:00:00' }, null],
  ['no start with early access', { availableAt: later, userUpgrades: holding('upgrade_timer_label') }, null],
  ['a draft as such', { availableAt: later, isDraft: true }, null],
  ['the pause', { status: 'paused' }, 'paused'],
  ['no pause with a place', { status: 'paused', userUpgrades: holding('upgrade_reserve_place_label') }, null],
  ['a challenge’s participation', { ...challenge, availableAt: later }, 'participation'],
  ['a challenge’s moderation', { ...challenge, lastPhotoInfo: entry(0) }, 'moderation'],
  ['a challenge between its phases', voting, 'between'],
  ['a challenge’s votes', { ...voting, hasStartedRandomRanking: true }, 'votes'],
  ['nothing after the votes', { ...voting, enableRankingAt: earlier }, null],
])('a card shows %s', async (_name, fields, mask) => {
  await render(card(fields))
  const shown = Object.values(masks).filter((text) => screen.queryByText(text))
  expect(shown).toEqual(mask ? [masks[mask]] : [])
})

test('counters are hidden while a countdown runs', async () => {
  const { rerender } = await render(card({ availableAt: later }))
  expect(screen.queryByText('12')).toBeNull()
  await rerender(card({ availableAt: earlier }))
  expect(screen.getByText('12')).toBeTruthy()
})

test('a countdown goes on each second and takes its mask with it', async () => {
  await render(card({ availableAt: later }))
  expect(screen.getByText('1 day 02:00:05')).toBeTruthy()
  await act(async () => jest.advanceTimersByTime(6_000))
  expect(screen.getByText('1 day 01:59:59')).toBeTruthy()
  jest.setSystemTime(new Date(2024, 4, 2, 14, 0, 4))
  await act(async () => jest.advanceTimersByTime(2_000))
  expect(screen.queryByText(masks.start)).toBeNull()
})

test('a guest’s countdown takes the service’s time as UTC', async () => {
  signIn(null)
  jest.setSystemTime(Date.UTC(2024, 4, 1, 12, 0, 0))
  await render(card({ availableAt: later }))
  expect(screen.getByText('1 day 02:00:05')).toBeTruthy()
})

test('a challenge’s phase ends by the phone’s time, for guests too', async () => {
  signIn(null)
  await render(card({ ...challenge, participationEndAt: '2024-05-01 12:00:03' }))
  expect(screen.getByText(masks.participation)).toBeTruthy()
  await act(async () => jest.advanceTimersByTime(5_000))
  expect(screen.getByText(masks.between)).toBeTruthy()
})

test('a card that waits for a challenge’s votes shows them once its campaign or a request says so', async () => {
  const fields = { ...challenge, participationEndAt: '2024-05-01 12:00:03' }
  const begun = { ...fields, hasStartedRandomRanking: true }
  const view = await render(card(fields))
  await act(async () => jest.advanceTimersByTime(5_000))
  expect(screen.getByText(masks.between)).toBeTruthy()
  await view.rerender(card(begun))
  expect(screen.getByRole('button', { name: 'Vote' })).toBeTruthy()

  await view.rerender(card(fields))
  expect(screen.getByText(masks.between)).toBeTruthy()
  network.plan({ 'api/campaigns/7': { body: { data: { campaign: { id: 7, title: 'Still Water', ...begun } } } } })
  await act(async () => jest.advanceTimersByTime(60_000))
  await fireEvent.press(screen.getByRole('button', { name: 'Vote' }))
  expect(scenes.calls).toEqual([['push', 'paginatedPhotoGallery', { campaign: expect.objectContaining(begun) }]])

  await view.rerender(card({ ...fields, id: 8 })) // the next campaign in its place
  expect(screen.getByText(masks.between)).toBeTruthy()
})

test.each([
  ['a member to the campaign', 1, 'campaignDetails'],
  ['a guest to the sign-in', null, 'modalauthentication'],
])('a press on a card leads %s', async (_name, userId, scene) => {
  signIn(userId)
  await render(<CampaignCardLarge id={7} title="Still Water" onPressCard={openCampaign} />)
  await fireEvent.press(screen.getByRole('link'))
  await scenes.until('push')
  expect(scenes.calls.map(([, key]) => key)).toEqual([scene])
})

test.each<[string, Partial<CampaignRecord>, string, string]>([
  ['a challenge that is open', challenge, 'Join and participate', 'campaignDetails'],
  ['the user’s entry', { ...challenge, lastPhotoInfo: entry(1) }, 'Photo detail', 'campaignApproved'],
  ['its votes', { ...voting, hasStartedRanking: true }, 'Vote', 'paginatedPhotoGallery'],
])('the button on a challenge’s card leads to %s', async (_name, fields, label, scene) => {
  await render(card(fields))
  await fireEvent.press(screen.getByRole('button', { name: label }))
  expect(scenes.calls.map(([, key]) => key)).toEqual([scene])
})

test('the end of a challenge’s participation is reported once', async () => {
  const campaign: CampaignRecord = {
    id: 7,
    title: 'Still Water',
    ...challenge,
    participationEndAt: '2024-05-01 12:00:03',
  }
  const told: string[] = []
  const tell = (what: string) => () => void told.push(what)
  await render(
    <CampaignCardLarge
      {...campaign}
      campaign={campaign}
      onEndParticipation={tell('end')}
      removePlaceholderFromDetail={tell('placeholder')}
      hideEmptyComponent={tell('empty')}
      reloadCallback={tell('reload')}
    />,
  )
  await act(async () => jest.advanceTimersByTime(2_000))
  expect(screen.getByText('00:00:01')).toBeTruthy()
  expect(told).toEqual([])
  await act(async () => jest.advanceTimersByTime(10_000))
  expect(screen.getByText(masks.between)).toBeTruthy()
  expect(told).toEqual(['end', 'placeholder', 'reload'])
  expect(consumeChange('dashboard')).toBe(true)
})
