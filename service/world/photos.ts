import type { PhotoRecord } from '../../src/photos/records.ts'
import { aPhoto, type WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { demoSubjects } from './campaigns.ts'
import { chance } from './chance.ts'
import { showsPhotos } from './phases.ts'
import { clipOf, item, type Picture, pictureOf } from './pictures.ts'
import { captionsOf, tagsOf } from './subjects.ts'
import { localized } from './texts.ts'
import { dateTimeText, inHours } from './times.ts'

const hot = { picture: item('fire'), title: 'Hot', color: '#FF5A5F' }

// With "\n" spelled out: the app makes line breaks of it.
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

/** Several hundred, newest first: of each campaign one photo of each thing that suits it. Ids count from 1001. */
export function demoPhotos(accounts: Account[], campaigns: WorldCampaign[]): PhotoRecord[] {
  const luck = chance(23)
  const subjects = demoSubjects()
  const now = inHours(0)
  let id = 1000

  // They take turns, and nobody sends the same thing twice.
  const authors = accounts.filter(({ id }) => id > 10 && id < 51).map(({ id }) => id)
  const sent = new Set<string>()
  function authorOf(subject: string) {
    const author = authors.find((candidate) => !sent.has(`${candidate} ${subject}`)) ?? 11
    authors.push(...authors.splice(authors.indexOf(author), 1))
    return author
  }

  // Two photos of one thing lie hours apart, or they would stand side by side on the Wall.
  const taken = new Map<string, number[]>()
  function timeOf(subject: string, latest: number) {
    const others = taken.get(subject) ?? []
    const distance = (time: number) => Math.min(...others.map((other) => Math.abs(other - time)))
    const candidates = Array.from({ length: 9 }, () => latest - luck.between(3, 175) * 60_000)
    const time = candidates.reduce((best, next) => (distance(next) > distance(best) ? next : best))
    taken.set(subject, [...others, time])
    return time
  }

  const published = campaigns.flatMap((campaign) => {
    const { availableAt, participationEndAt, endAt, mediaType, participation, isSurvey } = campaign
    const { hasStartedRandomRanking, hasStartedRanking } = campaign
    if (isSurvey || (availableAt ?? '') > now) return []
    const hasBeenVoted = campaign.isChallenge && (hasStartedRandomRanking || hasStartedRanking)
    // What is voted was there before the votes: the challenges stand above the Wall, and aren't its first photos, too.
    const times = [now, participationEndAt ?? now, endAt ?? now, hasStartedRandomRanking ? inHours(-6) : now]
    const end = new Date(times.sort()[0] ?? now).getTime()
    const shown = subjects.get(campaign.id) ?? []
    // The demo account has an entry where it is too late for one, and can take part everywhere else.
    const own = participation?.canParticipate ? null : shown.slice(2).find((subject) => !sent.has(`1 ${subject}`))
    return shown.map((subject, index) => {
      const clip = mediaType === 'video' ? clipOf(subject) : null
      const userId = subject === own ? 1 : authorOf(subject)
      sent.add(`${userId} ${subject}`)
      const captions = captionsOf(subject)
      // Each photo of a thing has another of its tags, and further ones have none: a tag's page shows nothing twice.
      const tag = tagsOf(subject).split(' ')[taken.get(subject)?.length ?? 0]
      const isReported = ++id % 29 === 9 && userId !== 1
      const favour = 1 - index / shown.length
      return aPhoto({
        id,
        userId,
        campaignId: campaign.id,
        creatorCampaignId: campaign.owner.id,
        // Some have more to say than fits on a line.
        message: [...(index % 5 === 2 ? captions : [luck.oneOf(captions)]), ...(campaign.hashtags ?? [])].join('\n'),
        likesCount: showsPhotos(campaign) ? Math.ceil(luck.between(40, 400) * favour) : 0,
        votesCount: hasBeenVoted ? Math.ceil(luck.between(10, 120) * favour) : 0,
        commentsCount: luck.between(0, 14),
        ...(id % 8 === 3 && { creatorCampaignLike: true, creatorCampaignUserPicture: campaign.owner.picture }),
        badges: id % 17 === 5 && luck.between(0, 1) ? [hot] : [],
        hasSocialBonus: (campaign.isFacebook || campaign.isInstagram) && index % 6 === 1,
        ...(isReported && { reportedMessage: notice, usersReportedPhotoId: 7000 + id }),
        tags: tag ? [{ label: tag }] : [],
        ...filesOf(clip ?? pictureOf(subject)),
        videoUrl: clip?.url ?? '',
        // The latest ones are the covers, of which no two are alike.
        approvalDate: dateTimeText(new Date(timeOf(subject, end - index * 3 * 3600_000))),
      })
    })
  })
  published.sort((a, b) => b.approvalDate.localeCompare(a.approvalDate))

  // The demo account's own entries on their way through the workflow: waiting, to publish, being looked for.
  const underWay = [
    { campaignId: 103, approvalStatus: 0, subject: 'hedgehog' },
    { campaignId: 113, approvalStatus: 3, subject: 'forgetmenots' },
    { campaignId: 127, approvalStatus: 6, subject: 'plantation' },
  ].map(({ subject, ...fields }, index) =>
    aPhoto({ id: 991 + index, userId: 1, message: 'Fingers crossed', ...filesOf(pictureOf(subject)), ...fields }),
  )
  return [...underWay, ...published]
}
