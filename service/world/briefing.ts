import type { RuleRecord, StoryRecord } from '../../src/campaigns/records.ts'
import type { WorldCampaign } from '../builders.ts'
import type { Fields } from './phases.ts'
import { SERVICE } from './pictures.ts'
import { localized } from './texts.ts'

const surveyRules = (): RuleRecord[] => [
  {
    text: localized('Say what you really think', 'Di’ quello che pensi davvero', 'Di lo que piensas de verdad'),
    isPositive: true,
  },
  {
    text: localized('Answer for somebody else', 'Rispondere per qualcun altro', 'Responder por otra persona'),
    isPositive: false,
  },
]

const videoRules = (): RuleRecord[] => [
  { text: localized('Film it yourself', 'Gira tu il video', 'Graba tú el vídeo'), isPositive: true },
  {
    text: localized('Hold your phone upright', 'Tieni il telefono in verticale', 'Sujeta el móvil en vertical'),
    isPositive: true,
  },
  {
    text: localized('Add texts or logos', 'Aggiungere scritte o loghi', 'Añadir textos o logotipos'),
    isPositive: false,
  },
]

const photoRules = (): RuleRecord[] => [
  { text: localized('Take the photo yourself', 'Scatta tu la foto', 'Haz la foto tú'), isPositive: true },
  { text: localized('Stay with the theme', 'Resta sul tema', 'Cíñete al tema'), isPositive: true },
  {
    text: localized(
      'Add frames, texts or logos',
      'Aggiungere cornici, scritte o loghi',
      'Añadir marcos, textos o logotipos',
    ),
    isPositive: false,
  },
]

/** The rules for this kind of campaign. */
export const rulesFor = ({ isSurvey, mediaType }: Fields) =>
  isSurvey ? surveyRules() : mediaType === 'video' ? videoRules() : photoRules()

/** The steps for taking part in the campaign. */
export function stepsOf({ mediaType, isFacebook, isInstagram, ...campaign }: WorldCampaign): string[] {
  if (campaign.isSurvey)
    return [
      localized('Answer three questions', 'Rispondi a tre domande', 'Responde a tres preguntas'),
      localized('Two minutes are enough', 'Bastano due minuti', 'Bastan dos minutos'),
      localized('Your credits come at once', 'I crediti arrivano subito', 'Los créditos llegan al momento'),
    ]
  if (campaign.isTiktok)
    return [
      localized('Publish your video on TikTok', 'Pubblica il tuo video su TikTok', 'Publica tu vídeo en TikTok'),
      localized('Send us its link', 'Inviaci il link', 'Envíanos el enlace'),
      localized(
        'Show us that the account is yours',
        'Mostraci che l’account è tuo',
        'Muéstranos que la cuenta es tuya',
      ),
    ]

  const send =
    mediaType === 'video'
      ? localized('Send your video', 'Invia il tuo video', 'Envía tu vídeo')
      : localized('Send your photo', 'Invia la tua foto', 'Envía tu foto')
  const network = isFacebook ? 'Facebook' : isInstagram ? 'Instagram' : null
  if (campaign.isChallengeSocialScore)
    return [
      send,
      localized(
        'When we ask you to, publish it on {0}',
        'Quando te lo chiediamo, pubblicala su {0}',
        'Cuando te lo pidamos, publícala en {0}',
        network ?? '',
      ),
      localized(
        'What your friends make of it counts, too',
        'Conta anche il parere dei tuoi amici',
        'También cuenta lo que opinen tus amigos',
      ),
    ]
  if (network)
    return [
      send,
      localized(
        'Once it is approved, publish it on {0}',
        'Quando è approvata, pubblicala su {0}',
        'Cuando esté aprobada, publícala en {0}',
        network,
      ),
      localized(
        'We find it there, and the credits are yours',
        'La troviamo lì, e i crediti sono tuoi',
        'La encontramos allí, y los créditos son tuyos',
      ),
    ]
  if (campaign.isChallenge)
    return [
      send,
      campaign.isMatch
        ? localized(
            'Always two side by side: choose one',
            'Sempre due a confronto: scegli',
            'Siempre dos frente a frente: elige',
          )
        : localized('Give your stars to the others', 'Dai le tue stelle agli altri', 'Da tus estrellas a los demás'),
      localized(
        'The ranking tells who has won',
        'La classifica dice chi ha vinto',
        'La clasificación dice quién ha ganado',
      ),
    ]
  return [
    send,
    localized('Add a few words', 'Aggiungi due parole', 'Añade unas palabras'),
    localized(
      'Once it is approved, everybody sees it',
      'Dopo l’approvazione la vedono tutti',
      'Cuando esté aprobada, la verá todo el mundo',
    ),
  ]
}

/** Two stories: what the campaign is about, and how to take part. The service renders them as pictures with text. */
export const storiesOn = (id: number, [first = '', second = first]: string[]): StoryRecord[] =>
  [`idea?on=${first}`, `steps?on=${second}`].map((page) => ({
    url: `${SERVICE}/stories/${id}/${page}&requestLocale=${localized('en', 'it', 'es')}`,
    isVideo: false,
  }))
