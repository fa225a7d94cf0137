import { PureComponent } from 'react'
import { Animated, Easing } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { fullHeight } from '@/core/AppConstants'
import { nativeDriver } from '@/platform/nativeDriver'
import { ScaledSheet, WindowHeight } from '@/theme/scale'
import type { MatchPair } from '../records'
import { MatchImage } from './MatchImage'

interface Props {
  images: MatchPair
  campaign: CampaignRecord
  /** A vote, a skip or another pair is under way. */
  loading?: boolean
  /** The photo that lies in the dark. */
  darkened: 'first' | 'second' | null
  hasPlus?: boolean
  isTour?: boolean
  onVote: (first: boolean) => boolean
}

/** Two photos to choose between. They come in from below; each pair needs a `key` of its own. */
export class MatchItem extends PureComponent<Props> {
  /** In screens, from where it stands. */
  private place = new Animated.Value(1)
  private style = {
    transform: [{ translateY: Animated.multiply(this.place, fullHeight || WindowHeight) }],
  }

  componentDidMount() {
    this.moveTo(0, 160, Easing.out(Easing.quad)).start()
  }

  /** Resolves when it is out of sight, at the top. */
  leave = () => new Promise<void>((resolve) => this.moveTo(-1, 120, Easing.in(Easing.quad)).start(() => resolve()))

  private moveTo = (toValue: number, duration: number, easing: (share: number) => number) =>
    Animated.timing(this.place, { toValue, duration, easing, useNativeDriver: nativeDriver })

  render() {
    const { images, campaign, loading = false, darkened, hasPlus = false, isTour, onVote } = this.props
    const shared = { campaign, disabledClick: loading, hasPlus, isTour, onVote }
    return (
      <Animated.View style={[styles.pair, this.style]}>
        <MatchImage {...shared} first image={images[0]} isDarkened={darkened === 'first'} />
        <MatchImage {...shared} first={false} image={images[1]} isDarkened={darkened === 'second'} />
      </Animated.View>
    )
  }
}

const styles = ScaledSheet.create({ pair: { flex: 1, gap: '1@s' } })
