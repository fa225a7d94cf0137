import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls the handler as soon as the component is there. In strict mode, too, where effects run twice, it is called once. */
export function useOnMount(handler: () => void) {
  const hasStarted = useRef(false)
  const start = useEffectEvent(handler)
  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    start()
  }, [])
}
