import { Api, type ApiParams } from '@/api/Api'
import { idOf, recordOf, textOf } from '@/api/read'
import type { SocialAccountRecord } from '../records'

export interface UsernameSuggestion {
  title: string
  picture: string
}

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
  /** The reply lists them beside its `data`. */
  searchingTiktokUsername: (text: string) =>
    Api.get('/api/users/searchingTiktokUsername', { text }) as Promise<{ list?: UsernameSuggestion[] }>,

  /** Answers the account as it is linked now. */
  confirmConnectionTiktok: (nickName: string) =>
    Api.post<SocialAccountRecord | undefined>('/api/users/tikTokProfile', { nickName }),

  getTiktokProfile: (nickName: string) =>
    Api.get<{ socialAccount?: { username: string; picture: string } }>('/api/users/tikTokProfile', { nickName }),

  /** `isPost`: the video is also an entry to a campaign. */
  async verifyTiktokVideo(params: ApiParams, isPost = false) {
    const reply = await (isPost
      ? Api.post('api/v5/postPhoto', params)
      : Api.get('/api/users/tikTokProfile/verifying', params))
    const data = recordOf<VerifiedVideo>(reply.data, {
      preview_url: textOf,
      text: textOf,
      photo_id: idOf,
      message_in_approval: textOf,
      has_to_show_notification: Boolean,
    })
    return { ...reply, data }
  },
}
