import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { ModalAuthenticationStyle } from '@/theme/sheets/ModalAuthenticationStyle'
import { OrRule, ProviderButtons, type Providers } from './ProviderButtons'
import { SheetFooter } from './SheetFooter'

interface Props extends Providers {
  onEmail: () => void
  onLogin: () => void
  /** Called after a link has opened a page. */
  onPage: () => void
}

export function RegisterCard({ onEmail, onLogin, onPage, ...providers }: Props) {
  const link = (text: string, url: string, title: string) => (
    <Text
      role="link"
      style={styles.link}
      onPress={() => {
        openUrl(url, title, false, true)
        onPage()
      }}
    >
      {text}
    </Text>
  )
  return (
    <>
      <Text style={[FontStyle.text_medium_17, ModalAuthenticationStyle.title]}>
        {Strings.text_registration_account_quelvor}
      </Text>
      <View style={styles.providers}>
        <ProviderButtons {...providers} />
      </View>
      {providers.social.length > 0 && <OrRule />}
      <View style={[ModalAuthenticationStyle.registerButton, styles.email]}>
        <CustomButton
          type="outline-blue"
          text={Strings.text_sign_in_email}
          showIcon
          iconName="email"
          iconSize={scale(18.5)}
          iconColor={Colors.blue}
          iconStyle={styles.emailIcon}
          buttonStyle={styles.emailButton}
          onPress={onEmail}
        />
      </View>
      <SheetFooter question={Strings.text_already_has_account} answer={Strings.label_login} onPress={onLogin}>
        <Text style={[FontStyle.text_regular_12, ModalAuthenticationStyle.footerText, styles.links]}>
          {link(Strings.text_tc_registration, Strings.url_terms_conditions, Strings.label_terms_conditions)}
          {' - '}
          {link(Strings.text_privacy_policy_registration, Strings.url_privacy_policy, Strings.label_privacy_policy)}
        </Text>
      </SheetFooter>
    </>
  )
}

const styles = ScaledSheet.create({
  providers: { marginTop: '20@s', marginBottom: '15@s' },
  email: { marginVertical: '15@s' },
  emailButton: { width: '227@s', height: '36@s' },
  emailIcon: { width: '18.5@s', height: '18.5@s', backgroundColor: Colors.transparent },
  links: { marginTop: '15@s', paddingHorizontal: '16@s', textAlign: 'center' },
  link: { color: Colors.blue },
})
