import { awaitsAnswer } from '@/profiles/followStatus'
import type { FollowStatusRecord } from '@/profiles/records'
import { store } from '@/store/store'
import { readChatMessage } from '../readMessage'
import type { ChatMessage, ChatSender } from '../records'

/**
 * What the centre's rows show. Each message is read once, however often its row comes into view: a request to follow that
 * was answered stays so, also on the other tab that lists it.
 */
export class MessageItems {
  private items = new WeakMap<ChatMessage, ChatMessage>()
  /** By the user who asks. */
  private requests = new Map<number, FollowStatusRecord>()

  of(message: ChatMessage) {
    const known = this.items.get(message)
    if (known) return known
    const item = readChatMessage(message)
    if (item.from) this.joinRequest(item.from)
    this.items.set(message, item)
    return item
  }

  /** All messages about a request that is still open share one record, which is then marked as answered for all. */
  private joinRequest(from: ChatSender) {
    const { id, followingData: request } = from
    if (!id || !request?.waiting) return
    const known = this.requests.get(id)
    // While an answer is on its way, the service can still list the request as open.
    const isSame = awaitsAnswer(known) || store.getState().otherProfile.loadingFollowingStatus[id]
    if (known && isSame) from.followingData = known
    else this.requests.set(id, request)
  }
}
