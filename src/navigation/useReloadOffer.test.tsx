import { aScene, recordScenes } from '@testing/scenes'
import { act, renderHook } from '@testing-library/react-native'
import type { MessageOptions } from './message'
import { useReloadOffer } from './useReloadOffer'

const scenes = recordScenes()

test('of two requests that fail, the second doesn’t ask again after the user has answered', async () => {
  jest.useFakeTimers()
  const scene = aScene()
  const { result } = await renderHook(() => useReloadOffer(scene, () => {}))
  const fail = () =>
    act(async () => {
      result.current()
      jest.advanceTimersByTime(100)
    })
  await act(async () => scene.see(true))
  await fail()
  await act(async () => scene.see(false)) // by the popup
  await fail()
  await act(async () => scene.see(true))
  expect(scenes.calls).toHaveLength(1)
  const [popup] = scenes.calls.map(([, , options]) => options as MessageOptions)
  popup?.onConfirm?.({ value: false, notShowMore: false })
  await fail()
  expect(scenes.calls).toHaveLength(2)
})
