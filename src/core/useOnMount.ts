import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls the handler once, on mount, even in strict mode, where effects run twice. */
export function useOnMount(handler: () => void) {
  const hasStarted = useRef(false)
  const start = useEffectEvent(handler)
  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    start()
  }, [])
}
