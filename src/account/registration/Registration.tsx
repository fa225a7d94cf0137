import { PureComponent } from 'react'
import { StyleSheet } from 'react-native'
import warning from '@/assets/warning.webp'
import {
  REGISTER_STEP_BIRTHDAY,
  REGISTER_STEP_EMAIL,
  REGISTER_STEP_GEOLOCALIZATION,
  REGISTER_STEP_USERNAME,
  registrationDefaultDataRequired,
} from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import type { NavbarAction, SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keepPicture } from '@/platform/keepPicture'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { RegistrationHeader } from './RegistrationHeader'
import { RegistrationStepBirthday } from './RegistrationStepBirthday'
import { RegistrationStepEmail } from './RegistrationStepEmail'
import { RegistrationStepEnd } from './RegistrationStepEnd'
import { RegistrationStepGeolocalization } from './RegistrationStepGeolocalization'
import { RegistrationStepUsername } from './RegistrationStepUsername'
import { type RegistrationParams, startingUserInfo, type UserInfo } from './userInfo'

/** What every step gets beside its own values. */
export interface StepProps {
  isRequired: boolean
  /** Takes what is typed before it is checked, so that going back a step loses nothing. */
  onChange: (values: Partial<UserInfo>) => void
  /** Takes the step's accepted values and goes on. */
  onPress: (values: Partial<UserInfo>) => void
}

interface State {
  userInfo: UserInfo
  /** Index into the steps; their number while the registration is sent. */
  currentStep: number
  headerVisible: boolean
}

// Here, since the last step's module runs only once that step is there, which may be without a connection.
keepPicture(warning)

const emailTitle = ({ withPassword }: RegistrationParams, isRequired: boolean) => {
  if (withPassword) return Strings.title_register_email_password
  return isRequired ? Strings.title_register_email : Strings.label_insert_your_email
}

/** Asks, step by step, for what an account needs, and makes or completes it. */
export class Registration extends PureComponent<RegistrationParams & SceneProps, State> {
  state: State = { userInfo: startingUserInfo(this.props), currentStep: 0, headerVisible: true }
  private required = this.props.dataRequired ?? registrationDefaultDataRequired
  private unsubscribe: (() => void) | null = null

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(
      () => this.setState({ headerVisible: false }),
      () => this.setState({ headerVisible: true }),
    )
    // Closing the whole wizard would throw away what was typed.
    this.props.scene.onBack(() => {
      this.back()
      return true
    })
    this.updateBar()
  }

  componentDidUpdate(_: unknown, before: State) {
    const { currentStep, headerVisible } = this.state
    if (before.currentStep !== currentStep || before.headerVisible !== headerVisible) this.updateBar()
  }

  componentWillUnmount() {
    this.unsubscribe?.()
  }

  private back = () => {
    const { currentStep } = this.state
    if (currentStep === this.props.steps.length) return // the registration is on its way
    if (currentStep > 0) return this.show(currentStep - 1)
    this.props.scene.leave()
  }

  private backAction: NavbarAction = { icon: 'back', action: this.back }

  private show(currentStep: number) {
    keyboard.dismiss()
    this.setState({ currentStep })
  }

  private reset = () => this.show(0)

  private keep = (values: Partial<UserInfo>) =>
    this.setState(({ userInfo }) => ({ userInfo: { ...userInfo, ...values } }))

  private handleNext = (values: Partial<UserInfo>) => {
    this.keep(values)
    this.show(this.state.currentStep + 1)
  }

  private get isRequired() {
    return this.required.includes(this.props.steps[this.state.currentStep] ?? 0)
  }

  private getTexts(): [title: string, subtitle: string] {
    switch (this.props.steps[this.state.currentStep]) {
      case REGISTER_STEP_EMAIL:
        return [emailTitle(this.props, this.isRequired), Strings.message_email_password_subtitle]
      case REGISTER_STEP_USERNAME:
        return [Strings.title_select_username, Strings.message_username_subtitle]
      case REGISTER_STEP_BIRTHDAY:
        return [Strings.title_select_birthday_gender, Strings.message_birthday_gender_subtitle]
      case REGISTER_STEP_GEOLOCALIZATION:
        return [Strings.title_select_city, Strings.message_city_subtitle]
      default:
        return ['', '']
    }
  }

  private updateBar() {
    const { currentStep, headerVisible } = this.state
    this.props.scene.setParams({
      title: headerVisible ? '' : this.getTexts()[0],
      leftAction: currentStep < this.props.steps.length ? this.backAction : undefined,
    })
  }

  private renderStep() {
    const { steps, withPassword, method, profileData } = this.props
    const { userInfo, currentStep } = this.state
    const step: StepProps = { isRequired: this.isRequired, onChange: this.keep, onPress: this.handleNext }
    if (currentStep === steps.length)
      return (
        <RegistrationStepEnd userInfo={userInfo} profileData={profileData} method={method} resetAction={this.reset} />
      )
    switch (steps[currentStep]) {
      case REGISTER_STEP_EMAIL:
        return <RegistrationStepEmail {...step} withPassword={withPassword} email={userInfo.email} />
      case REGISTER_STEP_USERNAME:
        return <RegistrationStepUsername {...step} username={userInfo.username} />
      case REGISTER_STEP_BIRTHDAY:
        return <RegistrationStepBirthday {...step} birthday={userInfo.birthday} gender={userInfo.gender} />
      case REGISTER_STEP_GEOLOCALIZATION:
        return <RegistrationStepGeolocalization {...step} city={userInfo.city} cityJson={userInfo.cityJson} />
      default:
        return null
    }
  }

  render() {
    const { currentStep, headerVisible } = this.state
    const [title, subtitle] = this.getTexts()
    return (
      <KeyboardAvoiding style={styles.page}>
        <RegistrationHeader
          title={title}
          subtitle={subtitle}
          stepCount={this.props.steps.length}
          currentStep={currentStep}
          headerVisible={headerVisible}
        />
        {this.renderStep()}
      </KeyboardAvoiding>
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
