import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'

/** Instagram's limit. */
const MAX_HASHTAGS = 30

/** The message about what the user must change in the caption before sending it; null if nothing. */
export function captionProblem(caption: string, campaign: CampaignRecord): string | null {
  const { hashtags = [], is_facebook, is_instagram, is_survey } = campaign
  const words = caption.toLowerCase().split(/\s+/)
  const isComplete = hashtags.every((hashtag) => words.includes(hashtag.toLowerCase()))
  const hasTooMany = caption.split('#').length - 1 > MAX_HASHTAGS
  if (!isComplete) {
    const missing = hashtags.length > 1 ? Strings.message_no_hashtags_on_publish : Strings.message_no_hashtag_on_publish
    const problem = Strings.formatString(missing, hashtags.join(' '))
    return hasTooMany ? `${problem} ${Strings.message_too_many_hashtag}` : problem
  }
  if (hasTooMany) return Strings.message_too_many_hashtag
  const needsCaption = !hashtags.length && (is_facebook || is_instagram || is_survey)
  return needsCaption && !caption ? Strings.label_insert_message : null
}
