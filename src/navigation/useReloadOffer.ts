import { useRef } from 'react'
import { Strings } from '@/core/Strings'
import { useStableCallback } from '@/core/useStableCallback'
import { useTimeouts } from '@/core/useTimeouts'
import { isAlreadyHandled, reloadOrLeave, showFailure } from './message'
import type { SceneProps } from './SceneRoute'
import { useSceneEvent } from './useSceneEvent'

/**
 * For a scene that has nothing to show after a failure. The returned function opens a popup that offers to load again
 * or to leave the scene. The popup waits while something covers the scene, such as another one or the popup of a
 * problem of the whole app.
 */
export function useReloadOffer(
  scene: SceneProps['scene'],
  reload: () => void,
  message: string = Strings.message_error_reload,
) {
  const after = useTimeouts()
  const isInSight = useRef(false)
  const isWaiting = useRef(false)
  /** The popup is open. Another request that fails meanwhile needs no second one. */
  const isOffered = useRef(false)

  const offer = (failure?: unknown) => {
    if (isOffered.current) return
    isWaiting.current = !isInSight.current
    if (isWaiting.current) return
    isOffered.current = true
    const begin = () => {
      isOffered.current = false
      reload()
    }
    showFailure(isAlreadyHandled(failure) ? undefined : failure, message, reloadOrLeave(scene, begin))
  }
  useSceneEvent(scene, 'onVisibleChange', (isNowInSight) => {
    isInSight.current = isNowInSight
    if (isNowInSight && isWaiting.current) offer()
  })
  // A problem of the whole app opens its popup first.
  return useStableCallback((failure?: unknown) => void after(() => offer(failure), 100))
}
