import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { isTrue, numberOf, numberOrZero, recordOf, textOrEmpty } from '@/api/read'
import { FB } from '@/core/AppConstants'
import type { RepublishCheckRecord } from './records'
import type { Network } from './sharing'

/** Taking part in a campaign, and what the user does with an entry. Where it stands is `PhotoPopupService`'s to tell. */
export const EntriesService = {
  /** Answers a `ParticipationCheck`, and so does its refusal. */
  canUserParticipate: (campaignId: number) => Api.get(`api/campaigns/${pathSegment(campaignId)}/canUserParticipate`),
  /** The address of a survey, made for this user. */
  async requestSurveyUrl(params: { campaign_id: number; title: string }) {
    const { data } = await Api.get<{ url?: string } | null>('api/v5/redirectToTypeForm', params)
    return data?.url
  },

  /** Takes the entry off its way. Answers whether it has gone. */
  async delete(photo_id: number | undefined) {
    const { data } = await Api.post('/api/v5/removePhotoWaiting', { photo_id })
    const result = numberOf(recordOf<{ result?: unknown }>(data).result)
    return !!result && result !== -1
  },
  /** Fails when the user may not publish there. */
  canShareOn: (network: Network) => Api.get(network === FB ? 'api/users/canShareOn/fb' : 'api/users/canShareOn/ig'),
  /** Tells that the entry has been published, and is to be looked for. */
  setInVerification: (photo_id: number) => Api.get('/api/v5/setPhotoInVerification', { photo_id }),
  /** Whether an entry whose post was deleted may be published again, and how. */
  async checkRepublishing(photo_id: number | undefined) {
    const { data } = await Api.get('api/v5/checkIfRepublishingIsPossible', { photo_id })
    return recordOf<RepublishCheckRecord>(data, {
      photo_id: numberOrZero,
      photo_url: textOrEmpty,
      campaign_hashtag: textOrEmpty,
      social_name: textOrEmpty,
      notification_type: numberOrZero,
    })
  },
  /** Answers whether the user is to hear now when the campaign has places again. */
  async toggleNotify(campaign_id: number) {
    const { data } = await Api.get('api/v5/setNotifyCampaign', { campaign_id })
    return isTrue(recordOf<{ notify?: unknown }>(data).notify)
  },
}
