import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, render } from '@testing-library/react-native'
import { SocialScore } from './SocialScore'
import { SocialScoreHelp } from './SocialScoreHelp'

const scenes = recordScenes()

test.each([
  ['score', SocialScore, 'api/users-social-scores/scores/57'],
  ['help', SocialScoreHelp, 'api/settings/social-score-help'],
])('after leaving the %s, its failure is not shown', async (_, Screen, path) => {
  for (const isOpen of [true, false]) {
    network.plan({ [path]: { status: 500 } })
    scenes.calls = []
    await render(<Screen userId={57} scene={aScene({ isOpen: () => isOpen })} />)
    await act(async () => {})
    expect(scenes.calls).toHaveLength(isOpen ? 1 : 0)
  }
})
