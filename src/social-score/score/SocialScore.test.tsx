import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, render } from '@testing-library/react-native'
import { SocialScore } from './SocialScore'
import { SocialScoreHelp } from './SocialScoreHelp'

const scenes = recordScenes()

test.each([
  ['score', SocialScore, 'api/users-social-scores/scores/57'],
  ['help', SocialScoreHelp, 'api/settings/social-score-help'],
])('after leaving the %s, its failure is not shown', async (_, Screen, path) => {
  for (const isOpen of [true, false]) {
    network.plan({ [path]: 'hold' })
    scenes.calls = []
    await render(<Screen userId={57} />)
    if (!isOpen) scenes.opening++
    await act(async () =>
      network.sent.findLast((sent) => sent.path === path)?.answer({ status: 400, body: { message: 'Closed.' } }),
    )
    expect(scenes.calls).toHaveLength(isOpen ? 1 : 0)
  }
})
