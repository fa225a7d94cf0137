import { PureComponent } from 'react'
import { Image, ScrollView, Text, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import creditsPicture from '@/assets/credits-color.webp'
import tokenPicture from '@/assets/qvt-color.webp'
import { showFrozenCredits } from '@/campaigns/frozenCredits'
import { GlyphButton } from '@/components/GlyphButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { analyticsLogEvent } from '@/core/analytics'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { getUserCredits, getWalletInfo, resetCreditsAndToken } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { CreditConverterStyle as looks } from '@/theme/sheets/CreditConverterStyle'
import { wholePart } from '../amounts'
import type { WalletInfoRecord } from '../records'
import { stepFrom, tokensFor } from './amount'
import { type Conversion, convertCredits, isConverting } from './convertCredits'
import { Exchange } from './Exchange'

const bound = connect(({ creditConverter, userData }) => ({ creditConverter, userData }), {
  getWalletInfo,
  resetCreditsAndToken,
  getUserCredits,
  convertCredits,
})

interface Props extends ConnectedProps<typeof bound>, SceneProps {}

interface State {
  /** Null while the field is empty. */
  credits: number | null
  /** Tokens for one credit, as last told. */
  rate: number
}

/** Turns credits into tokens, for good. */
class Converter extends PureComponent<Props, State> {
  state: State = { credits: 0, rate: 0 }
  private timer?: ReturnType<typeof setTimeout>
  /** From its confirmation until its end; meanwhile no other begins. */
  private running: Conversion | null = null
  /** Whether the credits are still there isn't known yet. */
  private isToCheck = false

  static getDerivedStateFromProps({ creditConverter: { walletInfo } }: Props): Partial<State> | null {
    return walletInfo && { rate: walletInfo.change ?? 0 }
  }

  componentDidMount() {
    const { userMoney, userQvt } = this.props.userData
    if (userMoney === undefined || userQvt === undefined) this.props.getUserCredits()
    this.timer = setTimeout(this.props.getWalletInfo, 300) // the scene slides in first
    this.props.scene.onEnter(setLightStatusBar)
  }

  componentDidUpdate({ creditConverter: before }: Props) {
    if (!this.props.scene.isOpen()) return // on its way out it neither asks nor converts
    const { walletInfo, loading, error } = this.props.creditConverter
    if (error && !before.error) this.offerReload()
    if (loading || error) return
    if (!walletInfo) {
      if (!before.walletInfo) this.props.getWalletInfo()
    } else if (this.isToCheck) {
      this.isToCheck = false
      this.verifyCreditsAmount(walletInfo)
    }
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
    this.props.resetCreditsAndToken()
  }

  /** A conversion that waits for its check goes on after the reload. */
  private offerReload() {
    const { scene, getWalletInfo } = this.props
    showMessage({
      title: Strings.message_error_title,
      message: Strings.message_error_try_again,
      closable: false,
      showCancelButton: true,
      cancelText: Strings.label_back,
      onCancel: scene.leave,
      showConfirmButton: true,
      confirmText: Strings.message_reload,
      onConfirm: getWalletInfo,
      onBackButtonPress: () => {
        scene.leave()
        return false
      },
    })
  }

  private get conversion(): Conversion {
    const { credits, rate } = this.state
    if (credits === null) return { credits: '', coins: '' }
    return { credits: String(credits), coins: String(tokensFor(credits, rate)) }
  }

  private maxMinCreditConvert(candidate: number | null) {
    const most = wholePart(this.props.creditConverter.walletInfo?.user_credits)
    const credits = candidate === null ? null : Math.min(most, candidate)
    const currValue = credits === null ? '' : String(credits)
    analyticsLogEvent('converter_credits_changed', { prevValue: this.conversion.credits, currValue })
    this.setState({ credits })
  }

  private type = (text: string) => {
    const digits = text.replace(/\D/g, '')
    if (this.props.creditConverter.walletInfo) return this.maxMinCreditConvert(digits ? Number(digits) : null)
    this.setState({ credits: null })
    this.props.getWalletInfo()
  }

  private addSubCredits = (isUp: boolean) => {
    if (this.props.creditConverter.walletInfo) this.maxMinCreditConvert(stepFrom(this.state.credits ?? 0, isUp))
  }

  private pressStep = (isUp: boolean) => {
    if (this.props.creditConverter.walletInfo) this.addSubCredits(isUp)
    else this.props.getWalletInfo()
  }

  private handlePurchaseButton = () => {
    const { conversion } = this
    if (this.running || isConverting() || !this.state.credits) return
    const { unfreezeCreditsData } = this.props.userData
    if (unfreezeCreditsData) return showFrozenCredits(unfreezeCreditsData)
    keyboard.dismiss()
    analyticsLogEvent('converter_converting', { ...conversion })
    showMessage({
      title: Strings.message_sure,
      message: (
        <>
          {Strings.formatString(Strings.message_buy_QVT, conversion.credits, conversion.coins)}
          <Icon name="token" size={scale(12)} style={styles.unit} />
          {Strings.message_buy_QVT_sure}
        </>
      ),
      showCancelButton: true,
      showConfirmButton: true,
      confirmText: Strings.label_proceed,
      confirmColor: Colors.qualityGradientStart,
      onCancel: () => analyticsLogEvent('converter_converting_cancelled', { ...conversion }),
      onConfirm: () => this.confirm(conversion),
    })
  }

  private confirm(conversion: Conversion) {
    if (this.running) return
    this.running = conversion
    this.isToCheck = true
    this.props.getWalletInfo()
  }

  private verifyCreditsAmount({ user_credits }: WalletInfoRecord) {
    const { running } = this
    if (!running) return
    if (user_credits === undefined) {
      this.running = null
      analyticsLogEvent('converter_converting_failed', { ...running })
      showError()
    } else if (wholePart(user_credits) >= Number(running.credits)) {
      this.purchase(running)
    } else {
      this.running = null
      this.props.resetCreditsAndToken()
      this.props.getWalletInfo()
      showMessage({ title: Strings.label_warning, message: Strings.message_not_enough_credits })
    }
  }

  private async purchase(conversion: Conversion) {
    await this.props.convertCredits(conversion)
    this.running = null
  }

  render() {
    const { scene, userData } = this.props
    const { credits, coins } = this.conversion
    return (
      <KeyboardAvoiding style={[CommonStyle.flexTotal, CommonStyle.backgroundColorWhite]}>
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled" bounces={false}>
          <Exchange
            credits={credits}
            coins={coins}
            userMoney={userData.userMoney}
            userQvt={userData.userQvt}
            onType={this.type}
            onSubmit={this.handlePurchaseButton}
            onPressStep={this.pressStep}
            onHoldStep={this.addSubCredits}
          />
          <View style={looks.detailsBody}>
            <Text style={FontStyle.text_medium_14}>{Strings.label_terms_conditions_of_use}</Text>
            <Text
              style={[FontStyle.text_book_14_l20, looks.descDetailsBody]}
            >{`\n${Strings.label_tec_converter}`}</Text>
          </View>
          <GlyphButton
            name="exit"
            size={scale(12)}
            color={Colors.white}
            style={looks.detailsClose}
            onPress={scene.leave}
          />
        </ScrollView>
        <View style={looks.detailsBadgeConatiner}>
          <View style={looks.creditConverterChangeContainer}>
            <Text style={FontStyle.text_medium_14}>{credits}</Text>
            <Image source={creditsPicture} style={looks.creditsColorSmall} />
            <Icon name="arrow-right" size={scale(12)} color={Colors.gray2} style={looks.iconArrowSmall} />
            <Text style={FontStyle.text_medium_14}>{coins}</Text>
            <Image source={tokenPicture} style={looks.iconSmall} />
          </View>
          <View style={looks.creditConverterButtonContainer}>
            <TouchableOpacityDebounced style={looks.detailsBadgeButtonGradient} onPress={this.handlePurchaseButton}>
              <Text style={[FontStyle.text_medium_14, looks.detailBadgeTextRedeems]}>{Strings.label_convert}</Text>
            </TouchableOpacityDebounced>
          </View>
        </View>
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  page: { flexGrow: 1 },
  unit: { marginHorizontal: '3@s' },
})

export const CreditConverter = bound(Converter)
