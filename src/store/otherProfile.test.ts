import { network } from '@testing/network'
import { toggleConfirmFollower, toggleFollowOther, updateFollowingStatus } from './otherProfile'
import { createAppStore } from './store'

const FOLLOW = 'api/v5/toggleFollow'
const followed = { following: true, is_waiting: false, blocked: false }
const notFollowed = { ...followed, following: false }

let store: ReturnType<typeof createAppStore>
const stateOf = (id: number) => {
  const { followingStatus, loadingFollowingStatus, errorFollowingStatus } = store.getState().otherProfile
  return { status: followingStatus[id], loading: loadingFollowingStatus[id], error: errorFollowingStatus[id] }
}

beforeEach(() => {
  store = createAppStore()
})

test('following one user changes only that user, once the service has answered', async () => {
  store.dispatch(updateFollowingStatus(notFollowed, 1))
  store.dispatch(updateFollowingStatus(notFollowed, 2))
  network.plan({ [FOLLOW]: { body: { data: followed } } })
  const done = store.dispatch(toggleFollowOther({ id: 1 }))
  expect(stateOf(1)).toEqual({ status: notFollowed, loading: true, error: false })
  await done
  expect(stateOf(1)).toEqual({ status: followed, loading: false, error: false })
  expect(stateOf(2)).toEqual({ status: notFollowed, loading: undefined, error: undefined })
})

test('a follow state sent as numbers and texts is read, too', async () => {
  network.plan({ [FOLLOW]: { body: { data: { following: '1', is_waiting: '0', blocked: 0 } } } })
  await store.dispatch(toggleFollowOther({ id: 1 }))
  expect(stateOf(1).status).toEqual(followed)
})

test('a refused follow keeps the last known state and can be tried again', async () => {
  store.dispatch(updateFollowingStatus(followed, 1))
  network.plan({ [FOLLOW]: { status: 400 } })
  await store.dispatch(toggleFollowOther({ id: 1 }))
  expect(stateOf(1)).toEqual({ status: followed, loading: false, error: true })
  network.plan({ [FOLLOW]: 'hold' })
  store.dispatch(toggleFollowOther({ id: 1 }))
  expect(stateOf(1)).toEqual({ status: followed, loading: true, error: false })
})

test('answering a request to follow sends the answer', async () => {
  network.plan({ 'api/v5/confirmFollowerUser': { body: { data: notFollowed } } })
  await store.dispatch(toggleConfirmFollower({ id: 3, confirm: -1 }))
  expect(network.sent[0]?.query).toEqual([
    ['id', '3'],
    ['confirm', '-1'],
  ])
  expect(stateOf(3).status).toEqual(notFollowed)
})
