import { recordScenes } from '@testing/scenes'
import { hostApp } from '@/platform/hostApp'
import { storage } from '@/platform/storage'
import { goToPrevStackKey, putSceneInStack, setFirstStackKey } from './tabHistory'

const scenes = recordScenes()
const leave = jest.spyOn(hostApp, 'exit').mockImplementation(() => {})
const history = async () => JSON.parse((await storage.getItem('stackKeys')) ?? '')

test('quick presses are all kept, each tab once, and the back key walks back through them and out', async () => {
  await Promise.all([setFirstStackKey(), ...['store', 'chat', 'store'].map(putSceneInStack)])
  expect(await history()).toEqual(['campaignsList', 'chat', 'store'])

  await Promise.all([goToPrevStackKey(), goToPrevStackKey()])
  expect(scenes.calls).toEqual([
    ['jump', 'chat'],
    ['jump', 'campaignsList'],
  ])
  expect(leave).not.toHaveBeenCalled()
  await goToPrevStackKey()
  expect(leave).toHaveBeenCalledTimes(1)
  expect(await history()).toEqual(['campaignsList'])
})

test('an unreadable history is an empty one', async () => {
  await storage.setItem('stackKeys', '{')
  await putSceneInStack('chat')
  expect(await history()).toEqual(['chat'])
})
