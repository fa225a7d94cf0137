import type { Open, SceneKey, SceneParams } from './SceneParams'

/** The part of the `Router` that the shell provides: it opens and closes the scenes. */
export interface Navigator {
  push(key: string, params?: object): void
  jump(key: string, params?: object): void
  replace(key: string, params?: object): void
  reset(key: string, params?: object): void
  refresh(params: object): void
  pop(): void
  popTo(key: string): void
  popToTop(): void
  /** Also true below other scenes. */
  isOpen(key: string): boolean
  /** Resolves when all screens that are mounted now have unmounted, including those that are still sliding out. */
  whenScreensUnmounted(): Promise<unknown>
  /** The key of the scene on top. A tab's key begins with "_": "_campaignsList". */
  readonly currentScene: string
  /**
   * Identifies what is open on top. It also changes when the same scene shows something else, such as another campaign.
   */
  readonly currentOpening: string
  /** Call it when another button replaces the pressed one: the second of two quick taps must not press the new one. */
  dropQuickTap(): void
}

let navigator: Navigator | null = null
let waiting: ((navigator: Navigator) => void)[] = []

// A scene can be requested before the shell has mounted, for example after a refused first request. It opens as soon as
// the shell is there.
function run(operation: (navigator: Navigator) => void) {
  if (navigator) operation(navigator)
  else waiting.push(operation)
}

/** Whether a scene is waiting for the shell to mount. */
export const hasWaitingScenes = () => waiting.length > 0

interface TypedRouter extends Omit<Navigator, 'push' | 'jump' | 'replace' | 'reset' | 'refresh' | 'popTo' | 'isOpen'> {
  push: Open
  jump: Open
  replace: Open
  reset: Open
  /** Changes parameters of the scene on top. */
  refresh(params: Partial<NonNullable<SceneParams[SceneKey]>>): void
  popTo(key: SceneKey): void
  isOpen(key: SceneKey): boolean
  /**
   * Runs the action once the shell has mounted. Needed before a check with `isOpen` or `currentScene`, which know no
   * scenes until then.
   */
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
  whenScreensUnmounted: () => navigator?.whenScreensUnmounted() ?? Promise.resolve(),
  dropQuickTap: () => navigator?.dropQuickTap(),
  get currentScene() {
    return navigator?.currentScene ?? ''
  },
  get currentOpening() {
    return navigator?.currentOpening ?? ''
  },
}

/** Opens a scene whose key comes from the service or from the storage. Does nothing if there is no such scene. */
export const openNamedScene = (key: string, params?: object, way: 'push' | 'jump' = 'push') =>
  run((to) => to[way](key, params))
