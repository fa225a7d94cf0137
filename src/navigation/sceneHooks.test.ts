import { outerRef } from '@/core/AppConstants'
import { sceneHooks } from './sceneHooks'

const log: string[] = []
const register = (key: string) =>
  outerRef(key, { _onEnter: () => log.push(`enter ${key}`), _onExit: () => log.push(`exit ${key}`) })

const list = { routeKey: 'a', sceneKey: 'challengesFeed' }
const gallery = (routeKey: string, id: number) => ({ routeKey, sceneKey: 'videoGallery', params: { id } })

/** What the router and the screen do between them. */
function open(scene: typeof list, key: string) {
  const unregister = register(key)
  sceneHooks.mounted(scene.routeKey)
  sceneHooks.show(scene)
  return () => {
    sceneHooks.unmounted(scene.routeKey)
    unregister()
  }
}

test('each scene is left before the next one is entered, also when it is gone at once', () => {
  open(list, 'challengesFeed')
  const closeFirst = open(gallery('b', 12), 'videoGallery-12')
  const closeSecond = open(gallery('c', 13), 'videoGallery-13')
  closeSecond()
  sceneHooks.show(gallery('b', 12))
  sceneHooks.show(null) // the updated terms cover everything
  closeFirst()
  sceneHooks.show(list)
  expect(log).toEqual([
    'enter challengesFeed',
    'exit challengesFeed',
    'enter videoGallery-12',
    'exit videoGallery-12',
    'enter videoGallery-13',
    'exit videoGallery-13',
    'enter videoGallery-12',
    'exit videoGallery-12',
    'enter challengesFeed',
  ])
})

test('a scene whose script is still on its way is entered once its screen is there', () => {
  log.length = 0
  sceneHooks.show(gallery('d', 14))
  expect(log).toEqual(['exit challengesFeed'])
  register('videoGallery-14')
  sceneHooks.mounted('d')
  expect(log.at(-1)).toBe('enter videoGallery-14')
})
