import { aCampaign } from '@service/builders'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { aScene, recordScenes } from '../../../scripts/jest/scenes'
import { CampaignStories } from './CampaignStories'

const scenes = recordScenes()
const campaign = aCampaign({ stories: [1, 2].map((n) => ({ url: `https://x.example/${n}.jpg`, isVideo: false })) })

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

async function pass(seconds: number) {
  for (let i = 0; i < seconds; i++) await act(() => jest.advanceTimersByTimeAsync(1000))
}

test('stories wait while another scene lies above, and leave once, however often they are pressed', async () => {
  const scene = aScene()
  await render(<CampaignStories campaign={campaign} scene={scene} />)
  await pass(7)
  await act(async () => scene.exit())
  await pass(30)
  expect(scenes.calls).toEqual([])
  await act(async () => scene.enter())
  await pass(7)
  expect(scenes.calls).toEqual([['replace', 'campaignRules', { campaign }]])
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }))
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  await pass(7)
  expect(scenes.calls).toHaveLength(1)
})
