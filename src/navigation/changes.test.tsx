import { aScene } from '@testing/scenes'
import { act, render } from '@testing-library/react-native'
import { consumeChange, notifyChange, useReload } from './changes'

const scene = aScene()
const reload = jest.fn()

function Wall({ isLoaded }: { isLoaded: boolean }) {
  useReload(scene, isLoaded && 'dashboard', reload)
  return null
}

test('a change reloads a screen once, on its next entry or now; before it has loaded, the change waits', async () => {
  notifyChange('dashboard') // before the wall has mounted
  const { rerender } = await render(<Wall isLoaded={false} />)
  await act(async () => scene.enter())
  expect(reload).not.toHaveBeenCalled()

  await rerender(<Wall isLoaded />)
  await act(async () => scene.enter())
  await act(async () => scene.enter())
  expect(reload).toHaveBeenCalledTimes(1)

  await act(async () => notifyChange('dashboard', 'now'))
  await act(async () => notifyChange('campaignsList', 'now'))
  expect(reload).toHaveBeenCalledTimes(2)
  expect(consumeChange('dashboard')).toBe(false)
})
