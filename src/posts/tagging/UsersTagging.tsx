import { PureComponent } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { PagedItems, type PagedState } from '@/api/PagedItems'
import { readFound } from '@/campaigns/search/readFound'
import { type FoundUser, SearchPaginatorFactory } from '@/campaigns/search/SearchPaginatorFactory'
import { SearchUserItem } from '@/campaigns/search/SearchUserItem'
import { PagedList } from '@/components/PagedList'
import { SEARCH_ACCOUNTS_FILTER } from '@/core/AppConstants'
import { TypedSearch } from '@/core/TypedSearch'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { mentionAtEnd, type TaggedUsers } from './TaggedUsers'

interface Props {
  text: string
  taggedUsers: TaggedUsers
  /** Takes the text with the chosen user's name. */
  onComplete: (text: string) => void
  /** Where it lies: its `top` or its `bottom`. */
  style: StyleProp<ViewStyle>
}

interface State {
  isOpen: boolean
  /** Null while the text changes. */
  users: PagedItems<FoundUser> | null
}

const TYPING_PAUSE = 300

/** Offers users to mention while the text ends with the beginning of a mention. It lies over what is written. */
export class UsersTagging extends PureComponent<Props, State> {
  state: State = { isOpen: false, users: null }
  private typing = new TypedSearch()
  private unfollow?: () => void

  componentDidUpdate({ text }: Props) {
    if (text === this.props.text) return
    this.leaveSearch()
    this.setState({ users: null })
    this.typing.beginAfter(TYPING_PAUSE, this.search)
  }

  componentWillUnmount() {
    this.typing.stop()
    this.leaveSearch()
  }

  private leaveSearch() {
    this.unfollow?.()
    this.state.users?.stop()
  }

  private search = () => {
    const name = mentionAtEnd(this.props.text)
    if (name === null) return this.setState({ isOpen: false })
    const paginator = SearchPaginatorFactory.buildSearchPaginator({ filter: SEARCH_ACCOUNTS_FILTER })
    const users = new PagedItems<FoundUser>(async (page) => {
      const { taggedUsers, text } = this.props
      const params = { searched_key: name, userIdsToExclude: taggedUsers.idsIn(text) }
      const { data } = await paginator.requestPage(page, params)
      return readFound.users(data.data?.users)
    })
    this.unfollow = users.subscribe(() => this.closeWithoutUsers(users.state))
    this.setState({ isOpen: true, users })
  }

  private closeWithoutUsers({ items, hasMore }: PagedState<FoundUser>) {
    if (!items?.length && !hasMore) this.setState({ isOpen: false })
  }

  private choose = (name: string, id: number) => {
    const { text, taggedUsers, onComplete } = this.props
    onComplete(taggedUsers.complete(text, name, id))
  }

  private renderUser = ({ item }: { item: FoundUser }) => (
    <SearchUserItem item={item} callback={this.choose} callbackValues={{ name: item.name, id: item.id, type: 'tag' }} />
  )

  render() {
    const { isOpen, users } = this.state
    if (!isOpen) return null
    return (
      <View testID="tagging" style={[styles.list, this.props.style]}>
        {users ? (
          <PagedList
            items={users}
            renderItem={this.renderUser}
            onEndReachedThreshold={0.5}
            keyboardShouldPersistTaps="handled"
            refreshControl={undefined}
          />
        ) : (
          <Spinner size="small" />
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  list: {
    position: 'absolute',
    zIndex: 20,
    left: '16@s',
    right: '16@s',
    height: '210@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
    borderRadius: '2@s',
    backgroundColor: Colors.white,
  },
})
