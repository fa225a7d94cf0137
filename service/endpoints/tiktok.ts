import type { SocialAccountRecord } from '../../src/settings/records.ts'
import type { VerifiedVideo } from '../../src/settings/tiktok/TiktokAccountService.ts'
import { refuse, reply, requireFound, route } from '../routes.ts'
import { tiktokRow } from '../world/networks.ts'
import { avatar, pictureOf } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'

// Replaces TikTok. Every user can link any of these accounts, and every address on tiktok.com counts as a video.
const names = ['demo.films', 'drum.your.day', 'one.cut', 'street.beats', 'tiny.wings']

const profileOf = (username: string) => ({ username, picture: avatar('bird') })

/**
 * Refuses links that don't lead to a TikTok video. A link that contains "private" simulates a video that isn't found.
 */
export function requireVideo(url = '') {
  if (!/^https?:\/\/([\w-]+\.)*tiktok\.com\/./.test(url))
    throw refuse(400, {
      message: localized(
        'This is no link to a TikTok video.',
        'Questo non è il link di un video TikTok.',
        'Este enlace no lleva a un vídeo de TikTok.',
      ),
      data: ['wrong_link'],
    })
  if (url.includes('private'))
    throw refuse(400, {
      message: localized('We can’t find this video.', 'Non troviamo questo video.', 'No encontramos este vídeo.'),
      data: ['video_not_found'],
    })
}

route('GET', '/api/users/searchingTiktokUsername', ({ query }) => {
  const text = (query.text ?? '').toLowerCase()
  const list = names.filter((name) => text && name.includes(text)).map((title) => ({ title, picture: avatar('bird') }))
  return reply(200, { success: true, list })
})

route<{ socialAccount: ReturnType<typeof profileOf> }>('GET', '/api/users/tikTokProfile', ({ query }) => {
  const name = names.find((other) => other === (query.nickName ?? '').toLowerCase())
  if (!name)
    throw refuse(404, {
      message: localized(
        'Nobody has this name on TikTok.',
        'Su TikTok nessuno ha questo nome.',
        'Nadie tiene este nombre en TikTok.',
      ),
    })
  return { socialAccount: profileOf(name) }
})

route<SocialAccountRecord>('POST', '/api/users/tikTokProfile', (request) => {
  const account = signedIn(request)
  account.tiktok = { ...profileOf(requireFound(request.query.nickName, 'name')), isPending: true }
  return { ...tiktokRow(account), isLinked: false }
})

route<VerifiedVideo>('GET', '/api/users/tikTokProfile/verifying', (request) => {
  const account = signedIn(request)
  requireVideo(request.query.url)
  if (account.tiktok) account.tiktok.isPending = false
  return { preview_url: pictureOf('drum').medium, text: 'Me, in five seconds' }
})
