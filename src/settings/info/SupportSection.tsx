import { ScrollView } from 'react-native'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { writeToSupport } from '@/session/support'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { SettingsBlock } from '../SettingsBlock'
import { SettingsRow } from '../SettingsRow'

export const SupportSection = () => (
  <ScrollView style={CommonStyle.backgroundColorWhite}>
    <SettingsBlock title={Strings.label_support_problem} titleStyle={FontStyle.text_medium_14_l18}>
      <SettingsRow
        title={Strings.label_support_facebook}
        onPress={() => openUrl(Strings.url_support, Strings.title_support, false, true)}
      />
      <SettingsRow title={Strings.label_support_email} onPress={writeToSupport} />
    </SettingsBlock>
  </ScrollView>
)
