import { PureComponent } from 'react'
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

interface State extends Pick<UserInfo, 'birthday' | 'gender'> {
  /** Told of a date chosen here, not of one known before. */
  isUnderage: boolean
}

const glyph = { iconSize: 18, toggleIconStyle: { width: scale(22) } }

const genders: ToggleButtonItem<Gender | null>[] = [
  { text: Strings.title_gender_male, value: 'm', iconName: 'man', ...glyph },
  { text: Strings.title_gender_female, value: 'f', iconName: 'woman', ...glyph },
  { text: Strings.title_gender_other, value: null },
]

export class RegistrationStepBirthday extends PureComponent<Props, State> {
  state: State = { birthday: this.props.birthday, gender: this.props.gender, isUnderage: false }

  private chooseDate = ({ date }: { date: Date }) => {
    const birthday = DateUtils.formatDateYMD(date)
    this.setState({ birthday, isUnderage: isMinor(birthday) })
    this.props.onChange({ birthday })
  }

  private chooseGender = (gender: Gender | null) => {
    this.setState({ gender })
    this.props.onChange({ gender })
  }

  private confirm = () => {
    const { birthday, gender } = this.state
    this.props.onPress({ birthday, gender })
  }

  render() {
    const { isRequired } = this.props
    const { birthday, gender, isUnderage } = this.state
    return (
      <FormFrame
        footer={
          <>
            <View style={styles.terms}>
              <TermsNotice />
            </View>
            <CustomButton text={Strings.label_end} disabled={isRequired && !birthday} onPress={this.confirm} />
          </>
        }
      >
        <FieldLabel text={Strings.label_birthday} isOptional={!isRequired} />
        <DatePicker
          placeholder={Strings.label_birthday}
          placeholderHoverInput={false}
          default={birthday ? dateFormatLocale(birthday) : ''}
          callback={this.chooseDate}
          helpText={isUnderage ? Strings.message_underage_warning : undefined}
          helpLevel="warning"
        />
        <View style={styles.gender}>
          <FieldLabel text={Strings.title_gender} />
          <CustomToggleButtonGroup
            buttons={genders}
            buttonsStyle={styles.pill}
            value={gender}
            onChange={this.chooseGender}
          />
        </View>
      </FormFrame>
    )
  }
}

const styles = ScaledSheet.create({
  gender: { marginVertical: 15 },
  pill: { height: '36@s', paddingHorizontal: '10@s', marginRight: '5@s' },
  terms: { padding: 15 },
})
