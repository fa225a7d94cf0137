import { commentsOf, postsOf } from './readPosts'

test('whether the viewer likes a post or a comment can come as "0"', () => {
  const rowsOf = (name: string) => ['0', '1'].map((liked, index) => ({ data: { [name]: { id: index + 1, liked } } }))
  for (const rows of [postsOf(rowsOf('campaignPost')), commentsOf(rowsOf('postComment'))])
    expect(rows.map(({ liked }) => liked)).toEqual([false, true])
})
