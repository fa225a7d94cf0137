import { network } from '@testing/network'
import { aScene } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { store } from '@/store/store'
import { PhotoLikes } from './PhotoLikes'
import { PhotoService } from './PhotoService'

test('pages 1 and 2 send the current time, later pages the time of page 2', async () => {
  jest.useFakeTimers({ now: new Date('2030-01-01T10:00:00Z'), doNotFake: ['setImmediate'] })
  network.plan({ 'api/v5/getPhotoUsersLike': 'hold' })
  await render(
    <Provider store={store}>
      <PhotoLikes paginator={PhotoService.buildLikesPaginator(5, true)} scene={aScene()} />
    </Provider>,
  )
  for (let page = 1; page <= 4; page++) {
    const odd = { id: page + 100, name: {} }
    const data = { current_page: page, next_page_url: 'more', data: [odd, { id: page, name: `user ${page}` }] }
    await act(async () => {
      jest.advanceTimersByTime(60_000)
      network.sent[page - 1]?.answer({ body: { data: { photo_like_users: data } } })
    })
    expect(screen.getByText(`user ${page}`)).toBeTruthy()
    await fireEvent(screen.getByTestId('users'), 'endReached')
  }
  const sent = network.sent.map(({ query }) => Object.fromEntries(query))
  expect(sent.map(({ page, date_list }) => `${page}: ${date_list}`).slice(0, 4)).toEqual([
    '1: 2030-01-01 10:00:00',
    '2: 2030-01-01 10:01:00',
    '3: 2030-01-01 10:01:00',
    '4: 2030-01-01 10:01:00',
  ])
})
