import { recordScenes } from '@testing/scenes'
import type { SocialScoreEntryRecord } from '../records'
import { openNetworkScore } from './openNetworkScore'

const scenes = recordScenes()

test.each([
  ['tiktok', 'TikTok Power'],
  ['FACEBOOK', 'Facebook Power'],
  ['chirper', 'Chirper Power'],
])('the score on %s is titled "%s"', (socialName, title) => {
  openNetworkScore(1, { socialName, socialFilter: 'x' } as SocialScoreEntryRecord)
  expect(scenes.calls).toMatchObject([['push', 'socialScoreClone', { title }]])
})
