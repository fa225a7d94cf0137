import { PureComponent, type ReactNode } from 'react'
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native'
import { GLOBAL_PHOTOS_LIKES, isLoggedInUser, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { PhotoRecord } from '@/photos/records'
import { VotingDoubleTap } from '@/photos/VotingDoubleTap'
import { ScaledSheet, scale } from '@/theme/scale'
import { baseNavbarHeight } from '@/theme/sizes'
import { BriefNotice } from '../BriefNotice'
import { SideShade } from '../SideShade'
import { GalleryPanel } from './GalleryPanel'
import { VideoButtons } from './VideoButtons'
import type { GalleryPageProps } from './VotingGallery'

interface Props extends GalleryPageProps {
  /** A double tap votes; otherwise it gives a star. */
  showVote: boolean
  /** Of what takes the taps. */
  style?: StyleProp<ViewStyle>
  /** The touch lasts, or a touch that has lasted ends. */
  onHold?: (isHeld: boolean) => void
  /** The picture or the video. */
  children: ReactNode
  /** Below the picture. */
  footer?: ReactNode
  isDelete: boolean
}

/** What the pages of both voting galleries have in common: an entry that takes taps, and the buttons beside it. */
class Page extends PureComponent<Props, { showsHint: boolean }> {
  state = { showsHint: false }
  // The next page's buttons come with it; this one's go as soon as it does.
  private opacity = this.props.position.interpolate({
    inputRange: [this.props.index, this.props.index + 1 / 15],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  })

  private succeed = () => this.props.toggleVoteSuccessCallback?.(this.props.item.photo.id)
  private hold = () => this.props.onHold?.(true)
  private release = () => this.props.onHold?.(false)
  private hideHint = () => this.setState({ showsHint: false })

  private showHint = () => {
    if (!isLoggedInUser(this.props.item.photo.userId)) this.setState({ showsHint: true })
  }

  render() {
    const { item, campaign, noHeader, showVote, style, onHold, children, footer, isDelete } = this.props
    if (isDelete) {
      return (
        <View style={styles.page}>
          <GalleryPanel glyph="x-circle-1" text={Strings.label_photo_delete} />
        </View>
      )
    }
    return (
      <View style={styles.page}>
        <VotingDoubleTap
          photo={item.photo}
          showVote={showVote}
          toggleVoteSuccessCallback={this.succeed}
          oneTapCallback={this.showHint}
          onPressIn={onHold && this.hold}
          onPressOut={onHold && this.release}
          style={style}
        >
          {children}
        </VotingDoubleTap>
        <SideShade />
        {this.state.showsHint && (
          <BriefNotice
            text={showVote ? Strings.label_double_touch_to_vote : Strings.label_double_touch_to_star}
            onEnd={this.hideHint}
          />
        )}
        {footer}
        <Animated.View style={[styles.buttons, noHeader ? styles.lower : styles.upper, { opacity: this.opacity }]}>
          <VideoButtons
            item={item.photo}
            campaign={campaign}
            showVote={showVote}
            noHeader={noHeader}
            toggleVoteSuccessCallback={this.succeed}
          />
        </Animated.View>
      </View>
    )
  }
}

export const VotingPage = withGlobal((get, { item }: { item: { photo: PhotoRecord } }) => ({
  isDelete: !!get(GLOBAL_PHOTOS_LIKES)[item.photo.id]?.isDelete,
}))(Page)

const styles = ScaledSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  buttons: { position: 'absolute', right: 0, pointerEvents: 'box-none' },
  upper: { top: baseNavbarHeight - scale(40) },
  lower: { top: baseNavbarHeight },
})
