import { aPage } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { store } from '@/store/store'
import { InvitedFriend } from './InvitedFriend'

const scenes = recordScenes()

const INVITED = 'api/v5/getUserInviteFriendsByType'
const asked = () => network.sent.map(({ query }) => query.map(([, value]) => value).join('/'))
const page = (current_page: number) => ({
  body: { data: { records: aPage([{ user_id: current_page, name: `friend ${current_page}` }], { current_page }) } },
})
const more = (current_page: number) => {
  const answer = page(current_page)
  answer.body.data.records.next_page_url = 'next'
  return answer
}

test('a further page that has failed is requested again; one requested before a refresh is dropped', async () => {
  network.plan({ [INVITED]: more(1) })
  await render(
    <Provider store={store}>
      <InvitedFriend />
    </Provider>,
  )
  await screen.findByText('friend 1')
  expect(asked().sort()).toEqual(['0', '1', '2'])

  const list = () => screen.getByTestId('invited')
  network.plan({ [INVITED]: 'offline' })
  await fireEvent(list(), 'endReached')
  await waitFor(() => expect(scenes.calls).toHaveLength(1))
  network.plan({ [INVITED]: 'hold' })
  await fireEvent.press(screen.getByText('Try again'))
  const late = network.sent.at(-1)
  expect(asked().slice(3)).toEqual(['0/2', '0/2'])

  network.plan({ [INVITED]: more(1) })
  await act(async () => list().props.refreshControl.props.onRefresh())
  await act(async () => late?.answer(page(2)))
  expect(screen.queryByText('friend 2')).toBeNull()
  network.plan({ [INVITED]: page(2) })
  await fireEvent(list(), 'endReached')
  await screen.findByText('friend 2')
})
