/*
 * Tests the profile screen as a whole against a planned network, with the real store and global
 * state. Most tests call `open`, which plans the responses, renders the screen, enters the scene
 * and waits for the name; they then cause a change and compare the requested paths. The store, the
 * global state and the pending changes are shared by all tests, so beforeEach resets what they
 * depend on.
 */
import { aPage, aPhoto } from '@service/builders'
import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { GLOBAL_USER_ID, GLOBAL_USER_INFO, GlobalState } from '@/core/GlobalState'
import { consumeChange, notifyChange } from '@/navigation/changes'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { UserProfile } from './UserProfile'

const scenes = recordScenes()
let scene = aScene()

const PROFILE = 'api/v5/getProfile'
const CAMPAIGNS = 'api/v5/getUserCreatedCampaigns'
const FOLLOWING = 'api/v5/getFollowingStatus'
/**
 * The default is the signed-in user's id from beforeEach. It also applies to an undefined id, so
 * `open()` plans the photos of user 7.
 */
const photos = (user = 7) => `api/users/${user}/photos`
const videos = (user = 7) => `api/users/${user}/videos`

const notFollowing = { following: false, is_waiting: false, blocked: false }

/**
 * The responses must be planned before rendering, because that already starts requests. The given
 * fields are spread last, so a test can replace even the id. Once the name is found, the profile
 * has been loaded.
 */
const open = async (id?: number, profile: object = {}, status: object = notFollowing) => {
  network.plan({
    [PROFILE]: { body: { data: { id: id ?? 7, name: 'noor', show_tab_create_campaigns: true, ...profile } } },
    [FOLLOWING]: { body: { data: status } },
    [photos(id)]: { body: { data: aPage([{ photo: aPhoto({ message: 'A photo' }), campaign: {} }]) } },
    [CAMPAIGNS]: { body: { data: { campaigns: [], drafts: [{ id: 1, title: 'My draft' }] } } },
  })
  await render(
    <Provider store={store}>
      <UserProfile id={id} scene={scene} />
    </Provider>,
  )
  await act(async () => scene.enter())
  await screen.findByText('noor')
}

/** The paths requested since the last call. */
const asked = () => {
  // Empties the record too. A call whose result is ignored therefore discards the requests of the
  // first load.
  const paths = network.sent.map(({ path }) => path)
  network.sent = []
  return paths
}
/**
 * Lets the promise callbacks that are already queued run first, so that a late or repeated request
 * is recorded before the paths are compared.
 */
const settle = () => act(() => new Promise<void>(setImmediate))

const changes = ['userProfile', 'userCampaignsList', 'userProfilePhotos', 'userProfileVideos'] as const

beforeEach(() => {
  store.dispatch(userLogout())
  scene = aScene()
  GlobalState.set({ [GLOBAL_USER_ID]: 7 })
  // Used for its side effect: consuming a change clears it, so none is left over from the test
  // before.
  changes.filter(consumeChange)
})

/**
 * The order matters for the table below, which compares without sorting: a reload asks for the
 * profile first and then for its lists.
 */
const everything = [PROFILE, photos(), videos(), CAMPAIGNS]

// Each row has a name, the action, the paths that must be requested in this order, and the changes
// that must still be pending afterwards, by default none.
test.each<[name: string, ask: () => void, reloaded: string[], left?: (typeof changes)[number][]]>([
  ['nothing', () => {}, []],
  ['"userProfile"', () => notifyChange('userProfile'), everything],
  [
    '"userProfile" with the others, which stay for the next time',
    () => {
      // Reloading for "userProfile" returns before the other three changes are consumed, so they
      // are expected to be left.
      for (const change of changes) notifyChange(change)
    },
    everything,
    ['userCampaignsList', 'userProfilePhotos', 'userProfileVideos'],
  ],
  ['"userCampaignsList"', () => notifyChange('userCampaignsList'), [CAMPAIGNS]],
  ['"userProfilePhotos"', () => notifyChange('userProfilePhotos'), [photos()]],
  ['"userProfileVideos"', () => notifyChange('userProfileVideos'), [videos()]],
  ['its photos in view', () => notifyChange('userProfilePhotos', 'now'), [photos()]],
  ['its videos in view', () => notifyChange('userProfileVideos', 'now'), [videos()]],
  ['its header’s data', () => notifyChange('userInfo', 'now'), [PROFILE]],
  ['a list selected by another screen', () => GlobalState.setUserProfileSelectedTab('drafts'), [CAMPAIGNS]],
])('the own profile reloads for %s, once', async (_name, ask, reloaded, left = []) => {
  await open()
  asked()
  await act(async () => ask())
  // A change sent with "now" has already been handled by a listener at this point. Entering must
  // not request the same data again, which the exact comparison below would reveal.
  await act(async () => scene.enter())
  await settle()
  expect(asked()).toEqual(reloaded)
  expect(changes.filter(consumeChange)).toEqual(left)
})

test('the campaign editor leads to the user’s drafts, even if the profile wasn’t open yet', async () => {
  // Set before the screen exists, so the selection has to be picked up when it opens and not only
  // when it changes.
  GlobalState.setUserProfileSelectedTab('drafts')
  await open()
  expect(await screen.findByText('My draft')).toBeTruthy()
})

test.each([
  ['the own score', undefined, { userId: 7 }],
  ['another’s score', 8, { userId: 8, title: 'noor', rightAction: null }],
])('%s opens, whatever id the profile contains', async (_, id, params) => {
  // The id "5" matches neither user and is a string, so the expected numbers 7 and 8 can only come
  // from the session and the scene.
  await open(id, { id: '5' })
  await fireEvent.press(screen.getByText(/^SOCIAL POWER/))
  expect(scenes.calls).toEqual([['push', 'socialScore', params]])
})

test('another user’s profile ignores changes to the own profile and its selected list', async () => {
  await open(8)
  // Only the photos are requested at first; the other lists wait. Sorting both sides leaves the
  // order of the requests open.
  expect(asked().sort()).toEqual([photos(8), FOLLOWING, PROFILE].sort())
  notifyChange('userProfile')
  await act(async () => GlobalState.setUserProfileSelectedTab('drafts'))
  await act(async () => scene.enter())
  await settle()
  expect(asked()).toEqual([])
  // True means that the change was still pending, so the other user's profile has not used it up.
  expect(consumeChange('userProfile')).toBe(true)
  // Takes back the selection, which would otherwise last into the following tests.
  await act(async () => GlobalState.setUserProfileSelectedTab(null))
})

test('another user’s name never replaces the own one, even if their follow state is unreadable', async () => {
  GlobalState.setUserInfo({ name: 'me' })
  // An empty array stands for the unreadable follow state: it has none of the expected fields.
  await open(8, {}, [])
  expect(GlobalState.get(GLOBAL_USER_INFO)).toEqual({ name: 'me' })
})

test('entries for followers only are neither shown nor loaded further', async () => {
  await open(8, { public_profile: false })
  expect(await screen.findByText("noor's campaigns are private")).toBeTruthy()
  expect(screen.queryByLabelText('A photo')).toBeNull()
  // Calls the handler directly, as if the end of the list had been reached. The record hasn't been
  // emptied since opening, so the single request expected below is the one of the first load.
  await act(async () => void screen.getByTestId('profile').props.onEndReached?.())
  expect(network.sent.filter(({ path }) => path === photos(8))).toHaveLength(1)
})

test('an own profile that fails to reload comes back with its lists when it is entered again', async () => {
  await open()
  asked()
  // Every path fails, so the reload leaves no profile and each list with a failure. Entering again
  // then takes the path of `retry`, which requests only failed lists and so must ask for all of
  // them.
  network.plan(Object.fromEntries(everything.map((path) => [path, 'offline'])))
  notifyChange('userProfile')
  await act(async () => scene.enter())
  await screen.findByText('Reload')
  await settle()
  // Copied before sorting, because sort changes the array in place and the table test relies on
  // its order.
  expect(asked().sort()).toEqual([...everything].sort())
  await act(async () => scene.enter())
  expect(asked().sort()).toEqual([...everything].sort())
})

test('a profile that can’t load has buttons to go back and to reload', async () => {
  // `open` can't be used here, since it waits for a name that never appears.
  network.plan({ [PROFILE]: { status: 500 } })
  await render(
    <Provider store={store}>
      <UserProfile id={8} scene={scene} />
    </Provider>,
  )
  const retry = await screen.findByText('Reload')
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy()
  // Replaces the failing response before the press, so the retry succeeds.
  network.plan({ [PROFILE]: { body: { data: { id: 8, name: 'noor' } } } })
  await fireEvent.press(retry)
  expect(await screen.findByText('noor')).toBeTruthy()
})
