import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import { buildSettings } from '@/core/buildSettings'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { attribution } from '@/platform/attribution'
import type { OpenedLink } from '@/platform/attribution.types'
import { storage } from '@/platform/storage'
import { getAuthParam } from '@/session/signIn'
import { branchCampaigns } from '@/session/storedLists'
import { openAppLink, readDeepLinkBranch } from './links'

const scenes = recordScenes()

beforeEach(() => {
  Api.API_TOKEN = 'token'
})

test.each([
  ['quelvor://app/tournament/7', ['push', 'tournament', { id: '7' }]],
  ['quelvor://app/tournament/user', ['push', 'tournament', { id: 'user' }]],
  ['https://app.example/user/12-ada#_', ['push', 'otherProfile', { id: 12 }]],
  ['https://app.example/user/ada', ['push', 'campaignsList']],
  ['https://app.example/settings/account', ['jump', 'socialSection', {}]],
  [
    'https://app.example/settings/account?errorMessage=No%20page%2C%20sorry&code=3',
    ['jump', 'socialSection', { igBasicErrorMessage: 'No page, sorry,code=3' }],
  ],
  [
    'https://app.example/settings/account?errorMessage=100%',
    ['jump', 'socialSection', { igBasicErrorMessage: '100%' }],
  ],
  ['https://app.example/settings/other?account', ['jump', 'socialSection', {}]],
  ['https://app.example/settings/', ['jump', 'menu', {}]],
  ['https://app.example/tournament', ['push', 'campaignsList']],
  ['https://app.link.example/r?resetToken=1', ['push', 'campaignsList']],
  ['https://quelvor.app.link/r?resetToken=1', undefined],
  ['https://quelvor-alternate.app.link', undefined],
  ['quelvor://open?link_click_id=1234', undefined],
  ['fb000000000000000://authorize/user/1', undefined],
  [null, undefined],
])('the link %s opens %j', (url, scene) => {
  jest.replaceProperty(buildSettings, 'linkDomains', ['quelvor.app.link', 'quelvor-alternate.app.link'])
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  openAppLink(url)
  expect(scenes.calls).toEqual(scene ? [scene] : [])
})

test.each(['https://app.example/settings/', 'https://app.example/settings/account'])(
  'the link %s asks a guest to sign in',
  async (url) => {
    Api.API_TOKEN = null
    openAppLink(url)
    await scenes.until('push')
    expect(scenes.calls).toEqual([['push', 'modalauthentication', { social: [] }]])
  },
)

describe('an attributed link', () => {
  let open: (link: OpenedLink) => void
  beforeEach(async () => {
    jest.spyOn(attribution, 'subscribe').mockImplementation((listener) => {
      open = listener
      return () => {}
    })
    readDeepLinkBranch()
    await storage.removeItem('branchCampaign')
  })

  const click = (params: Record<string, unknown>) => open({ params: { '+clicked_branch_link': true, ...params } })

  test.each([
    [
      'resetPassword',
      'https://x.example/r?resetToken=a%20b&email=ada@x.example&title=Pay&=&b',
      'changePassword',
      { resetToken: 'a b', email: 'ada@x.example' },
    ],
    ['resetPassword', 'ftp://x.example?email=a', 'changePassword', {}],
    [
      'accountSection',
      'https://x.example/?igBasicErrorMessage=No&rightAction=1',
      'accountSection',
      { igBasicErrorMessage: 'No' },
    ],
  ])('to %s passes on only the parameters that the screen reads', (action, address, scene, params) => {
    click({ action, '~referring_link': address })
    expect(scenes.calls).toEqual([['jump', scene, params]])
  })

  test('to the screen in view changes the account section and leaves a password change alone', () => {
    scenes.current = 'accountSection'
    click({ action: 'accountSection', '~referring_link': '%' })
    scenes.current = 'changePassword'
    click({ action: 'resetPassword' })
    expect(scenes.calls).toEqual([['refresh', {}]])
  })

  test('that is not the service’s own, failed or was not clicked does nothing', async () => {
    click({ '+non_branch_link': 'https://x.example' })
    open({ error: 'offline', params: { '+clicked_branch_link': true } })
    open({ params: { campaign: 1 } })
    expect(await branchCampaigns()).toEqual([])
  })

  test('waits for a guest’s sign-in, with every other one', async () => {
    GlobalState.set({ [GLOBAL_USER_ID]: null })
    click({ campaign: 1 })
    click({ campaign: 2, action: 'other' })
    await until(async () => (await branchCampaigns()).length === 2)
    const { params } = await getAuthParam({ device_platform: 9, email: 'ada' })
    expect(JSON.parse(`${params.branchCampaigns}`)).toMatchObject([{ campaign: 1 }, { campaign: 2 }])
    expect([0, 1]).toContain(params.device_platform)
    expect(params.email).toBe('ada')
  })

  test('is reported at once for a user, one after another; one that fails is dropped', async () => {
    GlobalState.set({ [GLOBAL_USER_ID]: 1 })
    network.plan({ 'api/v5/setBranchData': 'hold' })
    click({ campaign: 1 })
    click({ campaign: 2 })
    await until(() => network.sent.length > 0)
    network.sent[0]?.answer('offline')
    await until(() => network.sent.length > 1)
    network.sent[1]?.answer({})
    const reported = network.sent.map(({ query }) => JSON.parse(query[0]?.[1] ?? ''))
    expect(reported).toMatchObject([[{ campaign: 1 }], [{ campaign: 2 }]])
    expect(await branchCampaigns()).toEqual([])
  })
})

async function until(isDone: () => boolean | Promise<boolean>) {
  while (!(await isDone())) await new Promise(setImmediate)
}
