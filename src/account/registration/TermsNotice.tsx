import { Text } from 'react-native'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { FontStyle } from '@/theme/FontStyle'
import { ModalAuthenticationStyle } from '@/theme/sheets/ModalAuthenticationStyle'

const Link = ({ text, url, title }: { text: string; url: string; title: string }) => (
  <Text
    accessibilityRole="link"
    style={ModalAuthenticationStyle.textButtonResetPassword}
    onPress={() => openUrl(url, title, false, true)}
  >
    {text}
  </Text>
)

/** Names the terms that the user accepts by continuing. */
export const TermsNotice = () => (
  <Text style={[FontStyle.text_regular_13, ModalAuthenticationStyle.textGrey]}>
    {Strings.formatString(
      Strings.text_registration_privacy_tc,
      <Link
        text={Strings.text_tc_registration}
        url={Strings.url_terms_conditions}
        title={Strings.label_terms_conditions}
      />,
      <Link
        text={Strings.text_privacy_policy_registration}
        url={Strings.url_privacy_policy}
        title={Strings.label_privacy_policy}
      />,
    )}
  </Text>
)
