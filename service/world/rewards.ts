import type { PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { CREDITS_PER_FRIEND, invitationOf } from './invitations.ts'
import { inHours } from './times.ts'
import { moveCredits, reasons } from './wallet.ts'
import type { World } from './world.ts'

/** Pays the reward for an invitation to both users, if the invited one succeeds in a first campaign within a week. */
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

/** How much an approved entry raises its author's quality; in second-generation challenges only votes count. */
export const qualityGainOf = ({ isChallengeVersion2 }: WorldCampaign) => (isChallengeVersion2 ? 0 : 0.125)

const rewarded = new WeakSet<PhotoRecord>()

/** Gives the author the rewards for an approved entry, only once. */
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
