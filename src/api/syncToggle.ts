import { GLOBAL_USER_ID, GlobalState, sameUserCheck } from '@/core/GlobalState'

interface Mark {
  /** Tells this mark from all others. */
  key: string
  /** Whether it is set, as far as is known. */
  isSet: boolean
  /** Has the service set it or take it back. */
  send(isSet: boolean): Promise<unknown>
  /** Draws it; called with what the service has in the end, too. */
  show(isSet: boolean): void
  /** False: only once the service has answered. */
  showAtOnce?: boolean
}

/** By user and key, while requests are under way: what the service has, and what the viewer wants by now. */
const underWay = new Map<string, { has: boolean; wants: boolean }>()

/**
 * Sets a mark that the viewer may press again before the service has answered, a like for example. Its requests go out
 * one at a time, since two at once could end either way, and only while they change something. Resolves with what the
 * service has in the end, and with nothing for a press during an earlier one's request, which then tells for both. Once
 * its user has signed out nothing more is sent, shown or told: it would be the next one's.
 */
export async function syncToggle({ key: mark, isSet, send, show, showAtOnce = true }: Mark, wants: boolean) {
  const isSameUser = sameUserCheck()
  const key = `${GlobalState.get(GLOBAL_USER_ID)} ${mark}`
  const state = underWay.get(key) ?? { has: isSet, wants }
  state.wants = wants
  if (showAtOnce) show(wants)
  if (underWay.has(key)) return // whoever sends the present request goes on from there
  underWay.set(key, state)
  try {
    while (state.has !== state.wants) {
      await send(state.wants)
      state.has = !state.has
    }
    return state.has
  } catch (failure) {
    if (isSameUser()) throw failure
  } finally {
    underWay.delete(key)
    if (isSameUser()) show(state.has)
  }
}
