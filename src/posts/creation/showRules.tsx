import { Text, View } from 'react-native'
import { HtmlText } from '@/components/html/HtmlText'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { updateNoLongerDisplayPostCreation } from '@/session/session'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

const rules = [
  Strings.label_community_rules_post_creation_1,
  Strings.label_community_rules_post_creation_2,
  Strings.label_community_rules_post_creation_3,
]

const allRules = Strings.formatString(Strings.label_community_rules_post_creation_end, Strings.url_regulation)

function openRules(address: string) {
  Router.pop() // closes the popup
  openUrl(address, Strings.title_regulation)
}

const renderRules = () => (
  <View style={styles.rules}>
    <Text style={[FontStyle.text_regular_13, styles.centred]}>{Strings.label_community_rules_post_creation_start}</Text>
    {rules.map((rule) => (
      <Text key={rule} style={[FontStyle.text_medium_13, styles.centred]}>
        - {rule}
      </Text>
    ))}
    <HtmlText
      html={`<p style="text-align:center">${allRules}</p>`}
      style={FontStyle.text_regular_13}
      onLinkPress={openRules}
    />
  </View>
)

/** Shows the rules of the forums each time, until the user chooses not to see them again. */
export const showRules = () =>
  Router.push('modalNoLongerDisplay', {
    title: Strings.label_remember_community_rules,
    customContent: renderRules,
    showConfirmButton: true,
    confirmText: Strings.label_ok,
    confirmColor: Colors.blue,
    closable: false,
    noRenderContent: true,
    checkBoxAction: updateNoLongerDisplayPostCreation,
  })

const styles = ScaledSheet.create({
  rules: { rowGap: '10@s' },
  centred: { textAlign: 'center' },
})
