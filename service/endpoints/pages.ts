import { reply, route, type ServiceRequest } from '../routes.ts'
import { typeface } from '../typeface.ts'
import { localized } from '../world/texts.ts'
import { startSession } from './session.ts'

export const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

// The app's colours and font.
const style = `
*{box-sizing:border-box}
body{font:16px/1.5 Figtree,sans-serif;color:#333541;margin:0 auto;padding:24px 20px 40px;max-width:600px}
h1{font-size:26px;line-height:1.2;margin:0 0 12px}
p{margin:0 0 16px}
a{color:#007fff}
fieldset{border:0;margin:32px 0 0;padding:0}
legend{font-size:18px;font-weight:700;line-height:1.3;padding:0 0 12px}
label{display:flex;align-items:center;gap:12px;min-height:48px;margin-bottom:8px;padding:10px 16px;border:1px solid #d6d9e5;border-radius:24px;cursor:pointer}
label:has(:checked){border-color:#007fff;background:#007fff14}
input[type=radio]{flex:none;width:20px;height:20px;margin:0;accent-color:#007fff}
button{width:100%;height:48px;margin-top:32px;border:0;border-radius:24px;background:#007fff;color:#fff;font:700 16px Figtree,sans-serif;cursor:pointer}`

export const page = (title: string, content: string) =>
  reply(
    200,
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><link rel="icon" href="data:,">
<title>${escaped(title)}</title>
<style>${typeface(400)}${typeface(700)}${style}</style>
<h1>${escaped(title)}</h1>${content}`,
  )

const text = localized(
  '<p>The real page stands on the service’s web site. This one only shows that the way here works.</p>',
  '<p>La vera pagina è sul sito del servizio. Questa mostra solo che la strada funziona.</p>',
  '<p>La página de verdad está en la web del servicio. Esta solo muestra que el camino funciona.</p>',
)

// Web pages that the app opens.
for (const [path, title] of [
  ['/support', localized('Support', 'Assistenza', 'Ayuda')],
  [
    '/terms_and_conditions/:language',
    localized('Terms and conditions', 'Termini e condizioni', 'Términos y condiciones'),
  ],
  ['/privacy_policy/:language', localized('Privacy policy', 'Informativa sulla privacy', 'Política de privacidad')],
  ['/legal_information/:language', localized('Legal information', 'Informazioni legali', 'Información legal')],
  ['/:language/how_it_works/:part', localized('How it works', 'Come funziona', 'Cómo funciona')],
] as const)
  route('GET', path, ({ query }) => page(query.title || title, text))

/** Replaces Instagram's page on which the user allows access. */
route('GET', '/oauth/authorize', ({ query }) => {
  const back = (answer: string) =>
    escaped(`${query.redirect_uri}?${answer}&state=${encodeURIComponent(query.state ?? '')}`)
  return page(
    'Instagram',
    `${localized('<p>Let Quelvor see your profile?</p>', '<p>Quelvor può vedere il tuo profilo?</p>', '<p>¿Dejas que Quelvor vea tu perfil?</p>')}<p><a href="${back('code=local')}">${localized('Allow', 'Consenti', 'Permitir')}</a> · <a href="${back('error=access_denied')}">${localized('Cancel', 'Annulla', 'Cancelar')}</a></p>`,
  )
})

/** The page to which Instagram redirects the user at the end. The app reads the answer from the marked element. */
function instagramAnswer(request: ServiceRequest, work: (state: Record<string, unknown>) => object) {
  const { query } = request
  const outcome = query.code
    ? { success: true, data: work(JSON.parse(query.state || '{}')) }
    : {
        success: false,
        data: localized(
          'Instagram did not let us in.',
          'Instagram non ci ha fatto entrare.',
          'Instagram no nos ha dejado entrar.',
        ),
      }
  return page('Quelvor', `<div class="quelvor-response">${JSON.stringify(outcome).replaceAll('<', '\\u003c')}</div>`)
}

route('GET', '/api/v5/authenticationV2', (request) =>
  instagramAnswer(request, (state) => {
    const account = request.world.accounts.find(({ instagram }) => instagram)
    return account
      ? {
          ...startSession({ ...request, query: { device_token: String(state.device_token ?? '') } }, account),
          method: 'ig',
          facebook_logged: !!account.facebook,
          instagram_logged: true,
        }
      : {}
  }),
)

route('GET', '/api/v5/setInstagramToken', (request) =>
  instagramAnswer(request, ({ token }) => {
    const account = request.world.accountOfToken(String(token))
    if (account) account.instagram = { username: account.name, picture: account.picture }
    return { facebook_logged: !!account?.facebook, instagram_logged: !!account }
  }),
)
