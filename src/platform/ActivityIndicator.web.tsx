import { useEffect, useRef, useState } from 'react'
import { type ActivityIndicatorProps, ActivityIndicator as Indicator, type ViewInstance } from 'react-native'

/** Turns only in sight. A browser would else style it anew in each frame, for as long as the list above it moves. */
export function ActivityIndicator(props: ActivityIndicatorProps) {
  const view = useRef<ViewInstance>(null)
  const [isInSight, setInSight] = useState(false)
  useEffect(() => {
    const sight = new IntersectionObserver((entries) => setInSight(!!entries.at(-1)?.isIntersecting))
    sight.observe(view.current as unknown as HTMLElement)
    return () => sight.disconnect()
  }, [])
  return <Indicator ref={view} {...props} animating={isInSight} hidesWhenStopped={false} />
}
