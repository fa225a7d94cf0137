import { type ComponentRef, createRef, PureComponent } from 'react'
import { Image, Text, TextInput, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import tokenPicture from '@/assets/qvt-color.webp'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { getUserTokenInfo } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { wholePart } from '../amounts'
import { formatMinAmount, readAmount } from './amount'
import { TokenSenderStyle as looks } from './TokenSenderStyle'

const bound = connect(({ userData: { tokenInfo } }) => ({ tokenInfo }), { getUserTokenInfo })

interface Props extends ConnectedProps<typeof bound>, SceneProps {}

interface State {
  tokens: number
  /** As the last edit found it. */
  canProgress: boolean
}

/** How many tokens are to be sent. */
class AmountEntry extends PureComponent<Props, State> {
  state: State = { tokens: 0, canProgress: false }
  private field = createRef<ComponentRef<typeof TextInput>>()
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    this.props.getUserTokenInfo()
    this.props.scene.onEnter(this.focus)
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private focus = () => {
    const field = this.field.current
    if (field?.isFocused()) {
      // The keyboard only comes back with a new focus.
      field.blur()
      this.timer = setTimeout(() => field.focus(), 50)
    } else field?.focus()
  }

  /** Unknown without a record. */
  private get minAmount() {
    const { tokenInfo } = this.props
    return tokenInfo ? formatMinAmount(tokenInfo.min_transfer_amount) : '--'
  }

  private editValueManual = (text: string) => {
    const most = this.props.tokenInfo?.amount ?? Number.POSITIVE_INFINITY
    const tokens = readAmount(text, this.state.tokens, most)
    if (tokens === null) return
    this.setState({ tokens, canProgress: text !== '' && tokens >= Number(this.minAmount) })
  }

  private progress = () => {
    const { tokens, canProgress } = this.state
    if (canProgress) Router.push('validateWallet', { tokens })
  }

  render() {
    const { tokenInfo } = this.props
    const { tokens, canProgress } = this.state
    const balance = wholePart(tokenInfo?.amount)
    return (
      <KeyboardAvoiding style={looks.screen}>
        <View style={looks.top}>
          <Text style={[FontStyle.text_book_14_l20, looks.secondary, balance === 0 && { color: Colors.red }]}>
            {tokenInfo && Strings.formatString(Strings.label_current_tokens, balance)}
          </Text>
          <View style={looks.amountRow}>
            <TextInput
              ref={this.field}
              accessibilityLabel={Strings.title_quelvor_coins}
              value={String(tokens)}
              onChangeText={this.editValueManual}
              onSubmitEditing={this.progress}
              keyboardType="numeric"
              maxLength={6}
              selectTextOnFocus
              style={[FontStyle.text_book_33, looks.amount]}
            />
            <Image source={tokenPicture} style={looks.symbol} />
          </View>
          <Text style={[FontStyle.text_book_12, looks.secondary]}>
            {Strings.formatString(Strings.label_token_fee_info, tokenInfo?.fee ?? '--')}
          </Text>
        </View>
        <View style={looks.bottom}>
          {!(tokens >= Number(this.minAmount)) && (
            <Text style={[FontStyle.text_book_12, looks.secondary]}>
              {`${Strings.formatString(Strings.label_wallet_min_amount, this.minAmount)} `}
              <Icon name="token" size={scale(12)} color={Colors.gray2} />
            </Text>
          )}
          <TouchableOpacityDebounced
            animated={canProgress}
            style={[looks.button, looks.next, canProgress && looks.buttonOn]}
            onPress={this.progress}
          >
            <Text style={[FontStyle.text_medium_16, looks.buttonText]}>{Strings.label_next_page}</Text>
          </TouchableOpacityDebounced>
        </View>
      </KeyboardAvoiding>
    )
  }
}

export const TokenSender = bound(AmountEntry)
