import { Image, Text, View } from 'react-native'
import { getLevelInfo, type LevelInfo } from '@/core/levels'
import { Strings } from '@/core/Strings'
import { renderBoldMatchText } from '@/core/textLooks'
import type { PhotoResultRecord } from '@/entries/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CampaignApprovedStyle as looks } from '@/theme/sheets/CampaignApprovedStyle'

const value = [FontStyle.text_medium_27, looks.textWhite]
const heading = [FontStyle.text_medium_17, looks.textWhite, looks.leftAligned]
const secondary = [FontStyle.text_regular_13_lh18_ls08, looks.textSecondary]

const Level = ({ level: { image, label } }: { level: LevelInfo }) => (
  <>
    <Image source={image} style={styles.level} />
    <Text style={[FontStyle.text_book_11, looks.textWhite]}>{label}</Text>
  </>
)

/** The campaigns completed this month towards the next level, or the level just reached. */
export function LevelRow({ photo }: { photo: PhotoResultRecord }) {
  const { user_level: level, campaign_month_count: done, campaign_to_next_level_count: needed } = photo
  if (photo.extra_data.reached_new_level)
    return (
      <View style={looks.containerBlockResult}>
        <View style={looks.containerNewLevel}>
          <View style={looks.longSideLevel}>
            <Text style={heading}>{Strings.label_new_level}</Text>
            <Text style={[secondary, looks.leftAligned]}>
              {Strings.formatString(Strings.label_number_completed_campaigns, done)}
            </Text>
          </View>
          <View style={looks.shortSideLevel}>
            <Level level={getLevelInfo(level)} />
          </View>
        </View>
      </View>
    )

  const next = getLevelInfo(level + 1)
  if (!needed)
    return (
      <View style={[looks.containerBlockResult, looks.containerFirstBlockResult]}>
        <View style={looks.containerVariation}>
          <Text style={value}>
            {done} <Text style={heading}>{Strings.title_campaigns_app}</Text>
          </Text>
        </View>
        <View style={looks.containerNewValue}>
          <Level level={next} />
        </View>
      </View>
    )

  const left = needed - done
  const sentence = Strings.formatString(
    left === 1 ? Strings.label_one_campaign_next_level : Strings.label_number_campaigns_next_level,
    left,
  )
  return (
    <View style={looks.containerBlockResult}>
      <View style={looks.containerNewLevel}>
        <View style={looks.shortSideNextLevel}>
          <Text style={value}>
            <Text style={styles.done}>{done}</Text>/{needed}
          </Text>
        </View>
        <View style={looks.longSideNextLevel}>
          <Text style={styles.next}>
            {renderBoldMatchText(
              sentence,
              sentence.split('\n', 1), // the first line says how many campaigns are left
              secondary,
              [FontStyle.text_medium_17, looks.textWhite],
            )}
            <Image source={next.image} style={styles.nextPicture} />
          </Text>
        </View>
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  level: { width: '40@s', height: '40@s' },
  done: { color: Colors.accentGradientEnd },
  next: { textAlign: 'right' },
  nextPicture: { width: '12@s', height: '12@s' },
})
