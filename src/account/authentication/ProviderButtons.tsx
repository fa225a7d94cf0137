import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { UPC_APPLE, UPC_FACEBOOK } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { AppleButton } from '@/platform/AppleButton'
import { appleSignIn } from '@/platform/appleSignIn'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { StockIcon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { ModalAuthenticationStyle } from '@/theme/sheets/ModalAuthenticationStyle'

export interface Providers {
  /** The networks that the service offers for signing in. Unknown ones get no button. */
  social: string[]
  onFacebook: () => void
  onApple: () => void
}

function Apple({ onPress }: { onPress: () => void }) {
  if (appleSignIn.isNative) return <AppleButton cornerRadius={scale(18)} style={styles.apple} onPress={onPress} />
  if (!appleSignIn.isSupported) return null
  return (
    <TouchableWithoutFeedbackDebounced animated onPress={onPress}>
      <View style={[styles.apple, styles.webApple]}>
        <StockIcon name="apple" size={scale(16)} color={Colors.white} />
        <Text style={[FontStyle.text_book_14, styles.white]}>{Strings.text_login_apple}</Text>
      </View>
    </TouchableWithoutFeedbackDebounced>
  )
}

export const ProviderButtons = ({ social, onFacebook, onApple }: Providers) => (
  <View style={ModalAuthenticationStyle.containerSocial}>
    {social.includes(UPC_FACEBOOK) && (
      <CustomButton
        text={Strings.text_login_fb}
        showIcon
        iconName="fb_fill"
        iconSize={scale(18.5)}
        iconStyle={styles.facebookIcon}
        buttonStyle={styles.facebook}
        textStyle={[FontStyle.text_book_14, styles.white]}
        onPress={onFacebook}
      />
    )}
    {social.includes(UPC_APPLE) && <Apple onPress={onApple} />}
  </View>
)

/** A line with the word "or" in the middle. */
export const OrRule = () => (
  <View style={styles.or}>
    <View style={ModalAuthenticationStyle.absoluteBr} />
    <Text style={[FontStyle.text_book_13, ModalAuthenticationStyle.text]}>{Strings.text_or}</Text>
  </View>
)

const pill = { width: '252@s', height: '36@s' } as const

const styles = ScaledSheet.create({
  facebook: { ...pill, backgroundColor: Colors.facebook },
  facebookIcon: { width: '18.5@s', height: '18.5@s', backgroundColor: Colors.transparent },
  apple: { ...pill, marginTop: '12@s' },
  webApple: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '10@s',
    borderRadius: '18@s',
    backgroundColor: Colors.totalBlack,
  },
  white: { color: Colors.white },
  or: { marginVertical: '12@s' },
})
