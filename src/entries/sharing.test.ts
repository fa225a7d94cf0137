import { recordScenes } from '@testing/scenes'
import { IG } from '@/core/AppConstants'
import { sharePhoto } from './sharing'

const scenes = recordScenes()

test('a photo reaches Instagram', async () => {
  expect(await sharePhoto('https://example.com/photo.jpg', '#tag', IG)).toBe(true)
  expect(scenes.calls).toEqual([])
})
