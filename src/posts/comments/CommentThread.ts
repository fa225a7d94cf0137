import type { ApiResponse } from '@/api/Api'
import { PagedItems } from '@/api/PagedItems'
import type { Paginator } from '@/api/Paginator'
import { syncToggle } from '@/api/syncToggle'
import { analyticsLogEvent } from '@/core/analytics'
import { DateUtils } from '@/core/DateUtils'
import { sameUserCheck } from '@/core/GlobalState'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { openTopBanner } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { commentsOf } from '../readPosts'
import type { CommentRecord, PostLikersPage } from '../records'

/** The requests about the comments of one photo or one post. */
export interface CommentsService<Page> {
  /** The newest page comes first; with a comment's id, the one that holds it. */
  buildPaginator(
    requestDate: string,
    commentId?: number,
  ): { requestPage(page: number): Promise<{ data: Page; items: unknown[]; currentPage: number; hasNext: boolean }> }
  send(message: string, taggedUsers: string): Promise<ApiResponse>
  delete(comment: CommentRecord): Promise<unknown>
  toggleLike(commentId: number, isLiked: boolean): Promise<unknown>
  buildLikesPaginator(commentId: number): Paginator<PostLikersPage>
  /** Absent where comments can't be reported. A moderator's report deletes the comment. */
  report?(commentId: number, reason: string | number): Promise<unknown>
  /** Whether a page has failed since what was commented is no longer there. */
  isGone(failure: unknown, isFirstPage: boolean): boolean
  /** The same of a first page that has arrived. */
  isMissingIn?(page: Page): boolean
  /** Shows a comment more or less on every card. */
  count(adding: boolean): void
  /** The analytics event of a new comment. */
  sentEvent: string
}

const withLike = (comment: CommentRecord, liked: boolean): CommentRecord =>
  comment.liked === liked ? comment : { ...comment, liked, likesCount: comment.likesCount + (liked ? 1 : -1) }

interface State {
  isReloading: boolean
  /** What was commented is no longer there. */
  isGone: boolean
}

/** What is said about a photo or a post, and what the viewer adds to it. */
export class CommentThread<Page = unknown> extends Model<State> {
  state: State = { isReloading: false, isGone: false }
  /** The newest comment first. */
  readonly comments: PagedItems<CommentRecord, Page>
  /** How the present list was begun: as of when, and how many newer pages it leaves out. */
  private start = { date: '', newerPages: 0 }
  /** The same of the first page asked for last, which may never come. */
  private nextStart = this.start
  /** The comments that are being deleted. */
  private leaving = new Set<number>()

  constructor(
    readonly service: CommentsService<Page>,
    /** The comment to begin at, until its page is there: whoever reloads wants the newest ones. */
    private commentId: number | undefined,
    onPage: (data: Page, isFirst: boolean) => void,
  ) {
    super()
    this.comments = new PagedItems<CommentRecord, Page>(
      {
        requestPage: (page) =>
          this.requestPage(page).catch((failure) => {
            if (service.isGone(failure, page === 1)) this.set({ isGone: true })
            throw failure
          }),
      },
      {
        read: (rows) => commentsOf(rows).reverse(),
        onPage: ({ data, isFirst }) => {
          if (isFirst) {
            this.start = this.nextStart
            this.set({ isGone: !!service.isMissingIn?.(data) })
          }
          onPage(data, isFirst)
        },
      },
    )
  }

  private async requestPage(page: number) {
    if (page > 1) {
      const { date, newerPages } = this.start
      return this.service.buildPaginator(date).requestPage(page + newerPages)
    }
    const start = { date: DateUtils.formatDateYMDHisUTC(new Date()), newerPages: 0 }
    this.nextStart = start
    const answer = await this.service.buildPaginator(start.date, this.commentId).requestPage(1)
    start.newerPages = Math.max(0, (Number(answer.currentPage) || 1) - 1)
    this.commentId = undefined
    return answer
  }

  stop() {
    this.comments.stop()
  }

  loadMore = () => this.tellFailure(this.comments.loadMore())

  reload = async () => {
    this.set({ isReloading: true })
    await this.tellFailure(this.comments.reload())
    this.set({ isReloading: false })
  }

  /** As long as there is nothing to see, the screen itself says why. */
  private async tellFailure(request: Promise<unknown>) {
    const failure = await request
    if (failure && this.comments.state.items && !this.state.isGone) showFailure(failure)
  }

  /** Rejects when the comment wasn't taken. */
  async send(message: string, taggedUsers: string) {
    const isSameUser = sameUserCheck()
    this.service.count(true)
    let reply: ApiResponse
    try {
      reply = await this.service.send(message, taggedUsers)
    } catch (failure) {
      if (isSameUser()) this.service.count(false)
      throw failure
    }
    analyticsLogEvent(this.service.sentEvent)
    const [comment] = commentsOf([reply.data])
    // A list on its way may have been made before.
    if (!comment || !this.comments.state.items || this.state.isReloading) return this.reload()
    this.comments.remove(comment.id) // a reload may have been faster
    this.comments.prepend(comment)
  }

  async delete(comment: CommentRecord) {
    if (this.leaving.has(comment.id)) return
    const isSameUser = sameUserCheck()
    this.leaving.add(comment.id)
    this.service.count(false)
    try {
      await this.service.delete(comment)
    } catch (failure) {
      if (!isSameUser()) return
      this.service.count(true)
      return showFailure(failure, Strings.message_general_error)
    } finally {
      this.leaving.delete(comment.id)
    }
    this.comments.remove(comment.id)
    store.dispatch(openTopBanner(Strings.label_comment_deleted, 'generic', 'delete', Colors.black))
    this.reload()
  }

  setLiked({ id, liked }: CommentRecord, isLiked: boolean) {
    syncToggle(
      {
        key: `${this.service.sentEvent} ${id}`, // a photo's comment and a post's can have the same id
        isSet: liked,
        send: (next) => this.service.toggleLike(id, next),
        show: (next) => this.comments.change(id, (comment) => withLike(comment, next)),
      },
      isLiked,
    ).catch((failure) => showFailure(failure, Strings.message_general_error))
  }
}
