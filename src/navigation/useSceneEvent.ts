import { useEffectEvent, useLayoutEffect } from 'react'
import type { SceneProps } from './SceneRoute'

type Scene = SceneProps['scene']
type SceneEvent = 'onEnter' | 'onExit' | 'onSight' | 'onBack'

/**
 * Answers an event of the scene for as long as the component is there, always with its newest handler. A screen that is
 * shown as a page of another one has no scene, and no events.
 */
export function useSceneEvent<Event extends SceneEvent>(
  scene: Scene | undefined,
  event: Event,
  handler: Parameters<Scene[Event]>[0],
) {
  // The handlers differ by event; each gets what its event tells.
  const handle = useEffectEvent(handler as (...told: unknown[]) => unknown)
  // A layout effect, or the first entry would be missed.
  useLayoutEffect(() => {
    const answer = scene?.[event] as ((handler: (...told: unknown[]) => unknown) => () => void) | undefined
    return answer?.((...told) => handle(...told))
  }, [scene, event])
}
