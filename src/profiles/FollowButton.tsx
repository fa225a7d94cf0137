import { PureComponent } from 'react'
import { type StyleProp, Text, type ViewStyle } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { forMembers } from '@/session/forMembers'
import { toggleFollowOther, updateFollowingStatus } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { isSameFollowStatus } from '@/store/otherProfile'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { FollowButtonStyle } from '@/theme/sheets/FollowButtonStyle'
import type { FollowStatusRecord } from './records'

interface Own {
  /** The user to follow. */
  id: number
  /**
   * The state that the list around the button was loaded with. A screen that has just asked for the state itself stores
   * it with `updateFollowingStatus`: only that is sure to be news.
   */
  followData?: FollowStatusRecord | null
  /** "photo-card" is the text alone: its host gives it the pill, as `style`. */
  template: 'photo-card' | 'profile' | 'chat'
  style?: StyleProp<ViewStyle>
}

const { buttonPhotoCard, buttonProfile, buttonProfileFollowing, buttonChat, buttonChatFollowing } = FollowButtonStyle
const { blueText, grayText, whiteText } = FollowButtonStyle

/** Body and text of "Follow": before following, and from when it is asked for. */
const looks = {
  'photo-card': [
    [buttonPhotoCard, blueText],
    [buttonPhotoCard, blueText],
  ],
  profile: [
    [buttonProfile, whiteText],
    [buttonProfileFollowing, grayText],
  ],
  chat: [
    [buttonChat, whiteText],
    [buttonChatFollowing, blueText],
  ],
} as const

function labelOf({ following, is_waiting, blocked }: FollowStatusRecord) {
  if (!blocked && is_waiting) return Strings.label_following_waiting
  return following && !blocked ? Strings.label_following : Strings.label_follow
}

/** What lists have told of a user: that is news only once, however often their rows come into view. */
const taken = new WeakSet<FollowStatusRecord>()

const bound = connect(
  ({ otherProfile }, { id }: Own) => ({
    status: otherProfile.followingStatus[id],
    formerStatus: otherProfile.formerFollowingStatus[id],
    isLoading: otherProfile.loadingFollowingStatus[id],
  }),
  { toggleFollowOther, updateFollowingStatus },
)

class Follow extends PureComponent<Own & ConnectedProps<typeof bound>> {
  componentDidMount() {
    this.takeListed()
  }

  componentDidUpdate({ followData: before }: Own) {
    const { followData } = this.props
    if (before && followData && !isSameFollowStatus(before, followData)) this.takeListed() // the list was reloaded
  }

  private takeListed() {
    const { id, followData, status, formerStatus } = this.props
    if (!followData || (status && taken.has(followData))) return
    taken.add(followData)
    // A row that comes into view only now can still tell what the viewer has changed since.
    if (!isSameFollowStatus(followData, formerStatus)) this.props.updateFollowingStatus(followData, id)
  }

  private press = () => forMembers(() => this.props.toggleFollowOther({ id: this.props.id }))

  render() {
    const { followData, status = followData, isLoading, template, style } = this.props
    const isAskedFor = status?.following || (status?.is_waiting && !status.blocked)
    const [body, text] = status ? looks[template][isAskedFor ? 1 : 0] : [buttonPhotoCard, grayText]
    const label = status ? labelOf(status) : Strings.label_follow
    return (
      <TouchableOpacityDebounced
        accessibilityLabel={label}
        activeOpacity={0.6}
        hitSlop={8}
        style={[body, style]}
        onPress={this.press}
      >
        {isLoading ? (
          <Spinner size="small" color={text === whiteText ? Colors.white : Colors.blue} />
        ) : (
          <Text style={[FontStyle.text_book_12, label === Strings.label_follow ? text : grayText]}>{label}</Text>
        )}
      </TouchableOpacityDebounced>
    )
  }
}

/** The viewer's relation to another user, the same on every screen, and a press to follow or no longer. */
export const FollowButton = bound(Follow)
