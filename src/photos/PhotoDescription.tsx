import { PureComponent } from 'react'
import { type LayoutChangeEvent, type StyleProp, Text, type TextStyle, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'

interface Props {
  /** The caption. */
  message: string
  /** The campaign's: pressed in the caption, one opens the campaign's photos. */
  hashtags?: string[] | null
  campaign: Pick<CampaignRecord, 'isChallengeVersion2' | 'hasStartedRanking'>
  campaignId: number
  /** On a video's page, where hashtags lead nowhere. */
  isVideo?: boolean
  textStyle?: StyleProp<TextStyle>
  isUnfolded?: boolean
  /** Told how much higher than folded the caption is now. */
  onResize?: (more: number) => void
}

const LINE = scale(16)
const MOST_OF_A_LINE = 40

/** The caption cut at the campaign's hashtags, which are at the odd places and spelt as the campaign does. */
export function cutAtHashtags(message: string, hashtags: string[]) {
  const pieces: string[] = []
  const escaped = hashtags.map((hashtag) => `(${hashtag.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')})`)
  let end = 0
  for (const match of message.matchAll(new RegExp(escaped.join('|'), 'giu'))) {
    if (!match[0]) break // an empty hashtag is everywhere
    const which = match.slice(1).findIndex((found) => found !== undefined)
    pieces.push(message.slice(end, match.index), hashtags[which] ?? match[0])
    end = match.index + match[0].length
  }
  return [...pieces, message.slice(end)].map((piece) => piece.replace(/\r?\n/g, ' '))
}

/** A photo's caption: one line, until it is pressed. */
export class PhotoDescription extends PureComponent<Props, { showExpanded: boolean }> {
  state = { showExpanded: !!this.props.isUnfolded }

  private toggleExpanded = () => {
    if (this.state.showExpanded) this.props.onResize?.(0)
    this.setState(({ showExpanded }) => ({ showExpanded: !showExpanded }))
  }

  private tellHeight = ({ nativeEvent }: LayoutChangeEvent) =>
    this.props.onResize?.(Math.max(nativeEvent.layout.height - LINE, 0))

  private openHashtag(title: string) {
    const { campaign, campaignId, isVideo } = this.props
    if (isVideo || (campaign.isChallengeVersion2 && !campaign.hasStartedRanking)) return
    Router.jump('dashboardClone', { title, campaignId })
  }

  render() {
    const { message, hashtags, textStyle } = this.props
    const { showExpanded } = this.state
    return (
      <View style={styles.row}>
        <Text
          key={String(showExpanded)} // a browser measures only what is to be measured from the start
          numberOfLines={showExpanded ? undefined : 1}
          style={[FontStyle.text_book_12, styles.caption, textStyle]}
          onPress={this.toggleExpanded}
          onLayout={showExpanded ? this.tellHeight : undefined}
        >
          {cutAtHashtags(message, hashtags ?? []).map((piece, i) =>
            i % 2 ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: a caption never changes
              <Text key={i} style={[PhotoCardStyle.hashtagStyle, textStyle]} onPress={() => this.openHashtag(piece)}>
                {piece}
              </Text>
            ) : (
              piece
            ),
          )}
        </Text>
        {!showExpanded && message.length > MOST_OF_A_LINE && (
          <Text style={[FontStyle.text_book_12, styles.more, textStyle]} onPress={this.toggleExpanded}>
            {Strings.label_other}
          </Text>
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row' },
  caption: { flex: 1, color: Colors.gray1 },
  more: { marginLeft: '8@s', color: Colors.gray2 },
})
