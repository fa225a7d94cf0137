import type { ChatMessage } from '../../src/notifications/records.ts'
import type { WorldCampaign } from '../builders.ts'
import { avatar } from './pictures.ts'
import { inHours } from './times.ts'

export interface Notification extends ChatMessage {
  accountId: number
  unread: boolean
}

const official = (message: string, hoursAgo: number): Omit<Notification, 'accountId' | 'unread'> => ({
  category_id: 0,
  message,
  date: inHours(-hoursAgo),
  id_photo: 0,
  id_campaign: 0,
  extra_data: { template: 'communication_text', message: `<p>${message}</p>` },
})

const aboutCampaign = (campaign: WorldCampaign, message: string, hoursAgo: number) => ({
  category_id: 1,
  message,
  date: inHours(-hoursAgo),
  id_photo: 0,
  id_campaign: campaign.id,
  from: { id: campaign.id, title: campaign.title, picture: campaign.picture, show_link_detail_campaign: true },
})

const follow = (id: number, name: string, animal: string, hoursAgo: number) => ({
  category_id: 2,
  message: `${name} follows you`,
  date: inHours(-hoursAgo),
  id_photo: 0,
  id_campaign: 0,
  from: {
    id,
    name,
    picture: avatar(animal),
    user_level: id % 4,
    is_quelvor: false,
    followingData: { following: false, is_waiting: false, blocked: false },
  },
})

/** The demo account's, newest first; the first three are unread. */
export function demoNotifications(campaigns: WorldCampaign[]): Notification[] {
  const news = campaigns
    .slice(0, 18)
    .map((campaign, index) => aboutCampaign(campaign, `${campaign.title} is open: take part!`, 20 + index * 30))
  return [
    follow(15, 'nadia.ferro', 'lion', 1),
    ...news.slice(0, 1),
    official('Six days in a row: you are on fire!', 22),
    follow(22, 'emil.storm', 'eagle', 26),
    ...news.slice(1),
    official('Welcome to Quelvor. Your first photo is the hardest one.', 900),
  ].map((notification, index) => ({ accountId: 1, unread: index < 3, ...notification }))
}
