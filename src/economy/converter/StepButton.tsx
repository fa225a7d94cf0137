import { PureComponent } from 'react'
import { Pressable } from 'react-native'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { CreditConverterStyle } from '@/theme/sheets/CreditConverterStyle'

interface Props {
  isUp: boolean
  onPress: (isUp: boolean) => void
  /** Again and again while the button is held. */
  onHold: (isUp: boolean) => void
}

/** Plus or minus. */
export class StepButton extends PureComponent<Props> {
  private timer?: ReturnType<typeof setInterval>

  componentWillUnmount() {
    this.release()
  }

  private press = () => this.props.onPress(this.props.isUp)

  private hold = () => {
    this.release()
    this.timer = setInterval(() => this.props.onHold(this.props.isUp), 200)
  }

  private release = () => clearInterval(this.timer)

  render() {
    const { isUp } = this.props
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isUp ? '+' : '−'}
        hitSlop={10}
        style={CreditConverterStyle.containerAddSubCredits}
        onPress={this.press}
        onLongPress={this.hold}
        onPressOut={this.release}
      >
        <Icon name={isUp ? 'add-converter' : 'subtract-converter'} size={scale(30)} color={Colors.white} />
      </Pressable>
    )
  }
}
