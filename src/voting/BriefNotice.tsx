import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, StyleSheet, Text } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  text: string
  /** Called when the text has faded out. */
  onEnd: () => void
}

/** A short text in the middle of the screen that fades in and out again. */
export function BriefNotice({ text, onEnd }: Props) {
  const [opacity] = useState(() => new Animated.Value(0))
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const notice = Animated.sequence([animate(opacity, 1, 300), Animated.delay(500), animate(opacity, 0, 300)])
    notice.start(({ finished }) => finished && end())
    return () => notice.stop()
  }, [opacity])
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.place, { opacity }]}>
      <Text style={[FontStyle.text_book_14, styles.box]}>{text}</Text>
    </Animated.View>
  )
}

const styles = ScaledSheet.create({
  place: { zIndex: 10, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: {
    paddingVertical: '16@s',
    paddingHorizontal: '20@s',
    borderRadius: '8@s',
    overflow: 'hidden',
    color: Colors.white,
    backgroundColor: Colors.totalBlack_o1,
  },
})
