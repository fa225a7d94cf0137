import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { useInstance } from '@/core/Model'
import { useChange } from '@/core/useChange'
import { forDragging } from '@/core/usePanHandlers'
import { hidePushNotification } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { PushNotificationStyle } from '@/theme/sheets/PushNotificationStyle'
import type { PushBannerData } from '../records'
import type { BannerContent } from './BannerContent'
import { BannerMotion } from './BannerMotion'

interface Layouts {
  BannerContent: typeof BannerContent
}

/** The banner above all scenes that shows a push message while the app is open. */
export function PushNotification() {
  const { show, data } = useAppState((state) => state.pushNotification)
  const [layouts, setLayouts] = useState<Layouts | null>(null)

  useChange(show, async () => {
    if (!show || layouts) return
    // Loaded with the first message, so that the app starts faster.
    const loaded = await import('./BannerContent').catch(() => null)
    if (loaded) setLayouts(loaded)
    else store.dispatch(hidePushNotification()) // offline again; the notification centre also lists the message
  })

  return data && layouts && <Banner data={data} isShown={show} {...layouts} />
}

function Banner({ data, isShown, BannerContent }: Layouts & { data: PushBannerData; isShown: boolean }) {
  const motion = useInstance(() => new BannerMotion())
  useEffect(() => {
    if (isShown) motion.appear()
    else motion.fade()
  }, [motion, isShown])

  return (
    <Animated.View
      {...motion.finger.panHandlers}
      role="alert"
      aria-live="polite"
      aria-hidden={!isShown}
      style={[
        PushNotificationStyle.mainContainer,
        forDragging,
        { opacity: motion.opacity, transform: [{ translateY: motion.offset }] },
      ]}
    >
      <View pointerEvents="none">
        <BannerContent {...data} />
      </View>
    </Animated.View>
  )
}
