import { useEffect, useState } from 'react'
import { Pressable, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CitySearch } from '@/components/overlays/CitySearch'
import { Strings } from '@/core/Strings'
import { keyboard } from '@/platform/keyboard'
import { ScaledSheet } from '@/theme/scale'
import { RegistrationStyle } from '../RegistrationStyle'
import { FieldLabel } from './FieldLabel'
import type { StepProps } from './Registration'
import { TermsNotice } from './TermsNotice'
import type { UserInfo } from './userInfo'

type Props = StepProps & Pick<UserInfo, 'city' | 'cityJson'>

export function RegistrationStepGeolocalization({ isRequired, city, cityJson, onChange, onPress }: Props) {
  /** The terms may be hidden then, because the list of places needs the room. */
  const [isTyping, setTyping] = useState(false)
  useEffect(() => {
    const follow = (isUp: boolean) => () => setTyping(isUp)
    return keyboard.subscribe(follow(true), follow(false))
  }, [])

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
        city={city}
        cityJson={cityJson}
        onSelected={onChange}
        // The new text no longer names the chosen place.
        onChangeText={(city) => onChange({ city, cityJson: null })}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
      />
      <View style={RegistrationStyle.footerStyle}>
        {(!isTyping || isValid) && (
          <View style={styles.terms}>
            <TermsNotice />
          </View>
        )}
        <CustomButton text={Strings.label_end} disabled={!isValid} onPress={() => onPress({ city, cityJson })} />
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  page: { marginTop: 0 },
  strip: { width: '100%', height: '30@s' },
  label: { alignSelf: 'stretch' },
  terms: { paddingVertical: 15 },
})
