import { aScene } from '@testing/scenes'
import { act, render } from '@testing-library/react-native'
import { takeChange, tellChange, useReload } from './changes'

const scene = aScene()
const reload = jest.fn()

function Wall({ isLoaded }: { isLoaded: boolean }) {
  useReload(scene, isLoaded && 'dashboard', reload)
  return null
}

test('a change is loaded on the next entry, or now, and once; what isn’t there yet waits for a later entry', async () => {
  tellChange('dashboard') // before there is a wall
  const { rerender } = await render(<Wall isLoaded={false} />)
  await act(async () => scene.enter())
  expect(reload).not.toHaveBeenCalled()

  await rerender(<Wall isLoaded />)
  await act(async () => scene.enter())
  await act(async () => scene.enter())
  expect(reload).toHaveBeenCalledTimes(1)

  await act(async () => tellChange('dashboard', 'now'))
  await act(async () => tellChange('campaignsList', 'now'))
  expect(reload).toHaveBeenCalledTimes(2)
  expect(takeChange('dashboard')).toBe(false)
})
