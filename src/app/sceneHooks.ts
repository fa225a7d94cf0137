import { analytics } from '@/platform/analytics'
import { statusBar } from '@/platform/statusBar'

interface ShownScene {
  /** This opening of the scene. */
  routeKey: string
  sceneKey: string
}

/** What a screen does when its scene is entered or left. */
export interface SceneHandlers {
  /** Its bar is dark, so the phone's status bar gets light signs over it. */
  hasDarkBar?: boolean
  enter?: () => void
  exit?: () => void
  /** With true while it is in view and nothing lies over it. Overlays are told, too. */
  sight?: (isInSight: boolean) => void
  /** Its screen is no longer there, not even sliding out. */
  gone?: () => void
}

const mounted = new Map<string, SceneHandlers>()
let shown: ShownScene | null = null
let entered: SceneHandlers | null = null
/** The opening that nothing lies over: the scene shown, or an overlay. */
let top: string | undefined
let seen: SceneHandlers | null = null

function tellSight() {
  const next = (top && mounted.get(top)) || null
  if (next === seen) return
  seen?.sight?.(false)
  seen = next
  seen?.sight?.(true)
}

function leave() {
  entered?.exit?.()
  entered = null
}

function enter({ routeKey, sceneKey }: ShownScene) {
  entered = mounted.get(routeKey) ?? null
  if (!entered) return // told by `mounted` once its screen is there
  analytics.logScreenView(sceneKey, sceneKey)
  // A screen without a bar that is dark at its top asks for light signs when it is entered.
  statusBar.setStyle(entered.hasDarkBar ? 'light' : 'dark')
  entered.enter?.()
}

/** Tells screens that their scene is entered or left, and analytics which scene is looked at. */
export const sceneHooks = {
  /** null: none of the scenes that are told. `topKey` is that of the overlay on top, if there is one. */
  show(scene: ShownScene | null, topKey = scene?.routeKey) {
    top = topKey
    if (scene?.routeKey !== shown?.routeKey) {
      leave()
      shown = scene
      if (scene) enter(scene)
    }
    tellSight()
  },

  // A screen whose script is still on its way mounts later than its scene shows.
  mounted(routeKey: string, handlers: SceneHandlers) {
    mounted.set(routeKey, handlers)
    if (shown?.routeKey === routeKey && !entered) enter(shown)
    tellSight()
  },

  unmounted(routeKey: string) {
    mounted.get(routeKey)?.gone?.()
    mounted.delete(routeKey)
    if (shown?.routeKey === routeKey) leave() // closed without an animation, it goes before the router tells
    tellSight()
  },

  /** Resolves once all screens that are there now have gone. */
  allGone: () =>
    Promise.all(
      [...mounted.values()].map(
        (handlers) =>
          new Promise<void>((resolve) => {
            handlers.gone = resolve
          }),
      ),
    ),
}
