import { useState } from 'react'
import { View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomToggleButtonGroup, type ToggleButtonItem } from '@/components/CustomToggleButtonGroup'
import { DatePicker } from '@/components/DatePicker'
import { DateUtils } from '@/core/DateUtils'
import { dateFormatLocale } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { ScaledSheet, scale } from '@/theme/scale'
import { FormFrame } from '../FormFrame'
import { FieldLabel } from './FieldLabel'
import type { StepProps } from './Registration'
import { TermsNotice } from './TermsNotice'
import { type Gender, isMinor, type UserInfo } from './userInfo'

type Props = StepProps & Pick<UserInfo, 'birthday' | 'gender'>

const glyph = { iconSize: 18, toggleIconStyle: { width: scale(22) } }

const genders: ToggleButtonItem<Gender | null>[] = [
  { text: Strings.title_gender_male, value: 'm', iconName: 'man', ...glyph },
  { text: Strings.title_gender_female, value: 'f', iconName: 'woman', ...glyph },
  { text: Strings.title_gender_other, value: null },
]

export function RegistrationStepBirthday({ isRequired, birthday, gender, onChange, onPress }: Props) {
  /** Only set for a date that was chosen here, not for one from the profile. */
  const [isUnderage, setUnderage] = useState(false)

  const chooseDate = ({ date }: { date: Date }) => {
    const birthday = DateUtils.formatDateYMD(date)
    setUnderage(isMinor(birthday))
    onChange({ birthday })
  }

  return (
    <FormFrame
      footer={
        <>
          <View style={styles.terms}>
            <TermsNotice />
          </View>
          <CustomButton
            text={Strings.label_end}
            disabled={isRequired && !birthday}
            onPress={() => onPress({ birthday, gender })}
          />
        </>
      }
    >
      <FieldLabel text={Strings.label_birthday} isOptional={!isRequired} />
      <DatePicker
        placeholder={Strings.label_birthday}
        placeholderHoverInput={false}
        default={birthday ? dateFormatLocale(birthday) : ''}
        callback={chooseDate}
        helpText={isUnderage ? Strings.message_underage_warning : undefined}
        helpLevel="warning"
      />
      <View style={styles.gender}>
        <FieldLabel text={Strings.title_gender} />
        <CustomToggleButtonGroup
          buttons={genders}
          buttonsStyle={styles.pill}
          style={styles.pills}
          value={gender}
          onChange={(gender) => onChange({ gender })}
        />
      </View>
    </FormFrame>
  )
}

const styles = ScaledSheet.create({
  gender: { marginVertical: 15 },
  pills: { gap: '5@s' },
  pill: { height: '36@s', paddingHorizontal: '10@s' },
  terms: { padding: 15 },
})
