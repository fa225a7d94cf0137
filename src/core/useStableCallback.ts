import { useInsertionEffect, useRef, useState } from 'react'

/**
 * A function that stays the same from drawing to drawing and calls always the newest `handler`. For what is told later or
 * held still: timers, what follows an `await`, rows wrapped in `memo`. Nothing that is called while drawing.
 */
export function useStableCallback<Told extends unknown[], Answer>(handler: (...told: Told) => Answer) {
  const newest = useRef(handler)
  useInsertionEffect(() => {
    newest.current = handler
  })
  const [tell] = useState(
    () =>
      (...told: Told) =>
        newest.current(...told),
  )
  return tell
}
