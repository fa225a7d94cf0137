import { PagedItems } from '@/api/PagedItems'
import { Strings } from '@/core/Strings'
import { showReloadError, whileHere } from '@/navigation/message'
import { getUserInviteFriends } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import type { ItemFriendRecord } from './records'

/** The states of invited users. A state's index is its `type` in requests, so keep the order. */
export const states = [
  {
    title: Strings.label_invite_friends_active,
    lineColor: Colors.green,
    storeKey: 'dataActiveInvited',
    count: 'active_friends_count',
  },
  {
    title: Strings.label_invite_friends_inactive,
    lineColor: Colors.linkGradientStart,
    storeKey: 'dataInactiveInvited',
    count: 'inactive_friends_count',
  },
  {
    title: Strings.label_following_waiting,
    lineColor: Colors.maskOrange,
    storeKey: 'dataWaitingInvited',
    count: 'waiting_friends_count',
  },
] as const

async function requestPage(type: number, page: number) {
  const data = await store.dispatch(getUserInviteFriends(page > 1 ? { type, page } : { type }))
  if (!data) throw new Error('The page has failed')
  return { items: data.records.data, data, hasNext: data.records.next_page_url !== null }
}

/** The users invited by the user: a list for each state, which first shows the store's data from the last visit. */
export class InvitedUsers {
  readonly lists = states.map(
    ({ storeKey }, type) =>
      new PagedItems<ItemFriendRecord>(
        { requestPage: (page) => requestPage(type, page) },
        { keyOf: ({ user_id }) => user_id, firstPage: store.getState().inviteCode[storeKey]?.list },
      ),
  )

  reload = async () => {
    const report = whileHere(showReloadError)
    // A list without any items may be loading them already.
    const requests = this.lists.map((list) => (list.state.items ? list.reload() : list.loadMore()))
    const failures = await Promise.all(requests)
    const failure = failures.find(Boolean)
    if (failure && this.lists.some(({ state }) => state.items)) report(failure)
  }

  stop() {
    for (const list of this.lists) list.stop()
  }
}
