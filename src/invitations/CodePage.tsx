import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { CodePageStyle as looks } from './CodePageStyle'

interface Props {
  children: ReactNode
  /** Stays below the scrolling content. */
  footer?: ReactNode
}

const colors = [Colors.linkGradientStart, Colors.endGradientUpgradeUnlock]

/** A page for entering a friend's code. Its end, with the text field, stays visible above the keyboard. */
export function CodePage({ children, footer }: Props) {
  const content = useRef<ComponentRef<typeof ScrollView>>(null)
  const isKeyboardUp = useRef(false)

  // The page shrinks only after the keyboard's event, so scroll again when its layout changes.
  const showEnd = () => {
    if (isKeyboardUp.current) content.current?.scrollToEnd()
  }

  useEffect(() => {
    const follow = (isUp: boolean) => () => {
      isKeyboardUp.current = isUp
      if (isUp) content.current?.scrollToEnd()
    }
    return keyboard.subscribe(follow(true), follow(false))
  }, [])

  return (
    <Gradient colors={colors} start={{ x: 1, y: 0 }} end={{ x: 0, y: 1 }} style={looks.page}>
      <KeyboardAvoiding style={looks.page}>
        <ScrollView
          ref={content}
          contentContainerStyle={looks.content}
          keyboardShouldPersistTaps="handled"
          onLayout={showEnd}
        >
          {children}
        </ScrollView>
        {footer && <View style={looks.footer}>{footer}</View>}
      </KeyboardAvoiding>
    </Gradient>
  )
}
