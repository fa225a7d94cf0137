import { PureComponent } from 'react'
import { Image, ScrollView, Text, TextInput, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import tokenPicture from '@/assets/qvt-color.webp'
import { DebouncedTouchable } from '@/components/DebouncedTouchable'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { growingField } from '@/platform/growingField'
import { keyboard } from '@/platform/keyboard'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'
import { TokenSenderStyle as looks } from './TokenSenderStyle'
import { transferTokens } from './transferTokens'
import { WalletAddressValidator } from './WalletAddressValidator'

const bound = connect(({ tokenSender: { loading } }) => ({ loading }), { transferTokens })

interface Props extends ConnectedProps<typeof bound>, SceneProps {
  /** How many are to be sent. */
  tokens: number
}

interface State {
  /** The address as it stood when it was last checked; null before. */
  checked: string | null
  isValid: boolean
  /** The user has declared that the wallet is theirs. */
  accepted: boolean
}

/** To whom the tokens go; sends them. */
class Confirmation extends PureComponent<Props, State> {
  state: State = { checked: null, isValid: false, accepted: false }
  /** As it stands in the field; null until that changes. */
  private address: string | null = null

  // The field has several lines so that all of the address can be read, not so that it could hold a line break.
  private updateAddress = (text: string) => {
    this.address = text.replace(/[\r\n]/g, '')
  }

  private validateAddress = () =>
    this.setState({ checked: this.address, isValid: WalletAddressValidator.isValidAddress(this.address) })

  private toggleAcceptance = () => {
    keyboard.dismiss()
    this.setState(({ accepted }) => ({ accepted: !accepted }))
  }

  private confirm = () => {
    const { address } = this
    const { tokens, loading, scene, transferTokens } = this.props
    const { checked, isValid, accepted } = this.state
    if (address !== checked) return keyboard.dismiss() // which has it checked
    if (!address || !isValid || !accepted || loading) return
    showMessage({
      title: Strings.formatString(Strings.message_token_sender_confirm_title, tokens),
      message: (
        <>
          <Text style={FontStyle.text_medium_13_l17}>{address}</Text>
          {'\n\n'}
          <Text>{Strings.message_token_sender_confirm}</Text>
        </>
      ),
      showConfirmButton: true,
      showCancelButton: true,
      onConfirm: () => transferTokens({ amount: tokens, to: address }, scene.leave),
    })
  }

  render() {
    const { tokens, loading } = this.props
    const { checked, isValid, accepted } = this.state
    const canSend = isValid && accepted
    const verdictColor = isValid ? Colors.blue : Colors.red
    return (
      <ScrollView style={looks.screen} contentContainerStyle={looks.form} bounces={false}>
        <View style={looks.total}>
          <Text style={FontStyle.text_book_33}>{tokens}</Text>
          <Image source={tokenPicture} style={looks.totalSymbol} />
        </View>
        <Text style={FontStyle.text_medium_14}>{Strings.label_receiver_wallet}</Text>
        <TextInput
          accessibilityLabel={Strings.label_receiver_wallet}
          placeholder={Strings.placeholder_insert_wallet}
          placeholderTextColor={Colors.gray3}
          autoCapitalize="none"
          autoCorrect={false}
          multiline
          blurOnSubmit
          onSubmitEditing={this.validateAddress}
          onChangeText={this.updateAddress}
          onBlur={this.validateAddress}
          style={[
            FontStyle.text_book_13,
            growingField,
            looks.address,
            { borderColor: checked === null ? Colors.white : verdictColor },
          ]}
        />
        <Text style={[FontStyle.text_book_12, looks.verdict, { color: verdictColor }]}>
          {checked !== null && (isValid ? Strings.label_wallet_valid : Strings.label_wallet_invalid)}
        </Text>
        <Text style={[FontStyle.text_medium_14, looks.declarationTitle]}>{Strings.label_wallet_responsability}</Text>
        <DebouncedTouchable
          accessibilityRole="checkbox"
          aria-checked={accepted}
          hitSlop={10}
          style={looks.declaration}
          onPress={this.toggleAcceptance}
        >
          <View style={[looks.check, accepted && looks.checked]} />
          <Text style={[FontStyle.text_book_13, looks.declarationText]}>
            {Strings.label_wallet_responsability_text}
          </Text>
        </DebouncedTouchable>
        <TouchableOpacityDebounced
          animated={canSend}
          style={[looks.button, looks.send, canSend && looks.buttonOn]}
          onPress={this.confirm}
        >
          {loading ? (
            <Spinner size="small" color={Colors.white} />
          ) : (
            <Text style={[FontStyle.text_medium_16, looks.buttonText]}>
              {`${Strings.formatString(Strings.label_wallet_send_quelvor_coins_button, tokens)} `}
              <Icon name="token" size={scale(15)} color={Colors.white} />
            </Text>
          )}
        </TouchableOpacityDebounced>
      </ScrollView>
    )
  }
}

export const ValidateWallet = bound(Confirmation)
