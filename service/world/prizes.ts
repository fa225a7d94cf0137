/*
 * Defines the store's demo prizes and the demo account's past purchases. aPrize fills in a full
 * store entry from a few arguments and has howItWorks build the description as a tree of rich text
 * nodes. demoPurchases takes its prizes from demoPrizes and passes them through purchaseOf, which
 * turns a prize and a price into an entry of the history. Texts go through localized, even where
 * they serve as keys of a price list.
 */
import type { RichTextNode } from '../../src/economy/document/readDocument.ts'
import type { StoreEntryRecord, StoreHistoryItemRecord } from '../../src/economy/records.ts'
import { item, pictureOf } from './pictures.ts'
import { localized } from './texts.ts'
import { inHours } from './times.ts'

export type Prize = StoreEntryRecord & {
  /** Only adults can buy it. */
  forAdults?: boolean
}

export type Purchase = StoreHistoryItemRecord & { userId: number }

/**
 * These three helpers keep the tree below readable. A plain string is a node too, so text and li
 * accept strings and nested nodes side by side, while strong takes a single string.
 */
const strong = (content: string): RichTextNode => ({ type: 'strong', content: [content] })
const text = (...content: RichTextNode[]): RichTextNode => ({ type: 'Text', content })
const li = (...content: RichTextNode[]): RichTextNode => ({ type: 'li', content })

/** Contains every kind of node that the app can render. */
const howItWorks = (name: string, subject: string, sizes: string[]): RichTextNode[] => {
  // pictureOf throws if the subject has no picture, so one wrong subject in the list of prizes
  // makes demoPrizes fail as a whole.
  const { medium: src, width, height } = pictureOf(subject)
  // Used just when there is more than one size, as the first step of the numbered list. With one
  // size or none, the list starts with redeeming.
  const choice = li(localized('Choose a version.', 'Scegli una versione.', 'Elige una versión.'))
  return [
    { type: 'View', font: 20, content: [text(strong(name))] },
    { type: 'br' },
    text(
      localized(
        'Sent to the address of your account ',
        'Inviato all’indirizzo del tuo account ',
        'Se envía a la dirección de tu cuenta ',
      ),
      strong(localized('within ten days', 'entro dieci giorni', 'en diez días')),
      '.',
    ),
    { type: 'img', src, width, height },
    {
      type: 'ol',
      content: [
        ...(sizes.length > 1 ? [choice] : []),
        li(
          localized('Redeem it for your ', 'Riscattalo con i tuoi ', 'Canjéalo por tus '),
          { type: 'span', content: localized('credits', 'crediti', 'créditos') },
          '.',
        ),
        li(localized('Wait for our mail.', 'Aspetta la nostra mail.', 'Espera nuestro correo.')),
      ],
    },
    {
      type: 'ul',
      content: [
        li(
          { type: 'underline', content: [localized('Can’t be returned', 'Non si restituisce', 'No se devuelve')] },
          localized(' once it has been sent', ' dopo l’invio', ' una vez enviado'),
        ),
        li(
          { type: 'italic', content: [localized('Can’t', 'Non', 'No')] },
          localized(' be paid out', ' si converte in denaro', ' se cambia por dinero'),
        ),
      ],
    },
    text(localized('Read more in the ', 'Maggiori informazioni nelle ', 'Más información en las '), {
      type: 'link',
      color: 'rgb(0,127,255)',
      link: '{service}/en/how_it_works/prizes',
      content: [localized('terms of the store', 'condizioni dello store', 'condiciones de la tienda')],
    }),
  ]
}

/** By default there are ten left, in one size. */
function aPrize(
  id: number,
  name: string,
  category: string,
  icon: string,
  subject: string,
  [start_color, end_color, icon_color]: [string, string, string],
  prices: Record<string, number>,
  fields: Partial<Prize> = {},
): Prize {
  // The order in which sizes are written is the order of the options. Prize 3 gets the award ids
  // 31, 32 and 33. The ids stay unique up to ten sizes per prize: an eleventh of prize 3 would be
  // 41, the first of prize 4.
  const options = Object.entries(prices).map(([size, price], index) => ({
    name: size,
    price,
    award_id: id * 10 + index + 1,
  }))
  // The entry's own price is that of its first size, and 0 when there are no sizes, as for prize
  // 7. The fields come last, so a prize can replace any default, such as the quantity of ten.
  return {
    id,
    name,
    category,
    price: options[0]?.price ?? 0,
    prices: options,
    description: { content: howItWorks(name, subject, Object.keys(prices)) },
    header_image: item(icon),
    card_color: { start_color, end_color, icon_color, text_color: '' },
    icon_image: item(icon),
    badge_image: item(icon),
    pattern_image: null,
    redeem_url: 'api/v5/redeem',
    available: true,
    totalQuantity: 10,
    type: '',
    ...fields,
  }
}

/**
 * A function, so that each call builds new objects and a change to one list of prizes doesn't show
 * up in another. The entries differ on purpose-relevant points: several sizes at different or
 * equal prices, no size at all, no category, sold out, and for adults.
 */
export const demoPrizes = (): Prize[] => [
  aPrize(
    1,
    localized('Coffee for two', 'Caffè per due', 'Café para dos'),
    localized('Food', 'Cibo', 'Comida'),
    'gift',
    'coffee',
    ['#6F4E37', '#C8A27C', '#4A3222'],
    { '€ 10': 600 },
  ),
  aPrize(
    2,
    localized('Camera strap', 'Tracolla per fotocamera', 'Correa para cámara'),
    localized('Gear', 'Attrezzatura', 'Equipo'),
    'flash',
    'peaks',
    ['#355C7D', '#6C5B7B', '#24405A'],
    { [localized('Short', 'Corta', 'Corta')]: 1500, [localized('Long', 'Lunga', 'Larga')]: 1700 },
  ),
  aPrize(
    3,
    localized('Photo book', 'Fotolibro', 'Libro de fotos'),
    localized('Prints', 'Stampe', 'Impresiones'),
    'book',
    'books',
    ['#0F7F77', '#2BB673', '#0A5F59'],
    { '€ 25': 2400, '€ 50': 4600, '€ 100': 9000 },
    { totalQuantity: 250, pattern_image: item('dots') },
  ),
  aPrize(
    4,
    localized('Day pack', 'Zaino da un giorno', 'Mochila de un día'),
    localized('Outdoors', 'Aria aperta', 'Aire libre'),
    'backpack',
    'hikers',
    ['#EB5757', '#F2994A', '#B83B3B'],
    { '30 l': 480 },
    { available: false, totalQuantity: 0 },
  ),
  aPrize(
    5,
    localized('Headphones', 'Cuffie', 'Auriculares'),
    localized('Music', 'Musica', 'Música'),
    'headphones',
    'guitar',
    ['#4776E6', '#8E54E9', '#2F55B5'],
    { '€ 90': 9000 },
  ),
  aPrize(
    6,
    localized('Evening at the casino', 'Serata al casinò', 'Noche de casino'),
    localized('Going out', 'Serate', 'Salir'),
    'gem',
    'cocktail',
    ['rgb(60,16,83)', 'rgb(173,83,137)', 'rgb(40,10,56)'],
    { '€ 20': 900 },
    { forAdults: true, totalQuantity: 1 },
  ),
  aPrize(
    7,
    localized('Ticket to the exhibition', 'Biglietto per la mostra', 'Entrada para la exposición'),
    localized('Culture', 'Cultura', 'Cultura'),
    'ticket',
    'autumn',
    ['#134E5E', '#71B280', '#0D3844'],
    {},
  ),
  aPrize(
    8,
    localized('Wall clock', 'Orologio da parete', 'Reloj de pared'),
    '',
    'clock',
    'clock',
    ['#5A3F37', '#2C7744', '#3F2C26'],
    { [localized('Small', 'Piccolo', 'Pequeño')]: 1100, [localized('Large', 'Grande', 'Grande')]: 1100 },
  ),
]

export function demoPurchases(): Purchase[] {
  // Leaves prizes 1, 2, 4, 6 and 8, at 600, 1500, 480, 900 and 1100. Prize 7 has no price, and 3
  // and 5 cost too much. Availability isn't considered, so the sold-out prize 4 remains in the
  // history.
  const prizes = demoPrizes().filter(({ price }) => price > 0 && price < 2000)
  // Newest first: ids fall from 300 to 277, and each purchase is 200 hours older than the one
  // before, starting 30 hours ago.
  return Array.from({ length: 24 }, (_, index) => {
    // The five prizes take turns, so index 5 is prize 1 again. The cast holds as long as the
    // filter leaves at least one prize.
    const prize = prizes[index % prizes.length] as Prize
    return purchaseOf(1, prize, prize.price, { id: 300 - index, created_at: inHours(-30 - index * 200) })
  })
}

/**
 * The price is passed separately because a prize can have several sizes with different prices.
 * Name, category and badge are copied into the purchase, so it can be shown without looking up the
 * prize.
 */
export const purchaseOf = (
  userId: number,
  { name, category, badge_image }: Prize,
  price: number,
  when: Pick<Purchase, 'id' | 'created_at'>,
): Purchase => ({ userId, name, category, badge_image, price, ...when })
