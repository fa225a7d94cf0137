import type { PhotoRecord } from '../../src/photos/records.ts'
import { aPhoto, type WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { demoSubjects } from './campaigns.ts'
import { showsPhotos } from './phases.ts'
import { clipOf, item, type Picture, pictureOf } from './pictures.ts'
import { seededRandom } from './random.ts'
import { captionsOf, tagsOf } from './subjects.ts'
import { localized } from './texts.ts'
import { dateTimeText, inHours } from './times.ts'

const hot = { picture: item('fire'), title: 'Hot', color: '#FF5A5F' }

// Contains a backslash and an "n", which the app replaces with a line break.
const notice = localized(
  'Somebody says that this photo breaks the rules.\\nIs it all right?',
  'Qualcuno dice che questa foto non rispetta le regole.\\nÈ tutto a posto?',
  'Alguien dice que esta foto incumple las reglas.\\n¿Está todo bien?',
)

const filesOf = ({ small, medium, width, height }: Omit<Picture, 'middle'>) => ({
  pictureSmall: small,
  pictureMedium: medium,
  picture: medium,
  width,
  height,
})

/** Several hundred photos, newest first: one for each subject of each campaign. Ids start at 1001. */
export function demoPhotos(accounts: Account[], campaigns: WorldCampaign[]): PhotoRecord[] {
  const random = seededRandom(23)
  const subjects = demoSubjects()
  const now = inHours(0)
  let id = 1000

  // The authors take turns, and nobody sends the same subject twice.
  const authors = accounts.filter(({ id }) => id > 10 && id < 51).map(({ id }) => id)
  const sent = new Set<string>()
  function authorOf(subject: string) {
    const author = authors.find((candidate) => !sent.has(`${candidate} ${subject}`)) ?? 11
    authors.push(...authors.splice(authors.indexOf(author), 1))
    return author
  }

  // Photos of the same subject are hours apart: otherwise they would be next to each other on the wall.
  const timesOfSubject = new Map<string, number[]>()
  function timeOf(subject: string, latest: number) {
    const others = timesOfSubject.get(subject) ?? []
    const distance = (time: number) => Math.min(...others.map((other) => Math.abs(other - time)))
    const candidates = Array.from({ length: 9 }, () => latest - random.between(3, 175) * 60_000)
    const time = candidates.reduce((best, next) => (distance(next) > distance(best) ? next : best))
    timesOfSubject.set(subject, [...others, time])
    return time
  }

  const published = campaigns.flatMap((campaign) => {
    const { availableAt, participationEndAt, endAt, mediaType, participation, isSurvey } = campaign
    const { hasStartedRandomRanking, hasStartedRanking } = campaign
    if (isSurvey || (availableAt ?? '') > now) return []
    const hasBeenVoted = campaign.isChallenge && (hasStartedRandomRanking || hasStartedRanking)
    // Photos in a running vote are older: their challenges are shown above the wall, so they shouldn't also be its
    // first photos.
    const times = [now, participationEndAt ?? now, endAt ?? now, hasStartedRandomRanking ? inHours(-6) : now]
    const end = new Date(times.sort()[0] ?? now).getTime()
    const shown = subjects.get(campaign.id) ?? []
    // The demo account has entries only where it is too late to take part, so that it can take part everywhere else.
    const own = participation?.canParticipate ? null : shown.slice(2).find((subject) => !sent.has(`1 ${subject}`))
    return shown.map((subject, index) => {
      const clip = mediaType === 'video' ? clipOf(subject) : null
      const userId = subject === own ? 1 : authorOf(subject)
      sent.add(`${userId} ${subject}`)
      const captions = captionsOf(subject)
      // Photos of the same subject have different tags, and none when the tags are used up: no tag's page shows a
      // subject twice.
      const tag = tagsOf(subject).split(' ')[timesOfSubject.get(subject)?.length ?? 0]
      const isReported = ++id % 29 === 9 && userId !== 1
      const favour = 1 - index / shown.length
      return aPhoto({
        id,
        userId,
        campaignId: campaign.id,
        creatorCampaignId: campaign.owner.id,
        // Some captions are longer than a line.
        message: [...(index % 5 === 2 ? captions : [random.oneOf(captions)]), ...(campaign.hashtags ?? [])].join('\n'),
        likesCount: showsPhotos(campaign) ? Math.ceil(random.between(40, 400) * favour) : 0,
        votesCount: hasBeenVoted ? Math.ceil(random.between(10, 120) * favour) : 0,
        commentsCount: random.between(0, 14),
        ...(id % 8 === 3 && { creatorCampaignLike: true, creatorCampaignUserPicture: campaign.owner.picture }),
        badges: id % 17 === 5 && random.between(0, 1) ? [hot] : [],
        hasSocialBonus: (campaign.isFacebook || campaign.isInstagram) && index % 6 === 1,
        ...(isReported && { reportedMessage: notice, usersReportedPhotoId: 7000 + id }),
        tags: tag ? [{ label: tag }] : [],
        ...filesOf(clip ?? pictureOf(subject)),
        videoUrl: clip?.url ?? '',
        // The cover's subject gets the latest time. No two covers are the same, so the newest photos all differ.
        approvalDate: dateTimeText(new Date(timeOf(subject, end - index * 3 * 3600_000))),
      })
    })
  })
  published.sort((a, b) => b.approvalDate.localeCompare(a.approvalDate))

  // The demo account's unfinished entries: in approval, to be published, and being searched for.
  const underWay = [
    { campaignId: 103, approvalStatus: 0, subject: 'hedgehog' },
    { campaignId: 113, approvalStatus: 3, subject: 'forgetmenots' },
    { campaignId: 127, approvalStatus: 6, subject: 'plantation' },
  ].map(({ subject, ...fields }, index) =>
    aPhoto({ id: 991 + index, userId: 1, message: 'Fingers crossed', ...filesOf(pictureOf(subject)), ...fields }),
  )
  return [...underWay, ...published]
}
