import type { Open, SceneKey, SceneParams } from './SceneParams'

/** What the shell does when a scene is asked for. */
export interface Navigator {
  push(key: string, params?: object): void
  jump(key: string, params?: object): void
  replace(key: string, params?: object): void
  reset(key: string, params?: object): void
  refresh(params: object): void
  pop(): void
  popTo(key: string): void
  popToTop(): void
  /** Also below others. */
  isOpen(key: string): boolean
  /** Resolves once all screens that are there now have gone, also those still sliding out. */
  allGone(): Promise<unknown>
  /** A tab's first scene carries "_" before its key: "_campaignsList". */
  readonly currentScene: string
  /** Changes with the scene on top, also when the same scene turns to another campaign, say. */
  readonly currentOpening: string
  /** For a button that makes room for another one: the second of two quick taps isn't meant for that. */
  dropQuickTap(): void
}

let navigator: Navigator | null = null
let waiting: ((navigator: Navigator) => void)[] = []

// A refused first request can ask for a scene before the shell has mounted: it opens as soon as it has.
function run(operation: (navigator: Navigator) => void) {
  if (navigator) operation(navigator)
  else waiting.push(operation)
}

/** Whether a scene opens as soon as the shell has mounted. */
export const hasWaitingScenes = () => waiting.length > 0

interface TypedRouter extends Omit<Navigator, 'push' | 'jump' | 'replace' | 'reset' | 'refresh' | 'popTo' | 'isOpen'> {
  push: Open
  jump: Open
  replace: Open
  reset: Open
  /** Changes parameters of the scene that is shown. */
  refresh(params: Partial<NonNullable<SceneParams[SceneKey]>>): void
  popTo(key: SceneKey): void
  isOpen(key: SceneKey): boolean
  /** Runs the action once the shell has mounted, for whoever asks first which scenes are open. */
  whenReady(action: () => void): void
  setNavigator(next: Navigator | null): void
}

/** Opens and leaves scenes by key, from anywhere in the app. */
export const Router: TypedRouter = {
  setNavigator(next) {
    navigator = next
    if (!next) return
    const operations = waiting
    waiting = []
    for (const operation of operations) operation(next)
  },
  push: (key, ...[params]) => run((to) => to.push(key, params)),
  jump: (key, ...[params]) => run((to) => to.jump(key, params)),
  replace: (key, ...[params]) => run((to) => to.replace(key, params)),
  reset: (key, ...[params]) => run((to) => to.reset(key, params)),
  refresh: (params) => run((to) => to.refresh(params)),
  pop: () => run((to) => to.pop()),
  popTo: (key) => run((to) => to.popTo(key)),
  popToTop: () => run((to) => to.popToTop()),
  isOpen: (key) => navigator?.isOpen(key) ?? false,
  whenReady: (action) => run(action),
  allGone: () => navigator?.allGone() ?? Promise.resolve(),
  dropQuickTap: () => navigator?.dropQuickTap(),
  get currentScene() {
    return navigator?.currentScene ?? ''
  },
  get currentOpening() {
    return navigator?.currentOpening ?? ''
  },
}

/** Opens a scene whose key the service or the storage names; nothing happens where there is none. */
export const openNamedScene = (key: string, params?: object, way: 'push' | 'jump' = 'push') =>
  run((to) => to[way](key, params))
