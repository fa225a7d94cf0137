import { useEffect, useState } from 'react'

/** `setTimeout` for a component: what is still to come when it goes doesn't come any more. */
export function useTimeouts() {
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>())
  useEffect(() => () => timers.forEach(clearTimeout), [timers])
  const [after] = useState(() => (handler: () => void, delay = 0) => {
    const timer = setTimeout(() => {
      timers.delete(timer)
      handler()
    }, delay)
    timers.add(timer)
    return timer
  })
  return after
}
