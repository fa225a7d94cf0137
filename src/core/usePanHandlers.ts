import { useLayoutEffect, useRef, useState } from 'react'
import { PanResponder, type PanResponderCallbacks } from 'react-native'

/**
 * What a view needs to follow a finger: `<View {...usePanHandlers({ onPanResponderMove: … })}>`. Always the newest
 * callbacks are told, also in the middle of a way. There may come no others than the first time.
 */
export function usePanHandlers(callbacks: PanResponderCallbacks) {
  const newest = useRef(callbacks)
  useLayoutEffect(() => {
    newest.current = callbacks
  })
  const [{ panHandlers }] = useState(() => {
    const names = Object.keys(callbacks) as (keyof PanResponderCallbacks)[]
    const tell =
      (name: keyof PanResponderCallbacks) =>
      (...told: unknown[]) =>
        (newest.current[name] as ((...told: unknown[]) => unknown) | undefined)?.(...told)
    return PanResponder.create(Object.fromEntries(names.map((name) => [name, tell(name)])))
  })
  return panHandlers
}
