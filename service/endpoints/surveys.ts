import { requireFound, route } from '../routes.ts'
import { SERVICE } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { moveCredits, reasons } from '../world/wallet.ts'
import { escaped, page } from './pages.ts'

const questions: [question: string, ...answers: string[]][] = [
  [
    localized('When do you take most of your photos?', 'Quando scatti di più?', '¿Cuándo haces más fotos?'),
    localized('In the morning', 'Di mattina', 'Por la mañana'),
    localized('During the day', 'Di giorno', 'Durante el día'),
    localized('In the evening', 'Di sera', 'Por la noche'),
  ],
  [
    localized('What do you take them with?', 'Con che cosa?', '¿Con qué las haces?'),
    localized('My phone', 'Con il telefono', 'Con el móvil'),
    localized('A camera', 'Con una fotocamera', 'Con una cámara'),
  ],
  [
    localized('Who sees them?', 'Chi le vede?', '¿Quién las ve?'),
    localized('Everybody', 'Tutti', 'Todo el mundo'),
    localized('My friends', 'I miei amici', 'Mis amigos'),
    localized('Only me', 'Solo io', 'Solo yo'),
  ],
]

/** The address contains the user's id, since the page has no session. */
route<{ url: string }>('GET', '/api/v5/redirectToTypeForm', (request) => {
  return { url: `${SERVICE}/survey/${request.query.campaign_id}?user=${signedIn(request).id}` }
})

const answerOf = (name: number) => (answer: string) =>
  `<label><input type="radio" name="answer${name}" required>${answer}</label>`

const privacy = localized(
  'Your answers are counted, never shown with your name.',
  'Le tue risposte vengono contate, mai mostrate con il tuo nome.',
  'Tus respuestas se cuentan, pero nunca se muestran con tu nombre.',
)

const tick = `<svg width="64" height="64" viewBox="0 0 64 64" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">
<circle cx="32" cy="32" r="32" fill="#08c785" stroke="none"/><path d="m20 33 8 8 16-17"/></svg>`

route('GET', '/survey/:id', ({ query, params }) => {
  const fields = questions.map(
    ([question, ...answers], index) =>
      `<fieldset><legend>${question}</legend>${answers.map(answerOf(index)).join('')}</fieldset>`,
  )
  const user = `<input type="hidden" name="user" value="${escaped(query.user ?? '')}">`
  return page(
    localized('Three questions, two minutes', 'Tre domande, due minuti', 'Tres preguntas, dos minutos'),
    `<p>${privacy}</p><form action="/survey/${escaped(params.id ?? '')}/answered">${user}${fields.join('')}
<button>${localized('Send', 'Invia', 'Enviar')}</button></form>`,
  )
})

route('GET', '/survey/:id/answered', ({ query, params, world }) => {
  const { id, credits } = requireFound(world.campaign(params.id), 'campaign')
  const account = requireFound(world.account(query.user), 'user')
  const isFirst = !account.answeredSurveys.includes(id)
  if (isFirst) {
    account.answeredSurveys.push(id)
    if (credits) moveCredits(world, account, credits, reasons.survey)
  }
  const thanks = localized('Thank you!', 'Grazie!', '¡Gracias!')
  const reward = localized(
    'Your wallet holds {0} more credits.',
    'Nel tuo wallet ci sono {0} crediti in più.',
    'En tu monedero hay {0} créditos más.',
    credits ?? 0,
  )
  const before = localized('You have answered before.', 'Avevi già risposto.', 'Ya habías respondido.')
  return page(thanks, `<p>${isFirst ? reward : before}</p>${tick}`)
})
