import { PureComponent } from 'react'
import { Pressable, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CitySearch, type CitySelection } from '@/components/overlays/CitySearch'
import { Strings } from '@/core/Strings'
import { keyboard } from '@/platform/keyboard'
import { ScaledSheet } from '@/theme/scale'
import { RegistrationStyle } from '../RegistrationStyle'
import { FieldLabel } from './FieldLabel'
import type { StepProps } from './Registration'
import { TermsNotice } from './TermsNotice'
import type { UserInfo } from './userInfo'

type Props = StepProps & Pick<UserInfo, 'city' | 'cityJson'>

interface State extends Pick<UserInfo, 'city' | 'cityJson'> {
  /** The list of places needs the room. */
  isTyping: boolean
}

export class RegistrationStepGeolocalization extends PureComponent<Props, State> {
  state: State = { city: this.props.city, cityJson: this.props.cityJson, isTyping: false }
  private stopWatching: (() => void) | null = null

  componentDidMount() {
    this.stopWatching = keyboard.subscribe(this.startTyping, this.endTyping)
  }

  componentWillUnmount() {
    this.stopWatching?.()
  }

  private startTyping = () => this.setState({ isTyping: true })
  private endTyping = () => this.setState({ isTyping: false })

  private choose = ({ city, cityJson }: CitySelection) => this.take(city, cityJson)
  // The place chosen before isn't the one named now.
  private type = (city: string) => this.take(city, null)

  private take(city: string, cityJson: UserInfo['cityJson']) {
    this.setState({ city, cityJson })
    this.props.onChange({ city, cityJson })
  }

  private confirm = () => {
    const { city, cityJson } = this.state
    this.props.onPress({ city, cityJson })
  }

  render() {
    const { isRequired } = this.props
    const { city, cityJson, isTyping } = this.state
    const isValid = city ? !!cityJson : !isRequired
    return (
      <View
        style={[RegistrationStyle.contentContainerStyle, RegistrationStyle.geolocalizationContainerStyle, styles.page]}
      >
        <Pressable style={styles.strip} accessible={false} onPress={keyboard.dismiss} />
        <View style={styles.label}>
          <FieldLabel text={Strings.label_city} isOptional={!isRequired} />
        </View>
        <CitySearch
          city={this.props.city}
          cityJson={this.props.cityJson}
          onSelected={this.choose}
          onChangeText={this.type}
          onFocus={this.startTyping}
          onBlur={this.endTyping}
        />
        <View style={RegistrationStyle.footerStyle}>
          {(!isTyping || isValid) && (
            <View style={styles.terms}>
              <TermsNotice />
            </View>
          )}
          <CustomButton text={Strings.label_end} disabled={!isValid} onPress={this.confirm} />
        </View>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  page: { marginTop: 0 },
  strip: { width: '100%', height: '30@s' },
  label: { alignSelf: 'stretch' },
  terms: { paddingVertical: 15 },
})
