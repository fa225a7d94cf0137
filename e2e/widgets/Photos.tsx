import { useReducer } from 'react'
import { ScrollView, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { BaseUrl } from '@/core/AppConstants'
import { FeedItem } from '@/photos/card/FeedItem'
import { addHeightAndOffsetImageDTO } from '@/photos/cardHeights'
import { PhotoCardUserInfo } from '@/photos/PhotoCardUserInfo'
import type { PhotoAuthorRecord, PhotoRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { Section } from './Section'

const picture = `${BaseUrl}photos/boats.webp`
const badge = { picture: `${BaseUrl}photos/items/trophy.webp`, title: 'Top 10', color: '#F5B301' }

const photo = (id: number, fields: Partial<PhotoRecord> = {}) =>
  ({
    id,
    userId: 11,
    campaignId: 101,
    creatorCampaignId: 51,
    message: 'Nobody rows after six',
    likesCount: 128,
    votesCount: 42,
    commentsCount: 7,
    badges: [],
    tags: [{ label: 'boats' }, { label: 'water' }, { label: 'evening' }, { label: 'reflections' }],
    width: 700,
    height: 525,
    pictureMedium: picture,
    approvalDate: '2026-03-01 10:00:00',
    approvalStatus: 1,
    ...fields,
  }) as PhotoRecord

const user = (fields: Partial<PhotoAuthorRecord> = {}) =>
  ({ id: 11, name: 'mira.hollis', picture, level: 2, quality: 4.2, ...fields }) as PhotoAuthorRecord

const campaign = { id: 101, title: 'Golden Hour, No Filter', hashtags: ['#goldenhour', '#quelvor'] } as CampaignRecord
const voting = { ...campaign, isChallenge: true, hasStartedRandomRanking: true }

const longName = 'a_photographer_with_thirty_let'
const longCaption =
  'It looked like this for ten minutes, then the rain came and everybody ran. #GoldenHour\nI stayed, of course, and so did the boats (one of them is mine). More of it in the album. #quelvor'
const notice = 'Someone says that this photo was taken from the internet.\\nIs it fine for you?'

// The local service has photos with these ids.
const cards = [
  { photo: photo(1001), user: user(), campaign },
  {
    photo: photo(1002, {
      message: longCaption,
      badges: [badge],
      hasSocialBonus: true,
      hasLiked: true,
      commentsCount: 1,
    }),
    user: user({ id: 12, name: longName, level: 3, quality: 5, isQuelvor: true, isFollowing: true }),
    campaign: { ...campaign, isChallenge: true, hasDeletedOwner: true, isFacebook: true },
  },
  { photo: photo(1003, { userId: 1 }), user: user({ id: 1, name: 'demo' }), campaign },
  { photo: photo(1004, { height: 1100, tags: [] }), campaign: voting },
  { photo: photo(1005, { width: 1400, hasVoted: true }), campaign: voting, isSinglePhoto: true },
  { photo: photo(1006, { reportedMessage: notice, usersReportedPhotoId: 8006 }), user: user(), campaign },
  { photo: photo(1007, { message: '' }), campaign },
]

/**
 * Every kind of photo card, and the lines of authors. Each card's test id contains the height that a list calculates
 * for it.
 */
export function Photos() {
  const [, rerender] = useReducer((count: number) => count + 1, 0)
  addHeightAndOffsetImageDTO(cards, null, false, true)
  return (
    <ScrollView>
      {cards.map((card) => (
        <View key={card.photo.id} testID={`card ${card.photo.itemHeight}`} style={styles.card}>
          <FeedItem isDetailCampaign showBoost {...card} onResize={rerender} />
        </View>
      ))}
      <Section title="authors: post, moderator's post, comments, new post, video">
        <PhotoCardUserInfo template="post" user={user()} data={{ createdAt: '2026-03-01 10:00:00' }} />
        <PhotoCardUserInfo
          template="post"
          user={user({ isAppModerator: true })}
          data={{ createdAt: '2026-03-01 10:00:00' }}
        />
        <View style={styles.row}>
          <PhotoCardUserInfo template="comment" user={user()} />
          <PhotoCardUserInfo template="comment" user={user({ isAppModerator: true })} />
        </View>
        <PhotoCardUserInfo template="new-post" user={{ name: 'noor', picture, level: 0, quality: 3 }} />
        <View style={styles.dark}>
          <PhotoCardUserInfo template="video" user={user({ quality: 5, isQuelvor: true })} photo={photo(1001)} />
        </View>
      </Section>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  card: { paddingBottom: '20@vs' },
  row: { flexDirection: 'row', gap: '8@s' },
  dark: { padding: '8@s', backgroundColor: Colors.darkGray },
})
