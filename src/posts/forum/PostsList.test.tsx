import { aPage, aPost } from '@service/builders'
import { network } from '@testing/network'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { PostsList } from './PostsList'

const aForum = (...messages: string[]) => ({
  body: { data: { campaignPosts: aPage(messages.map((message) => ({ data: { campaignPost: aPost({ message }) } }))) } },
})

test('what was asked for another filter comes too late', async () => {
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
