import { PureComponent } from 'react'
import { everySecond } from '@/core/everySecond'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { isToCome } from '../isToCome'
import type { DateTimeText } from '../records'
import { Countdown } from './Countdown'
import { fromTopRight, Mask, MaskText } from './Mask'

interface Props {
  isChallenge?: boolean
  isMedium?: boolean
  dueTime?: DateTimeText | null
}

const colors = [Colors.maskYellow_o, Colors.maskOrange_o]

/** The campaign hasn't begun. */
export class TimerMask extends PureComponent<Props, { isCounting: boolean }> {
  state = { isCounting: isToCome(this.props.dueTime) }
  private stop = () => {}

  componentDidMount() {
    this.stop = everySecond(() => {
      if (isToCome(this.props.dueTime)) return
      this.stop()
      this.setState({ isCounting: false })
    })
  }

  componentWillUnmount() {
    this.stop()
  }

  render() {
    if (!this.state.isCounting) return null
    const { isChallenge, isMedium, dueTime } = this.props
    return (
      <Mask colors={colors} {...fromTopRight}>
        <MaskText style={FontStyle.text_book_14}>
          {isChallenge ? Strings.label_challenge_is_coming : Strings.label_campaign_is_coming}
        </MaskText>
        <Countdown to={dueTime} isMedium={isMedium} />
      </Mask>
    )
  }
}
