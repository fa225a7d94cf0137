import { recordScenes } from '@testing/scenes'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { ChatExtraData, NotificationLink } from '../records'
import { openLink, openSection } from './openCommunication'

const scenes = recordScenes()
beforeEach(() => GlobalState.set({ [GLOBAL_USER_ID]: 1 }))

const forum = { campaignId: 3, title: 'Light' }
const ranking = { typology: 'instagram', time: 'weekly' }

test.each<[section: string | undefined, place: ChatExtraData['sectionExtraData'], scene?: unknown[]]>([
  ['performances_week', undefined, ['push', 'performances', { selectedFilter: 0 }]],
  ['performances_month', undefined, ['push', 'performances', { selectedFilter: 1 }]],
  ['user_social_score', undefined, ['push', 'socialScore', { userId: 1 }]],
  ['ranking_section', undefined, ['jump', 'topRanking']],
  ['ranking_section', ranking, ['jump', 'listRanking', { ...ranking, title: 'Weekly rank' }]],
  [
    'posts_list_waiting',
    forum,
    ['push', 'postsList', { campaignId: 3, title: 'Discussion: Light', selectedFilter: 'WAITING' }],
  ],
  [
    'posts_list_waiting',
    { ...forum, isReported: true },
    ['push', 'postsList', { campaignId: 3, title: 'Discussion: Light', selectedFilter: 'REJECTED' }],
  ],
  ['posts_list_waiting', undefined],
  ['post_detail', { campaignId: 3, postId: 4 }, ['push', 'postDetail', { campaignId: 3, postId: 4 }]],
  ['ban_report', undefined],
  [undefined, undefined],
])('the section %s with %j opens its screen', (section, sectionExtraData, scene = undefined) => {
  openSection({ section, sectionExtraData })
  expect(scenes.calls).toEqual(scene ? [scene] : [])
})

test.each<[link: NotificationLink, scene?: unknown[]]>([
  [
    { type: 'link', ref: 'https://x.example/a', title: 'A' },
    ['push', 'customWebView', { url: 'https://x.example/a', title: 'A' }],
  ],
  [{ type: 'user', ref: '1' }, ['push', 'userProfile']],
  [{ type: 'user', ref: '12' }, ['push', 'otherProfile', { id: 12 }]],
  [{ type: 'campaign', ref: 3 }, ['push', 'campaignDetails', { id: 3 }]],
  [{ type: 'campaign', ref: '3a' }],
  [
    { type: 'republishing_photo', photo_id: 7 },
    ['jump', 'deletedPhotoScan', { link: { type: 'republishing_photo', photo_id: 7 } }],
  ],
  [{ type: 'other', ref: 3 }],
])('the link %j opens its screen', (link, scene = undefined) => {
  openLink(link)
  expect(scenes.calls).toEqual(scene ? [scene] : [])
})
