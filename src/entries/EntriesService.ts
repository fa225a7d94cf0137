import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { isTrue, numberOf, numberOrZero, recordOf, textOrEmpty } from '@/api/read'
import { FB } from '@/core/AppConstants'
import type { RepublishCheckRecord } from './records'
import type { Network } from './sharing'

/** Requests to take part in a campaign and to change an entry. `PhotoPopupService` loads an entry's status. */
export const EntriesService = {
  /** Both the answer and a refusal contain a `ParticipationCheck`. */
  canUserParticipate: (campaignId: number) => Api.get(`api/campaigns/${pathSegment(campaignId)}/canUserParticipate`),
  /** The address of a survey. It is personal to the user. */
  async requestSurveyUrl(params: { campaign_id: number; title: string }) {
    const { data } = await Api.get<{ url?: string } | null>('api/v5/redirectToTypeForm', params)
    return data?.url
  },

  /** Deletes a pending entry. Returns whether that worked. */
  async delete(photo_id: number | undefined) {
    const { data } = await Api.post('/api/v5/removePhotoWaiting', { photo_id })
    const result = numberOf(recordOf<{ result?: unknown }>(data).result)
    return !!result && result !== -1
  },
  /** Fails if the user isn't allowed to publish there. */
  canShareOn: (network: Network) => Api.get(network === FB ? 'api/users/canShareOn/fb' : 'api/users/canShareOn/ig'),
  /** Reports that the user has published the entry, so that the service looks for the post. */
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
  /** Returns whether the user will now be notified when the campaign has places again. */
  async toggleNotify(campaign_id: number) {
    const { data } = await Api.get('api/v5/setNotifyCampaign', { campaign_id })
    return isTrue(recordOf<{ notify?: unknown }>(data).notify)
  },
}
