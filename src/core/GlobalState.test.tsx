import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import type { PhotoFooterRecord, PhotoItemRecord } from '@/photos/records'
import { GLOBAL_PHOTOS_LIKES, GLOBAL_PHOTOS_LIST_PHOTOGALLERY_INDICES, GlobalState, useGlobals } from './GlobalState'

const footer = (id: number, likesCount = 0) => ({ id, likesCount }) as PhotoFooterRecord
const item = (id: number, likesCount = 0) => ({ photo: { id, likesCount } }) as PhotoItemRecord
const cached = () => GlobalState.get(GLOBAL_PHOTOS_LIKES)

beforeEach(() => GlobalState.forgetUser())

test('the footer cache holds 500 photos and drops the one that came first', () => {
  GlobalState.updatePhotoFooters(Array.from({ length: 500 }, (_, i) => item(i + 1)))
  GlobalState.updatePhoto(footer(1, 5))
  expect(cached()[1]?.likesCount).toBe(5)
  GlobalState.updatePhoto(footer(501))
  expect(Object.keys(cached())).toHaveLength(500)
  expect(cached()[1]).toBeUndefined()
  expect(cached()[2]).toBeDefined()
})

test('after a sign-out a photo that comes back is kept like a new one', () => {
  GlobalState.updatePhoto(footer(1))
  GlobalState.forgetUser()
  GlobalState.updatePhotoFooters(Array.from({ length: 500 }, (_, i) => item(500 - i)))
  expect(cached()[1]).toBeDefined()
})

test('a gallery lists a photo once, until it is reset', () => {
  const [photos, indices] = ['photos_list_photogallery_x', GLOBAL_PHOTOS_LIST_PHOTOGALLERY_INDICES('x')] as const
  GlobalState.updatePhotoGalleryList(photos, indices, [item(3), item(1)])
  GlobalState.updatePhotoGalleryList(photos, indices, [item(1), item(2)])
  expect(GlobalState.get(indices)).toEqual([3, 1, 2])
  GlobalState.updatePhotoGalleryList(photos, indices, [item(9)], true)
  expect(GlobalState.get(indices)).toEqual([9])
})

let renders = 0
function Likes({ id }: { id: number }) {
  const photo = useGlobals((get) => get(GLOBAL_PHOTOS_LIKES)[id])
  renders++
  return <Text>{photo?.likesCount ?? 'none'}</Text>
}

test('a component rerenders only for its own photo', async () => {
  await render(<Likes id={1} />)
  renders = 0
  await act(() => GlobalState.updatePhoto(footer(2, 8)))
  expect(renders).toBe(0)
  await act(() => GlobalState.updatePhoto(footer(1, 3)))
  expect(screen.getByText('3')).toBeTruthy()
})
