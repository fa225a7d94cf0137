import { useEffect, useState } from 'react'
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import { updateUserDataKey } from '@/session/session'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { animate, Exit } from './Exit'

export interface TourStep {
  title: string
  text: string
  image?: ImageSourcePropType
}

export interface TourOptions {
  /** At least one. */
  steps: TourStep[]
  /** The field of the session record that is set when the user has seen this tour. */
  asyncStorageKey: 'notShowHomeTour' | 'notShowChallenge2Tour' | 'notShowMatchTour'
  style?: StyleProp<ViewStyle>
}

/** Explains the screen below it, step by step. */
export function Tour({ scene, steps, asyncStorageKey, style }: TourOptions & SceneProps) {
  const [step, setStep] = useState(0)
  const [opacity] = useState(() => new Animated.Value(0))
  const [exit] = useState(() => new Exit())
  useEffect(() => animate(opacity, 1, 300).start(), [opacity])

  const advance = () => {
    if (step < steps.length - 1) return setStep(step + 1)
    if (exit.isClosing) return
    updateUserDataKey(asyncStorageKey, true)
    exit.run(animate(opacity, 0, 300), scene.leave)
  }

  const shown = steps[step]
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.overlay, style, { opacity }]}>
      <Text style={[FontStyle.text_regular_13, styles.counter]}>
        <Text style={[FontStyle.text_book_14, styles.white]}>{step + 1} </Text>
        {Strings.label_of} {steps.length}
      </Text>
      {shown?.image && <Image source={shown.image} style={styles.image} />}
      <Text style={[FontStyle.text_medium_17_lh23, styles.title]}>{shown?.title}</Text>
      <Text style={[FontStyle.text_regular_14_lh16, styles.text]}>{shown?.text}</Text>
      <View style={styles.footer}>
        <CustomButton type="primary" notDebounce animated text={Strings.label_continue} onPress={advance} />
      </View>
    </Animated.View>
  )
}

const styles = ScaledSheet.create({
  overlay: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '32@s',
    backgroundColor: Colors.totalBlack_o8,
  },
  counter: { position: 'absolute', top: '50@s', color: Colors.white },
  white: { color: Colors.white },
  image: { width: '56@s', height: '56@s', marginBottom: '30@s' },
  title: { marginBottom: '16@s', textAlign: 'center', color: Colors.white },
  text: { textAlign: 'center', color: Colors.white },
  footer: {
    position: 'absolute',
    bottom: '30@s',
    left: 0,
    right: 0,
    height: '50@s',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
