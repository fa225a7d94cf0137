import { useEffectEvent, useLayoutEffect } from 'react'
import type { SceneProps } from './SceneRoute'

type Scene = SceneProps['scene']
type SceneEvent = 'onEnter' | 'onExit' | 'onSight' | 'onBack'

/** Answers an event of the scene for as long as the component is there, always with its newest handler. */
export function useSceneEvent<Event extends SceneEvent>(
  scene: Scene,
  event: Event,
  handler: Parameters<Scene[Event]>[0],
) {
  // The handlers differ by event; each gets what its event tells.
  const handle = useEffectEvent(handler as (...told: unknown[]) => unknown)
  // A layout effect, or the first entry would be missed.
  useLayoutEffect(
    () => (scene[event] as (handler: unknown) => () => void)((...told: unknown[]) => handle(...told)),
    [scene, event],
  )
}
