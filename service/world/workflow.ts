/*
 * Moves a photo entry through the steps of its approval and tells its author about them. The
 * campaign decides the first step; each move then records the step, updates the photo, sends the
 * step's message if it has one, and sets a timer for the following step until none follows. The
 * current step is kept per photo in a map shared by the whole module, which also gets a step
 * derived from the approval status when a photo without one is looked up.
 */
import type { DateTimeText } from '../../src/campaigns/records.ts'
import type { PhotoResultRecord, WorkflowCampaignRecord, WorkflowPhotoRecord } from '../../src/entries/records.ts'
import type { PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import { rewardEntry } from './rewards.ts'
import { localized } from './texts.ts'
import { dateTimeText, inHours } from './times.ts'
import type { World } from './world.ts'

/** Each step with its approval status, and the message that the author gets when it begins. */
const steps = {
  in_approval: { status: 0 },
  in_approval_challenge_social_score: { status: 0 },
  tiktok_waiting: {
    status: -4,
    message: localized(
      'Your video is linked with "{0}".',
      'Il tuo video è collegato a "{0}".',
      'Tu vídeo está vinculado a "{0}".',
    ),
  },
  pending_challenge: {
    status: -4,
    message: localized(
      'Your photo takes part in "{0}".',
      'La tua foto partecipa a "{0}".',
      'Tu foto participa en "{0}".',
    ),
  },
  publish_photo: {
    status: 3,
    message: localized(
      'Your photo for "{0}" has passed: publish it now!',
      'La tua foto per "{0}" ha superato la selezione: ora pubblicala!',
      'Tu foto para "{0}" ha pasado la selección: ¡publícala ahora!',
    ),
  },
  publish_photo_challenge_social_score: {
    status: 15,
    message: localized(
      'Publish your photo for "{0}": your friends count!',
      'Pubblica la tua foto per "{0}": contano anche i tuoi amici!',
      'Publica tu foto para "{0}": ¡tus amigos cuentan!',
    ),
  },
  searching_photo: {
    status: 6,
    message: localized(
      'We are looking for your post for "{0}".',
      'Stiamo cercando il tuo post per "{0}".',
      'Estamos buscando tu publicación para "{0}".',
    ),
  },
  not_founded_photo: {
    status: 5,
    message: localized(
      'We could not find your post for "{0}".',
      'Non abbiamo trovato il tuo post per "{0}".',
      'No hemos encontrado tu publicación para "{0}".',
    ),
  },
  approved_photo: {
    status: 1,
    message: localized(
      'Your photo for "{0}" has been approved. Good luck!',
      'La tua foto per "{0}" è stata approvata. In bocca al lupo!',
      'Tu foto para "{0}" ha sido aprobada. ¡Suerte!',
    ),
  },
  rejected_photo: {
    status: -1,
    message: localized(
      'Your photo for "{0}" could not be approved.',
      'La tua foto per "{0}" non è stata approvata.',
      'Tu foto para "{0}" no ha sido aprobada.',
    ),
  },
  reported_photo: {
    status: -1,
    message: localized(
      'Your photo for "{0}" has been reported.',
      'La tua foto per "{0}" è stata segnalata.',
      'Tu foto para "{0}" ha sido denunciada.',
    ),
  },
  restored_photo: {
    status: 2,
    message: localized(
      'Your photo for "{0}" is back.',
      'La tua foto per "{0}" è di nuovo visibile.',
      'Tu foto para "{0}" vuelve a estar visible.',
    ),
  },
  removed_photo: {
    status: -1,
    message: localized(
      'Your photo for "{0}" has been removed.',
      'La tua foto per "{0}" è stata rimossa.',
      'Tu foto para "{0}" ha sido retirada.',
    ),
  },
} satisfies Record<string, { status: number; message?: string }>

export type StepName = keyof typeof steps
/**
 * Object.hasOwn refuses inherited names such as 'toString', which the `in` operator would accept.
 */
export const isStep = (name: string): name is StepName => Object.hasOwn(steps, name)

interface Step {
  name: StepName
  /** Until when the entry can be published. */
  deadline: DateTimeText
  /** Replace fields in the answers about the entry. */
  photo?: Partial<WorkflowPhotoRecord>
  campaign?: Partial<WorkflowCampaignRecord>
  result?: Partial<PhotoResultRecord>
}

/**
 * The key is the photo object, not its id: a copy of the photo has no step here. Being weak, the
 * map doesn't keep the photos of a discarded world in memory.
 */
const current = new WeakMap<PhotoRecord, Step>()

/** The entry's current step. */
export function stepOf(photo: PhotoRecord): Step {
  const existing = current.get(photo)
  if (existing) return existing
  // Some steps share a status, and the first one in `steps` wins: -1 gives rejected_photo, and -4
  // gives tiktok_waiting. A status without a step, such as 7, gives approved_photo. No timer
  // starts here, so the entry stays at this step until goToStep moves it.
  const named = Object.entries(steps).find(([, { status }]) => status === photo.approvalStatus)
  const step = { name: (named?.[0] ?? 'approved_photo') as StepName, deadline: inHours(26) }
  // Later calls return this same step, so its deadline stays fixed.
  current.set(photo, step)
  return step
}

function firstStep({ isTiktok, isChallengeSocialScore }: WorldCampaign): StepName {
  // TikTok comes first, so a social-score challenge there begins at tiktok_waiting too.
  if (isTiktok) return 'tiktok_waiting'
  return isChallengeSocialScore ? 'in_approval_challenge_social_score' : 'in_approval'
}

/** The step that follows by itself. The service doesn't wait for a real post on a network. */
function nextStep(name: StepName, campaign: WorldCampaign): StepName | null {
  switch (name) {
    case 'in_approval':
    case 'in_approval_challenge_social_score':
      // This check precedes isOnlyQuelvor: an entry to such a challenge waits at pending_challenge
      // even if nothing has to be published on a network.
      if (campaign.isChallengeVersion2) return 'pending_challenge'
      return campaign.isOnlyQuelvor ? 'approved_photo' : 'publish_photo'
    case 'pending_challenge':
      // Other entries stay at this step: their vote begins much later.
      return campaign.isChallengeSocialScore ? 'publish_photo_challenge_social_score' : null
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

/** Notifies the author in the notification centre and by a push message. */
function notifyAuthor(world: World, photo: PhotoRecord, campaign: WorldCampaign, type: StepName, text: string) {
  // An entry whose author has no account still moves on, just without a notification.
  const account = world.account(photo.userId)
  if (!account) return
  const { approvalStatus: approved, pictureSmall: thumbnail } = photo
  const { id, title, picture } = campaign
  const message = text.replaceAll('{0}', title)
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
  // The push data may hold only strings, hence the id as text and the nested JSON. world.notify
  // puts each of these values into the account's language.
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

/** Moves an entry to a step; from there it continues by itself. */
export function goToStep(
  world: World,
  photo: PhotoRecord,
  name: StepName,
  answers: Omit<Step, 'name' | 'deadline'> = {},
) {
  // A deleted photo stops here, which also ends its workflow when a pending timer fires.
  const campaign = world.campaign(photo.campaignId)
  if (!campaign || photo.isDelete) return
  // The empty default covers the in_approval steps, which have no message and so notify nobody.
  const { status, message } = { message: '', ...steps[name] }
  const isToPublish = name.startsWith('publish_photo') || name === 'not_founded_photo'
  // With the default setting of 60,000 ms, a step lasts one minute, and one that waits for the
  // user to publish lasts five. Nothing follows not_founded_photo, so there the time sets only the
  // deadline.
  const time = world.settings.workflowStep * (isToPublish ? 5 : 1)
  const step = { ...answers, name, deadline: dateTimeText(new Date(Date.now() + time)) }
  // This replaces the previous step together with its `photo`, `campaign` and `result` answers;
  // steps reached by a timer have none.
  current.set(photo, step)
  // Has to come before notifyAuthor, which copies the status into the popup.
  photo.approvalStatus = status
  photo.foundByScan = name !== 'not_founded_photo'
  if (name === 'approved_photo') rewardEntry(world, photo, campaign)
  if (message) notifyAuthor(world, photo, campaign, name, message)
  const next = nextStep(name, campaign)
  // Compares the step object, not its name: after any other move, even to the same step again, the
  // old timer finds a different object and does nothing. Without this, an entry rejected by hand
  // would still go on to searching_photo.
  if (next) world.after(time, () => current.get(photo) === step && goToStep(world, photo, next))
}

/**
 * The campaign given here only picks the first step; goToStep looks it up again by the photo's
 * campaignId, so it must already be in the world.
 */
export const startWorkflow = (world: World, photo: PhotoRecord, campaign: WorldCampaign) =>
  goToStep(world, photo, firstStep(campaign))
