import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls back after a value has changed, with the one before; not for the first one. */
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
