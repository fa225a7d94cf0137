import { aPage, aPost } from '@service/builders'
import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { store } from '@/store/store'
import { PostCreation, type PostCreationParams } from '../creation/PostCreation'
import { PostsList } from './PostsList'

const STORE = 'api/campaign-posts/store'
const scenes = recordScenes()

const aForum = (...messages: string[]) => ({
  body: { data: { campaignPosts: aPage(messages.map((message) => ({ data: { campaignPost: aPost({ message }) } }))) } },
})

test('a late answer for another filter is ignored', async () => {
  network.plan({ 'api/campaign-posts': 'hold' })
  await render(<PostsList campaignId={101} selectedFilter="WAITING" />)
  await fireEvent.press(screen.getByText('Published'))
  await act(async () => network.sent[1]?.answer(aForum('for all to see')))
  await act(async () => network.sent[0]?.answer(aForum('not yet')))
  expect(screen.getByText('for all to see')).toBeTruthy()
  expect(screen.queryByText('not yet')).toBeNull()
  const sent = network.sent.map(({ query }) => Object.fromEntries(query))
  expect(sent).toMatchObject([
    { page: '1', campaignId: '101', moderationStatus: 'WAITING' },
    { page: '1', campaignId: '101', moderationStatus: 'APPROVED' },
  ])
})

test('a post stored after its editor was closed reloads the list that is shown by then', async () => {
  Api.API_TOKEN = 'token'
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ 'api/campaign-posts': aForum('an older one'), [STORE]: 'hold' })
  const forum = <PostsList key="forum" campaignId={101} />
  const view = await render(<Provider store={store}>{[forum]}</Provider>)
  await fireEvent.press(screen.getByText('Write something'))
  const params = scenes.calls.at(-1)?.[2] as PostCreationParams
  const editor = <PostCreation key="editor" scene={aScene()} {...params} />
  await view.rerender(<Provider store={store}>{[forum, editor]}</Provider>)
  await fireEvent.changeText(screen.getByLabelText('What do you want to tell us?'), 'Hello')
  await fireEvent.press(screen.getByText('Publish'))
  await view.rerender(<Provider store={store}>{[forum]}</Provider>)

  await fireEvent.press(screen.getByText('In approval'))
  network.plan({ 'api/campaign-posts': 'hold' })
  await act(async () => network.sent.find(({ path }) => path === STORE)?.answer({ body: { data: {} } }))
  expect(screen.getByText('an older one')).toBeTruthy()
  await act(async () => network.sent.at(-1)?.answer(aForum('Hello', 'an older one')))
  expect(screen.getByText('Hello')).toBeTruthy()
  const asked = network.sent.filter(({ path }) => path !== STORE).map(({ query }) => Object.fromEntries(query))
  expect(asked.map(({ moderationStatus }) => moderationStatus)).toEqual(['APPROVED', 'WAITING', 'WAITING'])
})
