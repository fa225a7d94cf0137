import { useEffect, useState } from 'react'
import { Animated, View, type ViewStyle } from 'react-native'
import { useOwn } from '@/core/Model'
import { useChange } from '@/core/useChange'
import { hidePushNotification } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { PushNotificationStyle } from '@/theme/sheets/PushNotificationStyle'
import type { BannerContent } from './BannerContent'
import { BannerMotion } from './BannerMotion'

/** The banner that tells of a push message while the app is looked at, above every scene. */
export function PushNotification() {
  const { show, data } = useAppState((state) => state.pushNotification)
  const [layouts, setLayouts] = useState<{ BannerContent: typeof BannerContent } | null>(null)
  const motion = useOwn(() => new BannerMotion())

  useChange(show, async () => {
    if (!show) return motion.fade()
    // Loaded with the first message: the app starts without it.
    const loaded = await import('./BannerContent').catch(() => null)
    if (!loaded) return store.dispatch(hidePushNotification()) // offline again; the notification centre tells it, too
    setLayouts(loaded)
  })
  // What moves a view stops whenever that leaves the page, and in strict mode it does so once at the beginning.
  useEffect(() => {
    if (show && layouts) motion.appear()
  }, [show, layouts, motion])

  if (!data || !layouts) return null
  return (
    <Animated.View
      {...motion.finger.panHandlers}
      role="alert"
      aria-live="polite"
      aria-hidden={!show}
      style={[
        PushNotificationStyle.mainContainer,
        forDragging,
        { opacity: motion.opacity, transform: [{ translateY: motion.offset }] },
      ]}
    >
      <View pointerEvents="none">
        <layouts.BannerContent {...data} />
      </View>
    </Animated.View>
  )
}

// Else a browser scrolls what lies below.
const forDragging = { touchAction: 'none', userSelect: 'none' } as ViewStyle
