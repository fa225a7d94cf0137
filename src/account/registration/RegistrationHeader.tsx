import { Fragment, useEffect, useState } from 'react'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { nativeDriver } from '@/platform/nativeDriver'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { RegistrationStyle } from '../RegistrationStyle'

interface Props {
  title: string
  subtitle: string
  stepCount: number
  currentStep: number
  headerVisible: boolean
}

const StepDots = ({ stepCount, currentStep }: Pick<Props, 'stepCount' | 'currentStep'>) => (
  <View
    style={styles.dots}
    accessibilityRole="progressbar"
    accessibilityValue={{ min: 1, max: stepCount, now: currentStep + 1 }}
  >
    {Array.from({ length: stepCount }, (_, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the steps keep their places
      <Fragment key={i}>
        {i > 0 && <View style={[styles.line, i <= currentStep && styles.doneLine]} />}
        <View style={[styles.dot, i < currentStep && styles.doneDot, i === currentStep && styles.currentDot]} />
      </Fragment>
    ))}
  </View>
)

/** Shows the progress and the texts of the current step. Hidden while the keyboard is open. */
export function RegistrationHeader({ title, subtitle, stepCount, currentStep, headerVisible }: Props) {
  const [shown] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 500, useNativeDriver: nativeDriver }).start()
  }, [shown])
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-10, 0] })
  return (
    <View style={[RegistrationStyle.headerStyle, !headerVisible && styles.collapsed]}>
      {headerVisible && currentStep < stepCount && <StepDots stepCount={stepCount} currentStep={currentStep} />}
      <Animated.View style={[styles.texts, { opacity: shown, transform: [{ translateY }] }]}>
        <Text style={[FontStyle.text_medium_17, RegistrationStyle.headerTitleStyle, styles.centred]}>{title}</Text>
        <Text style={[FontStyle.text_regular_13, RegistrationStyle.headerSubtitleStyle, styles.centred]}>
          {subtitle}
        </Text>
      </Animated.View>
    </View>
  )
}

const LATER = '#dedede'

const styles = StyleSheet.create({
  collapsed: { height: 0, overflow: 'hidden' },
  dots: {
    width: '70%',
    height: 18,
    marginVertical: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 15, height: 15, borderRadius: 9, borderWidth: 3, borderColor: LATER, backgroundColor: Colors.white },
  doneDot: { borderColor: Colors.blue, backgroundColor: Colors.blue },
  currentDot: { width: 18, height: 18, borderColor: Colors.blue },
  line: { flex: 1, height: 2, backgroundColor: LATER },
  doneLine: { backgroundColor: Colors.blue },
  texts: { alignItems: 'center', paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
})
