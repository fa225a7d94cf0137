import { PureComponent } from 'react'
import { type ListRenderItemInfo, View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { datedPages } from '@/api/Paginator'
import { flagOf } from '@/api/read'
import placeholder from '@/assets/post_placeholder.webp'
import { CustomToggleButtonGroup } from '@/components/CustomToggleButtonGroup'
import { PagedList } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { StickyInputText } from '@/components/StickyInputText'
import { POSTS_APPROVED, POSTS_REJECTED, POSTS_WAITING } from '@/core/AppConstants'
import { GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { forMembers } from '@/session/forMembers'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromBottom } from '@/theme/sizes'
import { Post } from '../card/Post'
import { PostsService } from '../PostsService'
import { commentsOf, postsOf } from '../readPosts'
import type { CommentRecord, ForumPageRecord, PostRecord } from '../records'
import { CommentReported } from './CommentReported'

export type ForumFilter = typeof POSTS_APPROVED | typeof POSTS_WAITING | typeof POSTS_REJECTED

export interface PostsListParams {
  campaignId: number
  /** The published posts when absent. */
  selectedFilter?: ForumFilter
}

type Row = PostRecord | CommentRecord

interface State extends Pick<ForumPageRecord, 'isAppModerator' | 'isBannedFromDiscussions' | 'isAfterRanking'> {
  filter: ForumFilter
  rows: PagedItems<Row>
}

const emptyTexts = {
  [POSTS_APPROVED]: Strings.message_empty_post_approved,
  [POSTS_WAITING]: Strings.message_empty_post,
  [POSTS_REJECTED]: Strings.message_empty_post_rejected,
}

const isPost = (row: Row): row is PostRecord => 'commentsCount' in row

const Gap = () => <View style={styles.gap} />

/** A campaign's forum. */
export class PostsList extends PureComponent<PostsListParams, State> {
  state: State = {
    ...this.startOf(this.props.selectedFilter ?? POSTS_APPROVED),
    isAppModerator: false,
    isBannedFromDiscussions: false,
    isAfterRanking: false,
  }

  componentWillUnmount() {
    this.state.rows.stop()
  }

  private startOf(filter: ForumFilter) {
    const build = filter === POSTS_REJECTED ? PostsService.buildReportsPaginator : PostsService.buildPaginator
    const pages = datedPages(() => {
      const paginator = build(null, this.props.campaignId)
      paginator.append({ moderationStatus: filter })
      return paginator
    })
    const rows = new PagedItems<Row, ForumPageRecord>(pages, {
      read: filter === POSTS_REJECTED ? commentsOf : postsOf,
      onPage: ({ items, data }) => {
        GlobalState.updatePostFooters(items.filter(isPost))
        this.setState({
          isAppModerator: !!flagOf(data.isAppModerator),
          isBannedFromDiscussions: !!flagOf(data.isBannedFromDiscussions),
          isAfterRanking: !!flagOf(data.isAfterRanking),
        })
      },
    })
    return { filter, rows }
  }

  private choose = (filter: ForumFilter) => {
    this.state.rows.stop()
    this.setState(this.startOf(filter))
  }

  private reload = async () => {
    const { rows } = this.state
    const failure = await rows.reload()
    if (failure && rows.state.items?.length) showFailure(failure)
  }

  private show = (filter: ForumFilter) => (filter === this.state.filter ? this.reload() : this.choose(filter))

  private write = () =>
    forMembers(() =>
      Router.push('postCreation', {
        id: this.props.campaignId,
        refreshCallback: () => this.show(POSTS_APPROVED),
        refreshCallbackWaiting: () => this.show(POSTS_WAITING),
        isAppModerator: this.state.isAppModerator,
      }),
    )

  private renderRow = ({ item }: ListRenderItemInfo<Row>) => {
    const { isBannedFromDiscussions, isAfterRanking } = this.state
    return isPost(item) ? (
      <Post
        post={item}
        refreshCallback={this.reload}
        isBannedFromDiscussions={isBannedFromDiscussions}
        isAfterRanking={isAfterRanking}
      />
    ) : (
      <CommentReported comment={item} refreshCallback={this.reload} />
    )
  }

  private renderFilters() {
    const { filter, isAppModerator } = this.state
    const filters: { text: string; value: ForumFilter }[] = [
      { text: Strings.label_posts_published, value: POSTS_APPROVED },
      { text: Strings.label_in_approval_simple, value: POSTS_WAITING },
    ]
    if (isAppModerator) filters.push({ text: Strings.label_posts_reported, value: POSTS_REJECTED })
    return (
      <CustomToggleButtonGroup mainStyle={styles.filters} buttons={filters} value={filter} onChange={this.choose} />
    )
  }

  private renderEmpty() {
    const { filter, isBannedFromDiscussions } = this.state
    return (
      <Placeholder
        key={filter}
        imageSource={placeholder}
        imageSize={scale(85)}
        text={emptyTexts[filter]}
        textStyle={styles.emptyText}
        contentStyle={styles.empty}
        hasButton={filter === POSTS_APPROVED && !isBannedFromDiscussions}
        buttonText={Strings.label_write_post_button}
        buttonStyle={styles.emptyButton}
        buttonCallback={this.write}
      />
    )
  }

  render() {
    const { rows, isBannedFromDiscussions } = this.state
    return (
      <View style={styles.screen}>
        <PagedList
          testID="posts"
          items={rows}
          renderItem={this.renderRow}
          extraData={this.state}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={this.renderFilters()}
          stickyHeaderIndices={stickyFilters}
          contentContainerStyle={styles.content}
          empty={this.renderEmpty()}
          onRefresh={this.reload}
          onFailure={showFailure}
        />
        <StickyInputText
          placeholder={isBannedFromDiscussions ? Strings.label_banned_to_write_post : Strings.label_write_post}
          disabled={isBannedFromDiscussions}
          iconName={isBannedFromDiscussions ? undefined : 'add'}
          buttonStyle={styles.add}
          containerStyle={[styles.bar, isBannedFromDiscussions && styles.bannedBar]}
          onPress={this.write}
        />
      </View>
    )
  }
}

const stickyFilters = [0]

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { paddingHorizontal: '16@s', paddingBottom: '30@s' },
  filters: { backgroundColor: Colors.white },
  gap: { height: '10@s' },
  empty: { backgroundColor: 'transparent' },
  emptyText: { color: Colors.gray3 },
  emptyButton: { borderWidth: 1, borderColor: Colors.blue },
  add: { backgroundColor: Colors.blue },
  bar: { marginBottom: PaddingFromBottom },
  bannedBar: { backgroundColor: Colors.gray7 },
})
