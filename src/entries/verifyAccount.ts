import type { ReactElement } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { TK } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { tikTokRules } from './tikTokRules'

/** The social account, or the campaign's network, that the user verifies with a published video. */
export type SocialToVerify = {
  /** "TikTok", "Instagram" or "Facebook" */
  socialName?: string
  socialLogo?: string
  hashtagToVerify?: string
  deepLinkURL?: string
}

export type VerifySocialParams = SocialToVerify & {
  title: string
  /** The fields from here to `rules` are null for all networks except TikTok. */
  mainTitle: string | null
  subtitle: string | null
  subtitleSecondStep: string | null
  subtitleSecondStepPlaceholder: string | null
  successMessage: string | null
  hashtagInstruction: string | null
  rules: ReactElement[] | null
  campaign: CampaignRecord | null
}

/** Opens the verification of a social account, or of a video made for the campaign. */
export function goToVerifyAccount(social: SocialToVerify, campaign: CampaignRecord | null = null) {
  const { socialName = '', socialLogo, hashtagToVerify, deepLinkURL } = social
  const onTikTok = <T>(value: T) => (socialName === TK ? value : null)
  const params: VerifySocialParams = {
    title: campaign
      ? Strings.label_search_video
      : Strings.formatString(Strings.title_verify_account_social, socialName),
    mainTitle: onTikTok(campaign ? Strings.label_should_publish_on_tiktok : Strings.label_have_to_verify_you),
    subtitle: campaign ? null : onTikTok(Strings.label_verify_tiktok_account_subtitle),
    subtitleSecondStep: onTikTok(Strings.label_verify_tiktok_account_subtitle_second_step),
    subtitleSecondStepPlaceholder: onTikTok(Strings.label_verify_tiktok_account_subtitle_second_step_placeholder),
    successMessage: onTikTok(
      campaign
        ? Strings.label_should_publish_on_tiktok_success
        : Strings.label_verify_tiktok_account_third_step_success,
    ),
    hashtagInstruction: onTikTok(Strings.label_verify_tiktok_account_hashtag_instruction),
    rules: onTikTok(tikTokRules()),
    socialName,
    socialLogo,
    hashtagToVerify,
    deepLinkURL,
    campaign,
  }
  Router.push('verifySocial', params)
}
