import { type ComponentRef, createRef, PureComponent, type ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { InsertCodeStyle as looks } from './InsertCodeStyle'

interface Props {
  children: ReactNode
  /** Stays below what scrolls. */
  footer?: ReactNode
}

const colors = [Colors.linkGradientStart, Colors.endGradientUpgradeUnlock]

/** A page for a friend's code. Its end, where the field is, stays in sight above the keyboard. */
export class CodePage extends PureComponent<Props> {
  private content = createRef<ComponentRef<typeof ScrollView>>()
  private isKeyboardUp = false
  private unsubscribe?: () => void

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(
      () => this.followKeyboard(true),
      () => this.followKeyboard(false),
    )
  }

  componentWillUnmount() {
    this.unsubscribe?.()
  }

  private followKeyboard(isUp: boolean) {
    this.isKeyboardUp = isUp
    this.showEnd()
  }

  // The keyboard takes its place only after it has told of itself, and with it the page's height changes.
  private showEnd = () => {
    if (this.isKeyboardUp) this.content.current?.scrollToEnd()
  }

  render() {
    const { children, footer } = this.props
    return (
      <Gradient colors={colors} start={{ x: 1, y: 0 }} end={{ x: 0, y: 1 }} style={looks.page}>
        <KeyboardAvoiding style={looks.page}>
          <ScrollView
            ref={this.content}
            contentContainerStyle={looks.content}
            keyboardShouldPersistTaps="handled"
            onLayout={this.showEnd}
          >
            {children}
          </ScrollView>
          {footer && <View style={looks.footer}>{footer}</View>}
        </KeyboardAvoiding>
      </Gradient>
    )
  }
}
