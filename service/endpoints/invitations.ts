import type { InvitedFriendsPageRecord, InviteInfoRecord, InviteRankingRecord } from '../../src/invitations/records.ts'
import { pageOf } from '../lists.ts'
import { route } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'

const row = ({ id, name, picture }: Account, index: number) => ({
  user_id: id,
  picture,
  name,
  credits: Math.max(20, 600 - index * 35),
})

route<InviteInfoRecord>('GET', '/api/v5/getUserInviteFriendsInfo', (request) => {
  const { invitationCode, id } = signedIn(request)
  return {
    registerForMoreThan24Hours: id !== 3,
    haveFriendCode: false,
    user_code: invitationCode,
    credits_invite_friend: 100,
    credits: id === 1 ? 400 : 0,
    num_invited: id === 1 ? 9 : 0,
    steps: [],
  }
})

route<InviteRankingRecord>('GET', '/api/v5/getRankingInviteFriends', ({ world }) => {
  const people = world.accounts.filter(({ id }) => id > 10 && id < 50)
  return { week_ranking: people.slice(4, 14).map(row), total_ranking: people.slice(0, 20).map(row) }
})

/** type: 0 active, 1 inactive, 2 waiting */
route<InvitedFriendsPageRecord>('GET', '/api/v5/getUserInviteFriendsByType', (request) => {
  const invited = signedIn(request).id === 1 ? request.world.accounts.filter(({ id }) => id > 10 && id < 50) : []
  const [active, inactive, waiting] = [invited.slice(0, 14), invited.slice(14, 18), invited.slice(18, 21)]
  const wanted = [active, inactive, waiting][Number(request.query.type)] ?? []
  return {
    records: pageOf(wanted.map(row), request),
    active_friends_count: active.length,
    inactive_friends_count: inactive.length,
    waiting_friends_count: waiting.length,
  }
})
