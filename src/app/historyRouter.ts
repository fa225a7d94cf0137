import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native'
import { files } from '@/platform/files'
import { modalScenes } from './modalScenes'

type State = StackNavigationState<ParamListBase>

const overlays = new Set(modalScenes.map(({ key }) => key))

/** Whether the scene was opened with a picture or video that has been sent or dropped since. */
const hasLostFile = ({ params }: { params?: object }) =>
  Object.values(params ?? {}).some((value) => {
    const path = value?.uri ?? value
    return typeof path === 'string' && files.isRemoved(path)
  })

/**
 * Whether the browser has moved forward, or several steps back; a single step back is a `GO_BACK`. The routes in such a
 * reset have keys, those in the app's own resets have none yet.
 */
export const isBrowserJump = ({ type, payload }: NavigationAction) =>
  type === 'RESET' && !!(payload as State | undefined)?.routes[0]?.key

/** The stack from the browser's history, without the scenes that can't come back. */
function restored(state: State, wanted: State | undefined): State {
  // This history entry is older than the last reload or sign-out: stay here and correct the address. The app's own
  // resets, whose routes have no keys yet, are always carried out.
  const first = wanted?.routes[0]?.key
  if (!wanted || (first && first !== state.routes[0]?.key)) return { ...state }
  const isOpen = ({ key }: { key?: string }) => !key || state.routes.some((route) => route.key === key)
  // An answered popup stays closed.
  const routes = wanted.routes.filter((route) => isOpen(route) || !(overlays.has(route.name) || hasLostFile(route)))
  return routes.length === wanted.routes.length ? wanted : { ...wanted, routes, index: routes.length - 1 }
}

export const historyRouter = <Action extends NavigationAction>(original: Router<State, Action>) => ({
  getStateForAction: ((state, action, options) =>
    original.getStateForAction(
      state,
      action.type === 'RESET' ? { ...action, payload: restored(state, action.payload as State | undefined) } : action,
      options,
    )) as Router<State, Action>['getStateForAction'],
})
