import { useState } from 'react'
import { PanResponder, type PanResponderCallbacks, type ViewStyle } from 'react-native'
import { useStableCallback } from './useStableCallback'

/**
 * The props with which a view follows a finger: `<View {...usePanHandlers({ onPanResponderMove: … })}>`. The latest
 * callbacks are called, even during a gesture. Pass the same set of callbacks on every render: later additions are
 * ignored.
 */
export function usePanHandlers(callbacks: PanResponderCallbacks) {
  const call = useStableCallback((name: string, args: unknown[]) =>
    (callbacks as Record<string, (...args: unknown[]) => unknown>)[name]?.(...args),
  )
  const [{ panHandlers }] = useState(() => {
    const names = Object.keys(callbacks)
    return PanResponder.create(
      Object.fromEntries(names.map((name) => [name, (...args: unknown[]) => call(name, args)])),
    )
  })
  return panHandlers
}

/** For views that follow a finger: without this style a browser would scroll the page or select texts. */
export const forDragging = { touchAction: 'none', userSelect: 'none' } as ViewStyle
