/** What the viewer's taps change of a post, the same on every screen that shows it. */
export interface PostFooterRecord {
  id: number
  liked: boolean
  likesCount: number
  commentsCount: number
}
