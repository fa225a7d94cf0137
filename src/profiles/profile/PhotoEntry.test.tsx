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

const draw = async (photo: Partial<PhotoRecord>, campaign: Partial<CampaignRecord>, userId = 7) => {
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
  // Its votes may have begun: publishing comes first.
  ['Photo approved!', 'Publish', { approvalStatus: 15 }, { ...version2, ...inVote }],
  ['Pending', 'Detail', { approvalStatus: 17, foundByScan: undefined }, {}],
  ['Your photo\nhas been reported', 'Information', { hasReported: true }, {}],
  ['Photos in challenge', 'Go to the challenge', {}, { ...version2, ...inVote }, 'campaignDetails'],
  ['Photos in challenge', 'Go to the challenge', {}, { isChallenge: true, ...inVote, ...ranked }, 'campaignDetails'],
  [null, 'Detail', {}, version2],
])('an own entry says %j and leads on by "%s"', async (text, button, photo, campaign, scene = 'workflowPhoto') => {
  await draw(photo, campaign)
  if (text) screen.getByText(text)
  scenes.calls = []
  await fireEvent.press(screen.getByText(button))
  expect(scenes.calls.map(([, key]) => key)).toEqual([scene])
})

test('a published entry opens, and one that is voted or not yet published doesn’t', async () => {
  expect(await draw({}, {})).toBe(true)
  expect(screen.queryByText('Detail')).toBeNull()
  expect(await draw({}, { ...version2, ...inVote, ...ranked })).toBe(true)
  expect(await draw({}, { ...version2, ...inVote })).toBe(false)
  expect(await draw({ approvalStatus: 0 }, {})).toBe(false)
})

test('others aren’t told how an entry stands, nor that it is hidden', async () => {
  await draw({ approvalStatus: 3, isHide: true }, {}, 8)
  expect(screen.queryByText('Publish')).toBeNull()
  expect(screen.queryByLabelText('not-visible')).toBeNull()
})
