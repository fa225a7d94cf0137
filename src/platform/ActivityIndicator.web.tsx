import { useEffect, useRef, useState } from 'react'
import { type ActivityIndicatorProps, ActivityIndicator as Indicator, type ViewInstance } from 'react-native'

/** Spins only while visible: a hidden one would cost a style update in every frame while the list above it scrolls. */
export function ActivityIndicator(props: ActivityIndicatorProps) {
  const view = useRef<ViewInstance>(null)
  const [isVisible, setVisible] = useState(false)
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => setVisible(!!entries.at(-1)?.isIntersecting))
    observer.observe(view.current as unknown as HTMLElement)
    return () => observer.disconnect()
  }, [])
  return <Indicator ref={view} {...props} animating={isVisible} hidesWhenStopped={false} />
}
