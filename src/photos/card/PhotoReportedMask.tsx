import { PureComponent } from 'react'
import { Animated, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { GlyphButton } from '@/components/GlyphButton'
import { TapArea } from '@/components/overlays/TapArea'
import { GlobalState, withGlobal } from '@/core/GlobalState'
import { getImageSizeWithAspectRatio } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import { nl2br } from '@/core/textLooks'
import { isToldAlready, showError } from '@/navigation/message'
import { footerOf, PhotoService } from '@/photos/PhotosService'
import type { PhotoRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import {
  minRatio,
  PHOTOCARD_PH_FOOTER,
  PHOTOCARD_PH_FOOTER_COMMENT_BUTTON,
  PHOTOCARD_PH_REPORTED_BANNER,
} from '@/theme/sizes'

interface Props {
  photo: PhotoRecord
  /** The card has no comment bar. */
  isAnonymous: boolean
  /** The viewer's answer, also one that they have given elsewhere. */
  hasResponsed: boolean
  hasReported: boolean
}

interface State {
  isOpen: boolean
  isAnswered: boolean
}

const BANNER_HEIGHT = PHOTOCARD_PH_REPORTED_BANNER
const OPEN_HEIGHT = WindowWidth / minRatio + BANNER_HEIGHT

const animate = (value: Animated.Value, toValue: number, duration = 200) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: false }) // heights change

class Mask extends PureComponent<Props, State> {
  state = { isOpen: true, isAnswered: false }
  private isSending = false
  /** The box itself thanks for the answer. Known before the answer is, which is drawn first. */
  private isAnsweredHere = false
  private folded = new Animated.Value(0)
  private emptied = new Animated.Value(0)
  private answered = new Animated.Value(0)
  private motion?: Animated.CompositeAnimation

  /** One after the other, in place of what still moves. */
  private move(steps: Animated.CompositeAnimation[], onEnd?: () => void) {
    this.motion?.stop()
    this.motion = Animated.sequence(steps)
    this.motion.start(onEnd)
  }

  private fold = () => [animate(this.emptied, 1), animate(this.folded, 1)]

  private toggleBox = () => {
    const { isOpen, isAnswered } = this.state
    if (isAnswered) return
    this.setState({ isOpen: !isOpen })
    this.move(isOpen ? this.fold() : [animate(this.folded, 0), animate(this.emptied, 0)])
  }

  private async answer(report_confirmation: boolean) {
    const { photo } = this.props
    if (this.isSending) return
    this.isSending = true
    try {
      await PhotoService.responseToReport(photo.usersReportedPhotoId, { report_confirmation })
    } catch (failure) {
      if (!isToldAlready(failure)) showError()
      return
    } finally {
      this.isSending = false
    }
    this.isAnsweredHere = true
    GlobalState.updatePhoto(PhotoService.toggleHasResponsedToReport(photo))
    this.setState({ isAnswered: true })
    this.move([animate(this.answered, 1, 500), Animated.delay(1000), ...this.fold()], () =>
      this.setState({ isOpen: false }),
    )
  }

  private reportPhoto = () => this.answer(true)
  private healPhoto = () => this.answer(false)

  /** Slides a centred text to the left as the box folds. */
  private toLeft(left: number) {
    return [
      { translateX: this.folded.interpolate({ inputRange: [0, 1], outputRange: [0, left - WindowWidth / 2] }) },
      { translateX: this.folded.interpolate({ inputRange: [0, 1], outputRange: ['0%', '50%'] }) },
    ]
  }

  private renderNotice() {
    const { folded, emptied, answered } = this
    const hide = { inputRange: [0, 1], outputRange: [1, 0] }
    const turn = folded.interpolate({ inputRange: [0, 1], outputRange: ['180deg', '0deg'] })
    return (
      <Animated.View
        pointerEvents={this.state.isAnswered ? 'none' : 'box-none'}
        style={[styles.layer, { opacity: answered.interpolate(hide) }]}
      >
        <Animated.View style={[styles.title, { transform: this.toLeft(scale(50)) }]}>
          <Animated.View style={[styles.warning, { opacity: folded }]}>
            <Icon name="warning" size={scale(20)} color={Colors.white} />
          </Animated.View>
          <Text style={[FontStyle.text_medium_17, styles.text]}>{Strings.label_reported_photo_app}</Text>
        </Animated.View>
        <Animated.View
          style={[
            styles.notice,
            {
              opacity: emptied.interpolate(hide),
              maxHeight: folded.interpolate({ inputRange: [0, 1], outputRange: [OPEN_HEIGHT, 0] }),
            },
          ]}
        >
          <Text style={[FontStyle.text_regular_13, styles.text]}>{nl2br(this.props.photo.reportedMessage ?? '')}</Text>
          <View style={styles.answers}>
            <CustomButton
              type="primary-white"
              text={Strings.label_no}
              textStyle={{ color: Colors.red }}
              buttonStyle={styles.answer}
              onPress={this.reportPhoto}
            />
            <CustomButton
              type="primary-white"
              text={Strings.label_yes}
              buttonStyle={styles.answer}
              onPress={this.healPhoto}
            />
          </View>
        </Animated.View>
        <Animated.View style={[styles.arrow, { transform: [{ rotate: turn }] }]}>
          <GlyphButton
            name="up"
            label={Strings.label_user_profile_photo_card}
            color={Colors.white}
            onPress={this.toggleBox}
          />
        </Animated.View>
      </Animated.View>
    )
  }

  private renderThanks() {
    const rise = this.answered.interpolate({ inputRange: [0, 1], outputRange: [50, 0] })
    const opacity = this.answered.interpolate({ inputRange: [0, 0.8, 1], outputRange: [0, 0, 1] })
    return (
      <View style={styles.layer} pointerEvents="none">
        <Animated.Text
          style={[
            FontStyle.text_regular_13,
            styles.text,
            { opacity, transform: [{ translateY: rise }, ...this.toLeft(scale(16))] },
          ]}
        >
          {Strings.label_thanks_for_feedback}
        </Animated.Text>
      </View>
    )
  }

  render() {
    const { photo, isAnonymous, hasResponsed, hasReported } = this.props
    const bottom = PHOTOCARD_PH_FOOTER + (isAnonymous ? 0 : PHOTOCARD_PH_FOOTER_COMMENT_BUTTON)
    if (hasResponsed && !this.isAnsweredHere)
      return (
        <View style={[styles.box, styles.done, { bottom, height: hasReported ? OPEN_HEIGHT : BANNER_HEIGHT }]}>
          <Text style={[FontStyle.text_regular_13, styles.white]}>{Strings.label_thanks_for_feedback}</Text>
        </View>
      )
    const pictureHeight = getImageSizeWithAspectRatio(photo.width, photo.height).heightImage + BANNER_HEIGHT
    const height = this.folded.interpolate({ inputRange: [0, 1], outputRange: [OPEN_HEIGHT, BANNER_HEIGHT] })
    return (
      <>
        {this.state.isOpen && (
          <TapArea style={[styles.box, styles.clear, { bottom, height: pictureHeight }]} onPress={this.toggleBox} />
        )}
        <Animated.View style={[styles.box, { bottom, height }]}>
          {this.state.isAnswered && this.renderThanks()}
          {this.renderNotice()}
        </Animated.View>
      </>
    )
  }
}

/** Asks the viewer what they think of others' report on a photo. It folds into a banner below the picture. */
export const PhotoReportedMask = withGlobal((_get, { photo }: { photo: PhotoRecord }) => {
  const { hasResponsed, hasReported } = footerOf(photo)
  return { hasResponsed, hasReported }
})(Mask)

const styles = ScaledSheet.create({
  box: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    overflow: 'hidden',
    backgroundColor: Colors.totalBlack,
  },
  clear: { backgroundColor: Colors.transparent },
  done: { justifyContent: 'flex-end', paddingHorizontal: '16@s', paddingVertical: '17@s' },
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '16@s',
  },
  title: { marginVertical: '10@s' },
  warning: { position: 'absolute', left: '-32@s' },
  text: { textAlign: 'center', color: Colors.white },
  white: { color: Colors.white },
  notice: { alignItems: 'center', overflow: 'hidden' },
  answers: { flexDirection: 'row', justifyContent: 'space-between', width: '170@s', marginTop: '15@s' },
  answer: { width: '75@s', height: '36@s', paddingHorizontal: 0 },
  arrow: { position: 'absolute', top: '10@s', right: '15@s' },
})
