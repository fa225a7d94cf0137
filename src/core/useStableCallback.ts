import { useInsertionEffect, useRef, useState } from 'react'

/**
 * A stable callback that always runs the latest `handler`: for timers, for code after an `await`, for rows wrapped in
 * `memo`. Never call it during render.
 */
export function useStableCallback<Args extends unknown[], Result>(handler: (...args: Args) => Result) {
  const latest = useRef(handler)
  useInsertionEffect(() => {
    latest.current = handler
  })
  const [callback] = useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  )
  return callback
}
