import { recordOf, textOrEmpty } from '@/api/read'
import { plainText } from '@/components/html/lines'
import type { OptionEntry } from '@/components/overlays/ActionSheetMenu'
import { POSTS_DELETED, POSTS_WAITING } from '@/core/AppConstants'
import { isLoggedInUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showError, showFailure, whileHere } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { switchNotifications } from '@/notifications/switchNotifications'
import { clipboard } from '@/platform/clipboard'
import { checkLoggedUser } from '@/session/session'
import { modalauthentication } from '@/session/signIn'
import { openTopBanner } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { type GlyphName, glyphByName } from '@/theme/Icon'
import { askReason, refreshForumAfter } from '../moderation'
import { PostsService } from '../PostsService'
import type { DiscussionNotificationsRecord, PostRecord } from '../records'

const showBanner = (text: string, glyph: GlyphName) =>
  store.dispatch(openTopBanner(text, 'generic', glyph, Colors.black))

const toggleNotifications = ({ id }: PostRecord) =>
  switchNotifications(
    (value) => PostsService.toggleNotifications(id, value),
    Strings.label_global_discussions_notifications_disable,
  )

async function copy({ message }: PostRecord) {
  try {
    await clipboard.copy(plainText(message))
  } catch {
    return showError(Strings.message_general_error)
  }
  showBanner(Strings.label_post_text_copied, 'copy')
}

const withdraw = ({ id: campaignPostId, campaignId }: PostRecord, refresh: () => void) =>
  refreshForumAfter(PostsService.delete({ campaignId, campaignPostId }), () => {
    refresh()
    showBanner(Strings.label_post_waiting_deleted, 'delete')
  })

const askToDelete = ({ id: campaignPostId, campaignId }: PostRecord, refresh: () => void) =>
  askReason('multiple_delete_post', Strings.label_delete, (rejectionMessage) => {
    const judgement = { moderationStatus: POSTS_DELETED, campaignPostId, campaignId, rejectionMessage } as const
    refreshForumAfter(PostsService.moderate(judgement), refresh)
  })

function entriesOf(post: PostRecord, { buttonText, iconName }: DiscussionNotificationsRecord, refresh: () => void) {
  const isWaiting = post.moderationStatus === POSTS_WAITING
  const isOwn = isLoggedInUser(post.user.id)
  const entry = (name: string, icon: GlyphName | undefined, iconColor: string, callback: () => void): OptionEntry => ({
    type: 1,
    name,
    icon,
    iconColor,
    callback,
  })
  return [
    !isWaiting &&
      !!buttonText &&
      entry(buttonText, glyphByName(iconName), Colors.blue, () => toggleNotifications(post)),
    isOwn && entry(Strings.label_copy_text, 'copy', Colors.blue, () => copy(post)),
    isOwn && isWaiting && entry(Strings.label_delete_post_waiting, 'delete', Colors.red, () => withdraw(post, refresh)),
    !isWaiting &&
      post.isAppModerator &&
      // The menu calls back before it has closed. The next sheet must wait until then.
      entry(Strings.label_delete_post, 'delete', Colors.red, () => setTimeout(() => askToDelete(post, refresh))),
  ].filter((offered) => offered !== false)
}

/** Opens a post's menu. `refresh` reloads the list that contains the post. */
export async function openPostMenu(post: PostRecord, refresh: () => void) {
  if (!checkLoggedUser()) {
    setTimeout(modalauthentication, 100)
    return
  }
  const opening = Router.currentOpening
  const report = whileHere((failure) =>
    showFailure(failure, Strings.message_error_reload, { title: Strings.label_request_error }),
  )
  const reply = await PostsService.notificationsOf(post.id).catch((failure) => void report(failure))
  if (!reply || Router.currentOpening !== opening) return // another scene or the menu itself is already open
  const notifications = recordOf<DiscussionNotificationsRecord>(reply.data, {
    buttonText: textOrEmpty,
    iconName: textOrEmpty,
  })
  const cancel = { type: 1, name: Strings.label_cancel_button_searchbar } as const
  const entries = [...entriesOf(post, notifications, refresh), cancel]
  Router.push('actionsheetmenu', { blocks: entries.map((entry) => [entry]) })
}
