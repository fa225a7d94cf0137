import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Strings } from '@/core/Strings'
import { requireSignIn } from '@/session/requireSignIn'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { setVoted, showVoteRefusal } from './likesAndVotes'
import { MarkButton } from './MarkButton'
import type { PhotoFooterRecord, PhotoRecord } from './records'

interface Props {
  photo: PhotoRecord
  footer: Pick<PhotoFooterRecord, 'hasVoted'>
  /** Until the vote is given. */
  iconColor?: string
  hasShadow?: boolean
  /** Below the thumb, and pressed with it. */
  caption?: ReactElement
  style?: StyleProp<ViewStyle>
  toggleVoteSuccessCallback?: () => void
}

/** Gives a photo the viewer's vote, or takes it back. A double tap, such as the picture wants, gives it as well. */
export function Vote(props: Props) {
  const { photo, footer, iconColor = Colors.gray4, hasShadow, caption, style, toggleVoteSuccessCallback } = props
  const hasVoted = !!footer.hasVoted
  const press = async () => {
    try {
      if (await setVoted(photo, !hasVoted)) toggleVoteSuccessCallback?.()
    } catch (failure) {
      showVoteRefusal(failure)
    }
  }
  return (
    <MarkButton
      label={Strings.label_vote}
      isOn={hasVoted}
      caption={caption}
      style={style}
      onPress={() => requireSignIn(press)}
    >
      <Icon
        name="vote"
        size={scale(25)}
        color={hasVoted ? Colors.quelvorStart : iconColor}
        style={hasShadow && !hasVoted && FontStyle.text_shadow}
      />
    </MarkButton>
  )
}
