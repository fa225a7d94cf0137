import { useEffect, useState } from 'react'

/** `setTimeout` for a component: unmounting clears all its timers, and later calls do nothing. */
export function useTimeouts() {
  const [state] = useState(() => ({ timers: new Set<ReturnType<typeof setTimeout>>(), isUnmounted: false }))
  useEffect(() => {
    state.isUnmounted = false
    return () => {
      state.isUnmounted = true
      state.timers.forEach(clearTimeout)
    }
  }, [state])
  const [after] = useState(() => (handler: () => void, delay = 0) => {
    if (state.isUnmounted) return
    const timer = setTimeout(() => {
      state.timers.delete(timer)
      handler()
    }, delay)
    state.timers.add(timer)
    return timer
  })
  return after
}
