import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls the handler with the previous value after the value has changed; not on mount. */
export function useChange<Value>(value: Value, handler: (before: Value) => void) {
  const last = useRef(value)
  const handle = useEffectEvent(handler)
  useEffect(() => {
    if (Object.is(last.current, value)) return
    const before = last.current
    last.current = value
    handle(before)
  }, [value])
}
