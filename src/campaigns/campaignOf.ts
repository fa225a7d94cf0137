import {
  countOf,
  flagOf,
  isTrue,
  numberOf,
  numberOrZero,
  partOf,
  recordOf,
  recordsOf,
  textOf,
  textOrEmpty,
  textsOf,
  withFlags,
} from '@/api/read'
import type {
  CampaignOwnerRecord,
  CampaignRecord,
  CampaignUpgrade,
  LastPhotoInfo,
  RuleRecord,
  SocialInfoBox,
  StoryRecord,
  TypologyRecord,
  UserUpgrade,
} from './records'

const ownerFields = {
  id: numberOrZero,
  name: textOrEmpty,
  picture: textOrEmpty,
  level: numberOrZero,
  quality: numberOf,
}

/** Readers for the fields of a `SocialInfoBox`. */
export const boxFields = {
  socialName: textOrEmpty,
  bannerIconName: textOrEmpty,
  bannerTitle: textOrEmpty,
  bannerMessage: textOrEmpty,
  bannerLink: textOrEmpty,
  bannerColors: textsOf,
}

const campaignFields = {
  id: numberOrZero,
  title: textOrEmpty,
  description: textOf,
  detailTitle: textOf,
  detailSubtitle: textOf,
  detailPicture: textOf,
  picture: textOf,
  draft_updated_at: textOf,
  link: textOf,
  availableAt: textOf,
  participationEndAt: textOf,
  enableRankingAt: textOf,
  endAt: textOf,
  challengeType: (value: unknown) => textOf(value) as CampaignRecord['challengeType'],
  mediaType: (value: unknown) => (value === 'video' ? value : 'photo'),
  highQuality: flagOf,
  salable: flagOf,
  credits: numberOf,
  likesCount: countOf,
  votesCount: countOf,
  completionPercentage: numberOf,
  countNewPosts: numberOf,
  tags: (value: unknown) => recordsOf<{ label: string }>(value, { label: textOrEmpty }),
  hashtags: (value: unknown) => (typeof value === 'string' ? value.split(',') : textsOf(value)),
  stories: (value: unknown) => recordsOf<StoryRecord>(value, { url: textOrEmpty, isVideo: isTrue }),
  rules: (value: unknown) => recordsOf<RuleRecord>(value, { text: textOrEmpty, isPositive: isTrue }),
  extra_data: partOf<{ tags: string[] }>({ tags: textsOf }),
  typology: (value: unknown) => recordOf<TypologyRecord>(value, { name: textOf, colors: textsOf, icon: textOrEmpty }),
  upgrades: (value: unknown) => recordsOf<CampaignUpgrade>(value),
  userUpgrades: (value: unknown) => recordsOf<UserUpgrade>(value),
  owner: ownerOf,
  lastPhotoInfo: (value: unknown) =>
    value ? recordOf<LastPhotoInfo>(value, { thumbnail: textOrEmpty, approvedByModerator: isTrue }) : null,
  graphicControls: (value: unknown) =>
    withFlags(
      recordOf<NonNullable<CampaignRecord['graphicControls']>>(value, {
        socialInfoBoxes: (boxes) => recordsOf<SocialInfoBox>(boxes, boxFields),
      }),
    ),
} as const

/** Reads a campaign's owner. Undefined without an id. */
export function ownerOf(value: unknown): CampaignOwnerRecord | undefined {
  const owner = withFlags(recordOf<CampaignOwnerRecord>(value, ownerFields))
  return owner.id ? owner : undefined
}

/** Reads a campaign so that it can be rendered: fields of a wrong type count as missing. Undefined without an id. */
export function campaignOf(value: unknown): CampaignRecord | undefined {
  const campaign = withFlags(recordOf<CampaignRecord>(value, campaignFields))
  return campaign.id ? campaign : undefined
}

export const campaignsOf = (value: unknown) =>
  Array.isArray(value) ? value.map(campaignOf).filter((campaign) => campaign !== undefined) : []
