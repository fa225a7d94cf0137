import { Api } from '@/api/Api'
import { type PaginatedPage, Paginator } from '@/api/Paginator'
import { pathSegment } from '@/api/pathSegment'
import { numberOf, recordOf, recordsOf, textOf } from '@/api/read'
import { withData } from '@/api/withData'
import { DateUtils } from '@/core/DateUtils'
import type { PhotoItemRecord } from '@/photos/records'
import type { CreatedCampaignsRecord, FollowStatusRecord, SocialLinkRecord, UserProfileRecord } from './records'

const entriesOf = (kind: 'photos' | 'videos') => (requestDate: string | null, userId: number) =>
  new Paginator<PaginatedPage<PhotoItemRecord>>(`/api/users/${pathSegment(userId)}/${kind}`, 0, [
    { requestDate: requestDate ?? DateUtils.formatDateYMDHisUTC(new Date()) },
  ])

/** A user's entries; without a date all pages are as they were when the paginator was built. */
export const ProfilePaginators = {
  buildProfilePhotosPaginator: entriesOf('photos'),
  buildProfileVideosPaginator: entriesOf('videos'),
}

const completionOf = (value: unknown) => {
  const { value: reached, max } = recordOf<{ value?: number; max?: number }>(value, { value: numberOf, max: numberOf })
  return reached !== undefined && max ? { value: reached, max } : undefined
}

export const ProfileService = {
  /** Without an id the signed-in user's own. */
  async requestProfile(id?: number) {
    const { data } = await withData(Api.get('/api/v5/getProfile', { id }))
    return recordOf<UserProfileRecord>(data, {
      fullname: textOf,
      biography: textOf,
      picture_profile: textOf,
      badges: recordsOf,
      socials: (socials) => recordsOf<SocialLinkRecord>(socials, { link: (link) => textOf(link) || null }),
      profile_completion: completionOf,
      sectionNotifications: recordOf,
    })
  },

  requestFollowingStatus: async (id: number) =>
    (await withData(Api.get<FollowStatusRecord>('/api/v5/getFollowingStatus', { id }))).data,

  async requestCreatedCampaigns(user_id: number) {
    const { data } = await withData(Api.get('/api/v5/getUserCreatedCampaigns', { user_id }))
    return recordOf<CreatedCampaignsRecord>(data, { campaigns: recordsOf, drafts: recordsOf })
  },

  deleteDraft: (id: number) => Api.delete(`/api/users/users-campaigns/${pathSegment(id)}`),
}
