import { PureComponent, type ReactNode } from 'react'
import { Text, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { UserLevelImage } from '@/components/UserLevelImage'
import { fromNowFormatLocale } from '@/core/dateTexts'
import { isLoggedInUser } from '@/core/GlobalState'
import { goToOtherProfile } from '@/navigation/openers'
import { FollowButton } from '@/profiles/FollowButton'
import { followStatusOf } from '@/profiles/followStatus'
import { Quality } from '@/profiles/Quality'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { UserInfoBlockStyle as styles } from '@/theme/sheets/UserInfoBlockStyle'
import { ReportButton } from './ReportButton'
import type { PhotoAuthorRecord, PhotoRecord } from './records'

/** Who isn't known by an id has no profile to open. */
type Author = Pick<PhotoAuthorRecord, 'name' | 'picture' | 'level'> & Partial<PhotoAuthorRecord>

type Props = { user: Author } & (
  | { template?: undefined; photo: PhotoRecord; campaign: CampaignRecord; isDetailCampaign?: boolean }
  | { template: 'video'; photo: PhotoRecord }
  | { template: 'post' | 'comment-reported'; data: { approvedAt?: string | null; createdAt: string } }
  | { template: 'comment' | 'new-post' }
)

/** Who has made a photo, a post or a comment. Without a template it is the line of a photo's card. */
export class PhotoCardUserInfo extends PureComponent<Props> {
  private navigateToUserProfile = () => {
    const { id } = this.props.user
    if (id) goToOtherProfile(id)
  }

  private renderAvatar(size: number) {
    const { user, template } = this.props
    const isModerator =
      !!user.isAppModerator && (template === 'post' || template === 'comment' || template === 'comment-reported')
    return (
      <TouchableOpacityDebounced accessibilityLabel={user.name} onPress={this.navigateToUserProfile}>
        <UserLevelImage
          uri={user.picture}
          size={scale(size)}
          level={user.level}
          noImage={isModerator}
          borderColor={isModerator ? Colors.quelvorStart : undefined}
        />
      </TouchableOpacityDebounced>
    )
  }

  /** The author's picture and name with what follows it, and a second line below. */
  private renderLine(size: number, marks: ReactNode, date?: string, end?: ReactNode) {
    const isVideo = this.props.template === 'video'
    const look = isVideo && [styles.whiteText, FontStyle.text_shadow]
    return (
      <View style={[styles.userContainerStyle, !this.props.template && styles.aboveTitle]}>
        {this.renderAvatar(size)}
        <View style={styles.userInfoStyle}>
          <View style={styles.line}>
            <Text
              numberOfLines={1}
              style={[FontStyle.text_medium_13, styles.userTitleStyle, look]}
              onPress={this.navigateToUserProfile}
            >
              {this.props.user.name}
            </Text>
            {marks}
          </View>
          {!!date && (
            <Text
              style={
                isVideo
                  ? [FontStyle.text_regular_11, { color: Colors.gray6 }, FontStyle.text_shadow]
                  : [FontStyle.text_book_11, styles.userTextStyle]
              }
            >
              {fromNowFormatLocale(date)}
            </Text>
          )}
        </View>
        {end}
      </View>
    )
  }

  private renderMarks(color: string = Colors.black_o1) {
    const { isQuelvor, quality = 0 } = this.props.user
    const isVideo = this.props.template === 'video'
    return (
      <>
        {isQuelvor && <Icon name="quelvor-logo" size={scale(11)} color={color} />}
        {(!isVideo || quality >= 5) && <Quality value={quality} hideNumber={isVideo} />}
      </>
    )
  }

  private renderCard({ photo, campaign, isDetailCampaign }: Extract<Props, { template?: undefined }>) {
    const { user } = this.props
    const { id } = user
    const isOwn = !!id && isLoggedInUser(id)
    const marks = (
      <>
        {this.renderMarks()}
        {!!id && !isOwn && (
          <FollowButton id={id} followData={followStatusOf(user)} template="photo-card" style={styles.followPill} />
        )}
      </>
    )
    const menu = (!isOwn || id === photo.userId) && (
      <ReportButton
        photo={photo}
        campaign={campaign}
        isDetailCampaign={isDetailCampaign}
        style={styles.reportButtonStyle}
      />
    )
    return this.renderLine(35, marks, photo.approvalDate, menu)
  }

  render() {
    const { props } = this
    switch (props.template) {
      case 'comment':
        return this.renderAvatar(30)
      case 'new-post':
        return this.renderLine(30, this.renderMarks())
      case 'video':
        return this.renderLine(30, this.renderMarks(Colors.white), props.photo.approvalDate)
      case 'post':
      case 'comment-reported':
        return this.renderLine(
          30,
          props.user.isAppModerator ? (
            <Icon name="shield" size={scale(15)} color={Colors.quelvorStart} />
          ) : (
            this.renderMarks()
          ),
          props.data.approvedAt || props.data.createdAt,
        )
      default:
        return this.renderCard(props)
    }
  }
}
