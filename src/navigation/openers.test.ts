import { recordScenes } from '@testing/scenes'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { PhotoItemRecord } from '@/photos/records'
import { device } from '@/platform/device'
import { links } from '@/platform/links'
import { followLink, goToOtherProfile, goToSinglePhoto, openUrl, showGallery } from './openers'

const scenes = recordScenes()
const openOutside = jest.spyOn(links, 'open')

test.each([
  ['ios', 10, 'https://x.example', false, true],
  ['ios', 17, 'https://x.example', false, false],
  ['ios', 17, 'http://x.example', false, true],
  ['android', 23, 'https://x.example', false, true],
  ['android', 24, 'http://x.example', false, false],
  ['android', 34, 'https://x.example?quelvor_external_link', false, true],
  ['android', 34, 'https://x.example', true, true],
  ['android', 34, 'javascript:alert(1)', false, true],
] as const)('on %s %i %s (external: %s) opens outside: %s', async (os, apiLevel, url, external, isOutside) => {
  const replaced = [jest.replaceProperty(device, 'os', os), jest.replaceProperty(device, 'apiLevel', apiLevel)]
  openOutside.mockClear().mockRejectedValue(new Error('no browser'))
  openUrl(url, 'Title', external)
  for (const property of replaced) property.restore()
  await Promise.resolve()
  await Promise.resolve()
  expect(openOutside).toHaveBeenCalledTimes(isOutside ? 1 : 0)
  const inside = ['push', 'customWebView', { url, title: 'Title' }]
  expect(scenes.calls).toEqual([isOutside ? ['push', 'message', expect.anything()] : inside])
})

test.each([
  ['https://x.example/tournament/42', '_blank', ['push', 'tournament', { id: '42' }]],
  [
    'https://x.example/a',
    undefined,
    ['push', 'customWebView', expect.objectContaining({ title: 'https://x.example/a' })],
  ],
  ['https://x.example/tournament/', undefined, ['push', 'customWebView', expect.anything()]],
  ['https://x.example/a', '_blank', 'outside'],
  ['https://x.example/a.pdf', undefined, 'outside'],
  ['mailto:a@x.example', undefined, 'outside'],
  ['javascript:alert(1)', '_blank', null],
  ['tel:1', '_blank', null],
])('a link to %s in a text (target: %s)', (href, target, result) => {
  openOutside.mockClear().mockResolvedValue()
  followLink(href, target)
  expect(openOutside.mock.calls).toEqual(result === 'outside' ? [[href]] : [])
  expect(scenes.calls).toEqual(Array.isArray(result) ? [result] : [])
})

test('profiles, photos and galleries open in their scenes', () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  goToOtherProfile(1)
  goToOtherProfile(2)
  goToSinglePhoto(5, null, false)
  const photos = [{ photo: { id: 5 } } as PhotoItemRecord]
  const list = { title: 'T', selectedIndex: 3, photos }
  showGallery(list)
  showGallery(list, 'photo', true)
  showGallery(list, 'video', true)
  expect(scenes.calls).toEqual([
    ['push', 'userProfile'],
    ['push', 'otherProfile', { id: 2 }],
    ['push', 'videoGallery', { photoId: 5, title: 'My videos' }],
    ['push', 'photoGallery', expect.not.objectContaining({ id: expect.anything() })],
    ['push', 'paginatedPhotoGallery', expect.objectContaining({ selectedIndex: 3, photos, id: expect.any(Number) })],
    ['push', 'videoGallery', expect.objectContaining({ id: expect.any(Number) })],
  ])
})
