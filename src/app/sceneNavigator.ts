import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
} from '@react-navigation/native'
import type { Navigator } from '@/navigation/Router'
import type { ModalRoute } from '@/navigation/SceneRoute'
import { modalScenes } from './modalScenes'
import { Routes } from './Routes'
import { sceneHooks } from './sceneHooks'

type State = NavigationState | PartialState<NavigationState>
type Route = State['routes'][number]

export const container = createNavigationContainerRef<ParamListBase>()

const rows = new Map(Routes.map((row) => [row.key, row]))
const overlays = new Set(modalScenes.map(({ key }) => key))
const blackPages = new Set([...Routes, ...modalScenes].filter(({ isBlack }) => isBlack).map(({ key }) => key))

// Containers that are opened by their own key stand for what they show first.
const firstScenes: Record<string, string> = { main: 'tabs', friendCodeLightbox: 'setFriendCode' }

const stack = (): Route[] => container.getRootState()?.routes ?? []

function shownTab(route: Route | undefined): Route | undefined {
  const state = route?.state
  return state?.routes[state.index ?? 0]
}

/** The tab's own route, where the tabs are on top. */
function topRoute() {
  const top = stack().at(-1)
  return shownTab(top) ?? top
}

function isShown(route: Route | undefined, key: string, params: object = {}) {
  const shown: object = route?.params ?? {}
  const sameParams = Object.entries(params).every(([name, value]) => shown[name as keyof object] === value)
  return route?.name === key && sameParams && Object.keys(params).length === Object.keys(shown).length
}

function reset(key: string, params?: object) {
  container.resetRoot({ index: 0, routes: [{ name: firstScenes[key] ?? key, params }] })
}

function setParams(route: Route | undefined, params: object | undefined) {
  if (route?.key && params) container.dispatch({ ...CommonActions.setParams(params), source: route.key })
}

type Delay = (open: () => void) => void

let delay: Delay | null = null

/** Scenes that the action opens come after what else changes now, as a step of their own in the browser's history. */
export function openingLater<Result>(action: () => Result, by: Delay = setTimeout) {
  delay = by
  try {
    return action()
  } finally {
    delay = null
  }
}

/** Carries out the router's operations on the scene tree: the tabs first, everything else stacked above them. */
export const sceneNavigator: Navigator = {
  push(key, params) {
    if (key in firstScenes) return reset(key, params)
    const row = rows.get(key)
    if (row?.isTab) return this.jump(key, params)
    // Two quick taps open a scene once.
    if (!row?.clone && isShown(stack().at(-1), key, params)) return
    if (delay) delay(() => this.push(key, params))
    else container.dispatch(StackActions.push(key, params))
  },

  jump(key, params) {
    const row = rows.get(key)
    if (row?.isTab) {
      // Merged, since the tab's screen keeps things of its own among its parameters.
      const tab = { screen: key, params, merge: true }
      container.dispatch(CommonActions.navigate('tabs', tab, { pop: true }))
      return
    }
    const routes = stack()
    const at = row?.clone ? -1 : routes.findLastIndex(({ name }) => name === key)
    const open = routes[at]
    if (!open) return this.push(key, params)
    if (at < routes.length - 1) container.dispatch(StackActions.pop(routes.length - 1 - at))
    setParams(open, params)
  },

  replace(key, params) {
    if (key in firstScenes) return reset(key, params)
    // The tabs stay below: only what lies above them can be replaced.
    if (stack().length > 1) container.dispatch(StackActions.replace(key, params))
    else container.dispatch(StackActions.push(key, params))
  },

  reset,

  refresh(params) {
    setParams(topRoute(), params)
  },

  pop() {
    if (stack().length > 1) container.dispatch(StackActions.pop())
  },

  popTo(key) {
    const routes = stack()
    const at = routes.findLastIndex(({ name }) => name === key)
    if (at >= 0 && at < routes.length - 1) container.dispatch(StackActions.pop(routes.length - 1 - at))
  },

  popToTop() {
    if (stack().length > 1) container.dispatch(StackActions.popToTop())
  },

  allGone: sceneHooks.allGone,

  isOpen: (key) => stack().some(({ name }) => name === key),

  get currentScene() {
    const top = stack().at(-1)
    const tab = shownTab(top)
    return tab ? `_${tab.name}` : (top?.name ?? '')
  },

  get currentOpening() {
    const { key = '', params } = topRoute() ?? {}
    const { id = '' } = (params ?? {}) as { id?: number | string }
    return `${key} ${id}`
  },

  dropQuickTap() {
    hasChanged = true
  },
}

let lastTop: string | undefined
/** Another scene has come to the top since the last tap that counted, or something else where that tap was. */
let hasChanged = false

/** Quick taps act once, and not also on the scene that the first of them has brought. */
export function acceptsTap(isQuick: boolean) {
  if (isQuick && hasChanged) return false
  hasChanged = false
  return true
}

/** The scene in view, below any overlay. */
const shownPage = () => stack().findLast(({ name }) => !overlays.has(name))

/** Finds the scene of the table that is looked at, and tells it. */
export function reportShownScene() {
  const topKey = topRoute()?.key
  if (topKey !== lastTop) hasChanged = true
  lastTop = topKey
  const below = shownPage()
  const route = shownTab(below) ?? below
  const isTold = route?.key && rows.has(route.name)
  sceneHooks.show(isTold ? { routeKey: route.key, sceneKey: route.name } : null, topKey)
}

const isBlack = ({ name, params }: Route) => blackPages.has(name) || !!(params as Partial<ModalRoute>)?.isBlack

/** Whether the page in view is black, also below an overlay that lets it through. */
export function isOnBlack() {
  const page = stack().findLast((route) => isBlack(route) || !overlays.has(route.name))
  return !!page && isBlack(page)
}

export const hidesUploads = () => !!rows.get(shownPage()?.name ?? '')?.hidesUploads

/** The back key on anything but a tab. False when there is nothing to go back to. */
export function goBack() {
  if (!container.isReady() || !container.canGoBack()) return false
  container.dispatch(CommonActions.goBack())
  return true
}
