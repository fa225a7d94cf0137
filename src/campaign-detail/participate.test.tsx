import { aCampaign } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { SeenStoriesStorage } from '@/session/UserDataStorage'
import { CampaignButtons } from './header/CampaignButtons'
import { CampaignRulesHeader } from './rules/CampaignRulesHeader'
import { StickyButton } from './StickyButton'

const scenes = recordScenes()
const nothing = () => {}
const stories = [{ url: 'https://x.example/1.jpg', isVideo: false }]
const rules = [{ text: 'Be kind', isPositive: true }]
const voted = { isMatch: true, hasStartedRandomRanking: true, hasStartedRanking: false }

const buttons = {
  'the header': (campaign: ReturnType<typeof aCampaign>) => (
    <CampaignButtons campaign={campaign} isOver={false} onPressVote={nothing} onLayout={nothing} />
  ),
  'the sticky bar': (campaign: ReturnType<typeof aCampaign>) => (
    <StickyButton campaign={campaign} onPressVote={nothing} />
  ),
  'the rules': (campaign: ReturnType<typeof aCampaign>) => (
    <CampaignRulesHeader campaign={campaign} isVisibleParticipation />
  ),
}

beforeEach(async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  Api.API_TOKEN = 'token'
  await SeenStoriesStorage.setData(null)
  network.plan({ 'api/campaigns/7/canUserParticipate': { body: { data: { canUserParticipate: true } } } })
})

test.each([
  ['the header', { stories, rules }, 'campaignStories'],
  ['the header', { stories: [], rules }, 'campaignRules'],
  ['the header', { stories: [], rules: [] }, 'uploadContentCampaign'],
  ['the sticky bar', { stories, rules }, 'campaignStories'],
  ['the sticky bar', { stories: [], rules: [] }, 'campaignRules'],
  ['the rules', { stories, rules }, 'uploadContentCampaign'],
] as const)(
  'the first "Participate" in %s, with %j, opens %s, the second one the upload',
  async (place, given, first) => {
    const campaign = aCampaign({ id: 7, participation: { canParticipate: true }, ...voted, ...given } as object)
    const view = await render(buttons[place](campaign))
    await fireEvent.press(screen.getByText('Participate'))
    await waitFor(() => expect(scenes.calls).toEqual([['push', first, { campaign }]]))
    await view.unmount()
    await render(buttons[place](campaign))
    await fireEvent.press(screen.getByText('Participate'))
    await waitFor(() => expect(scenes.calls[1]).toEqual(['push', 'uploadContentCampaign', { campaign }]))
  },
)

test('a guest who wants to participate signs in first, and the stories don’t count as seen', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  Api.API_TOKEN = null
  network.plan({ 'api/v5/socialToLogin': { body: { data: [] } } })
  await render(buttons['the header'](aCampaign({ id: 7, stories })))
  await fireEvent.press(screen.getByText('Participate'))
  await waitFor(() => expect(scenes.calls).toEqual([['push', 'modalauthentication', expect.anything()]]))
  expect(SeenStoriesStorage.getData()).toBeNull()
})
