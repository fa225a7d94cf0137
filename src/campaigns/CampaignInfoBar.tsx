import { Text, type TextProps, View } from 'react-native'
import { dateFormatLocale, timeFormatLocale } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { isInFuture } from './isInFuture'
import type { CampaignRecord, DateTimeText } from './records'

interface Props extends Pick<CampaignRecord, 'isChallenge' | 'isChallengeVersion2' | 'hasStartedRanking'> {
  endDate?: DateTimeText | null
  /** Share of the places taken, 0 to 100; null hides it. */
  participationPercentage?: number | null
  participationEndAt?: DateTimeText | null
  /** Rounds the lower corners, for the end of a card. */
  infoContainerBorderBottom?: boolean
  paddingHorizontal?: number
  infoContainerHeight?: number
}

const fill = [Colors.accentGradientStart, Colors.accentGradientEnd]

/** The bar has no room for larger texts, so it ignores the phone's text size. */
const BarText = (props: TextProps) => <Text allowFontScaling={false} {...props} />

function ChallengeEnd({
  date,
  isOpen,
  isChallengeVersion2,
  hasStartedRanking,
}: Props & { date: string; isOpen: boolean }) {
  const votes = isOpen ? Strings.label_end_participation_date : Strings.label_end_voting_date
  const ranking = hasStartedRanking ? Strings.label_end_date_challenge_ranking : Strings.label_end_date_challenge
  return (
    <>
      <Icon name="cal" size={scale(11)} color={Colors.black} style={styles.challengeGlyph} />
      <BarText numberOfLines={1} style={[FontStyle.text_regular_11, styles.label, styles.sentence]}>
        {Strings.formatString(
          isChallengeVersion2 ? votes : ranking,
          <BarText style={FontStyle.text_book_12}>{dateFormatLocale(date)}</BarText>,
          <BarText style={FontStyle.text_book_12}>{timeFormatLocale(date)}</BarText>,
        )}
      </BarText>
    </>
  )
}

const ClosingDate = ({ date }: { date: string }) => (
  <>
    <BarText style={[FontStyle.text_regular_11, styles.label]}>{Strings.label_end_date}</BarText>
    <Icon name="cal" size={scale(11)} color={Colors.black} style={styles.glyph} />
    <BarText style={FontStyle.text_book_12}>{dateFormatLocale(date)}</BarText>
  </>
)

/** Below a campaign's cover: how many places are taken, and when it ends. */
export function CampaignInfoBar(props: Props) {
  const { endDate, participationPercentage = null, participationEndAt, isChallenge } = props
  const { infoContainerBorderBottom, paddingHorizontal, infoContainerHeight } = props
  const isOpen = isInFuture(participationEndAt)
  const date = isOpen ? participationEndAt : endDate
  return (
    <View style={styles.bar}>
      {participationPercentage !== null && (
        <View style={styles.strip}>
          <Gradient
            colors={fill}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={{ width: `${participationPercentage}%`, height: '100%' }}
          />
        </View>
      )}
      {(participationPercentage !== null || !!endDate) && (
        <View
          style={[
            styles.row,
            infoContainerBorderBottom && styles.bottom,
            paddingHorizontal !== undefined && { paddingHorizontal },
            infoContainerHeight !== undefined && { height: infoContainerHeight },
          ]}
        >
          {participationPercentage !== null && (
            <>
              <BarText style={[FontStyle.text_regular_11, styles.label]}>{Strings.label_places_taken}</BarText>
              <BarText style={[FontStyle.text_book_12, styles.percentage]}>{participationPercentage}%</BarText>
            </>
          )}
          {!!endDate &&
            !!date &&
            (isChallenge ? <ChallengeEnd {...props} date={date} isOpen={isOpen} /> : <ClosingDate date={date} />)}
        </View>
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  bar: { height: '30@s' },
  strip: { height: '3@s', overflow: 'hidden', backgroundColor: Colors.black },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: '27@s',
    paddingHorizontal: '10@s',
    backgroundColor: Colors.white,
  },
  bottom: {
    borderBottomLeftRadius: '10@s',
    borderBottomRightRadius: '10@s',
    borderWidth: '1@s',
    borderTopWidth: 0,
    borderColor: Colors.gray6,
    overflow: 'hidden',
  },
  label: { lineHeight: '14@s', marginRight: '3@s', color: Colors.gray3 },
  percentage: { marginRight: '8@s' },
  sentence: { flexShrink: 1, marginRight: 0 },
  glyph: { marginRight: '2@s' },
  challengeGlyph: { marginRight: '5@s', top: '2@s' }, // so that the longest sentence fits
})
