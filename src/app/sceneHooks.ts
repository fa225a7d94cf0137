import { analytics } from '@/platform/analytics'
import { statusBar } from '@/platform/statusBar'

interface ShownScene {
  /** Different each time the scene is opened. */
  routeKey: string
  sceneKey: string
}

/** The callbacks of a mounted screen. */
export interface SceneHandlers {
  /** The navigation bar is dark, so the phone's status bar needs light text. */
  hasDarkBar?: boolean
  enter?: () => void
  exit?: () => void
  /** Called with true when the scene is in view and nothing covers it, with false when that ends. Also for overlays. */
  sight?: (isInSight: boolean) => void
  /** Called when the screen has unmounted, after it has slid out. */
  gone?: () => void
}

const mounted = new Map<string, SceneHandlers>()
let shown: ShownScene | null = null
let entered: SceneHandlers | null = null
/** The `routeKey` of the scene or overlay on top. */
let top: string | undefined
let inSight: SceneHandlers | null = null

function updateSight() {
  const next = (top && mounted.get(top)) || null
  if (next === inSight) return
  inSight?.sight?.(false)
  inSight = next
  inSight?.sight?.(true)
}

function leave() {
  entered?.exit?.()
  entered = null
}

function enter({ routeKey, sceneKey }: ShownScene) {
  entered = mounted.get(routeKey) ?? null
  if (!entered) return // `mounted` calls again when the screen is there
  analytics.logScreenView(sceneKey, sceneKey)
  // A dark screen without a bar sets the light style itself when it is entered.
  statusBar.setStyle(entered.hasDarkBar ? 'light' : 'dark')
  entered.enter?.()
}

/** Notifies screens when their scene is entered or left, and analytics when a scene is viewed. */
export const sceneHooks = {
  /**
   * `scene` is null if the visible scene isn't in the table of scenes. `topKey` belongs to the overlay on top, if there
   * is one.
   */
  show(scene: ShownScene | null, topKey = scene?.routeKey) {
    top = topKey
    if (scene?.routeKey !== shown?.routeKey) {
      leave()
      shown = scene
      if (scene) enter(scene)
    }
    updateSight()
  },

  // A screen can mount after its scene is shown, if its script had to load first.
  mounted(routeKey: string, handlers: SceneHandlers) {
    mounted.set(routeKey, handlers)
    if (shown?.routeKey === routeKey && !entered) enter(shown)
    updateSight()
  },

  unmounted(routeKey: string) {
    mounted.get(routeKey)?.gone?.()
    mounted.delete(routeKey)
    if (shown?.routeKey === routeKey) leave() // without an animation it unmounts before the router reports the change
    updateSight()
  },

  /** Resolves when all screens that are mounted now have unmounted. */
  whenScreensUnmounted: () =>
    Promise.all(
      [...mounted.values()].map(
        (handlers) =>
          new Promise<void>((resolve) => {
            handlers.gone = resolve
          }),
      ),
    ),
}
