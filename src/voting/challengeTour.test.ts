import { recordScenes } from '@testing/scenes'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { checkAndOpenChallenge2Tour } from './challengeTour'

const scenes = recordScenes()

test('the tour of the challenges opens only in the gallery, not on a scene opened since', () => {
  jest.useFakeTimers()
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  for (const next of ['videoGallery', 'campaignDetails']) {
    scenes.current = 'videoGallery'
    checkAndOpenChallenge2Tour()
    scenes.current = next
    jest.runAllTimers()
  }
  jest.useRealTimers()
  expect(scenes.calls).toEqual([['push', 'tour', expect.anything()]])
})
