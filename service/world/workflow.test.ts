/*
 * Runs entries through their workflow on a fake clock and checks which notifications their author
 * gets, and in which minute. The helper builds a new world for each entry, starts the workflow and
 * advances the clock a minute at a time, and it can change the entry after the first minute.
 */
import { aCampaign, aPhoto, type WorldCampaign } from '../builders.ts'
import { Pushes } from '../pushes.ts'
import { onInstagram, onTikTok } from './kinds.ts'
import { goToStep, startWorkflow } from './workflow.ts'
import { World } from './world.ts'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** The steps of an entry to such a campaign, each with the minute in which the author is notified of it. */
function follow(
  fields: Partial<WorldCampaign>,
  afterFirstMinute?: (world: World, photo: ReturnType<typeof aPhoto>) => void,
) {
  const world = new World(new Pushes())
  const campaign = aCampaign(fields)
  const photo = aPhoto({ userId: 1, campaignId: campaign.id })
  // goToStep finds the campaign through the world and does nothing if it isn't there.
  world.campaigns.push(campaign)
  world.photos.push(photo)
  world.notifications = []
  startWorkflow(world, photo, campaign)
  const steps: string[] = []
  for (let minute = 1; minute < 12; minute++) {
    jest.advanceTimersByTime(60_000)
    // New notifications are put first, so reversing restores their order; splice empties the list
    // for the next minute.
    for (const { extra_data } of world.notifications.splice(0).reverse())
      if (extra_data && 'data' in extra_data) steps.push(`${minute} ${extra_data.data?.popup?.type}`)
    if (minute === 1) afterFirstMinute?.(world, photo)
  }
  return steps
}

// Publishing takes five minutes and other steps one: publish_photo at minute 1 leads to
// searching_photo at 6.
test.each<[string, Partial<WorldCampaign>, string[]]>([
  ['the app’s own campaign', {}, ['1 approved_photo']],
  ['a campaign on Instagram', onInstagram, ['1 publish_photo', '6 searching_photo', '7 approved_photo']],
  ['a campaign on TikTok', onTikTok, ['1 tiktok_waiting', '1 approved_photo']],
  ['a challenge whose votes come later', { isChallengeVersion2: true }, ['1 pending_challenge']],
  [
    'a social-score challenge',
    { ...onInstagram, isChallengeVersion2: true, isChallengeSocialScore: true },
    ['1 pending_challenge', '2 publish_photo_challenge_social_score', '7 searching_photo', '8 approved_photo'],
  ],
])('an entry to %s goes through its steps by itself', (_name, campaign, steps) => {
  expect(follow(campaign)).toEqual(steps)
})

test('an entry that is moved to another step goes on from there, and a deleted one stops', () => {
  expect(follow(onInstagram, (world, photo) => goToStep(world, photo, 'rejected_photo'))).toEqual([
    '1 publish_photo',
    '2 rejected_photo',
  ])
  // The timer for minute 6 still fires, but goToStep ignores deleted photos.
  const remove = (_world: World, photo: { isDelete: boolean }) => Object.assign(photo, { isDelete: true })
  expect(follow(onInstagram, remove)).toEqual(['1 publish_photo'])
})
