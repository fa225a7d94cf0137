import type { SocialAccountRecord } from '../../src/settings/records.ts'
import type { VerifiedVideo } from '../../src/settings/tiktok/TiktokAccountService.ts'
import { aPhoto, type WorldCampaign } from '../builders.ts'
import { known, refuse, reply, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { avatar, item, pictureOf } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { dateTimeText } from '../world/times.ts'

// Stands in for the other network: everybody has an account there, named as here, and every link that says so is a video.
const names = ['demo.films', 'drum.your.day', 'one.cut', 'street.beats', 'tiny.wings']

const profileOf = (username: string) => ({ username, picture: avatar('bird') })

const linkedAccount = (username: string): SocialAccountRecord => ({
  socialName: 'TikTok',
  socialLogo: item('headphones'),
  isLinked: false,
  isPending: true,
  username,
  hashtagToVerify: '#quelvor4821',
  deepLinkURL: 'tiktok://',
})

/** Refuses a link that leads to no video; one with "private" in it is never found. */
function requireVideo(url = '') {
  if (!/^https?:\/\/([\w-]+\.)*tiktok\.com\/./.test(url))
    throw refuse(400, { message: 'This is no link to a TikTok video.', data: ['wrong_link'] })
  if (url.includes('private')) throw refuse(400, { message: 'We can’t find this video.', data: ['video_not_found'] })
}

route('GET', '/api/users/searchingTiktokUsername', ({ query }) => {
  const text = (query.text ?? '').toLowerCase()
  const list = names.filter((name) => text && name.includes(text)).map((title) => ({ title, picture: avatar('bird') }))
  return reply(200, { success: true, list })
})

route<{ socialAccount: ReturnType<typeof profileOf> }>('GET', '/api/users/tikTokProfile', ({ query }) => {
  const name = names.find((other) => other === (query.nickName ?? '').toLowerCase())
  if (!name) throw refuse(404, { message: 'Nobody has this name on TikTok.' })
  return { socialAccount: profileOf(name) }
})

route<SocialAccountRecord>('POST', '/api/users/tikTokProfile', (request) => {
  signedIn(request)
  return linkedAccount(known(request.query.nickName, 'name'))
})

route<VerifiedVideo>('GET', '/api/users/tikTokProfile/verifying', (request) => {
  signedIn(request)
  requireVideo(request.query.url)
  return { preview_url: pictureOf('drum').medium, text: 'Me, in five seconds' }
})

/** A published video that takes part in a campaign. */
export function linkedVideo({ query, world }: ServiceRequest, account: Account, campaign: WorldCampaign) {
  requireVideo(query.url)
  const preview = pictureOf('drum').medium
  const photo = aPhoto({
    userId: account.id,
    campaignId: campaign.id,
    creatorCampaignId: campaign.owner.id,
    tags: campaign.tags,
    pictureSmall: preview,
    pictureMedium: preview,
    approvalDate: dateTimeText(new Date()),
    approvalStatus: 0, // until the votes begin it can be taken back
  })
  world.photos.unshift(photo)
  return {
    result: 2,
    photo_id: photo.id,
    preview_url: preview,
    text: `My entry to ${campaign.title}`,
    message_in_approval: `Your video takes part in "${campaign.title}".`,
    has_to_show_notification: true,
  }
}
