import type { ChatExtraData, ChatMessage, ChatSender, NotificationLink } from '../../src/notifications/records.ts'
import { aCampaign, aPhoto } from '../builders.ts'
import { anAccount } from './accounts.ts'
import { isAbout } from './comments.ts'
import { pictureOf } from './pictures.ts'
import type { World } from './world.ts'

/** An item of the notification centre. */
export type Item = Omit<ChatMessage, 'date'>

const nothing = { id_photo: 0, id_campaign: 0 }

const person = (world: World, id: number) => world.account(id) ?? anAccount({ id })

/** The demo account's latest photo or video on show. */
const ownPhoto = ({ photos }: World, isVideo = false) =>
  photos.find(
    ({ userId, approvalStatus, videoUrl }) => userId === 1 && approvalStatus === 1 && !!videoUrl === isVideo,
  ) ?? aPhoto()

// Campaigns

/** The title stands for "{0}". */
export function aboutCampaign(world: World, id: number, message: string, from: Partial<ChatSender> = {}): Item {
  const { title, picture } = world.campaign(id) ?? aCampaign()
  return {
    ...nothing,
    category_id: 1,
    message: message.replace('{0}', title),
    id_campaign: id,
    from: { id, title, picture, show_link_detail_campaign: true, ...from },
  }
}

// Followers

/** The name stands for "{0}". */
export function fromPerson(world: World, id: number, message: string, more: Partial<Item> = {}): Item {
  const { name, picture, level: user_level, isQuelvor: is_quelvor } = person(world, id)
  const from = { id, name, picture, user_level, is_quelvor }
  return { ...nothing, category_id: 2, message: message.replace('{0}', name), from, ...more }
}

function aboutPhoto(world: World, id: number, message: string, extra: ChatExtraData = {}, isPhoto = true): Item {
  const { id: photoId, campaignId, pictureSmall: url_photo } = ownPhoto(world, !isPhoto)
  const { title: campaign_title = '' } = world.campaign(campaignId) ?? {}
  const { from, ...rest } = fromPerson(world, id, message.replace('{1}', campaign_title))
  const place = { photoId, campaignId, isPhoto }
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

const withLinks = (html: string, ...links: NotificationLink[]) =>
  communication(html, {
    template: links.length > 1 ? 'communication_multilink' : 'communication_monolink',
    data: { links },
  })

const page: NotificationLink = {
  type: 'link',
  ref: 'https://example.com/news/light',
  title: 'Light',
  preview: pictureOf('sunrise').small,
  image: pictureOf('sunrise').small,
}

function userLink(world: World, id: number): NotificationLink {
  const { name: title, picture: image, level: user_level } = person(world, id)
  return { type: 'user', ref: String(id), title, image, user_level }
}

function campaignLink(world: World, id: number): NotificationLink {
  const { title, picture: image } = world.campaign(id) ?? aCampaign()
  return { type: 'campaign', ref: id, title, image }
}

export const lastWeek = () =>
  communication('<p>Your week is over: <b>see how you did</b></p>', { section: 'performances_week' })

/** One of each kind, by the name under which the console asks for it. */
export const messages: Record<string, (world: World) => Item> = {
  campaign: (world) => aboutCampaign(world, 101, '{0} is open: take part!'),
  official: (world) =>
    aboutCampaign(world, 102, 'Quelvor has opened {0} for you', { is_quelvor: true, user_name: 'Quelvor' }),
  winner: (world) => {
    const { id, name, picture, level } = person(world, 16)
    return aboutCampaign(world, 104, `${name} has won {0}`, { user: { id, picture, level } })
  },
  hidden: (world) => aboutCampaign(world, 105, '{0} has closed its doors', { show_link_detail_campaign: false }),

  follow: (world) => fromPerson(world, 15, '{0} follows you'),
  followRequest: (world) => fromPerson(world, 18, '{0} wants to follow you'),
  friends: (world) => {
    const [first, second] = [person(world, 21), person(world, 22)]
    return {
      ...nothing,
      category_id: 2,
      message: `${first.name} and ${second.name} have come with your code`,
      extra_data: [first, second].map(({ id, name }) => ({ id, name })),
    }
  },
  like: (world) => aboutPhoto(world, 12, '{0} likes your photo in {1}'),
  videoLike: (world) => aboutPhoto(world, 13, '{0} likes your video in {1}', {}, false),
  comment: (world) => {
    const { id } = ownPhoto(world)
    // Far from the newest ones.
    const comment = world.comments.filter(isAbout({ kind: 'photo', id }))[20]
    return aboutPhoto(world, comment?.userId ?? 14, '{0} has commented your photo in {1}', {
      section: 'photo_comments_detail',
      sectionExtraData: { commentId: comment?.id },
    })
  },
  top10: (world) => ({
    ...aboutPhoto(world, 1, 'Your photo in {1} is among the ten best', { data: { badgeImg: 'top_10' } }),
    from: undefined,
  }),

  week: lastWeek,
  month: () => communication('<p>A month of photos: look back at it</p>', { section: 'performances_month' }),
  score: () => communication('<p>Your Social Power has grown</p>', { section: 'user_social_score' }),
  rankings: () => communication('<p>New rankings are out</p>', { section: 'ranking_section' }),
  ranking: () =>
    communication('<p>You are the <b>7th</b> of the week on Instagram</p>', {
      section: 'ranking_section',
      sectionExtraData: { time: 'weekly', typology: 'instagram' },
    }),
  waitingPosts: (world) => {
    const { id: campaignId, title, picture: campaignImage } = world.campaign(103) ?? aCampaign()
    return communication(`<p>New posts wait for you in <b>${title}</b></p>`, {
      section: 'posts_list_waiting',
      sectionExtraData: { campaignId, title, campaignImage, isReported: false },
    })
  },
  post: (world) => {
    const { id: campaignId, title, picture: campaignImage } = world.campaign(101) ?? aCampaign()
    const comment = world.comments.filter(isAbout({ kind: 'post', id: 1 }))[20]
    return communication(`<p>Somebody has answered your post in <b>${title}</b></p>`, {
      section: 'post_detail',
      sectionExtraData: { campaignId, postId: 1, commentId: comment?.id, campaignImage },
    })
  },
  ban: () =>
    communication(
      '<p>A photo of yours broke <a href="https://example.com/rules">the rules</a>: no votes for a day</p>',
      {
        section: 'ban_report',
      },
    ),
  report: () =>
    communication('<p>You were right: the photo that you reported is gone. Thank you!</p>', {
      section: 'ban_report',
      sectionExtraData: { photoUrlReport: pictureOf('rocket').small, isCorrectReport: true },
    }),
  link: () => withLinks('<p>How to catch the last light: five tips from the community</p>', page),
  userLink: (world) => withLinks('<p>Photographer of the month: an interview</p>', userLink(world, 17)),
  campaignLink: (world) => withLinks('<p>A new brand is here. Be the first!</p>', campaignLink(world, 106)),
  republish: (world) => {
    const { id: photo_id, pictureSmall: preview } = ownPhoto(world)
    const link = { type: 'republishing_photo', photo_id, preview }
    return withLinks('<p>Your post is gone from Instagram: publish it again to keep your credits</p>', link)
  },
  links: (world) =>
    withLinks(
      '<p>What a week! <b>Three thousand photos</b>, two winners, and a campaign that you must not miss</p>',
      userLink(world, 11),
      userLink(world, 19),
      campaignLink(world, 107),
      page,
    ),
  old: () => ({
    ...nothing,
    category_id: 0,
    message: 'News [today]: read [our blog|https://example.com/blog] or ask [mira.hollis|11|user]',
  }),
}
