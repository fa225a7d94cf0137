import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'

const Rule = ({ text, glyph }: { text: string; glyph?: GlyphName }) => (
  <View style={styles.rule}>
    <Text style={styles.text}>{text}</Text>
    {glyph && <Icon name={glyph} size={scale(15)} color={Colors.gray1} style={styles.glyph} />}
  </View>
)

/** The steps by which users prove that a TikTok video is their own. */
export const tikTokRules = () => [
  <Rule key="create" text={Strings.label_verify_tiktok_account_rules1} />,
  <Rule key="publish" text={Strings.label_verify_tiktok_account_rules2} />,
  <View key="copy">
    <Rule text={Strings.label_verify_tiktok_account_rules31} glyph="dots" />
    <Rule text={Strings.label_verify_tiktok_account_rules32} glyph="link" />
  </View>,
  <Rule key="paste" text={Strings.label_verify_tiktok_account_rules4} />,
]

const styles = StyleSheet.create({
  rule: { flexDirection: 'row' },
  text: { ...FontStyle.text_book_13_ls02, color: Colors.gray1, flexShrink: 1 },
  glyph: { marginHorizontal: scale(5), top: scale(1) },
})
