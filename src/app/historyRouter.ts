import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native'
import { files } from '@/platform/files'
import { modalScenes } from './modalScenes'

type State = StackNavigationState<ParamListBase>

const overlays = new Set(modalScenes.map(({ key }) => key))

/** A picture or video that the scene was opened with has been sent since, or dropped. */
const hasLostFile = ({ params }: { params?: object }) =>
  Object.values(params ?? {}).some((value) => {
    const path = value?.uri ?? value
    return typeof path === 'string' && files.isRemoved(path)
  })

/** The browser's keys lead several steps away at once. What the app itself opens has no keys yet. */
export const isBrowserJump = ({ type, payload }: NavigationAction) =>
  type === 'RESET' && !!(payload as State | undefined)?.routes[0]?.key

/** The stack as the browser's history wants it back, but for what can't come back. */
function restored(state: State, wanted: State | undefined): State {
  // An entry from before the page was loaded anew, or the scenes, as after a sign-out: the app stays, and the address
  // will follow it. What the app itself opens has no keys yet.
  const first = wanted?.routes[0]?.key
  if (!wanted || (first && first !== state.routes[0]?.key)) return { ...state }
  const isOpen = ({ key }: { key?: string }) => !key || state.routes.some((route) => route.key === key)
  // A popup that was answered stays closed.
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
