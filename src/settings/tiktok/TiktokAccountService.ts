import { Api, type ApiParams } from '@/api/Api'
import { idOf, isTrue, partOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { requireSuccess } from '@/api/requireSuccess'
import { networkOf } from '../social/networks'

export interface UsernameSuggestion {
  /** The username. */
  title: string
  picture?: string
}

export interface SocialProfile {
  username: string
  picture?: string
}

const profile = { username: textOrEmpty, picture: textOf }

/** The service's answer about a published video. */
export interface VerifiedVideo {
  /** A picture of the accepted video. */
  preview_url?: string
  text?: string
  photo_id?: number
  message_in_approval?: string
  has_to_show_notification?: boolean
}

/** Finds and links the user's TikTok account, and verifies it by a video. */
export const TiktokAccountService = {
  /** Returns suggestions for a partly typed name. */
  async searchingTiktokUsername(text: string) {
    // The list is next to the reply's `data`, not inside.
    const { list } = recordOf<{ list?: unknown }>(await Api.get('/api/users/searchingTiktokUsername', { text }))
    return recordsOf<UsernameSuggestion>(list, { title: textOrEmpty, picture: textOf })
  },

  /** Links the account. Returns its new state, if the reply contains it. */
  async confirmConnectionTiktok(nickName: string) {
    const { data } = await Api.post('/api/users/tikTokProfile', { nickName })
    return networkOf(data)
  },

  /** Returns undefined if the service finds no account. */
  async getTiktokProfile(nickName: string) {
    const { data } = await Api.get('/api/users/tikTokProfile', { nickName })
    const { socialAccount } = recordOf<{ socialAccount?: SocialProfile }>(data, { socialAccount: partOf(profile) })
    return socialAccount?.username ? socialAccount : undefined
  },

  /** With `isPost`, the video also becomes an entry in a campaign. */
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
