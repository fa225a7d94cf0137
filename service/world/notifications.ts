import type { ChatMessage } from '../../src/notifications/records.ts'
import { lastWeek, messages, newFollower, newRequest, opening } from './messages.ts'
import { inHours } from './times.ts'
import { listedCampaigns } from './views.ts'
import type { World } from './world.ts'

export interface Notification extends ChatMessage {
  accountId: number
  unread: boolean
}

/**
 * The demo account's notifications, newest first: one of each kind, then more, so that each category has some pages.
 */
export function demoNotifications(world: World): Notification[] {
  const ofEachKind = [...Object.values(messages).map((build) => build(world)), newRequest(world, 27)]
  const more = listedCampaigns(world, null)
    .filter(({ status, availableAt }) => status === 'active' && (availableAt ?? '') < inHours(0))
    .slice(0, 20)
    .flatMap(({ id }, index) => [opening(world, id), newFollower(world, 28 + index), lastWeek()])
  // Takes one notification of each category in turn.
  const turns: Record<number, number> = {}
  const mixed = ofEachKind
    .map((item) => {
      const turn = (turns[item.category_id] ?? 0) + 1
      turns[item.category_id] = turn
      return { item, turn }
    })
    .sort((a, b) => a.turn - b.turn)
    .map(({ item }) => item)
  return [...mixed, ...more].map((item, index) => ({
    accountId: 1,
    unread: index < 3,
    date: inHours(-1 - index * 5),
    ...item,
  }))
}
