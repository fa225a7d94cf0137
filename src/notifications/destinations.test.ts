import { Api } from '@/api/Api'
import { idOf, numberOf } from '@/api/read'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { store } from '@/store/store'
import '@testing/network'
import { recordScenes } from '@testing/scenes'
import { openBanner, openNotification } from './destinations'
import { readDetail } from './readMessage'

const scenes = recordScenes()

beforeEach(() => {
  Api.API_TOKEN = 'token'
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
})

const explore = ['push', 'campaignsList']
/** The notification centre, with the tab that it shows. */
const centre = (tab: number) => ['push', 'chat', tab]
const detailOf = (campaign: number) => ['push', 'campaignDetails', { id: campaign }]
const gallery = (kind: 'photo' | 'video', photoId: number) => [
  'push',
  `${kind}Gallery`,
  { photoId, title: `My ${kind}s` },
]
const workflow = ['push', 'workflowPhoto', { photo: { id: 7 }, campaign: { id: 3 }, random: expect.any(Number) }]
const results = ['push', 'campaignApproved', { photo_id: 7 }]
const comments = ['push', 'photoCommentsDetail', { focusInput: false, photoId: 7, campaignId: 3, commentId: 9 }]

function opened() {
  expect(scenes.calls.length).toBeLessThan(2)
  const [scene] = scenes.calls
  return scene?.[1] === 'chat' ? [...scene, store.getState().chat.index] : scene
}

const place = { photoId: '7', campaignId: 3, commentId: 9, isPhoto: true }
const popup = (photo: object, campaign: object = { id: 3 }) => ({ data: { popup: { photo, campaign } } })
const about = (campaign: object) => ({ data: { popup: { campaign } } })

describe('a tap on a system notification', () => {
  const follower = (extra_data: object) => ({ room_params: { category: 2, extra_data } })

  test.each<[about: string, type: string | undefined, detail: unknown, scene: unknown[] | undefined]>([
    ['an approved entry', '1', { pushNotification: popup({ id: 7, isApproved: true, approved: 0 }) }, results],
    ['an entry under way', '1', { pushNotification: popup({ id: '7', isApproved: '0', approved: 1 }) }, workflow],
    ['an entry that has no id', '1', { pushNotification: popup({ id: 'x' }) }, undefined],
    ['a campaign', '1', { pushNotification: about({ id: 3 }) }, detailOf(3)],
    ['a hidden campaign', '9', { pushNotification: about({ id: 3 }), isHidden: true }, explore],
    ['a campaign that isn’t hidden', '9', { pushNotification: about({ id: 3 }), isHidden: '0' }, detailOf(3)],
    ['news', '0', undefined, explore],
    ['a campaign without a banner', '1', {}, detailOf(5)],
    ['a hidden campaign without a banner', '1', { isHidden: true }, explore],
    ['something unreadable', '1', 'no JSON', detailOf(5)],
    ['the profile', '5', undefined, ['push', 'userProfile']],
    ['a communication', '8', { room_params: { category: 0 } }, centre(0)],
    ['a communication without a category', '8', {}, undefined],
    ['a comment', '9', follower({ section: 'photo_comments_detail', photo_id: 7, sectionExtraData: place }), comments],
    ['a like', '9', follower({ photo_id: '7' }), gallery('photo', 7)],
    ['a video’s like', '9', follower({ photo_id: 7, sectionExtraData: { isPhoto: '0' } }), gallery('video', 7)],
    ['a follower', '9', follower({ is_public_profile: true, follower_id: 12 }), ['push', 'otherProfile', { id: 12 }]],
    ['the user’s own action', '9', follower({ is_public_profile: true, follower_id: 1 }), ['push', 'userProfile']],
    ['a private follower', '9', follower({ follower_id: 12 }), centre(2)],
    ['a follower who isn’t named', '9', undefined, centre(2)],
    ['nothing that is known', '3', {}, undefined],
    ['nothing at all', undefined, undefined, undefined],
  ])('about %s leads to its place', (_about, type, detail, scene) => {
    const data = typeof detail === 'string' ? detail : JSON.stringify(detail)
    openNotification(numberOf(type), idOf('5'), readDetail({ data }))
    expect(opened()).toEqual(scene)
  })
})

test.each<[about: string, type: number, detail: object]>([
  ['an entry under way', 1, { pushNotification: popup({ id: 7 }) }],
  ['an approved entry', 1, { pushNotification: popup({ id: 7, isApproved: true }) }],
  ['a communication', 8, { room_params: { category: 0 } }],
])('a guest’s tap on an old notification about %s asks to sign in', async (_about, type, detail) => {
  Api.API_TOKEN = null
  openNotification(type, undefined, readDetail({ data: JSON.stringify(detail) }))
  await scenes.until('push')
  expect(opened()?.[1]).toBe('modalauthentication')
})

describe('a tap on the banner', () => {
  const follower = { follower: { id: 12, name: 'ada' } }

  test.each<[template: string | undefined, data: object, extra: object, scene: unknown[] | undefined]>([
    ['campaign', popup({ id: 7, approved: -2, isApproved: false }).data, {}, results],
    ['campaign', popup({ id: 7, approved: 0, isApproved: true }).data, {}, workflow],
    ['campaign', about({ id: 3 }).data, {}, detailOf(3)],
    ['campaign', {}, {}, undefined],
    ['follower', follower, { photo_id: 7, section: 'photo_comments_detail', sectionExtraData: place }, comments],
    ['follower', follower, { photo_id: 7, sectionExtraData: { isPhoto: false } }, gallery('video', 7)],
    ['follower', follower, { section: 'photo_comments_detail', sectionExtraData: place }, centre(2)],
    ['follower', follower, { is_public_profile: true }, ['push', 'otherProfile', { id: 12 }]],
    ['communication_text', {}, {}, centre(0)],
    ['communication_monolink', {}, {}, centre(0)],
    ['communication_multilink', {}, {}, undefined],
    [undefined, {}, {}, undefined],
  ])('of the kind %s, about %j with %j, leads to its place', (template, data, extra_data, scene) => {
    const detail = { pushNotification: { template, data }, room_params: { extra_data } }
    const read = readDetail({ data: JSON.stringify(detail) })
    openBanner({ ...read?.pushNotification, extra_data: read?.room_params?.extra_data })
    expect(opened()).toEqual(scene)
  })
})
