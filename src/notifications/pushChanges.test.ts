import { recordScenes } from '@testing/scenes'
import { setOffsetCampaignsList } from '@/core/AppConstants'
import { consumeChange, whenChanged } from '@/navigation/changes'
import { applyUnseenPush } from './pushChanges'

const scenes = recordScenes()

describe('a push message in the background', () => {
  const marked = () =>
    (['userProfile', 'campaignsList', 'dashboard', 'chat/1', 'chat/2', 'chat/All'] as const).filter(consumeChange)
  const reloaded: string[] = []
  for (const content of ['campaignsList', 'dashboard', 'campaignDetails/5'] as const)
    whenChanged(content, () => reloaded.push(content))

  beforeEach(() => {
    marked()
    reloaded.length = 0
    setOffsetCampaignsList(0)
  })

  const campaign = { pushNotification: { data: { popup: { campaign: { id: 5 } } } } }

  const others = ['userProfile', 'campaignsList', 'dashboard', 'chat/1', 'chat/All']

  test.each([
    ['trophies', { badges: [{}], room_params: { category: 1 } }, '', ['userProfile'], []],
    ['a follower', { room_params: { category: 2 } }, '', ['chat/2', 'chat/All'], []],
    ['an unknown category', { room_params: { category: 9 } }, '', [], []],
    ['a campaign', { room_params: { category: 1 } }, '', others, []],
    [
      'a campaign',
      { room_params: { category: 1 } },
      '_campaignsList',
      ['userProfile', 'chat/1', 'chat/All'],
      ['campaignsList'],
    ],
    [
      'a campaign',
      { room_params: { category: 1 } },
      '_dashboard',
      ['userProfile', 'chat/1', 'chat/All'],
      ['dashboard'],
    ],
    ['a campaign', { room_params: { category: 1 }, ...campaign }, 'campaignDetails', others, ['campaignDetails/5']],
  ])('about %s (%j) over "%s" marks %j and reloads %j', (_about, detail, scene, later, now) => {
    scenes.current = scene
    applyUnseenPush({ data: JSON.stringify(detail) })
    expect(marked()).toEqual(later)
    expect(reloaded).toEqual(now)
  })

  test('about a campaign leaves an explore tab that is scrolled down as it is, until it is entered', () => {
    scenes.current = '_campaignsList'
    setOffsetCampaignsList(100)
    applyUnseenPush({ data: JSON.stringify({ room_params: { category: 1 } }) })
    expect(marked()).toEqual(others)
    expect(reloaded).toEqual([])
  })

  test.each([undefined, {}, { data: 'no json' }, { data: 'null' }])('without content (%j) marks nothing', (data) => {
    applyUnseenPush(data as Record<string, string> | undefined)
    expect(marked()).toEqual([])
  })
})
