import type { FacebookLinkReply } from '../../src/store/userData.ts'
import { type Done, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import { businessAccount, linkBusinessAccount } from '../world/networks.ts'
import { signedIn } from '../world/sessions.ts'
import { inLanguage, localized } from '../world/texts.ts'
import { page } from './pages.ts'
import { settingsOf } from './settings.ts'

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
  const { socialId } = requireFound(businessAccount(request.query.socialId), 'account')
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

/** The page to which Instagram redirects the user at the end. Its link leads back into the app. */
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

/** On a phone this address opens the app instead of the page. */
route('GET', '/settings/account', () =>
  page(
    'Quelvor',
    localized(
      '<p>That’s it. You can close this page: the app stands in the tab beside it. Load it again to see what has changed.</p>',
      '<p>Ecco fatto. Puoi chiudere questa pagina: l’app è nella scheda accanto. Ricaricala per vedere cosa è cambiato.</p>',
      '<p>Ya está. Puedes cerrar esta página: la app está en la pestaña de al lado. Recárgala para ver qué ha cambiado.</p>',
    ),
  ),
)
