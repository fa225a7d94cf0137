import { ScrollView } from 'react-native'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { device } from '@/platform/device'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { SettingsBlock } from '../SettingsBlock'
import { SettingsRow } from '../SettingsRow'

const pages = [
  { title: Strings.title_regulation, url: Strings.url_regulation },
  { title: Strings.label_privacy_and_policy, url: Strings.url_privacy_policy },
  { title: Strings.label_terms_conditions, url: Strings.url_terms_conditions },
]

export const InfoAppSection = () => (
  <ScrollView style={CommonStyle.backgroundColorWhite}>
    <SettingsBlock title={Strings.label_settings_general} titleStyle={FontStyle.text_medium_14_l18} hasLine>
      {pages.map(({ title, url }) => (
        <SettingsRow key={title} title={title} onPress={() => openUrl(url, title, false, true)} />
      ))}
    </SettingsBlock>
    <SettingsBlock title={Strings.label_version} titleStyle={FontStyle.text_medium_14_l18}>
      <SettingsRow title={device.appVersion} />
    </SettingsBlock>
  </ScrollView>
)
