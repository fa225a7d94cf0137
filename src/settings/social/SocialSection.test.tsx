import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GLOBAL_OPEN_IG_BUSINESS_MODAL, GlobalState } from '@/core/GlobalState'
import { notifyChange } from '@/navigation/changes'
import { SocialSection } from './SocialSection'

const scenes = recordScenes()
const settled = () => act(async () => void (await new Promise(setImmediate)))
const loads = () => network.sent.filter(({ path }) => path === 'api/v5/getSettings').length
const comeBack = async () => {
  await act(() => notifyChange('settings', 'now'))
  await settled()
}

test('every link back into the app loads the networks again, also after the link that opened the section', async () => {
  notifyChange('settings', 'now')
  const scene = aScene()
  const section = await render(<SocialSection igBasicErrorMessage="Refused" scene={scene} />)
  await settled()
  expect(loads()).toBe(1)
  await comeBack()
  expect(loads()).toBe(2)
  await section.rerender(<SocialSection igBasicErrorMessage="Refused again" scene={scene} />)
  await comeBack()
  expect(loads()).toBe(3)
  const messages = scenes.calls.map(([, , options]) => (options as { message: string }).message)
  expect(messages).toEqual(['Refused', 'Refused again'])
})

test.each([
  ['which has others to choose from', { 7: { socialId: 7 } }, ['socialAccounts']],
  ['which is the only one', undefined, []],
])('after a link the lowest account, %s', async (_case, socialAccounts, opened) => {
  const business = { isLinked: true, socialAccounts }
  const data = { socialAccounts: { a: { isLinked: true, socialAccounts: [] }, business, c: {} } }
  network.plan({ 'api/v5/getSettings': { body: { data } } })
  GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: true })
  await render(<SocialSection scene={aScene()} />)
  await settled()
  expect(scenes.calls.map(([, key]) => key)).toEqual(opened)
  expect(GlobalState.get(GLOBAL_OPEN_IG_BUSINESS_MODAL)).toBe(false)
})

test('a link’s error is shown though the networks can’t be loaded; its choice waits until they are', async () => {
  network.plan({ 'api/v5/getSettings': 'offline' })
  GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: true })
  await render(<SocialSection igBasicErrorMessage="Refused" scene={aScene()} />)
  await settled()
  const business = { isLinked: true, socialAccounts: { 7: { socialId: 7 } } }
  network.plan({ 'api/v5/getSettings': { body: { data: { socialAccounts: { business } } } } })
  await fireEvent.press(screen.getByText('Try again'))
  await settled()
  expect(scenes.calls.map(([, key]) => key)).toEqual(['message', 'socialAccounts'])
})

test('if the networks can’t be loaded again after a link, none can be unlinked: the save would undo the link', async () => {
  const data = { socialAccounts: { tiktok: { socialName: 'TikTok', hasSwitch: true, isLinked: true } } }
  network.plan({ 'api/v5/getSettings': { body: { data } } })
  await render(<SocialSection scene={aScene()} />)
  await settled()
  network.plan({ 'api/v5/getSettings': 'offline' })
  await comeBack()
  expect(screen.queryByLabelText('TikTok')).toBeNull()
  network.plan({ 'api/v5/getSettings': { body: { data } } })
  await fireEvent.press(screen.getByText('Try again'))
  await settled()
  expect(screen.getByLabelText('TikTok')).toBeTruthy()
})

test('unlinking a network sends the linked accounts without their pictures and links', async () => {
  const logos = { socialLogo: 'https://x.example/logo.webp', picture: 'https://x.example/me.webp' }
  const business = { socialName: 'Instagram Business', isLinked: true, socialId: 7, username: 'me', ...logos }
  const socialAccounts = {
    tiktok: { socialName: 'TikTok', hasSwitch: true, isLinked: true, infoBoxes: [{ title: 'Help' }], ...logos },
    fbigb: { socialName: 'fbIgb', isGroup: true, isLinked: true, socials: { business } },
  }
  network.plan({ 'api/v5/getSettings': { body: { data: { socialAccounts } } } })
  await render(<SocialSection scene={aScene()} />)
  await settled()
  await fireEvent(screen.getByLabelText('TikTok'), 'valueChange', false)
  await settled()
  const sent = network.sent.find(({ path }) => path === 'api/v5/saveSettings')?.query
  expect(sent?.map(([name, value]) => `${name.replace('socialAccounts', '')}=${value}`)).toEqual([
    '[tiktok][socialName]=TikTok',
    '[tiktok][isLinked]=false',
    '[fbigb][socialName]=fbIgb',
    '[fbigb][isLinked]=true',
    '[fbigb][socials][business][socialName]=Instagram Business',
    '[fbigb][socials][business][username]=me',
    '[fbigb][socials][business][socialId]=7',
    '[fbigb][socials][business][isLinked]=true',
  ])
})

test.each([
  ['saved', { body: { data: {} } }],
  ['refused', { status: 500 }],
])('two networks unlinked quickly both stay unlinked, also when the first save is %s', async (_case, answer) => {
  const linked = (socialName: string) => ({ socialName, hasSwitch: true, isLinked: true })
  const data = { socialAccounts: { tiktok: linked('TikTok'), facebook: linked('Facebook') } }
  network.plan({ 'api/v5/getSettings': { body: { data } }, 'api/v5/saveSettings': 'hold' })
  await render(<SocialSection scene={aScene()} />)
  await settled()
  for (const name of ['TikTok', 'Facebook']) await fireEvent(screen.getByLabelText(name), 'valueChange', false)
  await settled()
  const saves = () => network.sent.filter(({ path }) => path === 'api/v5/saveSettings')
  expect(saves()).toHaveLength(1)
  saves()[0]?.answer(answer)
  await settled()
  const isLinked = saves()[1]?.query.filter(([name]) => name.endsWith('[isLinked]'))
  expect(isLinked?.map(([, value]) => value)).toEqual(['false', 'false'])
  expect(loads()).toBe(1) // the old state would come back
  saves()[1]?.answer({ body: { data: {} } })
  await settled()
  expect(loads()).toBeGreaterThan(1)
})

test('when an unlinking ends after the section was closed, nothing more is requested', async () => {
  const data = { socialAccounts: { tiktok: { socialName: 'TikTok', hasSwitch: true, isLinked: true } } }
  network.plan({ 'api/v5/getSettings': { body: { data } }, 'api/v5/saveSettings': 'hold' })
  const section = await render(<SocialSection scene={aScene()} />)
  await settled()
  await fireEvent(screen.getByLabelText('TikTok'), 'valueChange', false)
  await section.unmount()
  network.sent.at(-1)?.answer({ body: { data: {} } })
  await settled()
  expect(network.sent.map(({ path }) => path)).toEqual(['api/v5/getSettings', 'api/v5/saveSettings'])
})
