import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { refusalOf } from '@/api/Api'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { tellChange } from '@/navigation/changes'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { appState } from '@/platform/appState'
import { device } from '@/platform/device'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, verticalScale } from '@/theme/scale'
import { CredentialsService } from './CredentialsService'
import { FormFrame } from './FormFrame'

interface State {
  loadingView: boolean
  /** As chosen: "United Kingdom +44". */
  phone_prefix_text: string | null
  /** Labels by prefix. */
  phone_prefix_list: Record<string, string>
  newPhone: string
  loading: boolean
  /** The code has been sent. */
  conferma: boolean
  code: string
  /** A complete code is being checked. */
  validCode: boolean
  /** Seconds left to type the code. */
  timer: number
  timerFinished: boolean
  /** What the service said against the number or the code; null when it said nothing. */
  phoneError: string | null
  codeError: string | null
}

const CODE_LENGTH = 6

/** "Italia +39" fits into its field; of "United Kingdom +44" only the number is shown. */
const PREFIX_ROOM = 12

const wordsOf = (failure: unknown) => {
  const refusal = refusalOf(failure)
  return refusal && (refusal.message ?? Strings.message_general_error)
}

/** Sets the account's phone number, once a code sent to it has been typed in time. */
export class PhoneNumber extends PureComponent<SceneProps, State> {
  state: State = {
    loadingView: true,
    phone_prefix_text: null,
    phone_prefix_list: {},
    newPhone: '',
    loading: false,
    conferma: false,
    code: '',
    validCode: false,
    timer: 0,
    timerFinished: false,
    phoneError: null,
    codeError: null,
  }
  private gone = false
  private countdown: ReturnType<typeof setInterval> | undefined
  /** When the last SMS was sent, and the seconds that its code is good for. */
  private sent: { at: number; seconds: number } | null = null
  private lastAppState = appState.current()
  private unsubscribe: (() => void) | null = null

  componentDidMount() {
    this.unsubscribe = appState.subscribe(this.handleAppState)
    CredentialsService.requestPhonePrefixes().then(
      ({ phone_prefix = null, phone_prefix_list }) =>
        this.setState({ loadingView: false, phone_prefix_text: phone_prefix, phone_prefix_list }),
      () => this.setState({ loadingView: false }), // sent without a prefix, the number is the service's to judge
    )
  }

  componentWillUnmount() {
    this.gone = true
    this.unsubscribe?.()
    this.stopCountdown()
  }

  private get prefix() {
    return this.state.phone_prefix_text?.split(' ').at(-1)
  }

  private get number() {
    return { phone: this.state.newPhone, phone_prefix: this.prefix }
  }

  // Timers may stand still in the background, the code's time does not.
  private handleAppState = (state: string) => {
    const comesBack = ['inactive', 'background'].includes(this.lastAppState) && state === 'active'
    this.lastAppState = state
    if (!comesBack || !this.sent) return
    const passed = Math.floor((Date.now() - this.sent.at) / 1000)
    this.setState({ timer: Math.max(0, this.sent.seconds - passed) })
  }

  private stopCountdown() {
    clearInterval(this.countdown)
    this.countdown = undefined
  }

  private tick = () => {
    const { timer } = this.state
    if (timer > 0) return this.setState({ timer: timer - 1 })
    this.stopCountdown()
    this.setState({ timerFinished: true })
  }

  private sendCode = async () => {
    this.setState({ loading: true })
    try {
      const seconds = await CredentialsService.sendPhoneVerificationCode(this.number)
      if (this.gone) return
      this.sent = { at: Date.now(), seconds }
      this.countdown ??= setInterval(this.tick, 1000)
      this.setState({
        conferma: true,
        timer: seconds,
        timerFinished: false,
        code: '',
        validCode: false,
        phoneError: null,
        codeError: null,
      })
    } catch (failure) {
      this.setState({ phoneError: wordsOf(failure) })
    }
    this.setState({ loading: false })
  }

  private changeCode = (code: string) => {
    if (code.length > CODE_LENGTH) return
    this.setState({ code, codeError: null })
    if (code.length === CODE_LENGTH) this.checkCode(code)
  }

  private async checkCode(code: string) {
    this.setState({ loading: true, validCode: true })
    try {
      const words = await CredentialsService.confirmPhoneVerificationCode({ ...this.number, code })
      tellChange('settings', 'now')
      tellChange('userInfo', 'now')
      this.props.scene.leave()
      if (words.title || words.message) showMessage(words)
    } catch (failure) {
      this.setState({ loading: false, validCode: false, codeError: wordsOf(failure) })
    }
  }

  private choosePrefix = () => {
    const { phone_prefix_text, phone_prefix_list } = this.state
    const choices = Object.entries(phone_prefix_list).map(([prefix, label]) => `${label} ${prefix}`)
    Router.push('modalCustom', {
      template: 'RADIO_INPUT',
      title: Strings.phone_prefix_modal,
      checkedRadio: phone_prefix_text,
      elementList: choices.map((choice) => ({ label: choice, value: choice })),
      onConfirmButton: (choice: string) => this.setState({ phone_prefix_text: choice }),
    })
  }

  private renderNumber() {
    const { phone_prefix_text, newPhone, loading, phoneError } = this.state
    return (
      <FormFrame
        footer={
          <CustomButton
            text={Strings.label_phone_insert}
            textStyle={[FontStyle.text_book_14, CommonStyle.textWhite]}
            disabled={!newPhone}
            loading={loading}
            onPress={this.sendCode}
          />
        }
      >
        <Text style={[FontStyle.text_book_13, styles.text]}>{Strings.message_new_phone}</Text>
        <View style={CommonStyle.flexDirectionRow}>
          <TouchableOpacityDebounced
            accessibilityLabel={Strings.phone_prefix_modal}
            style={styles.prefix}
            onPress={this.choosePrefix}
          >
            <CustomTextInput
              pointerEvents="none"
              editable={false}
              inputStyle={styles.prefixInput}
              rightIcon={<Icon name="up" size={verticalScale(18)} color={Colors.gray3} style={styles.down} />}
            >
              {(phone_prefix_text ?? '').length > PREFIX_ROOM ? this.prefix : phone_prefix_text}
            </CustomTextInput>
          </TouchableOpacityDebounced>
          <CustomTextInput
            style={styles.number}
            inputStyle={smallOnAndroid}
            placeholder={Strings.message_new_phone_label}
            keyboardType="phone-pad"
            autoCorrect={false}
            autoCapitalize="none"
            hasClearButton
            loading={loading}
            editable={!loading}
            hasError={phoneError !== null}
            helpText={phoneError ?? undefined}
            helpLevel="error"
            onChangeText={(text) => this.setState({ newPhone: text })}
            onSubmitEditing={newPhone ? this.sendCode : undefined}
          />
        </View>
      </FormFrame>
    )
  }

  private renderCode() {
    const { newPhone, code, timer, timerFinished, validCode, loading, codeError } = this.state
    return (
      <FormFrame
        footer={
          <>
            <Text style={[FontStyle.text_book_13, styles.noCode]}>
              {timerFinished ? Strings.label_phone_sms_time : Strings.title_phone_no_sms}
            </Text>
            <CustomButton
              type="outline-blue"
              text={Strings.label_phone_sms_send}
              buttonStyle={styles.sendAgain}
              onPress={this.sendCode}
            />
          </>
        }
      >
        <Text style={[FontStyle.text_book_13, styles.text]}>{Strings.title_phone_code}</Text>
        <Text style={[FontStyle.text_book_13, styles.text]}>
          {Strings.formatString(Strings.message_phone_code, newPhone)}
        </Text>
        <CustomTextInput
          placeholder={Strings.label_phone_sms_code}
          keyboardType="phone-pad"
          defaultValue={code}
          editable={!timerFinished && !validCode}
          loading={loading}
          timer={timer || undefined}
          hasError={codeError !== null}
          helpText={codeError ?? undefined}
          helpLevel="error"
          onChangeText={this.changeCode}
        >
          {code}
        </CustomTextInput>
      </FormFrame>
    )
  }

  render() {
    const { loadingView, conferma } = this.state
    if (loadingView) return <Spinner />
    return (
      <KeyboardAvoiding style={[CommonStyle.flexTotal, CommonStyle.backgroundColorWhite]}>
        {conferma ? this.renderCode() : this.renderNumber()}
      </KeyboardAvoiding>
    )
  }
}

const isIos = device.os === 'ios'
const smallOnAndroid = isIos ? undefined : { fontSize: 11 }

const styles = ScaledSheet.create({
  text: { paddingHorizontal: '20@s', marginBottom: '5@s', color: Colors.gray2 },
  prefix: { width: '38%', paddingRight: '6@s' },
  prefixInput: { fontSize: 11, paddingLeft: '11@s', paddingRight: '28@s' },
  down: { position: 'absolute', right: '10@s', top: isIos ? 34 : 26, transform: [{ rotate: '180deg' }] },
  number: { width: '62%' },
  noCode: { marginTop: 40, textAlign: 'center', color: Colors.gray2 },
  sendAgain: { marginTop: 10, width: 150, height: 24 },
})
