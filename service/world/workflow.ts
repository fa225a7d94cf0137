import type { DateTimeText } from '../../src/campaigns/records.ts'
import type { PhotoResultRecord, WorkflowCampaignRecord, WorkflowPhotoRecord } from '../../src/content/records.ts'
import type { PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import { dateTimeText, inHours } from './times.ts'
import type { World } from './world.ts'

/** Each step with its approval status, and what the entry's author is told when it begins. */
const steps = {
  in_approval: { status: 0 },
  in_approval_challenge_social_score: { status: 0 },
  tiktok_waiting: { status: -4, message: 'Your video is linked with "{0}".' },
  pending_challenge: { status: -4, message: 'Your photo takes part in "{0}".' },
  publish_photo: { status: 3, message: 'Your photo for "{0}" has passed: publish it now!' },
  publish_photo_challenge_social_score: { status: 15, message: 'Publish your photo for "{0}": your friends count!' },
  searching_photo: { status: 6, message: 'We are looking for your post for "{0}".' },
  not_founded_photo: { status: 5, message: 'We could not find your post for "{0}".' },
  approved_photo: { status: 1, message: 'Your photo for "{0}" has been approved. Good luck!' },
  rejected_photo: { status: -1, message: 'Your photo for "{0}" could not be approved.' },
  reported_photo: { status: -1, message: 'Your photo for "{0}" has been reported.' },
  restored_photo: { status: 2, message: 'Your photo for "{0}" is back.' },
  removed_photo: { status: -1, message: 'Your photo for "{0}" has been removed.' },
} satisfies Record<string, { status: number; message?: string }>

export type StepName = keyof typeof steps
export const isStep = (name: string): name is StepName => Object.hasOwn(steps, name)

interface Step {
  name: StepName
  /** Until when the entry can be published. */
  deadline: DateTimeText
  /** Laid over the answers about the entry. */
  photo?: Partial<WorkflowPhotoRecord>
  campaign?: Partial<WorkflowCampaignRecord>
  result?: Partial<PhotoResultRecord>
}

const current = new WeakMap<PhotoRecord, Step>()

/** Where an entry stands. */
export function stepOf(photo: PhotoRecord): Step {
  const known = current.get(photo)
  if (known) return known
  const named = Object.entries(steps).find(([, { status }]) => status === photo.approvalStatus)
  const step = { name: (named?.[0] ?? 'approved_photo') as StepName, deadline: inHours(26) }
  current.set(photo, step)
  return step
}

function firstStep({ isTiktok, isChallengeSocialScore }: WorldCampaign): StepName {
  if (isTiktok) return 'tiktok_waiting'
  return isChallengeSocialScore ? 'in_approval_challenge_social_score' : 'in_approval'
}

/** What follows without anybody's doing: nobody waits for a real post here. */
function nextStep(name: StepName, campaign: WorldCampaign): StepName | null {
  switch (name) {
    case 'in_approval':
    case 'in_approval_challenge_social_score':
      if (campaign.isChallengeVersion2) return 'pending_challenge'
      return campaign.isOnlyQuelvor ? 'approved_photo' : 'publish_photo'
    case 'pending_challenge':
      return campaign.isChallengeSocialScore ? 'publish_photo_challenge_social_score' : 'approved_photo'
    case 'publish_photo':
    case 'publish_photo_challenge_social_score':
      return 'searching_photo'
    case 'searching_photo':
    case 'tiktok_waiting':
      return 'approved_photo'
    default:
      return null
  }
}

/** Tells the entry's author, in the notification centre and by a push message. */
function tell(world: World, photo: PhotoRecord, campaign: WorldCampaign, type: StepName, text: string) {
  const account = world.account(photo.userId)
  if (!account) return
  const { approvalStatus: approved, pictureSmall: thumbnail } = photo
  const { id, title, picture } = campaign
  const message = text.replace('{0}', title)
  const popup = {
    photo: { id: photo.id, picture: thumbnail, approved, isApproved: type === 'approved_photo' },
    campaign: { id, title, picture },
  }
  const notification = {
    category_id: 1,
    message,
    id_photo: photo.id,
    id_campaign: id,
    from: { id, title, picture, show_link_detail_campaign: true, photo: { thumbnail } },
    extra_data: { data: { popup: { type, photo: popup.photo } } },
  }
  world.notify(account, notification, {
    applicazione: 'Quelvor',
    message,
    url_photo_campaign: photo.pictureMedium,
    type: '1',
    campaign_id: String(id),
    data: JSON.stringify({
      pushNotification: { template: 'campaign', message, to_all: false, data: { popup } },
      room_params: { category: 1, extra_data: {} },
    }),
  })
}

/** Sends an entry to a step, from where it goes on by itself. */
export function goToStep(
  world: World,
  photo: PhotoRecord,
  name: StepName,
  answers: Omit<Step, 'name' | 'deadline'> = {},
) {
  const campaign = world.campaign(photo.campaignId)
  if (!campaign || photo.isDelete) return
  const { status, message } = { message: '', ...steps[name] }
  const isToPublish = name.startsWith('publish_photo') || name === 'not_founded_photo'
  const time = world.settings.workflowStep * (isToPublish ? 5 : 1)
  const step = { ...answers, name, deadline: dateTimeText(new Date(Date.now() + time)) }
  current.set(photo, step)
  photo.approvalStatus = status
  photo.foundByScan = name !== 'not_founded_photo'
  if (message) tell(world, photo, campaign, name, message)
  const next = nextStep(name, campaign)
  if (next) world.after(time, () => current.get(photo) === step && goToStep(world, photo, next))
}

export const startWorkflow = (world: World, photo: PhotoRecord, campaign: WorldCampaign) =>
  goToStep(world, photo, firstStep(campaign))
