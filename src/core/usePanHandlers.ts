import { useState } from 'react'
import { PanResponder, type PanResponderCallbacks, type ViewStyle } from 'react-native'
import { useStableCallback } from './useStableCallback'

/**
 * What a view needs to follow a finger: `<View {...usePanHandlers({ onPanResponderMove: … })}>`. Always the newest
 * callbacks are told, also in the middle of a way. There may come no others than the first time.
 */
export function usePanHandlers(callbacks: PanResponderCallbacks) {
  const tell = useStableCallback((name: string, told: unknown[]) =>
    (callbacks as Record<string, (...told: unknown[]) => unknown>)[name]?.(...told),
  )
  const [{ panHandlers }] = useState(() => {
    const names = Object.keys(callbacks)
    return PanResponder.create(
      Object.fromEntries(names.map((name) => [name, (...told: unknown[]) => tell(name, told)])),
    )
  })
  return panHandlers
}

/** The look of what follows a finger: a browser would scroll the page or select texts. */
export const forDragging = { touchAction: 'none', userSelect: 'none' } as ViewStyle
