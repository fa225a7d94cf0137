import { useEffect, useState } from 'react'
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
import { useIsKeyboardUp } from '@/core/useIsKeyboardUp'
import { useStableCallback } from '@/core/useStableCallback'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { preloadPicture } from '@/platform/preloadPicture'
import { Colors } from '@/theme/Colors'
import { RegistrationHeader } from './RegistrationHeader'
import { RegistrationStepBirthday } from './RegistrationStepBirthday'
import { RegistrationStepEmail } from './RegistrationStepEmail'
import { RegistrationStepEnd } from './RegistrationStepEnd'
import { RegistrationStepGeolocalization } from './RegistrationStepGeolocalization'
import { RegistrationStepUsername } from './RegistrationStepUsername'
import { type RegistrationParams, startingUserInfo, type UserInfo } from './userInfo'

/** The props that all steps have in common. */
export interface StepProps {
  isRequired: boolean
  /** Called at every edit, before any check, so that nothing is lost when the user goes back a step. */
  onChange: (values: Partial<UserInfo>) => void
  /** Called with the checked values. Opens the next step. */
  onPress: (values: Partial<UserInfo>) => void
}

// The last step needs this picture when there is no connection, so load it now. That step's module would run too late.
preloadPicture(warning)

function emailTitle(isRequired: boolean, withPassword: boolean) {
  if (withPassword) return Strings.title_register_email_password
  return isRequired ? Strings.title_register_email : Strings.label_insert_your_email
}

/** The header's texts for a step. */
function textsOf(step: number | undefined, isRequired: boolean, withPassword: boolean): [title: string, more: string] {
  switch (step) {
    case REGISTER_STEP_EMAIL:
      return [emailTitle(isRequired, withPassword), Strings.message_email_password_subtitle]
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

/** A wizard that creates an account or completes an existing one. */
export function Registration({ scene, ...params }: RegistrationParams & SceneProps) {
  const { steps, dataRequired, withPassword, method, profileData } = params
  const [userInfo, setUserInfo] = useState(() => startingUserInfo(params))
  /** The index of the current step, or the number of steps while the registration is sent. */
  const [currentStep, setCurrentStep] = useState(0)
  const isKeyboardUp = useIsKeyboardUp()

  const step = steps[currentStep]
  const isSending = currentStep === steps.length
  const isRequired = (dataRequired ?? registrationDefaultDataRequired).includes(step ?? 0)
  const [title, subtitle] = textsOf(step, isRequired, withPassword)

  const show = (step: number) => {
    keyboard.dismiss()
    setCurrentStep(step)
  }

  const keep = (values: Partial<UserInfo>) => setUserInfo((userInfo) => ({ ...userInfo, ...values }))

  const stepProps: StepProps = {
    isRequired,
    onChange: keep,
    onPress(values) {
      keep(values)
      show(currentStep + 1)
    },
  }

  // One step only: closing the whole wizard would lose the user's input.
  const goBack = () => {
    if (isSending) return
    if (currentStep > 0) show(currentStep - 1)
    else scene.leave()
  }
  useSceneEvent(scene, 'onBack', () => {
    goBack()
    return true
  })

  const barTitle = isKeyboardUp ? title : ''
  const pressBack = useStableCallback(goBack)
  useEffect(() => {
    scene.setParams({ title: barTitle, leftAction: isSending ? undefined : { icon: 'back', action: pressBack } })
  }, [scene, barTitle, isSending, pressBack])

  return (
    <KeyboardAvoiding style={styles.page}>
      <RegistrationHeader
        title={title}
        subtitle={subtitle}
        stepCount={steps.length}
        currentStep={currentStep}
        headerVisible={!isKeyboardUp}
      />
      {isSending && (
        <RegistrationStepEnd
          userInfo={userInfo}
          profileData={profileData}
          method={method}
          resetAction={() => show(0)}
        />
      )}
      {step === REGISTER_STEP_EMAIL && (
        <RegistrationStepEmail {...stepProps} withPassword={withPassword} email={userInfo.email} />
      )}
      {step === REGISTER_STEP_USERNAME && <RegistrationStepUsername {...stepProps} username={userInfo.username} />}
      {step === REGISTER_STEP_BIRTHDAY && (
        <RegistrationStepBirthday {...stepProps} birthday={userInfo.birthday} gender={userInfo.gender} />
      )}
      {step === REGISTER_STEP_GEOLOCALIZATION && (
        <RegistrationStepGeolocalization {...stepProps} city={userInfo.city} cityJson={userInfo.cityJson} />
      )}
    </KeyboardAvoiding>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
