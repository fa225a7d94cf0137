/*
 * Draws what stands above the rows of a ranking. The title and its colour depend on `typology`
 * alone and are there at once, while the period and the banner need `userInfo` and are left out as
 * long as it is null. The banner is either the user's own place or a notice from the service.
 */
import { memo } from 'react'
import { Text, View } from 'react-native'
import { SocialScoreInfoBox } from '@/campaign-detail/SocialScoreInfoBox'
import { dateFromDb, dayMonthYear } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { RankingInfoRecord } from '../records'
import { RankingListConnectedBanner } from './RankingListConnectedBanner'
import { scoreTypeOf } from './scoreTypes'

interface Props {
  time: string
  typology: string
  /** Null for guests. */
  userInfo: RankingInfoRecord | null
}

/**
 * The defaults stand in for missing dates. The result is null if either part is empty; the day of
 * an invalid date is NaN, which counts as empty too.
 */
function periodOf([start = '', end = '']: string[]) {
  // Only the day is taken from the start; the month and year come from the end, as in "From 3 to
  // 09 March 2024".
  const first = dateFromDb(start).getDate()
  const last = dayMonthYear(end)
  return first && last ? Strings.formatString(Strings.label_ranking_period, first, last) : null
}

function Banner({ typology, userInfo }: { typology: string; userInfo: RankingInfoRecord }) {
  const { banner, glyph, mark } = scoreTypeOf(typology)
  const { isSocialConnected, isClickable, socialBanner } = userInfo
  // The user's place needs both flags. Otherwise the notice is shown, if there is one.
  if (isSocialConnected && isClickable) return <RankingListConnectedBanner colors={banner} {...userInfo} />
  if (!socialBanner) return null
  // The notice gets a press handler only if `isClickable` is set, which at this point means that
  // the network isn't connected.
  return (
    <View style={styles.infoBox}>
      <SocialScoreInfoBox
        socialName={`ranking ${typology}`} // a separate name: closing the network's notice doesn't close this one
        title={socialBanner.bannerTitle}
        message={socialBanner.bannerMessage}
        colors={banner}
        source={mark}
        socialIconName={glyph}
        noClose
        disabled
        isLast
        onPress={isClickable ? () => Router.push('accountSection') : undefined}
      />
    </View>
  )
}

/** Shows the ranking's title and period, and the user's place in it. */
export const RankingHeader = memo(({ time, typology, userInfo }: Props) => {
  const { title, listColor, icon } = scoreTypeOf(typology)
  // May be false or null instead of a text, and then no line is drawn. A daily ranking has no
  // period line.
  const period = time === 'weekly' && userInfo && periodOf(userInfo.period)
  return (
    <View style={styles.header}>
      <View style={styles.about}>
        {icon && <RemoteImage source={icon} style={styles.icon} />}
        <View style={styles.texts}>
          <Text style={[FontStyle.text_medium_16, { color: listColor }]}>{title.toUpperCase()}</Text>
          {period && <Text style={[FontStyle.text_regular_13, styles.gray]}>{period}</Text>}
        </View>
      </View>
      {userInfo && <Banner typology={typology} userInfo={userInfo} />}
      <Text accessibilityRole="header" style={[FontStyle.text_regular_13, styles.gray, styles.title]}>
        {Strings.title_ranking}
      </Text>
    </View>
  )
})

const styles = ScaledSheet.create({
  header: { backgroundColor: Colors.white },
  about: { flexDirection: 'row', alignItems: 'center', gap: '10@s', padding: '16@s' },
  icon: { width: '30@s', height: '30@s', borderRadius: '15@s' },
  texts: { flex: 1 },
  gray: { color: Colors.gray2 },
  // The box already has a margin at its top.
  infoBox: { marginTop: '-20@s', marginHorizontal: '16@s' },
  title: { marginHorizontal: '16@s', marginTop: '16@s', marginBottom: '8@s' },
})
