import { useEffectEvent, useLayoutEffect } from 'react'
import type { SceneProps } from './SceneRoute'

type Scene = SceneProps['scene']
type SceneEvent = 'onEnter' | 'onExit' | 'onVisibleChange' | 'onBack'

/**
 * Calls the latest `handler` on an event of the scene, as long as the component is mounted. A screen that is rendered
 * inside another one has no scene, and gets no events.
 */
export function useSceneEvent<Event extends SceneEvent>(
  scene: Scene | undefined,
  event: Event,
  handler: Parameters<Scene[Event]>[0],
) {
  // Each event calls its handler with other arguments.
  const handle = useEffectEvent(handler as (...args: unknown[]) => unknown)
  // A layout effect: a normal one would miss the first entry.
  useLayoutEffect(() => {
    const subscribe = scene?.[event] as ((handler: (...args: unknown[]) => unknown) => () => void) | undefined
    return subscribe?.((...args) => handle(...args))
  }, [scene, event])
}
