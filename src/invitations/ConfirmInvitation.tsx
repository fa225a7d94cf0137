import { Image, ScrollView, Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { UserLevelImage } from '@/components/UserLevelImage'
import { Strings } from '@/core/Strings'
import { goToOtherProfile } from '@/navigation/openers'
import { computeUserQualityIcon } from '@/profiles/qualityMedal'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle, fontStyleByName } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { Coin } from './Coin'
import type { InviteInfoRecord, InviterRecord, InviteStepRecord } from './records'

function Inviter({ id, picture, level, name, firstname, lastname, quality, isDeleted }: InviterRecord) {
  return (
    <TouchableOpacityDebounced
      accessibilityRole="button"
      disabled={!id}
      style={styles.inviter}
      onPress={() => id && goToOtherProfile(id)}
    >
      <UserLevelImage uri={picture} size={scale(30)} level={level} noImage noBorder />
      {isDeleted ? (
        <Text numberOfLines={1} style={[FontStyle.text_regular_13_lh18_ls08, styles.name, styles.deleted]}>
          {name}
        </Text>
      ) : (
        <View style={styles.names}>
          <View style={styles.nameRow}>
            <Text numberOfLines={1} style={[FontStyle.text_medium_13, styles.name]}>
              {name}
            </Text>
            <Image source={computeUserQualityIcon(quality)} style={styles.quality} />
          </View>
          <Text numberOfLines={1} style={[FontStyle.text_regular_11, styles.fullName]}>
            {firstname} {lastname}
          </Text>
        </View>
      )}
    </TouchableOpacityDebounced>
  )
}

const { black, blue, gray2, gray3, orange4 } = Colors
const done = { glyph: blue, title: black, text: gray2 }
const stepColors: Record<string, typeof done> = {
  hide: { glyph: gray3, title: gray3, text: gray3 },
  warning: { ...done, glyph: orange4 },
}

function Step({ status, title, text, warning }: InviteStepRecord) {
  const colors = (Object.hasOwn(stepColors, status) && stepColors[status]) || done
  return (
    <View style={[CommonStyle.lightBoxShadow2, styles.step]}>
      <View style={styles.stepRow}>
        <Icon name="v-circle-1" size={scale(26)} color={colors.glyph} />
        <View style={styles.stepTexts}>
          <Text style={[FontStyle.text_medium_13, { color: colors.title }]}>{title}</Text>
          <Text style={[FontStyle.text_regular_12, styles.stepText, { color: colors.text }]}>{text}</Text>
        </View>
      </View>
      {status === 'warning' && <Text style={[FontStyle.text_book_12, styles.warning]}>{warning}</Text>}
    </View>
  )
}

/** The friend who has invited the user, and the steps that are left until the invitation counts. */
export function ConfirmInvitation({ data }: { data: InviteInfoRecord }) {
  const { userInviter, titleSection, titleSize, icon, steps = [] } = data
  return (
    <ScrollView style={styles.page}>
      {userInviter && (
        <View style={styles.header}>
          <Text style={FontStyle.text_book_14_l18}>{Strings.label_invited_by}</Text>
          <Inviter {...userInviter} />
        </View>
      )}
      <View style={styles.body}>
        <View style={styles.heading}>
          <Text style={[FontStyle.text_book_13, styles.headingText, fontStyleByName(titleSize)]}>{titleSection}</Text>
          {icon && <Coin size={scale(13)} />}
        </View>
        {steps.map((step, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step has no id
          <Step key={index} {...step} />
        ))}
      </View>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.gray8 },
  header: { padding: '16@s', backgroundColor: Colors.white },
  inviter: { flexDirection: 'row', gap: '10@s', marginTop: '10@s' },
  names: { flex: 1 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: '4@s' },
  name: { maxWidth: '140@s', height: '16@s', color: Colors.black },
  deleted: { marginTop: '5@s', color: Colors.gray3 },
  quality: { width: '13@s', height: '13@s' },
  fullName: { color: Colors.gray3 },
  body: { padding: '16@s' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '2@s' },
  headingText: { flexShrink: 1 },
  step: { marginTop: '10@s', padding: '12@s', borderRadius: '12@s', backgroundColor: Colors.white },
  stepRow: { flexDirection: 'row', gap: '12@s' },
  stepTexts: { flex: 1 },
  stepText: { marginTop: '5@s' },
  warning: { marginTop: '8@s', marginLeft: '38@s', color: Colors.orange4 },
})
