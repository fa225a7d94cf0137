import { useRef, useState } from 'react'
import { Animated, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { GlyphButton } from '@/components/GlyphButton'
import { TapArea } from '@/components/overlays/TapArea'
import { GLOBAL_PHOTOS_LIKES, GlobalState, useGlobals } from '@/core/GlobalState'
import { getImageSizeWithAspectRatio } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import { nl2br } from '@/core/textLooks'
import { isAlreadyHandled, showError } from '@/navigation/message'
import { PhotoService } from '@/photos/PhotoService'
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
}

const BANNER_HEIGHT = PHOTOCARD_PH_REPORTED_BANNER
const OPEN_HEIGHT = WindowWidth / minRatio + BANNER_HEIGHT

const animate = (value: Animated.Value, toValue: number, duration = 200) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: false }) // it can't animate heights

const motionsOf = () => ({
  folded: new Animated.Value(0),
  emptied: new Animated.Value(0),
  answered: new Animated.Value(0),
})
type Motions = ReturnType<typeof motionsOf>

/** Slides a centred text to the left while the box folds. */
const toLeft = ({ folded }: Motions, left: number) => [
  { translateX: folded.interpolate({ inputRange: [0, 1], outputRange: [0, left - WindowWidth / 2] }) },
  { translateX: folded.interpolate({ inputRange: [0, 1], outputRange: ['0%', '50%'] }) },
]

/** Asks the viewer for an opinion on other users' report of a photo. It folds into a banner below the picture. */
export function PhotoReportedMask({ photo, isAnonymous }: Props) {
  const { hasResponsed, hasReported } = useGlobals((get) => get(GLOBAL_PHOTOS_LIKES)[photo.id]) ?? photo
  const [isOpen, setOpen] = useState(true)
  /** Set before the request, so that an answer given here gets the animated thanks and not the static one. */
  const [answer, setAnswer] = useState<'none' | 'sending' | 'accepted'>('none')
  const [motions] = useState(motionsOf)
  const { folded, emptied, answered } = motions
  const motion = useRef<Animated.CompositeAnimation>(null)

  /** Runs the steps one after the other, and stops the animation that is still running. */
  const move = (steps: Animated.CompositeAnimation[], onEnd?: () => void) => {
    motion.current?.stop()
    motion.current = Animated.sequence(steps)
    motion.current.start(onEnd)
  }
  const fold = () => [animate(emptied, 1), animate(folded, 1)]

  const toggle = () => {
    if (answer === 'accepted') return
    setOpen(!isOpen)
    move(isOpen ? fold() : [animate(folded, 0), animate(emptied, 0)])
  }

  const respond = async (report_confirmation: boolean) => {
    if (answer !== 'none') return
    setAnswer('sending')
    try {
      await PhotoService.responseToReport(photo.usersReportedPhotoId, { report_confirmation })
    } catch (failure) {
      setAnswer('none')
      if (!isAlreadyHandled(failure)) showError()
      return
    }
    GlobalState.updatePhoto(PhotoService.toggleHasResponsedToReport(photo))
    setAnswer('accepted')
    move([animate(answered, 1, 500), Animated.delay(1000), ...fold()], () => setOpen(false))
  }

  const bottom = PHOTOCARD_PH_FOOTER + (isAnonymous ? 0 : PHOTOCARD_PH_FOOTER_COMMENT_BUTTON)
  if (hasResponsed && answer === 'none')
    return (
      <View style={[styles.box, styles.done, { bottom, height: hasReported ? OPEN_HEIGHT : BANNER_HEIGHT }]}>
        <Text style={[FontStyle.text_regular_13, styles.white]}>{Strings.label_thanks_for_feedback}</Text>
      </View>
    )
  const pictureHeight = getImageSizeWithAspectRatio(photo.width, photo.height).heightImage + BANNER_HEIGHT
  const height = folded.interpolate({ inputRange: [0, 1], outputRange: [OPEN_HEIGHT, BANNER_HEIGHT] })
  return (
    <>
      {isOpen && <TapArea style={[styles.box, styles.clear, { bottom, height: pictureHeight }]} onPress={toggle} />}
      <Animated.View style={[styles.box, { bottom, height }]}>
        {answer === 'accepted' && <Thanks motions={motions} />}
        <Notice
          text={photo.reportedMessage ?? ''}
          motions={motions}
          isAnswered={answer === 'accepted'}
          onAnswer={(isConfirmed) => void respond(isConfirmed)}
          onToggle={toggle}
        />
      </Animated.View>
    </>
  )
}

interface NoticeProps {
  text: string
  motions: Motions
  isAnswered: boolean
  /** Called with true if the viewer agrees with the report. */
  onAnswer: (isConfirmed: boolean) => void
  onToggle: () => void
}

function Notice({ text, motions, isAnswered, onAnswer, onToggle }: NoticeProps) {
  const { folded, emptied, answered } = motions
  const hide = { inputRange: [0, 1], outputRange: [1, 0] }
  const turn = folded.interpolate({ inputRange: [0, 1], outputRange: ['180deg', '0deg'] })
  const maxHeight = folded.interpolate({ inputRange: [0, 1], outputRange: [OPEN_HEIGHT, 0] })
  return (
    <Animated.View
      pointerEvents={isAnswered ? 'none' : 'box-none'}
      style={[styles.layer, { opacity: answered.interpolate(hide) }]}
    >
      <Animated.View style={[styles.title, { transform: toLeft(motions, scale(50)) }]}>
        <Animated.View style={[styles.warning, { opacity: folded }]}>
          <Icon name="warning" size={scale(20)} color={Colors.white} />
        </Animated.View>
        <Text style={[FontStyle.text_medium_17, styles.text]}>{Strings.label_reported_photo_app}</Text>
      </Animated.View>
      <Animated.View style={[styles.notice, { opacity: emptied.interpolate(hide), maxHeight }]}>
        <Text style={[FontStyle.text_regular_13, styles.text]}>{nl2br(text)}</Text>
        <View style={styles.answers}>
          <CustomButton
            type="primary-white"
            text={Strings.label_no}
            textStyle={{ color: Colors.red }}
            buttonStyle={styles.answer}
            onPress={() => onAnswer(true)}
          />
          <CustomButton
            type="primary-white"
            text={Strings.label_yes}
            buttonStyle={styles.answer}
            onPress={() => onAnswer(false)}
          />
        </View>
      </Animated.View>
      <Animated.View style={[styles.arrow, { transform: [{ rotate: turn }] }]}>
        <GlyphButton name="up" label={Strings.label_user_profile_photo_card} color={Colors.white} onPress={onToggle} />
      </Animated.View>
    </Animated.View>
  )
}

function Thanks({ motions }: { motions: Motions }) {
  const rise = motions.answered.interpolate({ inputRange: [0, 1], outputRange: [50, 0] })
  const opacity = motions.answered.interpolate({ inputRange: [0, 0.8, 1], outputRange: [0, 0, 1] })
  return (
    <View style={styles.layer} pointerEvents="none">
      <Animated.Text
        style={[
          FontStyle.text_regular_13,
          styles.text,
          { opacity, transform: [{ translateY: rise }, ...toLeft(motions, scale(16))] },
        ]}
      >
        {Strings.label_thanks_for_feedback}
      </Animated.Text>
    </View>
  )
}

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
