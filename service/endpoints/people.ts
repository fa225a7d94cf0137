import { pageOf } from '../lists.ts'
import { refuse, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'

const followStatus = (viewer: Account, { id }: Account) => ({
  following: viewer.following.includes(id),
  is_waiting: false,
  blocked: false,
})

function wanted({ world, query }: ServiceRequest) {
  const person = world.account(query.id)
  if (!person) throw refuse(404, { message: 'user not found' })
  return person
}

route('GET', '/api/v5/getFollowingStatus', (request) => followStatus(signedIn(request), wanted(request)))

route('GET', '/api/v5/toggleFollow', (request) => {
  const viewer = signedIn(request)
  const person = wanted(request)
  viewer.following = viewer.following.includes(person.id)
    ? viewer.following.filter((id) => id !== person.id)
    : [...viewer.following, person.id]
  return followStatus(viewer, person)
})

route('GET', '/api/v5/confirmFollowerUser', (request) => {
  const viewer = signedIn(request)
  const person = wanted(request)
  if (request.query.confirm === '0') person.following.push(viewer.id)
  return { ...followStatus(viewer, person), waiting: false }
})

function people(request: ServiceRequest, accounts: Account[]) {
  const text = (request.query.searchText ?? '').toLowerCase()
  const rows = accounts
    .filter(({ name, firstname, lastname }) => `${name} ${firstname} ${lastname}`.toLowerCase().includes(text))
    .map((person) => ({
      id: person.id,
      name: person.name,
      firstname: person.firstname,
      lastname: person.lastname,
      picture_profile: person.picture,
      user_level: person.level,
      is_quelvor: person.isQuelvor,
      ...(request.account && { following_status: followStatus(request.account, person) }),
    }))
  return { data: pageOf(rows, request, 20) }
}

route('GET', '/api/v5/getProfileFollowersV3', (request) => {
  const { id } = wanted(request)
  return people(
    request,
    request.world.accounts.filter(({ following }) => following.includes(id)),
  )
})

route('GET', '/api/v5/getProfileFollowedV3', (request) => {
  const { following } = wanted(request)
  return people(
    request,
    request.world.accounts.filter(({ id }) => following.includes(id)),
  )
})
