import { PureComponent } from 'react'
import { View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { PagedItems } from '@/api/PagedItems'
import { PagedList } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { showReloadError } from '@/navigation/message'
import { getUserInviteFriends } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { FriendsToCome } from './FriendsToCome'
import { InviteFriendStyle as looks } from './InviteFriendStyle'
import { renderFriend } from './ItemFriend'
import type { ItemFriendRecord } from './records'

const bound = connect(({ inviteCode }) => ({ inviteCode }), { getUserInviteFriends })

type Props = ConnectedProps<typeof bound>

/** Their positions are the types that the service knows them by. */
const states = [
  {
    title: Strings.label_invite_friends_active,
    lineColor: Colors.green,
    held: 'dataActiveInvited',
    count: 'active_friends_count',
  },
  {
    title: Strings.label_invite_friends_inactive,
    lineColor: Colors.linkGradientStart,
    held: 'dataInactiveInvited',
    count: 'inactive_friends_count',
  },
  {
    title: Strings.label_following_waiting,
    lineColor: Colors.maskOrange,
    held: 'dataWaitingInvited',
    count: 'waiting_friends_count',
  },
] as const

const toCome = <FriendsToCome />

const nobody = (
  <Placeholder
    iconName="add-friends-wallet"
    iconSize={scale(30)}
    text={Strings.placeholder_no_friends}
    textStyle={[FontStyle.text_book_16, looks.nobodyText]}
    contentStyle={looks.nobody}
  />
)

const keyOf = ({ user_id }: ItemFriendRecord) => user_id

/** Whom the user has invited, by how far they have come. */
class InvitedFriends extends PureComponent<Props, { filter: TabValue }> {
  state = { filter: 0 }

  /** They begin with what the store holds from the last visit. */
  private lists = states.map(
    ({ held }, type) =>
      new PagedItems<ItemFriendRecord>(
        { requestPage: (page) => this.requestPage(type, page) },
        { keyOf, firstPage: this.props.inviteCode[held]?.list },
      ),
  )

  componentDidMount() {
    this.getAllFriends()
  }

  componentWillUnmount() {
    for (const list of this.lists) list.stop()
  }

  private async requestPage(type: number, page: number) {
    const data = await this.props.getUserInviteFriends(page > 1 ? { type, page } : { type })
    if (!data) throw new Error('The page has failed')
    return { items: data.records.data, data, hasNext: data.records.next_page_url !== null }
  }

  private getAllFriends = async () => {
    // A list without any items may be loading them already.
    const requests = this.lists.map((list) => (list.state.items ? list.reload() : list.loadMore()))
    const failures = await Promise.all(requests)
    if (failures.some(Boolean) && this.lists.some(({ state }) => state.items)) showReloadError()
  }

  private changeTab = (filter: TabValue) => this.setState({ filter })

  render() {
    const { inviteCode } = this.props
    const filter = Number(this.state.filter)
    const isHeld = !!states[filter] && !!inviteCode[states[filter].held]
    const tabs = states.map(({ title, lineColor, count }) => ({
      title,
      lineColor,
      number: isHeld ? inviteCode[count] : 0,
    }))
    const list = this.lists[filter]
    return (
      <View style={looks.page}>
        <View style={looks.friendsHead}>
          <TabView tabs={tabs} index={filter} callback={this.changeTab} headerCustom={looks.friendsHead} />
        </View>
        {list && (
          <PagedList
            key={filter}
            testID="invited"
            items={list}
            renderItem={renderFriend}
            placeholder={toCome}
            empty={nobody}
            onRefresh={this.getAllFriends}
            onFailure={showReloadError}
            initialNumToRender={7}
          />
        )}
      </View>
    )
  }
}

export const InvitedFriend = bound(InvitedFriends)
