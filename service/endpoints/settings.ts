import { randomUUID } from 'node:crypto'
import type { MultipleChoiceList } from '../../src/api/multipleChoices.ts'
import type { SettingsRecord } from '../../src/settings/records.ts'
import { type Done, isTrue, nested, refuse, reply, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { businessAccount, socialAccountsOf, unlinkNetworks } from '../world/networks.ts'
import { SERVICE } from '../world/pictures.ts'
import { menuNewsOf } from '../world/profiles.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'

const environments = [
  { label: 'Production', url: `${SERVICE}/` },
  { label: 'Beta', url: `${SERVICE}/beta/` },
]

/** The fields of the settings record that describe the account itself. */
const accountFields = (account: Account): SettingsRecord => ({
  email: account.emailConfirmed ? account.email : null,
  new_email: account.newEmail ?? (account.emailConfirmed ? null : account.email),
  has_password: account.method === 'email',
  phone: account.phone,
  isPossibleUpdatePhone: true,
  dayToUpdatePhone: 0,
  account_name: account.name,
  is_beta: account.isBeta,
  enabled_testing_branches: account.isBeta ? environments : [],
})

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

export function settingsOf(account: Account): SettingsRecord {
  const { facebook } = account
  const instagram = account.instagram ?? businessAccount(account.business?.socialId)
  return {
    quelvor_photo_permission: account.photoPermission,
    public_profile: account.isPrivate, // despite its name: true hides the photos
    ...Object.fromEntries(switches.map((key) => [key, account.switches[key] ?? true])),
    ...Object.fromEntries(Object.entries(notifications).map(([key, label]) => [`label_${key}`, label])),
    facebook_logged: !!facebook,
    instagram_logged: !!instagram,
    ...(facebook && { facebook_username: facebook.username, facebook_picture: facebook.picture }),
    ...(instagram && { instagram_username: instagram.username, instagram_picture: instagram.picture }),
    socialAccounts: socialAccountsOf(account),
    ...accountFields(account),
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

route<{ sectionNotifications: Record<string, boolean> }>('GET', '/api/v5/getMenuSettings', (request) => ({
  sectionNotifications: menuNewsOf(signedIn(request)),
}))

export function sendConfirmation({ world, log }: ServiceRequest, { id, newEmail, email }: Account) {
  const code = randomUUID()
  world.codes.set(newEmail ?? email, code)
  log(`Account ${id} would get a mail with a link to /confirm_email/CODE; the code stands in /__control/codes`)
}

route<Done>('GET', '/api/v5/requestChangeEmailAndCheckExistence', (request) => {
  const account = signedIn(request)
  const email = request.query.email ?? ''
  const owner = request.world.accountOfEmail(email)
  if (owner && owner !== account) throw refuse(400, { message: 'email already exists' })
  if (owner?.emailConfirmed) throw refuse(400, { message: 'email already set' })
  account.newEmail = email
  sendConfirmation(request, account)
  return {}
})

route<Done>('POST', '/api/v5/reSendEmailChange', (request) => {
  sendConfirmation(request, signedIn(request))
  return {}
})

route<Done>('POST', '/api/v5/restoreChangeEmail', (request) => {
  signedIn(request).newEmail = null
  return {}
})

/** The link in the confirmation mail leads here. */
route('GET', '/confirm_email/:code', ({ params, world }) => {
  const account = world.accounts.find(({ email, newEmail }) => world.codes.get(newEmail ?? email) === params.code)
  if (!account) throw refuse(404, { message: 'link not valid' })
  Object.assign(account, { email: account.newEmail ?? account.email, emailConfirmed: true, newEmail: null })
  return reply(
    200,
    localized(
      '<p>Your address is confirmed.</p>',
      '<p>Il tuo indirizzo è confermato.</p>',
      '<p>Tu dirección está confirmada.</p>',
    ),
  )
})

const spam = { label: localized('Spam or advertising', 'Spam o pubblicità', 'Spam o publicidad'), value: 'spam' }
const offensive = {
  label: localized('It is offensive or violent', 'È offensivo o violento', 'Es ofensivo o violento'),
  value: 'offensive',
}
const unrelated = {
  label: localized(
    'It has nothing to do with the campaign',
    'Non c’entra con la campagna',
    'No tiene que ver con la campaña',
  ),
  value: 'unrelated',
}
const other = { label: localized('Something else', 'Altro', 'Otra cosa'), value: 'other' }

/** The reasons to choose from when something is reported, rejected or deleted. */
const reasons: Record<string, MultipleChoiceList> = {
  multiple_delete_post: {
    title: localized('Delete the post', 'Elimina il post', 'Eliminar la publicación'),
    subtitle: localized(
      'Why do you want to delete this post?',
      'Perché vuoi eliminare questo post?',
      '¿Por qué quieres eliminar esta publicación?',
    ),
    choices: [spam, offensive, unrelated, other],
  },
  multiple_rejection_post: {
    title: localized('Reject the post', 'Rifiuta il post', 'Rechazar la publicación'),
    subtitle: localized(
      'Why can this post not be published?',
      'Perché questo post non può essere pubblicato?',
      '¿Por qué no se puede publicar?',
    ),
    choices: [spam, offensive, unrelated, other],
  },
  multiple_delete_comment: {
    title: localized('Delete the comment', 'Elimina il commento', 'Eliminar el comentario'),
    subtitle: localized(
      'Why do you want to delete this comment?',
      'Perché vuoi eliminare questo commento?',
      '¿Por qué quieres eliminar este comentario?',
    ),
    choices: [spam, offensive, other],
  },
  multiple_report_comment: {
    title: localized('Report the comment', 'Segnala il commento', 'Denunciar el comentario'),
    subtitle: localized(
      'What is wrong with this comment?',
      'Cosa c’è che non va in questo commento?',
      '¿Qué problema tiene este comentario?',
    ),
    choices: [spam, offensive, other],
  },
}

route<MultipleChoiceList>('GET', '/api/settings/multiple-choices/:template', ({ params }) => {
  const choices = reasons[params.template ?? '']
  if (!choices) throw refuse(404, { message: 'list not found' })
  return choices
})
