import { sceneHooks } from '@/app/sceneHooks'
import type { Navigator } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Signal } from '@/platform/signal'

/** Stands in for the shell: keeps what the code under test asks of the router, as [operation, key, params]. */
export function recordScenes() {
  const { Router } = require('@/navigation/Router') as typeof import('@/navigation/Router')
  let waiting: [operation: string, resolve: () => void][] = []
  const scenes = {
    calls: [] as unknown[][],
    /** What the router answers as the scene shown. */
    current: '',
    /** What tells that scene from others of its key. */
    opening: 1,
    /** What it answers as open below that one. */
    below: [] as string[],
    /** Resolves once the operation has been asked for. */
    until: (operation: string) =>
      new Promise<void>((resolve) => {
        if (scenes.calls.some(([done]) => done === operation)) resolve()
        else waiting.push([operation, resolve])
      }),
  }
  const navigator = new Proxy({} as Navigator, {
    get(_target, operation: string) {
      if (operation === 'currentScene') return scenes.current
      if (operation === 'currentOpening') return `${scenes.current} ${scenes.opening}`
      if (operation === 'allGone') return sceneHooks.allGone
      if (operation === 'dropQuickTap') return () => {}
      if (operation === 'isOpen') return (key: string) => [scenes.current, ...scenes.below].includes(key)
      return (...args: unknown[]) => {
        scenes.calls.push([operation, ...args.filter((arg) => arg !== undefined)])
        for (const [awaited, resolve] of waiting) if (awaited === operation) resolve()
      }
    },
  })
  beforeEach(() => {
    Router.setNavigator(navigator)
    scenes.calls = []
    scenes.current = '_campaignsList'
    scenes.opening = 1
    scenes.below = []
    waiting = []
  })
  return scenes
}

/** What a screen under test gets as its `scene`; `enter`, `exit` and `see` do what the shell does. */
export function aScene(parts: Partial<SceneProps['scene']> = {}) {
  const [enter, exit, sight] = [new Signal<void>(), new Signal<void>(), new Signal<boolean>()]
  const scene: SceneProps['scene'] = {
    setParams() {},
    leave() {},
    isOpen: () => true,
    onEnter: enter.subscribe,
    onExit: exit.subscribe,
    onSight: sight.subscribe,
    onBack: () => () => {},
    ...parts,
  }
  return {
    ...scene,
    enter: () => enter.emit(),
    exit: () => exit.emit(),
    see: (isInSight: boolean) => sight.emit(isInSight),
  }
}
