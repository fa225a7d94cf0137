import { Api } from '@/api/Api'
import {
  flagOf,
  numberOf,
  numberOrZero,
  recordOf,
  recordsOf,
  textOf,
  textOrEmpty,
  textsOf,
  withFlags,
} from '@/api/read'
import { requireData } from '@/api/requireData'
import type {
  PhotoResultRecord,
  SocialBonusRecord,
  WorkflowCampaignRecord,
  WorkflowPhotoRecord,
  WorkflowPopupRecord,
} from './records'

const photoOf = (value: unknown) =>
  recordOf<WorkflowPhotoRecord>(value, {
    url: textOf,
    message: textOf,
    publishFacebook: flagOf,
    endPublicationDate: textOf,
    privacyError: flagOf,
    not_in_time: flagOf,
    no_more_quote: flagOf,
    whyRefusal: textOf,
    campaign_state: textOf,
    social: textOf,
  })

const campaignOf = (value: unknown) =>
  withFlags(
    recordOf<WorkflowCampaignRecord>(value, {
      title: textOrEmpty,
      status: numberOf,
      notify: flagOf,
      waitingTime: flagOf,
      hours_start: numberOf,
      hours_end: numberOf,
      publicationTimeEndAt: textOf,
      social: (social) => recordOf(social, { socialLogo: textOf }),
    }),
  )

function popupOf(value: unknown) {
  const popup = recordOf<WorkflowPopupRecord>(value, { photo: photoOf, campaign: campaignOf })
  if (!popup.photo.id) throw 'The answer contains no entry'
  return popup
}

const resultOf = (value: unknown) =>
  recordOf<PhotoResultRecord>(value, {
    url: textOf,
    campaignName: textOrEmpty,
    quality: (quality) => (numberOf(quality) === undefined ? null : String(quality)),
    variateQuality: numberOrZero,
    vote: numberOrZero,
    credits: numberOrZero,
    variateCredits: numberOrZero,
    likes: numberOrZero,
    challengePoints: numberOrZero,
    position: (position) => numberOf(position) ?? null,
    totalParticipantsChallenge: numberOrZero,
    badges: (badges) =>
      recordsOf<PhotoResultRecord['badges'][number]>(badges, {
        picture: textOrEmpty,
        extra_data: (data) => recordOf(data, { title: textOf }),
      }),
    user_level: numberOrZero,
    campaign_month_count: numberOrZero,
    campaign_to_next_level_count: numberOrZero,
    extra_data: (data) =>
      recordOf<PhotoResultRecord['extra_data']>(data, {
        improvements: (improvements) => (improvements ? recordOf(improvements, { data: textsOf }) : undefined),
        data: (data) =>
          recordOf(data, {
            popup: (popup: unknown) =>
              recordOf(popup, { photo: (photo: unknown) => recordOf(photo, { why_approval: textOf }) }),
          }),
      }),
    challengeSocialScoreInfo: (bonus) =>
      bonus
        ? recordOf<SocialBonusRecord>(bonus, {
            socialType: textOrEmpty,
            imageSocialUrl: textOrEmpty,
            publicationTimeEndAt: textOrEmpty,
          })
        : undefined,
  })

/** Loads the status and the results of one of the user's entries. */
export const PhotoPopupService = {
  async getPopupInfo(params: { photo_id: number; campaign_id: number }) {
    const reply = await Api.get<{ popup?: unknown }>('/api/v5/getPopupInfo', params)
    return popupOf(recordOf<{ popup?: unknown }>(reply.data).popup)
  },

  async getApprovedCampaign(photoId: number) {
    if (!photoId) throw 'The entry has no id'
    const { data } = await requireData(Api.get('/api/v5/getPopupPhotoApproved', { photoId }))
    if (!Object.keys(recordOf(data)).length) throw 'The answer contains no entry'
    return withFlags(resultOf(data))
  },
}
