import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type { ChatCategory, ChatMessage, ChatSender } from '../../src/notifications/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, route } from '../routes.ts'
import { signedIn } from '../world/sessions.ts'
import { inLanguage, localized } from '../world/texts.ts'
import { followStatus } from '../world/views.ts'

const categories = [
  localized('Communications', 'Comunicazioni', 'Comunicados'),
  localized('Campaigns', 'Campagne', 'Campañas'),
  localized('Followers', 'Follower', 'Seguidores'),
]

route<{ categories: ChatCategory[] }>('GET', '/api/v5/getCategoryChat', (request) => {
  const { id } = signedIn(request)
  return {
    categories: categories.map((name, category_id) => ({
      category_id,
      name,
      unread_count: request.world.notifications.filter(
        (notification) =>
          notification.accountId === id && notification.category_id === category_id && notification.unread,
      ).length,
    })),
  }
})

/** Marks the notifications of the returned page as read. */
route<PaginatedPage<ChatMessage>>('GET', '/api/v5/getChatV2', (request) => {
  const account = signedIn(request)
  const { category = 'All', search_text = '' } = request.query
  const page = pageOf(
    request.world.notifications.filter(
      ({ accountId, category_id, message }) =>
        accountId === account.id &&
        (category === 'All' || category_id === Number(category)) &&
        inLanguage(message, request.language).toLowerCase().includes(search_text.toLowerCase()),
    ),
    request,
    15,
  )
  for (const notification of page.data) notification.unread = false
  account.unread = request.world.notifications.filter(
    ({ accountId, unread }) => accountId === account.id && unread,
  ).length
  const people = (from: ChatSender) => {
    const person = request.world.account(from.id)
    return person ? { ...from, followingData: followStatus(account, person) } : from
  }
  return {
    ...page,
    data: page.data.map(({ accountId, unread, from, ...message }) => ({
      ...message,
      from: from && message.category_id === 2 ? people(from) : from,
    })),
  }
})

/** The app reports here that a push message with `debug_push_notification` has arrived; `service.requests` keeps it. */
route<Done>('POST', '/api/v5/debugPushNotification', () => ({}))
