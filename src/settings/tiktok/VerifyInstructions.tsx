import { ScrollView, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import { clipboard } from '@/platform/clipboard'
import { openTopBanner } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { openTikTok } from './openTikTok'
import { styles as shared } from './VerifySocialStyle'

interface Props {
  params: VerifySocialParams
  onPasteLink: () => void
}

const copy = (text: string) =>
  clipboard.copy(text).then(
    () => store.dispatch(openTopBanner(Strings.label_copied, 'generic', 'copy', Colors.black)),
    () => {}, // the user can still read the hashtag
  )

/** First step: explains what to publish, and with which hashtag. */
export function VerifyInstructions({ params, onPasteLink }: Props) {
  const { socialLogo, mainTitle, subtitle, hashtagInstruction, hashtagToVerify, rules, deepLinkURL } = params
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={shared.content}>
      <ImagePH source={{ uri: socialLogo }} resizeMode="contain" style={shared.logo} />
      <Text style={[FontStyle.text_book_17_lh22, shared.title]}>{mainTitle}</Text>
      {!!subtitle && <Text style={[FontStyle.text_regular_14_lh16, shared.subtitle]}>{subtitle}</Text>}
      <Text style={[FontStyle.text_book_13_ls02, styles.instruction]}>{hashtagInstruction}</Text>
      {!!hashtagToVerify && (
        <View style={styles.hashtagBox}>
          <Text selectable style={[FontStyle.text_medium_21, styles.hashtag]}>
            {hashtagToVerify}
          </Text>
          <GlyphButton
            name="copy"
            size={scale(15)}
            color={Colors.white}
            label={Strings.label_copy}
            style={styles.copy}
            onPress={() => copy(hashtagToVerify)}
          />
        </View>
      )}
      <Text style={[FontStyle.text_book_13_ls02, styles.instruction]}>{Strings.label_how_to_verify_account}</Text>
      {rules?.map((rule, index) => (
        <View key={rule.key} style={styles.rule}>
          <View style={styles.number}>
            <Text style={FontStyle.text_book_11}>{index + 1}</Text>
          </View>
          <View style={styles.ruleText}>{rule}</View>
        </View>
      ))}
      <View style={shared.footer}>
        <CustomButton type="primary" text={Strings.label_paste_link} onPress={onPasteLink} />
        <CustomButton
          type="secondary"
          text={Strings.label_go_to_tiktok}
          textStyle={shared.blue}
          onPress={() => openTikTok(deepLinkURL)}
        />
      </View>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  instruction: { alignSelf: 'stretch', marginTop: '25@s', marginBottom: '10@s' },
  hashtagBox: {
    alignSelf: 'stretch',
    minHeight: '80@s',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '12@s',
    paddingHorizontal: '12@s',
    borderRadius: '6@s',
    backgroundColor: Colors.gray7,
  },
  hashtag: { color: Colors.blue, flexShrink: 1 },
  copy: {
    width: '30@s',
    height: '30@s',
    borderRadius: '15@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
  rule: { alignSelf: 'stretch', flexDirection: 'row', marginBottom: '10@s' },
  number: {
    width: '18@s',
    height: '18@s',
    marginRight: '10@s',
    borderWidth: 1,
    borderColor: Colors.gray4,
    borderRadius: '9@s',
    alignItems: 'center',
    justifyContent: 'center',
  },
  ruleText: { flex: 1 },
})
