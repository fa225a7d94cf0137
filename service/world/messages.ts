/*
 * Builds the notifications of the demo account, one function for each name in `messages`. Each
 * function looks up people, campaigns and photos in the world at the moment of the call, and
 * passes a text with placeholders to one of a few helpers, which fill them and add the ids, the
 * sender and the data for the target screen. Accounts, campaigns or own photos that the world
 * doesn't have are replaced by built ones, so that a message can still be made. The items carry no
 * date; whoever sends them has to add it.
 */
import type { ChatExtraData, ChatMessage, ChatSender, NotificationLink } from '../../src/notifications/records.ts'
import { aCampaign, aPhoto } from '../builders.ts'
import { anAccount } from './accounts.ts'
import { isAbout } from './comments.ts'
import { pictureOf } from './pictures.ts'
import { placeIn, rankingOf } from './rankings.ts'
import { localized } from './texts.ts'
import { rankedPhotos } from './views.ts'
import type { World } from './world.ts'

/** An item of the notification centre. */
export type Item = Omit<ChatMessage, 'date'>

/**
 * Both ids must be present even if a message has no photo or campaign, and 0 says so. It is spread
 * first, so that real ids can replace the zeros.
 */
const nothing = { id_photo: 0, id_campaign: 0 }

/**
 * An unknown id still gives a person with that id, so callers need no check.
 */
const person = (world: World, id: number) => world.account(id) ?? anAccount({ id })

/** The demo account's latest published photo or video. */
const ownPhoto = ({ photos }: World, isVideo = false) =>
  photos.find(
    ({ userId, approvalStatus, videoUrl }) => userId === 1 && approvalStatus === 1 && !!videoUrl === isVideo,
  ) ?? aPhoto()

// Campaigns

/** Replaces "{0}" with the campaign's title. */
function aboutCampaign(world: World, id: number, message: string, from: Partial<ChatSender> = {}): Item {
  const { title, picture } = world.campaign(id) ?? aCampaign()
  // `from` is spread last and can therefore override the defaults: the message `hidden` uses this
  // to switch off the link to the campaign.
  return {
    ...nothing,
    category_id: 1,
    message: message.replaceAll('{0}', title),
    id_campaign: id,
    from: { id, title, picture, show_link_detail_campaign: true, ...from },
  }
}

// Followers

/** Replaces "{0}" with the person's name. */
function fromPerson(world: World, id: number, message: string, more: Partial<Item> = {}): Item {
  // Accounts and senders name the same things differently: level becomes user_level, and isQuelvor
  // becomes is_quelvor.
  const { name, picture, level: user_level, isQuelvor: is_quelvor } = person(world, id)
  const from = { id, name, picture, user_level, is_quelvor }
  return { ...nothing, category_id: 2, message: message.replaceAll('{0}', name), from, ...more }
}

/** Replaces "{1}" with the title of the photo's campaign. */
function aboutPhoto(
  world: World,
  id: number,
  message: string,
  extra: ChatExtraData = {},
  photo = ownPhoto(world),
): Item {
  const { id: photoId, campaignId, pictureSmall: url_photo, videoUrl } = photo
  const { title: campaign_title = '' } = world.campaign(campaignId) ?? {}
  // Fills {1} here and leaves {0} to fromPerson. The sender is taken out of the result because it
  // still needs the campaign's title, which fromPerson doesn't know.
  const { from, ...rest } = fromPerson(world, id, message.replaceAll('{1}', campaign_title))
  const place = { photoId, campaignId, isPhoto: !videoUrl }
  // `extra` is spread first, and its two nested objects are then merged one by one. Otherwise a
  // caller's sectionExtraData would replace the place of the photo: with { commentId: 7 } the
  // result has photoId, campaignId, isPhoto and commentId.
  return {
    ...rest,
    id_photo: photoId,
    id_campaign: campaignId,
    from: from && { ...from, campaign_title },
    extra_data: {
      ...extra,
      data: { url_photo, ...extra.data },
      sectionExtraData: { ...place, ...extra.sectionExtraData },
    },
  }
}

// Communications

const communication = (html: string, extra: ChatExtraData = {}): Item => ({
  ...nothing,
  category_id: 0,
  message: html.replace(/<[^>]+>/g, ''),
  extra_data: { template: 'communication_text', message: html, ...extra },
})

/**
 * The template follows from the number of links: one gives 'communication_monolink', the four of
 * `links` give 'communication_multilink'. It replaces the default 'communication_text', because
 * communication spreads its extras last.
 */
const withLinks = (html: string, ...links: NotificationLink[]) =>
  communication(html, {
    template: links.length > 1 ? 'communication_multilink' : 'communication_monolink',
    data: { links },
  })

const page: NotificationLink = {
  type: 'link',
  ref: 'https://example.com/news/light',
  title: localized('Light', 'Luce', 'Luz'),
  preview: pictureOf('sunrise').small,
  image: pictureOf('sunrise').small,
}

/**
 * The ref of a user is a text, that of a campaign below is a number.
 */
function userLink(world: World, id: number): NotificationLink {
  const { name: title, picture: image, level: user_level } = person(world, id)
  return { type: 'user', ref: String(id), title, image, user_level }
}

function campaignLink(world: World, id: number): NotificationLink {
  const { title, picture: image } = world.campaign(id) ?? aCampaign()
  return { type: 'campaign', ref: id, title, image }
}

/**
 * Needs no world because it names nobody; the table below uses the function itself as `week`.
 */
export const lastWeek = () =>
  communication(
    localized(
      '<p>Your week is over: <b>see how you did</b></p>',
      '<p>La tua settimana è finita: <b>guarda com’è andata</b></p>',
      '<p>Tu semana ha terminado: <b>mira cómo te ha ido</b></p>',
    ),
    { section: 'performances_week' },
  )

/**
 * The placeholder has to survive localized, which gets no values here; aboutCampaign fills in the
 * title afterwards.
 */
export const opening = (world: World, id: number) =>
  aboutCampaign(
    world,
    id,
    localized('{0} is open: take part!', '{0} è aperta: partecipa!', 'Ya puedes participar en {0}'),
  )

export const newFollower = (world: World, id: number) =>
  fromPerson(world, id, localized('{0} follows you', '{0} ti segue', '{0} te sigue'))

export const newRequest = (world: World, id: number) =>
  fromPerson(world, id, localized('{0} wants to follow you', '{0} vuole seguirti', '{0} quiere seguirte'))

/** One message of each kind. `/__control/message` sends them by these names. */
export const messages: Record<string, (world: World) => Item> = {
  campaign: (world) => opening(world, 101),
  official: (world) =>
    aboutCampaign(
      world,
      102,
      localized('Quelvor has opened {0} for you', 'Quelvor ha aperto {0} per te', 'Quelvor ha abierto {0} para ti'),
      { is_quelvor: true, user_name: 'Quelvor' },
    ),
  // Names the author of the first photo in the first challenge that has a ranking. If there is
  // none, account 16 and campaign 104 stand in.
  winner: (world) => {
    const decided = world.campaigns.find(({ isChallenge, hasStartedRanking }) => isChallenge && hasStartedRanking)
    const best = decided && rankedPhotos(world, decided)[0]
    const { id, name, picture, level } = person(world, best?.userId ?? 16)
    // {1} is the winner and is filled at once; {0} is left for the title in aboutCampaign.
    const message = localized('{1} has won {0}', '{1} ha vinto {0}', '{1} ha ganado {0}').replaceAll('{1}', name)
    return aboutCampaign(world, decided?.id ?? 104, message, { user: { id, picture, level } })
  },
  hidden: (world) =>
    aboutCampaign(
      world,
      world.campaigns.find(({ status }) => status === 'closed')?.id ?? 107,
      localized('{0} has closed its doors', '{0} ha chiuso i battenti', '{0} ha cerrado sus puertas'),
      { show_link_detail_campaign: false },
    ),

  follow: (world) => newFollower(world, 15),
  followRequest: (world) => newRequest(world, 18),
  // Two people don't fit into `from`, so there is no sender, and extra_data is a list of both
  // instead of an object. Here localized fills the names in itself, as it gets them as values.
  friends: (world) => {
    const [first, second] = [person(world, 21), person(world, 22)]
    return {
      ...nothing,
      category_id: 2,
      message: localized(
        '{0} and {1} have come with your code',
        '{0} e {1} sono arrivati con il tuo codice',
        '{0} y {1} han llegado con tu código',
        first.name,
        second.name,
      ),
      extra_data: [first, second].map(({ id, name }) => ({ id, name })),
    }
  },
  like: (world) =>
    aboutPhoto(
      world,
      12,
      localized('{0} likes your photo in {1}', 'A {0} piace la tua foto in {1}', 'A {0} le gusta tu foto en {1}'),
    ),
  // The last argument picks the latest video instead of the latest photo, and isPhoto becomes
  // false with it. The empty object only keeps the place of `extra`.
  videoLike: (world) =>
    aboutPhoto(
      world,
      13,
      localized('{0} likes your video in {1}', 'A {0} piace il tuo video in {1}', 'A {0} le gusta tu vídeo en {1}'),
      {},
      ownPhoto(world, true),
    ),
  // ownPhoto picks by the same rule as demoComments, so this is the photo with 64 comments, and
  // index 20, the 21st oldest, exists. With a shorter thread, account 14 would be the sender and
  // there would be no commentId.
  comment: (world) => {
    const { id } = ownPhoto(world)
    // Not on the first page of comments.
    const comment = world.comments.filter(isAbout({ kind: 'photo', id }))[20]
    const message = localized(
      '{0} has commented on your photo in {1}',
      '{0} ha commentato la tua foto in {1}',
      '{0} ha comentado tu foto en {1}',
    )
    return aboutPhoto(world, comment?.userId ?? 14, message, {
      section: 'photo_comments_detail',
      sectionExtraData: { commentId: comment?.id },
    })
  },
  top10: (world) => {
    // Puts the first ten photos of all ranked campaigns into one list; the demo account's first
    // photo in it, not counting videos, is the one in the message.
    const best = world.campaigns
      .filter(({ hasStartedRanking }) => hasStartedRanking)
      .flatMap((campaign) => rankedPhotos(world, campaign).slice(0, 10))
    const message = localized(
      'Your photo in {1} is among the ten best',
      'La tua foto in {1} è tra le dieci migliori',
      'Tu foto en {1} está entre las diez mejores',
    )
    const photo = best.find(({ userId, videoUrl }) => userId === 1 && !videoUrl)
    // If no such photo is found, `photo` is undefined, and the default parameter of aboutPhoto
    // takes the latest own photo instead. The message is about the user's own success, so the
    // sender is removed again.
    return { ...aboutPhoto(world, 1, message, { data: { badgeImg: 'top_10' } }, photo), from: undefined }
  },

  week: lastWeek,
  month: () =>
    communication(
      localized(
        '<p>A month of photos: look back at it</p>',
        '<p>Un mese di foto: riguardalo</p>',
        '<p>Un mes de fotos: vuelve a verlo</p>',
      ),
      { section: 'performances_month' },
    ),
  score: () =>
    communication(
      localized(
        '<p>Your Social Power has grown</p>',
        '<p>Il tuo Social Power è cresciuto</p>',
        '<p>Tu Social Power ha crecido</p>',
      ),
      { section: 'user_social_score' },
    ),
  rankings: () =>
    communication(
      localized(
        '<p>New rankings are out</p>',
        '<p>Sono uscite le nuove classifiche</p>',
        '<p>Ya están las nuevas clasificaciones</p>',
      ),
      { section: 'ranking_section' },
    ),
  // The period and the network are used for the lookup and for the target screen, so that the
  // number in the text belongs to the ranking that is opened. Without a position the text says 0.
  ranking: (world) => {
    const [time, typology] = ['weekly', 'instagram']
    const { position = 0 } = placeIn(rankingOf(world, time, typology) ?? [], person(world, 1), typology)
    return communication(
      localized(
        '<p>You are <b>number {0}</b> of the week on Instagram</p>',
        '<p>Questa settimana sei al <b>{0}° posto</b> su Instagram</p>',
        '<p>Esta semana estás en el <b>puesto {0}</b> en Instagram</p>',
        position,
      ),
      { section: 'ranking_section', sectionExtraData: { time, typology } },
    )
  },
  // The id is read from the campaign that was found and not repeated as 103, so id, title and
  // picture agree even if a built campaign takes its place.
  waitingPosts: (world) => {
    const { id: campaignId, title, picture: campaignImage } = world.campaign(103) ?? aCampaign()
    return communication(
      localized(
        '<p>New posts wait for you in <b>{0}</b></p>',
        '<p>Nuovi post ti aspettano in <b>{0}</b></p>',
        '<p>Te esperan publicaciones nuevas en <b>{0}</b></p>',
        title,
      ),
      { section: 'posts_list_waiting', sectionExtraData: { campaignId, title, campaignImage, isReported: false } },
    )
  },
  // Post 1 is the one that gets a long thread in comments.ts if it is approved, so a comment at
  // index 20 can be linked.
  post: (world) => {
    const { id: campaignId, title, picture: campaignImage } = world.campaign(101) ?? aCampaign()
    const comment = world.comments.filter(isAbout({ kind: 'post', id: 1 }))[20]
    return communication(
      localized(
        '<p>Somebody has answered your post in <b>{0}</b></p>',
        '<p>Qualcuno ha risposto al tuo post in <b>{0}</b></p>',
        '<p>Alguien ha respondido a tu publicación en <b>{0}</b></p>',
        title,
      ),
      { section: 'post_detail', sectionExtraData: { campaignId, postId: 1, commentId: comment?.id, campaignImage } },
    )
  },
  // The link to the rules survives only in extra_data.message; in the plain `message` the tags are
  // cut out and the words 'the rules' remain.
  ban: () =>
    communication(
      localized(
        '<p>A photo of yours broke <a href="https://example.com/rules">the rules</a>: no votes for a day</p>',
        '<p>Una tua foto non rispettava <a href="https://example.com/rules">le regole</a>: niente voti per un giorno</p>',
        '<p>Una foto tuya no respetaba <a href="https://example.com/rules">las reglas</a>: un día sin votar</p>',
      ),
      { section: 'ban_report' },
    ),
  // Opens the same section as `ban`; the extra data make the difference, with the reported picture
  // and isCorrectReport.
  report: () =>
    communication(
      localized(
        '<p>You were right: the photo that you reported is gone. Thank you!</p>',
        '<p>Avevi ragione: la foto che hai segnalato non c’è più. Grazie!</p>',
        '<p>Tenías razón: la foto que denunciaste ya no está. ¡Gracias!</p>',
      ),
      {
        section: 'ban_report',
        sectionExtraData: { photoUrlReport: pictureOf('rocket').small, isCorrectReport: true },
      },
    ),
  link: () =>
    withLinks(
      localized(
        '<p>How to catch the last light: five tips from the community</p>',
        '<p>Come catturare l’ultima luce: cinque consigli della community</p>',
        '<p>Cómo captar la última luz: cinco consejos de la comunidad</p>',
      ),
      page,
    ),
  // The call reaches the function userLink above, since the name of a property doesn't hide it.
  // The same is true of campaignLink.
  userLink: (world) =>
    withLinks(
      localized(
        '<p>Photographer of the month: an interview</p>',
        '<p>Il talento del mese: l’intervista</p>',
        '<p>El talento del mes: la entrevista</p>',
      ),
      userLink(world, 17),
    ),
  campaignLink: (world) =>
    withLinks(
      localized(
        '<p>A new campaign is here. Be the first!</p>',
        '<p>C’è una nuova campagna: comincia tu!</p>',
        '<p>Hay una campaña nueva: ¡empieza tú!</p>',
      ),
      campaignLink(world, 106),
    ),
  // This link has no ref and no title: the photo's id and its preview are all that it carries.
  republish: (world) => {
    const { id: photo_id, pictureSmall: preview } = ownPhoto(world)
    return withLinks(
      localized(
        '<p>Your post is gone from Instagram: publish it again to keep your credits</p>',
        '<p>Il tuo post non è più su Instagram: ripubblicalo per tenere i tuoi crediti</p>',
        '<p>Tu publicación ya no está en Instagram: vuelve a publicarla para conservar tus créditos</p>',
      ),
      { type: 'republishing_photo', photo_id, preview },
    )
  },
  links: (world) =>
    withLinks(
      localized(
        '<p>What a week! <b>Three thousand photos</b>, two winners, and a campaign that you must not miss</p>',
        '<p>Che settimana! <b>Tremila foto</b>, due vincitori e una campagna da non perdere</p>',
        '<p>¡Qué semana! <b>Tres mil fotos</b>, dos ganadores y una campaña que no te puedes perder</p>',
      ),
      userLink(world, 11),
      userLink(world, 19),
      campaignLink(world, 103),
      page,
    ),
  // Written out without communication, so it has no extra_data and no template, and its marks are
  // square brackets instead of HTML: a word alone, a text with an address, or a name with an id
  // and the type 'user'.
  old: () => ({
    ...nothing,
    category_id: 0,
    message: localized(
      'News [today]: read [our blog|https://example.com/blog] or ask [mira.hollis|11|user]',
      'Novità [di oggi]: leggi [il nostro blog|https://example.com/blog] o chiedi a [mira.hollis|11|user]',
      'Novedades [de hoy]: lee [nuestro blog|https://example.com/blog] o pregunta a [mira.hollis|11|user]',
    ),
  }),
}
