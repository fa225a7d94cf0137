/*
 * Sends an account a demo message by its kind. sendMessage first looks for a notification of that
 * kind and derives the matching push message from it with pushOf, whose banner comes from
 * bannerOf. Kinds without a notification come from unlistedPushes and are sent as a push alone.
 * Both ways end in aPush, which gives the message its outer form, and in world.notify.
 */
import type { PushBannerData, PushMessageDetail } from '../../src/notifications/records.ts'
import type { Account } from './accounts.ts'
import { type Item, messages } from './messages.ts'
import { item, pictureOf } from './pictures.ts'
import { inLanguage, localized } from './texts.ts'
import type { World } from './world.ts'

/**
 * All values on the outer level are strings, so the type is converted and the detail travels as
 * JSON within "data". Without a detail there is no "data" at all.
 */
const aPush = (message: string, type: number, detail?: Partial<PushMessageDetail>, more?: Record<string, string>) => ({
  applicazione: 'Quelvor',
  message,
  type: String(type),
  ...(detail && { data: JSON.stringify(detail) }),
  ...more,
})

/** Push messages that don't appear in the notification centre. */
const unlistedPushes: Record<string, () => Record<string, string>> = {
  // Has no detail, so it carries just a text and a type.
  explore: () =>
    aPush(
      localized('New campaigns are waiting for you', 'Nuove campagne ti aspettano', 'Te esperan campañas nuevas'),
      0,
    ),
  profile: () =>
    aPush(
      localized(
        'Your profile could do with a picture',
        'Al tuo profilo manca una foto',
        'A tu perfil le falta una foto',
      ),
      5,
    ),
  // The banner has a template and a message in HTML, while the outer message is the same sentence
  // as plain text.
  everybody: () =>
    aPush(localized('Tonight we draw the prizes', 'Stasera estraiamo i premi', 'Esta noche sorteamos los premios'), 8, {
      pushNotification: {
        template: 'communication_text',
        message: localized(
          '<p>Tonight we draw the <b>prizes</b></p>',
          '<p>Stasera estraiamo i <b>premi</b></p>',
          '<p>Esta noche sorteamos los <b>premios</b></p>',
        ),
        to_all: true,
      },
      room_params: { category: 0 },
    }),
  plain: () =>
    aPush(localized('Saved', 'Salvato', 'Guardado'), 0, {
      pushNotification: {
        text: localized(
          'Your settings are saved',
          'Le tue impostazioni sono salvate',
          'Tu configuración está guardada',
        ),
      },
      room_params: { category: 0 },
    }),
  // Carries the trophies in "badges" instead of a banner in "pushNotification".
  trophies: () =>
    aPush(localized('You have won a trophy', 'Hai vinto un trofeo', 'Has ganado un trofeo'), 5, {
      badges: [
        {
          id: 1,
          name: localized('Early bird', 'Chi dorme non piglia pesci', 'A quien madruga…'),
          description: localized(
            'Ten photos before breakfast',
            'Dieci foto prima di colazione',
            'Diez fotos antes del desayuno',
          ),
          image: item('trophy'),
          unlocked: true,
        },
      ],
    }),
}

/** The data of the banner that the app shows for a notification. */
function bannerOf({ category_id, message, from, extra_data }: Item): PushBannerData {
  // Without a category or with category 0, and without extra data, the banner is plain text. Links
  // are reduced to their labels: "See [the rules|7]" becomes "See the rules".
  if (!category_id && !extra_data) return { text: message.replace(/\[([^|\]]+)\|[^\]]*\]/g, '$1') }
  // An array as extra data has no template or links to read, so it doesn't take this branch.
  if (category_id === 0 && !Array.isArray(extra_data))
    return {
      template: extra_data?.template,
      message: extra_data?.message ?? message,
      data: { links: extra_data?.data?.links },
    }
  // Without a sender all of these are undefined, and the banners below are built without those
  // details.
  const { id, title, name, picture, user, user_level: level, campaign_title, is_quelvor } = from ?? {}
  if (category_id === 2)
    return {
      template: 'follower',
      message,
      data: { follower: from && { id, name, picture, level, campaign_title, is_quelvor } },
    }
  // The message begins with the user's name.
  const named = user && { ...user, name: inLanguage(message, 'en').split(' ')[0], campaign_title: title }
  return { template: 'campaign', message, data: { popup: { campaign: { id, title, picture }, user: named } } }
}

/** The push message for a notification, which has some of the same data in other fields. */
function pushOf(notification: Item) {
  const { category_id: category, message, id_photo, id_campaign, from, extra_data } = notification
  const { section, sectionExtraData, data } = Array.isArray(extra_data) ? {} : (extra_data ?? {})
  // Fields that are undefined disappear when aPush turns this into JSON, so the same object serves
  // all categories. The message is hidden just when the link is explicitly switched off with
  // false; a missing value leaves it visible.
  const detail: Partial<PushMessageDetail> = {
    pushNotification: bannerOf(notification),
    room_params: {
      category,
      extra_data: {
        section,
        sectionExtraData,
        photo_id: id_photo,
        url_photo: data?.url_photo,
        is_public_profile: category === 2 && !!from,
        follower_id: from?.id,
        badgeImg: data?.badgeImg,
        photoUrlReport: sectionExtraData?.photoUrlReport,
        isCorrectReport: sectionExtraData?.isCorrectReport,
      },
    },
    isHidden: from?.show_link_detail_campaign === false,
  }
  // The category is the index: 0 becomes type 8, 1 stays 1, 2 becomes 9, and other categories get
  // type 0. The picture's address is an empty string outside category 1, since the values have to
  // be strings.
  return aPush(message, [8, 1, 9][category] ?? 0, detail, {
    campaign_id: String(id_campaign),
    url_photo_campaign: category === 1 ? pictureOf('sunrise').medium : '',
  })
}

/** Sends the user a message of this kind; returns null if there is no such kind. */
export function sendMessage(world: World, account: Account, kind: string) {
  // Listed messages come first: a kind that exists in both places is sent as a notification with
  // its push. The message is built at this moment, from the current world.
  const notification = messages[kind]?.(world)
  if (notification) return world.notify(account, notification, pushOf(notification))
  const push = unlistedPushes[kind]?.()
  // The null tells notify that there is no notification to go with this push.
  return push ? world.notify(account, null, push) : null
}
