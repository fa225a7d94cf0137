import { type ReactNode, useMemo } from 'react'
import { Text, View } from 'react-native'
import { HtmlParagraph } from '@/components/html/HtmlParagraph'
import { firstLines, inOneParagraph } from '@/components/html/lines'
import { truncateHtml } from '@/components/html/truncateHtml'
import { ImagePH } from '@/components/ImagePH'
import { ImageRounded } from '@/components/ImageRounded'
import { UserLevelImage } from '@/components/UserLevelImage'
import {
  LENGTH_NOTIFICATION_HTML_MESSAGE_TEXT,
  NOTIFICATION_CAMPAIGN,
  NOTIFICATION_COMMUNICATION_MONOLINK,
  NOTIFICATION_COMMUNICATION_MULTILINK,
  NOTIFICATION_COMMUNICATION_TEXT,
  NOTIFICATION_FOLLOWER,
} from '@/core/AppConstants'
import { elevation } from '@/theme/elevation'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { PushNotificationStyle as looks } from '@/theme/sheets/PushNotificationStyle'
import { MessageLogo } from '../MessageLogo'
import { RankingBadge } from '../RankingBadge'
import type { BannerUser, NotificationLink, PushBannerData } from '../records'
import { TextWithNames } from '../TextWithNames'

interface CardProps {
  left: ReactNode
  /** The message. */
  children: ReactNode
  right?: ReactNode
}

const Card = ({ left, children, right }: CardProps) => (
  <View style={[looks.templateGeneral, elevation(7)]}>
    {left}
    <View style={looks.infoGeneral}>{children}</View>
    {right}
  </View>
)

const pictureOf = (uri?: string) => !!uri && <ImagePH source={{ uri }} style={looks.campaignImage} />

function pictureOfLink({ type, preview, image }: NotificationLink = {}) {
  if (type === 'user') return <ImageRounded uri={image} size={scale(45)} />
  return type === 'link' ? pictureOf(preview) : type === 'campaign' && pictureOf(image)
}

interface UserCardProps {
  user?: BannerUser
  /** Shown if there is no user. */
  badgeImg?: string
  message: string
  picture?: string
}

function UserCard({ user, badgeImg, message, picture }: UserCardProps) {
  const { name, is_quelvor: isQuelvor, campaign_title } = user ?? {}
  const names = name && message.includes(name) ? [{ name, isQuelvor }, { name: campaign_title }] : []
  const badge = badgeImg ? <RankingBadge badgeImg={badgeImg} /> : <MessageLogo />
  return (
    <Card
      left={user ? <UserLevelImage uri={user.picture} level={user.level} size={scale(46)} /> : badge}
      right={pictureOf(picture)}
    >
      <TextWithNames text={message} names={names} numberOfLines={4} />
    </Card>
  )
}

/** The number of lines that fit into the card. */
const LINES = 5

function Html({ text, length }: { text: string; length: number }) {
  const runs = useMemo(
    // iPhones cut a text without "…" if the last visible line ends with a line break, so the text is cut here.
    () => firstLines(inOneParagraph(truncateHtml(text, length, '...').html), LINES),
    [text, length],
  )
  return <HtmlParagraph runs={runs} numberOfLines={LINES} style={FontStyle.text_regular_13} />
}

/** The content of the in-app banner, in the layout of the message's template. */
export function BannerContent({ template, message = '', text, data = {}, extra_data: extra = {} }: PushBannerData) {
  const { photo, campaign, user } = data.popup ?? {}
  switch (message && template) {
    case NOTIFICATION_CAMPAIGN:
      if (user) return <UserCard user={user} message={message} picture={campaign?.picture} />
      return (
        <Card left={pictureOf(campaign?.picture)} right={pictureOf(photo?.picture)}>
          <TextWithNames text={message} names={[{ name: campaign?.title }]} numberOfLines={4} />
        </Card>
      )
    case NOTIFICATION_FOLLOWER: {
      const picture = extra.photo_id ? extra.url_photo : undefined
      return <UserCard user={data.follower} badgeImg={extra.badgeImg} message={message} picture={picture} />
    }
    case NOTIFICATION_COMMUNICATION_MONOLINK:
      return (
        <Card left={<MessageLogo />} right={pictureOfLink(data.links?.[0])}>
          <Html text={message} length={LENGTH_NOTIFICATION_HTML_MESSAGE_TEXT - 50} />
        </Card>
      )
    case NOTIFICATION_COMMUNICATION_TEXT:
    case NOTIFICATION_COMMUNICATION_MULTILINK:
      return (
        <Card left={<MessageLogo {...extra} />}>
          <Html text={message} length={LENGTH_NOTIFICATION_HTML_MESSAGE_TEXT} />
        </Card>
      )
    default:
      return text ? (
        <View style={looks.container}>
          <Text numberOfLines={4} style={[FontStyle.text_book_12, looks.message]}>
            {text}
          </Text>
        </View>
      ) : null
  }
}
