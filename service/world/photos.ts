import type { PhotoRecord } from '../../src/photos/records.ts'
import { aPhoto, type WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { chance } from './chance.ts'
import { showsPhotos } from './phases.ts'
import { clipOf, item, type Picture, pictureOf } from './pictures.ts'
import { allSubjects, captionsOf, tagsOf } from './subjects.ts'
import { localized } from './texts.ts'
import { dateTimeText, inHours } from './times.ts'

const badges = [
  { picture: item('trophy'), title: 'Top 10', color: '#F5B301' },
  { picture: item('fire'), title: 'Hot', color: '#FF5A5F' },
]

// With "\n" spelled out: the app makes line breaks of it.
const notice = localized(
  'Somebody says that this photo breaks the rules.\\nIs it all right?',
  'Qualcuno dice che questa foto non rispetta le regole.\\nÈ tutto a posto?',
  'Alguien dice que esta foto incumple las reglas.\\n¿Está todo bien?',
)

const filesOf = ({ small, medium, width, height }: Omit<Picture, 'subject'>) => ({
  pictureSmall: small,
  pictureMedium: medium,
  picture: medium,
  width,
  height,
})

/** Several hundred, newest first: every picture that suits a campaign, each by somebody else. Ids count from 1001. */
export function demoPhotos(accounts: Account[], campaigns: WorldCampaign[]): PhotoRecord[] {
  const luck = chance(23)
  const others = accounts.filter(({ id }) => id > 10 && id < 51)
  const now = inHours(0)
  let id = 1000

  const published = campaigns.flatMap((campaign) => {
    const { availableAt, participationEndAt, endAt, mediaType, participation, isSurvey } = campaign
    const hasBeenVoted = campaign.isChallenge && (campaign.hasStartedRandomRanking || campaign.hasStartedRanking)
    if (isSurvey || (availableAt ?? '') > now) return []
    const end = new Date([now, participationEndAt ?? now, endAt ?? now].sort()[0] ?? now).getTime()
    const wanted = campaign.tags.map(({ label }) => label)
    const suits = (subject: string) =>
      mediaType === 'video' || wanted.some((label) => tagsOf(subject).split(' ').includes(label))
    // The demo account has entries where it is too late for one, and can take part everywhere else.
    const authors = participation?.canParticipate ? others : [...accounts.slice(0, 1), ...others]
    const first = luck.between(0, authors.length)
    // Crop after crop, so that no two of one picture stand side by side.
    const crops = mediaType === 'video' ? [1] : [1, 2, 3, 4]
    const fitting = crops.flatMap((crop) => allSubjects.filter(suits).map((subject) => pictureOf(subject, crop)))
    return fitting.map((picture, index) => {
      const { subject } = picture
      const clip = mediaType === 'video' ? clipOf(subject) : null
      const userId = authors[(first + index) % authors.length]?.id
      const captions = captionsOf(subject)
      const isReported = index % 29 === 9 && userId !== 1
      // Whole pictures are liked most: so the best ones of a campaign show many things.
      const favour = 1 - index / fitting.length
      return aPhoto({
        id: ++id,
        userId,
        campaignId: campaign.id,
        creatorCampaignId: campaign.owner.id,
        // Some have more to say than fits on a line.
        message: [...(index % 5 === 2 ? captions : [luck.oneOf(captions)]), ...(campaign.hashtags ?? [])].join('\n'),
        likesCount: showsPhotos(campaign) ? Math.ceil(luck.between(40, 400) * favour) : 0,
        votesCount: hasBeenVoted ? Math.ceil(luck.between(10, 120) * favour) : 0,
        commentsCount: luck.between(0, 14),
        ...(index % 8 === 3 && { creatorCampaignLike: true, creatorCampaignUserPicture: campaign.owner.picture }),
        badges: index % 17 === 5 ? [luck.oneOf(badges)] : [],
        hasSocialBonus: (campaign.isFacebook || campaign.isInstagram) && index % 6 === 1,
        ...(isReported && { reportedMessage: notice, usersReportedPhotoId: 7000 + id }),
        tags: tagsOf(subject)
          .split(' ')
          .map((label) => ({ label })),
        ...filesOf(clip ?? picture),
        videoUrl: clip?.url ?? '',
        approvalDate: dateTimeText(new Date(end - (index + 1) * luck.between(40, 90) * 60_000)),
      })
    })
  })
  published.sort((a, b) => b.approvalDate.localeCompare(a.approvalDate))

  // The demo account's own entries on their way through the workflow: waiting, to publish, being looked for.
  const underWay = [
    { campaignId: 103, approvalStatus: 0, subject: 'leaf' },
    { campaignId: 113, approvalStatus: 3, subject: 'moss' },
    { campaignId: 127, approvalStatus: 6, subject: 'forest' },
  ].map(({ subject, ...fields }, index) =>
    aPhoto({ id: 991 + index, userId: 1, message: 'Fingers crossed', ...filesOf(pictureOf(subject, 3)), ...fields }),
  )
  return [...underWay, ...published]
}
