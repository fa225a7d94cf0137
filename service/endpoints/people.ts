import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type { FollowerRowRecord, FollowStatusRecord } from '../../src/profiles/records.ts'
import { pageOf } from '../lists.ts'
import { known, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'

type FollowerPage = { data: PaginatedPage<FollowerRowRecord> }

/** `waiting` would mean that this person asks to follow the viewer; here nobody has to ask. */
const followStatus = (viewer: Account, { id }: Account): FollowStatusRecord => ({
  following: viewer.following.includes(id),
  is_waiting: false,
  waiting: false,
  blocked: false,
})

const wanted = ({ world, query }: ServiceRequest) => known(world.account(query.id), 'user')

route<FollowStatusRecord>('GET', '/api/v5/getFollowingStatus', (request) =>
  followStatus(signedIn(request), wanted(request)),
)

route<FollowStatusRecord>('GET', '/api/v5/toggleFollow', (request) => {
  const viewer = signedIn(request)
  const person = wanted(request)
  viewer.following = viewer.following.includes(person.id)
    ? viewer.following.filter((id) => id !== person.id)
    : [...viewer.following, person.id]
  return followStatus(viewer, person)
})

route<FollowStatusRecord>('GET', '/api/v5/confirmFollowerUser', (request) => {
  const viewer = signedIn(request)
  const person = wanted(request)
  if (request.query.confirm === '0') person.following.push(viewer.id)
  return followStatus(viewer, person)
})

function people(request: ServiceRequest, accounts: Account[]): FollowerPage {
  const text = (request.query.searchText ?? '').toLowerCase()
  const rows = accounts
    .filter(({ name, firstname, lastname }) => `${name} ${firstname} ${lastname}`.toLowerCase().includes(text))
    .map((person) => ({
      id: person.id,
      name: person.name,
      fullname: `${person.firstname} ${person.lastname}`.trim(),
      picture_profile: person.picture,
      user_level: person.level,
      is_quelvor: person.isQuelvor,
      ...(request.account && { following_status: followStatus(request.account, person) }),
    }))
  return { data: pageOf(rows, request, 20) }
}

route<FollowerPage>('GET', '/api/v5/getProfileFollowersV3', (request) => {
  const { id } = wanted(request)
  return people(
    request,
    request.world.accounts.filter(({ following }) => following.includes(id)),
  )
})

route<FollowerPage>('GET', '/api/v5/getProfileFollowedV3', (request) => {
  const { following } = wanted(request)
  return people(
    request,
    request.world.accounts.filter(({ id }) => following.includes(id)),
  )
})
