import { network } from '@testing/network'
import { getUserInviteFriends } from './inviteCode'
import { createAppStore } from './store'

test('active, inactive and waiting friends are kept apart', async () => {
  const store = createAppStore()
  const load = async (type: number, friend?: string) => {
    const records = { current_page: 1, next_page_url: null, data: [{ name: friend }] }
    network.plan({ 'api/v5/getUserInviteFriendsByType': friend ? { body: { data: { records } } } : 'offline' })
    await store.dispatch(getUserInviteFriends({ type }))
  }
  await load(0, 'active')
  await load(1, 'inactive')
  await load(2, 'waiting')
  await load(1)
  expect(network.sent.map(({ query }) => query)).toEqual(['0', '1', '2', '1'].map((type) => [['type', type]]))
  expect(store.getState().inviteCode).toMatchObject({
    dataActiveInvited: { list: [{ name: 'active' }] },
    errorActiveInvited: false,
    dataInactiveInvited: { list: [{ name: 'inactive' }] },
    errorInactiveInvited: true,
    dataWaitingInvited: { list: [{ name: 'waiting' }] },
    errorWaitingInvited: false,
  })
})
