import { ScrollView, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { renderBoldMatchText } from '@/core/textLooks'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { openTikTok } from './openTikTok'
import { styles as shared } from './VerifySocialStyle'

export interface LinkRefusal {
  text: string
  /** The video wasn't found. */
  isMissing: boolean
}

interface Props {
  params: VerifySocialParams
  url: string
  canVerify: boolean
  loading: boolean
  /** Why the last link was refused. */
  refusal: LinkRefusal | null
  onChange: (url: string) => void
  onVerify: () => void
}

const wait = [
  Strings.label_tiktok_reminder_text_0,
  [Strings.label_tiktok_reminder_text_0_bold_1, Strings.label_tiktok_reminder_text_0_bold_2],
] as const
const isPublic = [Strings.label_tiktok_reminder_text_1, [Strings.label_tiktok_reminder_text_1_bold]] as const
const hasHashtag = [Strings.label_tiktok_reminder_text_2, [Strings.label_tiktok_reminder_text_2_bold]] as const
const isOwn = [
  Strings.label_tiktok_reminder_text_3,
  [Strings.label_tiktok_reminder_text_3_bold_1, Strings.label_tiktok_reminder_text_3_bold_2],
] as const

/** The most common reasons why a video isn't found or accepted. */
function Reminders({ isMissing }: { isMissing: boolean }) {
  const lines = isMissing ? [wait, isPublic] : [isPublic, hasHashtag, isOwn]
  return (
    <View style={styles.reminders}>
      <Text style={FontStyle.text_medium_14}>{Strings.label_tiktok_reminder_title}</Text>
      {lines.map(([text, bold]) => (
        <View key={text} style={styles.line}>
          <Text style={[FontStyle.text_regular_14_lh16, styles.gray]}>- </Text>
          <View style={styles.fill}>
            {renderBoldMatchText(
              text,
              [...bold],
              [FontStyle.text_regular_14_lh16, styles.gray],
              FontStyle.text_medium_14_l16,
            )}
          </View>
        </View>
      ))}
    </View>
  )
}

/** Second step: takes the link of the published video. */
export function VerifyLink({ params, url, canVerify, loading, refusal, onChange, onVerify }: Props) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={shared.content}>
      <ImagePH source={{ uri: params.socialLogo }} resizeMode="contain" style={shared.logo} />
      <Text style={[FontStyle.text_book_17_lh22, shared.title]}>{params.subtitleSecondStep}</Text>
      <CustomTextInput
        style={styles.field}
        defaultValue={url}
        placeholder={params.subtitleSecondStepPlaceholder ?? undefined}
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        hasClearButton
        hasError={!!refusal}
        onChangeText={onChange}
        onSubmitEditing={canVerify ? onVerify : undefined}
      />
      {refusal && (
        <>
          <Text style={[FontStyle.text_book_13, styles.refusal]}>{refusal.text}</Text>
          <Reminders isMissing={refusal.isMissing} />
        </>
      )}
      <View style={shared.footer}>
        {loading ? (
          <Spinner />
        ) : (
          <>
            <CustomButton type="primary" text={Strings.label_search_video} disabled={!canVerify} onPress={onVerify} />
            {refusal && (
              <CustomButton
                type="secondary"
                text={Strings.label_go_to_tiktok}
                textStyle={shared.blue}
                onPress={() => openTikTok(params.deepLinkURL)}
              />
            )}
          </>
        )}
      </View>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  field: { alignSelf: 'stretch', marginTop: '10@s' },
  refusal: { alignSelf: 'stretch', marginTop: '5@s', color: Colors.red },
  reminders: { alignSelf: 'stretch', marginTop: '60@s', gap: '5@s' },
  line: { flexDirection: 'row' },
  fill: { flex: 1 },
  gray: { color: Colors.gray2 },
})
