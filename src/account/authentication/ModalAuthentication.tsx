import { PureComponent } from 'react'
import { Animated, Pressable, ScrollView, StyleSheet } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { gotNoReply, isRefused } from '@/api/Api'
import { GlyphButton } from '@/components/GlyphButton'
import { standardRegisterSteps } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { Open } from '@/navigation/SceneParams'
import type { SceneProps } from '@/navigation/SceneRoute'
import { AppleWebFlowPage } from '@/platform/AppleWebFlowPage'
import { dialog } from '@/platform/dialog'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { nativeDriver } from '@/platform/nativeDriver'
import { userLogin } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { scale } from '@/theme/scale'
import { ModalAuthenticationStyle } from '@/theme/sheets/ModalAuthenticationStyle'
import { PaddingFromTop } from '@/theme/sizes'
import { AppleSignIn } from './AppleSignIn'
import { LoginCard } from './LoginCard'
import { RegisterCard } from './RegisterCard'

const bound = connect(null, { userLogin })

type Props = SceneProps & ConnectedProps<typeof bound> & { social: string[] }

interface State {
  mode: 'register' | 'login'
  /** False while the on-screen keyboard is up. */
  closeEnabled: boolean
  email: string
  password: string
  errorText: string
  loading: boolean
  valid: boolean
}

/** Without a value the user has ended the sign-in himself. */
const tellFailure = (failure: unknown) => failure && showError(Strings.label_request_error)

function errorTextOf(failure: unknown) {
  if (gotNoReply(failure)) return Strings.message_connection_error
  return isRefused(failure) ? Strings.label_wrong_email_password : Strings.message_error_try_again
}

/** The bottom sheet in which a guest signs in or starts to register. */
class AuthenticationSheet extends PureComponent<Props, State> {
  state: State = {
    mode: 'register',
    closeEnabled: true,
    email: '',
    password: '',
    errorText: '',
    loading: false,
    valid: false,
  }
  private visibility = new Animated.Value(0)
  private translate = new Animated.Value(0)
  private unsubscribe: (() => void) | null = null

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(
      () => this.setState({ closeEnabled: false }),
      () => this.setState({ closeEnabled: true }),
    )
    this.move(this.visibility, 1, 150, this.slideIn)
  }

  componentWillUnmount() {
    this.unsubscribe?.()
  }

  /** `then` is left out when another movement takes over. */
  private move = (value: Animated.Value, toValue: number, duration: number, then: () => void) =>
    Animated.timing(value, { toValue, duration, useNativeDriver: nativeDriver }).start(
      ({ finished }) => finished && then(),
    )

  private slideIn = () =>
    Animated.spring(this.translate, { toValue: 1, friction: 10, useNativeDriver: nativeDriver }).start()

  private close = () =>
    this.move(this.translate, 0, 400, () => this.move(this.visibility, 0, 150, () => this.props.scene.leave()))

  private changeMode = (mode: State['mode']) =>
    this.move(this.translate, 0, 400, () => this.setState({ mode }, this.slideIn))

  private pressBackdrop = () => {
    if (this.state.closeEnabled) this.close()
    else keyboard.dismiss()
  }

  private changeEmail = (email: string) => this.setState(({ password }) => ({ email, valid: !!email && !!password }))

  private changePassword = (password: string) =>
    this.setState(({ email }) => ({ password, valid: !!email && !!password }))

  private login = async () => {
    const { email, password, valid, loading } = this.state
    if (!valid || loading) return
    this.setState({ loading: true })
    try {
      // Leads on; until then the button turns, and the error of an earlier try stays.
      await this.props.userLogin('email', undefined, { email, password })
    } catch (failure) {
      this.setState({ errorText: errorTextOf(failure) })
    }
    this.setState({ loading: false })
  }

  /** A user without an account has come to the registration: the sheet must not be there when he goes back. */
  private makeWay = () => {
    if (Router.currentScene !== 'modalauthentication') this.props.scene.leave()
  }

  private loginWithFacebook = () => this.props.userLogin('fb').then(this.makeWay, tellFailure)

  private loginWithApple = async () => {
    const credential = await AppleSignIn.requestCredential().catch(() => null) // cancelled: the sheet stays as it is
    if (credential) await AppleSignIn.loginWithApple(credential).then(this.makeWay, tellFailure)
  }

  private open: Open = (key, ...params) => {
    Router.jump(key, ...params)
    this.makeWay()
  }

  private register = () =>
    this.open('registration', { steps: standardRegisterSteps, hasEmail: false, withPassword: true, method: 'email' })

  private renderCard() {
    const { mode, closeEnabled, errorText, loading, valid } = this.state
    const providers = {
      social: this.props.social,
      onFacebook: this.loginWithFacebook,
      onApple: this.loginWithApple,
    }
    if (mode === 'register')
      return (
        <RegisterCard
          {...providers}
          onEmail={this.register}
          onLogin={() => this.changeMode('login')}
          onPage={this.makeWay}
        />
      )
    return (
      <LoginCard
        {...providers}
        keyboardShown={!closeEnabled}
        errorText={errorText}
        loading={loading}
        valid={valid}
        onEmail={this.changeEmail}
        onPassword={this.changePassword}
        onLogin={this.login}
        onForgotPassword={() => this.open('resetPassword')}
        onRegister={() => this.changeMode('register')}
      />
    )
  }

  render() {
    const below = this.state.mode === 'login' ? 800 : 500
    const translateY = this.translate.interpolate({ inputRange: [0, 1], outputRange: [below, 0] })
    return (
      <Animated.View style={[ModalAuthenticationStyle.mainContainer, { opacity: this.visibility }]}>
        <KeyboardAvoiding style={styles.window}>
          <Pressable
            accessible={false}
            tabIndex={-1}
            style={[StyleSheet.absoluteFill, styles.plainCursor]}
            onPress={this.pressBackdrop}
          />
          <Animated.View
            {...dialog}
            style={[ModalAuthenticationStyle.container, styles.card, { transform: [{ translateY }] }]}
          >
            <GlyphButton
              name="exit"
              size={scale(12)}
              color={Colors.gray2}
              hitSlop={10}
              style={ModalAuthenticationStyle.closeButton}
              onPress={this.close}
            />
            <ScrollView bounces={false} keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
              <Pressable accessible={false} tabIndex={-1} style={styles.plainCursor} onPress={keyboard.dismiss}>
                {this.renderCard()}
              </Pressable>
            </ScrollView>
          </Animated.View>
        </KeyboardAvoiding>
        <AppleWebFlowPage />
      </Animated.View>
    )
  }
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingTop: PaddingFromTop, overflow: 'hidden' },
  plainCursor: { cursor: 'auto' },
  // The spring carries the card a little too far up: its shadow goes on below it.
  card: { maxHeight: '100%', boxShadow: `0 50px 0 ${Colors.gray7}` },
})

export const ModalAuthentication = bound(AuthenticationSheet)
