import type { SettingsRecord } from '../../src/settings/records.ts'
import type { FacebookLinkReply } from '../../src/store/userData.ts'
import { isTrue, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { avatar, item } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { accountSettings } from './settings.ts'

/** Switches that the service only keeps. */
const kept = new WeakMap<Account, Record<string, boolean>>()

const switches = {
  followers_notifications: 'New followers',
  likes_notifications: 'Stars on your photos',
  discussions_notifications: 'Forum discussions',
  photo_comments_notifications: 'Comments on your photos',
}

function settingsOf(account: Account): SettingsRecord {
  const { facebook, instagram } = account
  return {
    quelvor_photo_permission: account.photoPermission,
    public_profile: true,
    public_information: true,
    all_notifications: true,
    ...Object.fromEntries(Object.keys(switches).map((key) => [key, true])),
    ...Object.fromEntries(Object.entries(switches).map(([key, label]) => [`label_${key}`, label])),
    ...kept.get(account),
    facebook_logged: !!facebook,
    instagram_logged: !!instagram,
    ...(facebook && { facebook_username: facebook.username, facebook_picture: facebook.picture }),
    ...(instagram && { instagram_username: instagram.username, instagram_picture: instagram.picture }),
    socialAccounts: {
      facebook: {
        socialName: 'Facebook',
        socialLogo: item('star'),
        isLinked: !!facebook,
        hasSwitch: true,
        ...facebook,
      },
      instagram: {
        socialName: 'Instagram',
        socialLogo: item('flash'),
        isLinked: !!instagram,
        hasSwitch: true,
        ...instagram,
      },
    },
    ...accountSettings(account),
  }
}

route<SettingsRecord>('GET', '/api/v5/getSettings', (request) => settingsOf(signedIn(request)))

route<SettingsRecord>('GET', '/api/v5/saveSettings', (request) => {
  const account = signedIn(request)
  const { quelvor_photo_permission, facebook_logged, instagram_logged, ...others } = request.query
  if (quelvor_photo_permission !== undefined) account.photoPermission = isTrue(quelvor_photo_permission)
  if (facebook_logged === 'false') account.facebook = null
  if (instagram_logged === 'false') account.instagram = null
  const flags = Object.entries(others).filter(([, value]) => value === 'true' || value === 'false')
  kept.set(account, { ...kept.get(account), ...Object.fromEntries(flags.map(([key, value]) => [key, isTrue(value)])) })
  return settingsOf(account)
})

function linkFacebook(request: ServiceRequest) {
  const account = signedIn(request)
  account.facebook = { username: account.firstname || account.name, picture: account.picture }
  return account
}

route<FacebookLinkReply>('GET', '/api/v5/setFacebookToken', (request) => settingsOf(linkFacebook(request)))
route<FacebookLinkReply>('GET', '/api/v5/setFbAndIgbToken', (request) => {
  const account = linkFacebook(request)
  account.instagram ??= { username: account.name, picture: avatar('cat') }
  return { ...settingsOf(account), hasMoreInstagramAccounts: false }
})
