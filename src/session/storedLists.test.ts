import { storage } from '@/platform/storage'
import { addToLastSearches, getLastSearches, shouldShowStories, updateUploadContents } from './storedLists'

const stored = async (key: string) => JSON.parse((await storage.getItem(key)) ?? 'null')

test('the ten last searches are kept, each once, the newest first', async () => {
  // All at the same time.
  await Promise.all([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 9].map((id) => addToLastSearches('search-users', { id })))
  const hints = JSON.parse((await getLastSearches('search-users')) ?? '')
  expect(hints.map(({ id }: { id: number }) => id)).toEqual([9, 11, 10, 8, 7, 6, 5, 4, 3, 2])
})

test('tags without an id are identified by their label', async () => {
  for (const item of [
    { label: 'sea' },
    { id: null, label: 'sun' },
    { id: 5, label: 'sea' },
    { id: null, label: 'sea' },
  ])
    await addToLastSearches('search-tags', item)
  expect(await stored('lastResearch-search-tags')).toEqual([
    { id: null, label: 'sea' },
    { id: 5, label: 'sea' },
    { id: null, label: 'sun' },
  ])
})

test('uploads that end together all leave the queue', async () => {
  // All to one campaign.
  const entryOf = (photo: string) => ({ photo, campaign_id: 1 })
  await Promise.all([
    ...['a.jpg', 'b.jpg', 'c.jpg'].map((photo) => updateUploadContents(entryOf(photo), true)),
    ...['a.jpg', 'c.jpg'].map((photo) => updateUploadContents(entryOf(photo), false)),
  ])
  expect(await stored('uploadContents')).toEqual([entryOf('b.jpg')])
})

test('an unreadable list is replaced by a new one', async () => {
  await storage.setItem('lastResearch-followers', '{oops')
  await addToLastSearches('followers', { id: 1 })
  expect(await stored('lastResearch-followers')).toEqual([{ id: 1 }])
})

test('a campaign’s stories are offered once', () => {
  const stories = [{ url: 'a.jpg', isVideo: false }]
  expect(shouldShowStories({ id: 1, stories })).toBe(true)
  expect(shouldShowStories({ id: 1, stories })).toBe(false)
  expect(shouldShowStories({ id: 2, stories: [] })).toBe(false)
  expect(shouldShowStories({ id: 2, stories })).toBe(false)
})
