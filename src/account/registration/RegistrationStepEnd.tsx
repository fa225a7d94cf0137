import { PureComponent } from 'react'
import { Animated, Image, Text, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { gotNoReply } from '@/api/Api'
import warning from '@/assets/warning.webp'
import { CustomButton } from '@/components/CustomButton'
import { LogoAnimationSource } from '@/core/AppConstants'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { nativeDriver } from '@/platform/nativeDriver'
import { RemoteImage } from '@/platform/RemoteImage'
import { doRegister } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import type { RegisterResponse } from '@/store/login'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { RegistrationStyle } from '../RegistrationStyle'
import type { RegistrationParams, UserInfo } from './userInfo'

const bound = connect(null, { doRegister })

interface Props extends Pick<RegistrationParams, 'profileData' | 'method'>, ConnectedProps<typeof bound> {
  userInfo: UserInfo
  /** Back to the first step, for values that the service refuses. */
  resetAction: () => void
}

interface State {
  /** Nothing shows in the first moments, however fast the answer. */
  animating: boolean
  answer: RegisterResponse | null
  error: 'connection' | 'other' | null
}

const heading = [FontStyle.text_medium_17, RegistrationStyle.endHeaderTextStyle]
const text = [FontStyle.text_regular_14_lh20, RegistrationStyle.endTextStyle]

/** Sends the registration, and says how it went. */
class StepEnd extends PureComponent<Props, State> {
  state: State = { animating: true, answer: null, error: null }
  private fade = new Animated.Value(0)
  private timer: ReturnType<typeof setTimeout> | undefined
  /** Asked before the answer makes everybody one. */
  private wasUser = isLoggedIn()

  componentDidMount() {
    this.timer = setTimeout(() => this.setState({ animating: false }), 1500)
    this.register()
  }

  componentDidUpdate() {
    const { animating, answer, error } = this.state
    if (!animating && (answer || error))
      Animated.timing(this.fade, { toValue: 1, duration: 1000, useNativeDriver: nativeDriver }).start()
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private register = async () => {
    const { method, profileData, userInfo } = this.props
    this.setState({ error: null })
    try {
      const social = method || profileData?.social || (profileData ? 'ig' : null)
      const { data } = await this.props.doRegister(social, userInfo, profileData)
      this.setState({ answer: data })
    } catch (failure) {
      this.setState({ error: gotNoReply(failure) ? 'connection' : 'other' })
    }
  }

  private goToApp = () => {
    const { show_set_friend_code, credits_earn_set_friend_code } = this.state.answer ?? {}
    if (show_set_friend_code) Router.push('friendCodeLightbox', { credits: credits_earn_set_friend_code })
    else Router.reset('main')
  }

  private renderWelcome({ email_confirmed }: RegisterResponse) {
    return (
      <>
        <RemoteImage source={LogoAnimationSource} resizeMode="contain" style={RegistrationStyle.endLogoStyle} />
        <Text style={heading}>{`${Strings.formatString(Strings.label_welcome, this.props.userInfo.username)},`}</Text>
        <Text style={heading}>{this.wasUser ? Strings.text_welcome_old_quelvor : Strings.text_welcome_quelvor}</Text>
        <Text style={text}>
          {this.wasUser ? Strings.text_finish_registration_old_quelvor : Strings.text_finish_registration}
        </Text>
        {email_confirmed === false && <Text style={text}>{Strings.text_remember_confirm_your_email}</Text>}
        <View style={RegistrationStyle.endFooterContainer}>
          <CustomButton type="primary-outline" text={Strings.text_goto_app} onPress={this.goToApp} />
        </View>
      </>
    )
  }

  private renderError(isConnection: boolean) {
    return (
      <>
        <Image source={warning} resizeMode="contain" style={RegistrationStyle.endErrorLogoStyle} />
        <Text style={heading}>{isConnection ? Strings.message_connection_error : Strings.message_error_try_again}</Text>
        <View style={RegistrationStyle.endFooterContainer}>
          <CustomButton
            type="primary-outline"
            text={Strings.message_retry}
            onPress={isConnection ? this.register : this.props.resetAction}
          />
        </View>
      </>
    )
  }

  render() {
    const { animating, answer, error } = this.state
    if (animating) return null
    if (!answer && !error) return <Spinner style={RegistrationStyle.endContentContainerStyle} />
    return (
      <Animated.View style={[RegistrationStyle.endContentContainerStyle, { opacity: this.fade }]}>
        {answer ? this.renderWelcome(answer) : this.renderError(error === 'connection')}
      </Animated.View>
    )
  }
}

export const RegistrationStepEnd = bound(StepEnd)
