import { sceneHooks } from './sceneHooks'

const log: string[] = []
const mount = (routeKey: string) =>
  sceneHooks.mounted(routeKey, { enter: () => log.push(`enter ${routeKey}`), exit: () => log.push(`exit ${routeKey}`) })
const show = (routeKey: string) => sceneHooks.show({ routeKey, sceneKey: 'videoGallery' })

/** What the router and the screen do together. */
function open(routeKey: string) {
  mount(routeKey)
  show(routeKey)
}

test('each scene is left before the next one is entered, even if it unmounts at once', () => {
  open('feed')
  open('first')
  open('second')
  sceneHooks.unmounted('second')
  show('first')
  sceneHooks.show(null) // the updated terms cover everything
  sceneHooks.unmounted('first')
  show('feed')
  expect(log).toEqual([
    'enter feed',
    'exit feed',
    'enter first',
    'exit first',
    'enter second',
    'exit second',
    'enter first',
    'exit first',
    'enter feed',
  ])
})

test('a scene whose script is still loading is entered once its screen has mounted', () => {
  log.length = 0
  show('slow')
  expect(log).toEqual(['exit feed'])
  mount('slow')
  expect(log).toEqual(['exit feed', 'enter slow'])
})

test('an overlay covers a scene without leaving it, and is itself covered by another overlay', () => {
  log.length = 0
  const sight = (isInSight: boolean) => log.push(`sight ${isInSight}`)
  sceneHooks.mounted('sheet', { sight: (isInSight) => log.push(`sheet ${isInSight}`) })
  const scene = { routeKey: 'video', sceneKey: 'videoGallery' }
  sceneHooks.mounted('video', { enter: () => log.push('enter'), exit: () => log.push('exit'), sight })
  for (const top of ['video', 'sheet', 'popup', 'sheet', 'video']) sceneHooks.show(scene, top)
  sceneHooks.show(null, 'popup')
  const covered = ['sight false', 'sheet true', 'sheet false', 'sheet true', 'sheet false', 'sight true']
  expect(log.slice(1)).toEqual(['enter', 'sight true', ...covered, 'exit', 'sight false'])
})
