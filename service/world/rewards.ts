import type { PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { CREDITS_PER_FRIEND, invitationOf } from './invitations.ts'
import { inHours } from './times.ts'
import { moveCredits, reasons } from './wallet.ts'
import type { World } from './world.ts'

/** Whoever came with a friend's code has succeeded in a first campaign: both get what they were promised. */
function rewardInvitation(world: World, account: Account) {
  const invitation = invitationOf(world, account)
  if (invitation?.state !== 2 || account.registeredAt < inHours(-7 * 24)) return
  invitation.state = 0
  moveCredits(world, account, CREDITS_PER_FRIEND, reasons.invitation)
  const inviter = world.account(invitation.inviterId)
  if (!inviter) return
  moveCredits(world, inviter, CREDITS_PER_FRIEND, reasons.friend)
  const earned = world.inviters.find(({ accountId }) => accountId === inviter.id)
  if (!earned) world.inviters.push({ accountId: inviter.id, week: CREDITS_PER_FRIEND, total: CREDITS_PER_FRIEND })
  else Object.assign(earned, { week: earned.week + CREDITS_PER_FRIEND, total: earned.total + CREDITS_PER_FRIEND })
}

/** How much better an approved entry makes its author; challenges are decided by votes alone. */
export const qualityGainOf = ({ isChallengeVersion2 }: WorldCampaign) => (isChallengeVersion2 ? 0 : 0.125)

const rewarded = new WeakSet<PhotoRecord>()

/** What an approved entry brings its author, once. */
export function rewardEntry(world: World, photo: PhotoRecord, campaign: WorldCampaign) {
  const { id, credits } = campaign
  const author = world.account(photo.userId)
  if (!author || rewarded.has(photo)) return
  rewarded.add(photo)
  if (credits) moveCredits(world, author, credits, reasons.approval)
  photo.credits = credits ?? 0
  author.quality = Math.min(5, author.quality + qualityGainOf(campaign))
  if (author.frozenCredits?.campaignId === id) author.frozenCredits = null
  rewardInvitation(world, author)
}
