import { aCampaign, aPage, aUser } from '@service/builders'
import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { CampaignDetails } from '@/campaign-detail/CampaignDetails'
import { CampaignFeed } from '@/campaigns/feed/CampaignFeed'
import { SearchView } from '@/campaigns/search/SearchView'
import { SimpleSearchView } from '@/campaigns/search/SimpleSearchView'
import { TagDetail } from '@/campaigns/tag/TagDetail'
import { MultipleChoiceModal } from '@/components/overlays/MultipleChoiceModal'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Store } from '@/economy/store/Store'
import { notifyChange } from '@/navigation/changes'
import { Feed } from '@/photos/feed/Feed'
import { PhotoCommentsDetail } from '@/posts/comments/PhotoCommentsDetail'
import { PostsList } from '@/posts/forum/PostsList'
import { loadStore } from '@/store/ActionCreators'
import { store } from '@/store/store'

const scenes = recordScenes()
const scene = aScene()
const settled = () =>
  act(async () => {
    await new Promise(setImmediate)
    jest.advanceTimersByTime(500)
    await new Promise(setImmediate)
  })
const pull = (list: string) => () => screen.getByTestId(list).props.refreshControl.props.onRefresh()
const type = (field: string) => () => fireEvent.changeText(screen.getByLabelText(field), 'sun')
const campaign = aCampaign({ id: 7 })

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }))

/** The path that fails, its first answer if the screen opens with one, the screen, and what sends the request. */
const loads: Record<string, [path: string, first: unknown, screen: ReactElement, begin?: () => unknown]> = {
  'Explore, pulled down': [
    'api/campaigns/feed',
    { id: 7, template: { headerCampaign: campaign, sections: null } },
    <CampaignFeed key="" scene={scene} />,
    () => notifyChange('campaignsList', 'now'),
  ],
  'the wall, pulled down': ['api/feed/followers', { list: aPage([]) }, <Feed key="" scene={scene} />, pull('feed')],
  'a search': ['api/search', null, <SearchView key="" scene={scene} />, type('Search')],
  'a search for followers': [
    'find',
    null,
    <SimpleSearchView
      key=""
      scene={scene}
      searchCallback={() => Api.get('find')}
      hintsKey="followers"
      inputPlaceholder="Find"
    />,
    type('Find'),
  ],
  'a tag': ['api/tags/sun', null, <TagDetail key="" scene={scene} label="sun" />],
  'a forum, pulled down': [
    'api/campaign-posts',
    { campaignPosts: aPage([{ data: { campaignPost: { id: 1, message: 'Hello', user: aUser() } } }]) },
    <PostsList key="" campaignId={7} />,
    pull('posts'),
  ],
  'comments, pulled down': [
    'api/photo-comments',
    { photoComments: aPage([{ data: { photoComment: { id: 1, message: 'Hello', user: aUser() } } }]) },
    <PhotoCommentsDetail key="" photoId={5} campaignId={7} focusInput={false} scene={scene} />,
    pull('comments'),
  ],
  'a campaign, pulled down': [
    'api/campaigns/7',
    { campaign, owner: aUser() },
    <CampaignDetails key="" id={7} scene={scene} />,
    () => notifyChange('campaignDetails/7', 'now'),
  ],
  'prizes, pulled down': [
    'api/v5/getStoreList',
    { entries: [] },
    <Store key="" scene={scene} />,
    () => store.dispatch(loadStore()),
  ],
  'the reasons for a report': [
    'api/settings/multiple-choices/why',
    null,
    <MultipleChoiceModal key="" template="why" scene={scene} />,
  ],
}

test.each(Object.entries(loads))(
  'a failure is shown only to the user who waits for it: %s',
  async (_, [path, first, element, begin]) => {
    const messagesAfter = async (meanwhile: () => void, answer: Parameters<(typeof network.sent)[0]['answer']>[0]) => {
      network.reset()
      GlobalState.set({ [GLOBAL_USER_ID]: 1 })
      if (first) network.plan({ [path]: { body: { data: first } } })
      else network.plan({ [path]: 'hold' })
      await render(<Provider store={store}>{element}</Provider>)
      await settled()
      network.plan({ [path]: 'hold' })
      await act(async () => void begin?.())
      await settled()
      scenes.calls = []
      meanwhile()
      await act(async () => network.sent.findLast((sent) => sent.path === path)?.answer(answer))
      await settled()
      await cleanup()
      return scenes.calls.filter(([, key]) => key === 'message').length
    }
    // A screen without content says itself that it couldn't load, so it shows only the service's own message.
    const failure = first ? 'offline' : { status: 400, body: { message: 'Closed for today.' } }
    expect(await messagesAfter(() => {}, failure)).toBe(1)
    expect(await messagesAfter(() => scenes.opening++, failure)).toBe(0)
    expect(await messagesAfter(GlobalState.forgetUser, { body: { data: {} } })).toBe(0)
  },
)
