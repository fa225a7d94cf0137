import { Api, type ApiParams } from '@/api/Api'
import { idOf, isTrue, partOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { requireSuccess } from '@/api/requireSuccess'
import { networkOf } from '../social/networks'

export interface UsernameSuggestion {
  /** The name. */
  title: string
  picture?: string
}

export interface SocialProfile {
  username: string
  picture?: string
}

const profile = { username: textOrEmpty, picture: textOf }

/** What the service says of a published video. */
export interface VerifiedVideo {
  /** A picture of the accepted video. */
  preview_url?: string
  text?: string
  photo_id?: number
  message_in_approval?: string
  has_to_show_notification?: boolean
}

/** The user's account at TikTok: found, linked, and proved by a video. */
export const TiktokAccountService = {
  /** The names that might be meant. */
  async searchingTiktokUsername(text: string) {
    // They come beside the reply's `data`.
    const { list } = recordOf<{ list?: unknown }>(await Api.get('/api/users/searchingTiktokUsername', { text }))
    return recordsOf<UsernameSuggestion>(list, { title: textOrEmpty, picture: textOf })
  },

  /** Answers the account as it is linked now, when the service tells. */
  async confirmConnectionTiktok(nickName: string) {
    const { data } = await Api.post('/api/users/tikTokProfile', { nickName })
    return networkOf(data)
  },

  /** Nothing when the service names no account. */
  async getTiktokProfile(nickName: string) {
    const { data } = await Api.get('/api/users/tikTokProfile', { nickName })
    const { socialAccount } = recordOf<{ socialAccount?: SocialProfile }>(data, { socialAccount: partOf(profile) })
    return socialAccount?.username ? socialAccount : undefined
  },

  /** `isPost`: the video is also an entry to a campaign. */
  async verifyTiktokVideo(params: ApiParams, isPost = false) {
    const reply = await requireSuccess(
      isPost ? Api.post('api/v5/postPhoto', params) : Api.get('/api/users/tikTokProfile/verifying', params),
    )
    const data = recordOf<VerifiedVideo>(reply.data, {
      preview_url: textOf,
      text: textOf,
      photo_id: idOf,
      message_in_approval: textOf,
      has_to_show_notification: isTrue,
    })
    return { ...reply, data }
  },
}
