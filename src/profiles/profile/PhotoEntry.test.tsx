import { aCampaign, aPhoto } from '@service/builders'
import { recordScenes } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { CampaignRecord } from '@/campaigns/records'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { PhotoRecord } from '@/photos/records'
import { createAppStore } from '@/store/store'
import { PhotoEntry } from './PhotoEntry'

const scenes = recordScenes()
const version2 = { isChallenge: true, isChallengeVersion2: true }
const inVote = { hasStartedRandomRanking: true }
const ranked = { hasStartedRanking: true }

const renderEntry = async (photo: Partial<PhotoRecord>, campaign: Partial<CampaignRecord>, userId = 7) => {
  GlobalState.set({ [GLOBAL_USER_ID]: 7 })
  const opened = jest.fn()
  const item = { photo: aPhoto({ message: 'Tile', ...photo, userId }), campaign: aCampaign(campaign) }
  await render(
    <Provider store={createAppStore()}>
      <PhotoEntry item={item} index={0} onPress={opened} />
    </Provider>,
  )
  await fireEvent.press(screen.getByLabelText('Tile'))
  return opened.mock.calls.length === 1
}

test.each<[text: string | null, button: string, Partial<PhotoRecord>, Partial<CampaignRecord>, scene?: string]>([
  ['Video uploaded', 'Detail', { approvalStatus: -4 }, { isChallenge: true, mediaType: 'video' }],
  ['Photo uploaded', 'Detail', { approvalStatus: 0 }, { isChallenge: true }],
  // Publishing comes first, even if the voting has begun.
  ['Photo approved!', 'Publish', { approvalStatus: 15 }, { ...version2, ...inVote }],
  ['Pending', 'Detail', { approvalStatus: 17, foundByScan: undefined }, {}],
  ['Your photo\nhas been reported', 'Information', { hasReported: true }, {}],
  ['Photos in challenge', 'Go to the challenge', {}, { ...version2, ...inVote }, 'campaignDetails'],
  ['Photos in challenge', 'Go to the challenge', {}, { isChallenge: true, ...inVote, ...ranked }, 'campaignDetails'],
  [null, 'Detail', {}, version2],
])(
  'the user’s own entry says %j and has the button "%s"',
  async (text, button, photo, campaign, scene = 'workflowPhoto') => {
    await renderEntry(photo, campaign)
    if (text) screen.getByText(text)
    scenes.calls = []
    await fireEvent.press(screen.getByText(button))
    expect(scenes.calls.map(([, key]) => key)).toEqual([scene])
  },
)

test('a published entry opens, but not during its voting or before it is published', async () => {
  expect(await renderEntry({}, {})).toBe(true)
  expect(screen.queryByText('Detail')).toBeNull()
  expect(await renderEntry({}, { ...version2, ...inVote, ...ranked })).toBe(true)
  expect(await renderEntry({}, { ...version2, ...inVote })).toBe(false)
  expect(await renderEntry({ approvalStatus: 0 }, {})).toBe(false)
})

test('other users see neither the status of an entry nor that it is hidden', async () => {
  await renderEntry({ approvalStatus: 3, isHide: true }, {}, 8)
  expect(screen.queryByText('Publish')).toBeNull()
  expect(screen.queryByLabelText('not-visible')).toBeNull()
})
