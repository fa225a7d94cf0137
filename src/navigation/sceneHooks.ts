import { routeRefs } from '@/core/AppConstants'
import { analytics } from '@/platform/analytics'

interface ShownScene {
  /** This opening of the scene. */
  routeKey: string
  sceneKey: string
  params?: { id?: unknown }
}

const withOwnId = new Set(['otherProfile', 'campaignDetails', 'videoGallery', 'paginatedPhotoGallery'])

const mountedRoutes = new Set<string>()
let shown: ShownScene | null = null
let entered = false
let registrationKey: string | null = null

function leave() {
  if (entered && registrationKey) routeRefs[registrationKey]?._onExit?.()
  entered = false
}

function enter(scene: ShownScene) {
  entered = true
  const { sceneKey, params } = scene
  analytics.logScreenView(sceneKey, sceneKey)
  registrationKey = withOwnId.has(sceneKey) ? `${sceneKey}-${params?.id}` : sceneKey
  routeRefs[registrationKey]?._onEnter?.()
}

/** Tells screens that their scene is entered or left, and analytics which scene is looked at. */
export const sceneHooks = {
  /** null: none of the scenes that are told. */
  show(scene: ShownScene | null) {
    if (scene?.routeKey === shown?.routeKey) return
    leave()
    shown = scene
    if (scene && mountedRoutes.has(scene.routeKey)) enter(scene)
  },

  // A screen registers itself when it mounts; one whose script is still on its way does so later than its scene shows.
  mounted(routeKey: string) {
    mountedRoutes.add(routeKey)
    if (shown?.routeKey === routeKey && !entered) enter(shown)
  },

  unmounted(routeKey: string) {
    mountedRoutes.delete(routeKey)
    if (shown?.routeKey === routeKey) leave() // closed without an animation, it goes before the router tells
  },
}
