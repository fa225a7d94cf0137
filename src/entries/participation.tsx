import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isRefused, refusalOf } from '@/api/Api'
import { isTrue, recordOf, textOf } from '@/api/read'
import type { CampaignRecord } from '@/campaigns/records'
import { TK } from '@/core/AppConstants'
import { buildSettings } from '@/core/buildSettings'
import { Strings } from '@/core/Strings'
import { isToldAlready, showError, showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { EntriesService } from './EntriesService'

/** Whether the user may take part in a campaign, and if not, why. */
export type ParticipationCheck = {
  canUserParticipate: boolean
  message?: string
  /** The refusal has a "Settings" button; "go_to_settings" makes it lead there. */
  buttonAction?: string
  /** The service hasn't refused: it may allow it with the next try. */
  isUndecided?: boolean
}

const checkOf = (value: unknown) =>
  recordOf<ParticipationCheck>(value, {
    canUserParticipate: isTrue,
    message: textOf,
    buttonAction: textOf,
  })

/** Never fails: whatever goes wrong is a refusal. */
export async function partecipateCampaign(campaignId: number): Promise<ParticipationCheck> {
  const general = { canUserParticipate: false, message: Strings.message_general_error }
  try {
    const { data } = await EntriesService.canUserParticipate(campaignId)
    return data ? checkOf(data) : { ...general, isUndecided: true }
  } catch (failure) {
    const check = checkOf(refusalOf(failure)?.data)
    if (check.message) return check
    return isRefused(failure) && !isToldAlready(failure) ? general : { ...general, isUndecided: true }
  }
}

/** Asks whether the user may take part, and leads on to what the campaign asks for or tells why not. */
export async function takePart(campaign: CampaignRecord) {
  const opening = Router.currentOpening
  const check = await partecipateCampaign(campaign.id)
  // Who has gone on meanwhile isn't called back. Some refusals open a scene of their own, which tells all.
  if (Router.currentOpening !== opening) return
  if (!check.canUserParticipate)
    showMessage({
      title: Strings.label_sorry,
      message: check.message || Strings.message_general_error,
      showConfirmButton: !!check.buttonAction,
      confirmText: Strings.title_settings,
      onConfirm: () => {
        if (check.buttonAction === 'go_to_settings') Router.push('socialSection')
      },
    })
  else if (campaign.isSurvey) await openLink(campaign)
  else if (campaign.isTiktok) goToVerifyAccount(campaign.social ?? { socialName: TK }, campaign)
  else Router.push('uploadContentCampaign', { campaign })
}

const hostOf = (address = '') => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1]?.toLowerCase()

/** Opens the campaign's outside page; a survey's address comes from the service, made for this user. */
export async function openLink(campaign: CampaignRecord) {
  const { id, title, link } = campaign
  if (!campaign.isSurvey) {
    if (link) openUrl(link)
    return
  }
  const opening = Router.currentOpening
  const url = await EntriesService.requestSurveyUrl({ campaign_id: id, title }).catch(() => null)
  if (Router.currentOpening !== opening) return // the user has gone on
  if (!url) return showError()
  openUrl(hostOf(link) === hostOf(buildSettings.webUrl) ? `${url}&from_app=1` : url, title)
}

/** The social account, or the campaign's network, that a published video is to prove. */
export type SocialToVerify = {
  /** "TikTok", "Instagram" or "Facebook" */
  socialName?: string
  socialLogo?: string
  hashtagToVerify?: string
  deepLinkURL?: string
}

export type VerifySocialParams = SocialToVerify & {
  title: string
  /** From here on null for any network but TikTok. */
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
  const onTikTok = <T,>(value: T) => (socialName === TK ? value : null)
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

const Rule = ({ text, glyph }: { text: string; glyph?: GlyphName }) => (
  <View style={styles.rule}>
    <Text style={styles.text}>{text}</Text>
    {glyph && <Icon name={glyph} size={scale(15)} color={Colors.gray1} style={styles.glyph} />}
  </View>
)

const tikTokRules = () => [
  <Rule key="create" text={Strings.label_verify_tiktok_account_rules1} />,
  <Rule key="publish" text={Strings.label_verify_tiktok_account_rules2} />,
  <View key="copy">
    <Rule text={Strings.label_verify_tiktok_account_rules31} glyph="dots" />
    <Rule text={Strings.label_verify_tiktok_account_rules32} glyph="link" />
  </View>,
  <Rule key="paste" text={Strings.label_verify_tiktok_account_rules4} />,
]

const styles = StyleSheet.create({
  rule: { flexDirection: 'row' },
  text: { ...FontStyle.text_book_13_ls02, color: Colors.gray1, flexShrink: 1 },
  glyph: { marginHorizontal: scale(5), top: scale(1) },
})
