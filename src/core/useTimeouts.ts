import { useEffect, useState } from 'react'

/** `setTimeout` for a component: once it has gone, nothing comes any more, and nothing is begun. */
export function useTimeouts() {
  const [own] = useState(() => ({ timers: new Set<ReturnType<typeof setTimeout>>(), hasGone: false }))
  useEffect(() => {
    own.hasGone = false
    return () => {
      own.hasGone = true
      own.timers.forEach(clearTimeout)
    }
  }, [own])
  const [after] = useState(() => (handler: () => void, delay = 0) => {
    if (own.hasGone) return
    const timer = setTimeout(() => {
      own.timers.delete(timer)
      handler()
    }, delay)
    own.timers.add(timer)
    return timer
  })
  return after
}
