import { GLOBAL_USER_ID, GlobalState, sameUserCheck } from '@/core/GlobalState'

interface Toggle {
  /** Identifies the toggle: "post 7". */
  key: string
  /** Its state on the service, as far as the app knows. */
  isSet: boolean
  /** Asks the service to set it, or to clear it. */
  send(isSet: boolean): Promise<unknown>
  /** Shows the state. Also called with the final one on the service. */
  show(isSet: boolean): void
  /** False: shows nothing before the service has answered. */
  showAtOnce?: boolean
}

/** Toggles with a request under way, by user and key: their state on the service, and the one the user wants by now. */
const underWay = new Map<string, { has: boolean; wants: boolean }>()

/**
 * Toggles a like or a vote, however quickly it is tapped. Requests go out one at a time until the service has the last
 * choice. Resolves with the final state; taps meanwhile resolve with nothing. After a sign-out nothing more is sent or
 * shown, and failures are ignored.
 */
export async function syncToggle({ key: name, isSet, send, show, showAtOnce = true }: Toggle, wants: boolean) {
  const isSameUser = sameUserCheck()
  const key = `${GlobalState.get(GLOBAL_USER_ID)} ${name}`
  const state = underWay.get(key) ?? { has: isSet, wants }
  state.wants = wants
  if (showAtOnce) show(wants)
  if (underWay.has(key)) return // the loop of the first tap sends this choice, too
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
