import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type { FollowerRowRecord, FollowStatusRecord } from '../../src/profiles/records.ts'
import { pageOf } from '../lists.ts'
import { requireFound, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'
import { followStatus } from '../world/views.ts'

type FollowerPage = { data: PaginatedPage<FollowerRowRecord> }

const wanted = ({ world, query }: ServiceRequest) => requireFound(world.account(query.id), 'user')

/** The user whose list is requested; without an id, the viewer. */
const listed = (request: ServiceRequest) => (request.query.id ? wanted(request) : signedIn(request))

route<FollowStatusRecord>('GET', '/api/v5/getFollowingStatus', (request) =>
  followStatus(request.account, wanted(request)),
)

route<FollowStatusRecord>('GET', '/api/v5/toggleFollow', (request) => {
  const viewer = signedIn(request)
  const person = wanted(request)
  const { following, is_waiting } = followStatus(viewer, person)
  const without = (ids: number[], left: number) => ids.filter((id) => id !== left)
  if (following) viewer.following = without(viewer.following, person.id)
  else if (is_waiting) person.followRequests = without(person.followRequests, viewer.id)
  else if (person.isPrivate) person.followRequests.push(viewer.id)
  else viewer.following.push(person.id)
  return followStatus(viewer, person)
})

/** confirm: 0 accepts, -1 rejects */
route<FollowStatusRecord>('GET', '/api/v5/confirmFollowerUser', (request) => {
  const viewer = signedIn(request)
  const person = wanted(request)
  viewer.followRequests = viewer.followRequests.filter((id) => id !== person.id)
  if (request.query.confirm === '0' && !person.following.includes(viewer.id)) person.following.push(viewer.id)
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

/**
 * The viewer's own lists begin with open requests: this one with those that the viewer has received, the next one with
 * those that the viewer has sent.
 */
route<FollowerPage>('GET', '/api/v5/getProfileFollowersV3', (request) => {
  const { world, account } = request
  const person = listed(request)
  const asking = world.accounts.filter(({ id }) => person === account && person.followRequests.includes(id))
  const followers = world.accounts.filter(({ following }) => following.includes(person.id))
  return people(request, [...new Set([...asking, ...followers])])
})

route<FollowerPage>('GET', '/api/v5/getProfileFollowedV3', (request) => {
  const { world, account } = request
  const person = listed(request)
  const asked = world.accounts.filter(({ followRequests }) => person === account && followRequests.includes(person.id))
  const followed = world.accounts.filter(({ id }) => person.following.includes(id))
  return people(request, [...new Set([...asked, ...followed])])
})
