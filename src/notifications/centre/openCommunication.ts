import { idOf } from '@/api/read'
import { POSTS_REJECTED, POSTS_WAITING } from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { openCampaign, toUser } from '../destinations'
import type { ChatExtraData, NotificationLink } from '../records'

export function openLink(link: NotificationLink) {
  const { type, ref, title, external } = link
  if (type === 'link' && ref) openUrl(String(ref), title, external)
  else if (type === 'user') toUser(idOf(ref))?.()
  else if (type === 'campaign') openCampaign(idOf(ref))
  else if (type === 'republishing_photo') Router.jump('deletedPhotoScan', { link })
}

function openRanking(place: ChatExtraData['sectionExtraData']) {
  if (!place) return Router.jump('topRanking')
  const { time = '', typology = '' } = place
  const title = time === 'weekly' ? Strings.title_ranking_weekly : Strings.title_ranking_daily
  Router.jump('listRanking', { time, typology, title })
}

/** Opens the screen that a communication without links is about. */
export function openSection({ section, sectionExtraData: place }: ChatExtraData) {
  const { campaignId, postId, commentId, title = '', isReported } = place ?? {}
  const userId = GlobalState.get(GLOBAL_USER_ID)
  if (section === 'performances_week') Router.push('performances', { selectedFilter: 0 })
  else if (section === 'performances_month') Router.push('performances', { selectedFilter: 1 })
  else if (section === 'user_social_score' && userId) Router.push('socialScore', { userId })
  else if (section === 'ranking_section') openRanking(place)
  else if (section === 'posts_list_waiting' && campaignId)
    Router.push('postsList', {
      title: Strings.formatString(Strings.title_forum, title),
      campaignId,
      selectedFilter: isReported ? POSTS_REJECTED : POSTS_WAITING,
    })
  else if (section === 'post_detail' && campaignId && postId)
    Router.push('postDetail', { postId, commentId, campaignId })
}
