import type { SettingsRecord } from '../../src/settings/records.ts'
import type { FacebookLinkReply } from '../../src/store/userData.ts'
import { type Done, isTrue, known, nested, refuse, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { businessAccount, linkBusinessAccount, socialAccountsOf, unlinkNetworks } from '../world/networks.ts'
import { signedIn } from '../world/sessions.ts'
import { inLanguage, localized } from '../world/texts.ts'
import { page } from './pages.ts'
import { accountSettings } from './settings.ts'

const notifications = {
  followers_notifications: localized('New followers', 'Nuovi follower', 'Nuevos seguidores'),
  likes_notifications: localized('Stars on your photos', 'Stelle alle tue foto', 'Estrellas en tus fotos'),
  discussions_notifications: localized('Forum discussions', 'Discussioni nei forum', 'Debates en los foros'),
  photo_comments_notifications: localized(
    'Comments on your photos',
    'Commenti alle tue foto',
    'Comentarios en tus fotos',
  ),
}

const switches = ['public_information', 'all_notifications', ...Object.keys(notifications)]

function settingsOf(account: Account): SettingsRecord {
  const { facebook } = account
  const instagram = account.instagram ?? businessAccount(account.business?.socialId)
  return {
    quelvor_photo_permission: account.photoPermission,
    public_profile: account.isPrivate, // here it means that the photos are hidden
    ...Object.fromEntries(switches.map((key) => [key, account.switches[key] ?? true])),
    ...Object.fromEntries(Object.entries(notifications).map(([key, label]) => [`label_${key}`, label])),
    facebook_logged: !!facebook,
    instagram_logged: !!instagram,
    ...(facebook && { facebook_username: facebook.username, facebook_picture: facebook.picture }),
    ...(instagram && { instagram_username: instagram.username, instagram_picture: instagram.picture }),
    socialAccounts: socialAccountsOf(account),
    ...accountSettings(account),
  }
}

route<SettingsRecord>('GET', '/api/v5/getSettings', (request) => settingsOf(signedIn(request)))

route<SettingsRecord>('GET', '/api/v5/saveSettings', (request) => {
  const account = signedIn(request)
  const { quelvor_photo_permission, public_profile } = request.query
  if (quelvor_photo_permission !== undefined) account.photoPermission = isTrue(quelvor_photo_permission)
  if (public_profile !== undefined) account.isPrivate = isTrue(public_profile)
  for (const key of switches) if (key in request.query) account.switches[key] = isTrue(request.query[key])
  unlinkNetworks(account, nested(request.query, 'socialAccounts'))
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
  const hasMoreInstagramAccounts = linkBusinessAccount(account)
  return { ...settingsOf(account), hasMoreInstagramAccounts }
})

route<Done>('POST', '/api/users/changeInstagramBusinessAccount', (request) => {
  const account = signedIn(request)
  const { socialId } = known(businessAccount(request.query.socialId), 'account')
  if (account.business?.isChanged)
    throw refuse(400, {
      message: localized(
        'You can change your account again in 30 days.',
        'Potrai cambiare di nuovo account tra 30 giorni.',
        'Podrás cambiar otra vez de cuenta dentro de 30 días.',
      ),
    })
  account.business = { socialId, isChanged: true }
  return {}
})

const refusal = localized(
  'Instagram did not let us in.',
  'Instagram non ci ha fatto entrare.',
  'Instagram no nos ha dejado entrar.',
)

/** The page on which Instagram's answer ends; its link leads back into the app. */
route('GET', '/instagram/linked', ({ query, world, origin, language }) => {
  const { token }: { token?: string } = JSON.parse(query.state || '{}')
  const account = query.code ? world.accountOfToken(token ?? null) : null
  if (account) account.instagram = { username: `${account.name}.takes.photos`, picture: account.picture }
  const answer = account ? '' : `?errorMessage=${encodeURIComponent(inLanguage(refusal, language))}`
  return page(
    'Instagram',
    `<p><a href="${origin}/settings/account${answer}">${localized('Back to Quelvor', 'Torna a Quelvor', 'Volver a Quelvor')}</a></p>`,
  )
})
