import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { Api } from '@/api/Api'
import type { GalleryParams } from '@/navigation/openers'
import { PhotoEntrySize } from '@/theme/sizes'
import { TagDetail } from './TagDetail'

const scenes = recordScenes()
const scene = aScene()

const info = { isFollowing: false, likeCount: 1, photoCount: 2, campaignCount: 3, followerCount: 4 }
const photos = (...ids: number[]) =>
  ids.map((id) => ({ photo: { id, message: `#${id}`, approvalStatus: 1, width: 1, height: 1 }, campaign: { id: 7 } }))
const page = (current_page: number, ...ids: number[]) => ({
  body: { data: { current_page, next_page_url: current_page < 3 ? 'more' : null, data: photos(...ids) } },
})
const answer = (request: number, reply: Parameters<(typeof network.sent)[0]['answer']>[0]) =>
  act(async () => network.sent[request]?.answer(reply))
const shown = () => screen.getAllByLabelText(/^#/).map(({ props }) => props.accessibilityLabel)

test('photos that the gallery loads are listed too, and each photo once', async () => {
  network.plan({ 'api/tags/a%2Fb': { body: { data: info } }, 'api/tags/a%2Fb/photos': 'hold' })
  await render(<TagDetail label="a/b" scene={scene} />)
  await answer(0, page(1, 1, 2))
  await fireEvent.press(screen.getByLabelText('#2'))
  const gallery = scenes.calls[0]?.[2] as GalleryParams
  expect(gallery).toMatchObject({ title: 'a/b', selectedIndex: 1 })

  await act(async () => void gallery.paginator?.loadMore())
  await answer(2, page(2, 2, 3))
  expect(shown()).toEqual(['#1', '#2', '#3'])
  await fireEvent(screen.getByTestId('photos'), 'endReached')
  await answer(3, page(3, 4))
  expect(shown()).toEqual(['#1', '#2', '#3', '#4'])
})

test('a video’s cell is as high as a photo’s, or the grid would have holes', async () => {
  const [photo, video] = photos(1, 2)
  const mixed = [photo, { ...video, campaign: { id: 8, mediaType: 'video' } }]
  network.plan({ 'api/tags/a': { body: { data: info } }, 'api/tags/a/photos': { body: { data: { data: mixed } } } })
  await render(<TagDetail label="a" scene={scene} />)
  const heights = screen.getAllByLabelText(/^#/).map(({ props }) => StyleSheet.flatten(props.style).height)
  expect(heights).toEqual([PhotoEntrySize, PhotoEntrySize])
})

test.each(['gone', '.'])('a tag that can’t be loaded says so once and leaves no blank scene: %s', async (label) => {
  network.plan({ 'api/tags/gone': { status: 500 }, 'api/tags/gone/photos': { status: 500 } })
  const leave = jest.fn()
  await render(<TagDetail label={label} scene={aScene({ leave })} />)
  expect(await screen.findAllByText('Try again')).toHaveLength(1)
  expect(scenes.calls).toEqual([])
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  await waitFor(() => expect(leave).toHaveBeenCalledTimes(1))
})

test('a tag that is loaded again keeps its bar, however long it takes', async () => {
  network.plan({ 'api/tags/a': { status: 500 }, 'api/tags/a/photos': { status: 500 } })
  await render(<TagDetail label="a" scene={scene} />)
  network.plan({ 'api/tags/a': 'hold' })
  await fireEvent.press(await screen.findByText('Try again'))
  expect(screen.queryByText('Try again')).toBeNull()
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy()
})

test('invalid rows don’t hide the others of a tag’s campaigns', async () => {
  const data = [{ campaign: null }, null, { campaign: { id: 1, title: {} } }, { campaign: { id: 2, title: 'Good' } }]
  network.plan({
    'api/tags/a': { body: { data: { ...info, likeCount: {} } } },
    'api/tags/a/campaigns': { body: { data: { current_page: 1, next_page_url: null, data } } },
  })
  await render(<TagDetail label="a" scene={scene} />)
  await fireEvent.press(await screen.findByRole('tab', { name: 'Campaigns' }))
  expect(await screen.findByText('Good')).toBeTruthy()
})

test('another tag in the same scene is shown at once, and ignores late answers about the former one', async () => {
  Api.API_TOKEN = 'token'
  const paths = ['a', 'b'].flatMap((label) => [`api/tags/${label}`, `api/tags/${label}/photos`])
  network.plan(Object.fromEntries([...paths, 'api/tags/a/follow'].map((path) => [path, 'hold'])))
  const reply = (path: string, answered: Parameters<typeof answer>[1]) =>
    act(async () => network.sent.find((request) => request.path === path)?.answer(answered))
  await render(<TagDetail label="a" scene={scene} />)
  await reply('api/tags/a', { body: { data: info } })
  await fireEvent.press(screen.getByText('Follow'))

  await screen.rerender(<TagDetail label="b" scene={scene} />)
  expect(screen.getByText('b')).toBeTruthy()
  await reply('api/tags/a/photos', page(1, 1))
  await reply('api/tags/a/follow', { status: 500 })
  expect(screen.queryByLabelText('#1')).toBeNull()
  await reply('api/tags/b', { body: { data: { ...info, isFollowing: true } } })
  expect(screen.getByText('Following')).toBeTruthy()
  expect(scenes.calls).toEqual([])
})
