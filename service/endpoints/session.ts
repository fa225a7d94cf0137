import type { AppStatus } from '../../src/app/appStatus.ts'
import type { FacebookProfile, LoginResponse, RegisterResponse } from '../../src/store/login.ts'
import { type Done, nested, refuse, route, type ServiceRequest } from '../routes.ts'
import { type Account, isPasswordOf } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'
import { dateTimeText } from '../world/times.ts'

/** From now on the device gets push messages only for this user. */
function addDevice({ world, query, body }: ServiceRequest, account: Account) {
  const sent: Record<string, unknown> = { ...query, ...body }
  const token = String(sent.registration_id ?? sent.device_token ?? '')
  if (!token) return
  for (const other of world.accounts) other.devices = other.devices.filter((device) => device.token !== token)
  account.devices.push({ token, info: String(sent.deviceinfo ?? sent.device_info ?? '') })
}

/** The answer to a sign-in or a registration. */
export function startSession(request: ServiceRequest, account: Account, isNewUser = false): RegisterResponse {
  addDevice(request, account)
  return {
    internal_token: request.world.openSession(account),
    user_id: account.id,
    user_name: account.name,
    user_email: account.email,
    user_picture: account.picture,
    user_code: account.invitationCode,
    type: account.type,
    method: account.method,
    locales: account.locales,
    gender: account.gender,
    birthday: account.birthday,
    city: account.city,
    isNewUser,
    registration_completed: account.registrationCompleted,
    isActive: account.isActive,
    ...(account.frozenCredits && { unfreezeCreditsData: account.frozenCredits }),
  }
}

/** The user's id at Facebook or Apple. If no account has it, the refusal contains `unknown`. */
function socialIdentity({ query }: ServiceRequest) {
  if (query.method === 'apple') {
    const sent = nested(query, 'appleData')
    const credential = (typeof sent === 'string' ? JSON.parse(sent) : (sent ?? {})) as Record<string, unknown>
    const id = String(credential.user ?? credential.id_token ?? credential.identityToken ?? credential.code ?? '')
    return { id, unknown: { email: String(credential.email ?? '') } }
  }
  return { id: query.userID || query.facebook_token || '', unknown: { accessToken: query.facebook_token } }
}

route<LoginResponse>('POST', '/api/v5/authenticationV2', (request) => {
  const { query, world } = request
  if (query.method === 'email') {
    const account = world.accountOfEmail(query.email ?? '')
    // Not 401: that would sign out the current user.
    if (!account || !isPasswordOf(account, query.password) || account.state === 'deleted')
      throw refuse(400, { message: 'wrong password' })
    return startSession(request, account)
  }
  const { id, unknown } = socialIdentity(request)
  const account = world.accounts.find(({ socialId, method }) => !!id && socialId === id && method === query.method)
  // The app sends this data back with the registration, which links the new account to the provider's.
  if (!account) throw refuse(404, { message: 'user not found', data: { ...unknown, socialId: id } })
  return startSession(request, account)
})

route<FacebookProfile>('GET', '/api/v5/getFacebookUserData', () => ({
  name: 'Nora Field',
  email: 'nora.field@example.com',
  gender: 'female',
}))

route<string[]>('GET', '/api/users/socialToLogin', ({ world }) => world.settings.socialLogins)
route<{ fbPermissions: string[] }>('GET', '/api/users/permissions', () => ({
  fbPermissions: ['public_profile', 'email'],
}))
route<{ fbPermissions: string[] }>('GET', '/api/users/permissions/igb', () => ({
  fbPermissions: ['public_profile', 'email', 'instagram_basic', 'pages_show_list'],
}))

route<AppStatus>('GET', '/api/v5/checkApplicationStatus', ({ account, query }) => {
  if (!account) return {}
  const badges = account.newBadges
  account.newBadges = []
  const status: AppStatus = {
    badges,
    has_fcm_token: account.devices.some(({ info }) => info === query.deviceinfo) ? 1 : 0,
    is_beta: account.isBeta,
    unreadedNotificationsNew: account.unread,
    user_name: account.name,
    user_level: account.level,
    user_quality: account.quality,
    user_picture: account.picture,
    is_quelvor: account.isQuelvor,
    isAppModerator: account.type === 2,
    login_streak: account.loginStreak,
    quelvor_photo_permission: account.photoPermission,
    canCreateCampaigns: account.canCreateCampaigns,
    canCreateMatchCampaigns: account.canCreateCampaigns,
  }
  return status
})

route<Done>('GET', '/api/v5/setFCMTokenDevice', (request) => {
  addDevice(request, signedIn(request))
  return {}
})

route<Done>('GET', '/api/v5/removeAssociatedUserDevice', ({ account, query, token, world }) => {
  if (account) account.devices = account.devices.filter(({ info }) => info !== query.deviceinfo)
  if (token) world.sessions.delete(token)
  return {}
})

route<Done>('GET', '/api/v5/setBranchData', (request) => {
  signedIn(request)
  return {}
})

route<Done>('POST', '/api/users/tec', (request) => {
  signedIn(request).termsAccepted = true
  return {}
})

route<Done>('POST', '/api/v5/requestDeleteUser', (request) => {
  const account = signedIn(request)
  account.state = 'pendingDelete'
  account.deleteRequestedAt = dateTimeText(new Date())
  return {}
})

route<Done>('POST', '/api/v5/restorePendingDeletedUser', (request) => {
  const account = signedIn(request)
  if (account.state === 'pendingDelete') account.state = 'active'
  account.deleteRequestedAt = null
  return {}
})
