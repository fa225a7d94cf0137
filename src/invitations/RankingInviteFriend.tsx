import { PureComponent } from 'react'
import { FlatList, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { showReloadError } from '@/navigation/message'
import { getRankingInviteFriends } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { scale } from '@/theme/scale'
import { FriendsToCome } from './FriendsToCome'
import { InviteFriendStyle as looks } from './InviteFriendStyle'
import { renderFriend } from './ItemFriend'

const bound = connect(({ inviteCode: { dataRanking, errorRanking } }) => ({ dataRanking, errorRanking }), {
  getRankingInviteFriends,
})

type Props = ConnectedProps<typeof bound>

const WEEKLY = 0

const tabs = [
  { title: Strings.label_weekly, lineColor: Colors.linkGradientStart },
  { title: Strings.label_totally, lineColor: Colors.linkGradientStart },
]

const nobodyThisWeek = (
  <Placeholder
    iconName="add-friends-wallet"
    iconSize={scale(35)}
    text={Strings.placeholder_no_ranking_list}
    contentStyle={looks.page}
  />
)

const keyOf = (_: unknown, position: number) => String(position)

/** Who has earned most by inviting friends. */
class Ranking extends PureComponent<Props, { filter: TabValue }> {
  state = { filter: WEEKLY }

  componentDidMount() {
    this.props.getRankingInviteFriends()
  }

  componentDidUpdate({ errorRanking }: Props) {
    if (this.props.errorRanking && !errorRanking && this.props.dataRanking) showReloadError()
  }

  private changeTab = (filter: TabValue) => this.setState({ filter })

  private renderRanking() {
    const { dataRanking, getRankingInviteFriends } = this.props
    const { filter } = this.state
    if (!dataRanking) return <FriendsToCome />
    return (
      <FlatList
        key={filter}
        data={filter === WEEKLY ? dataRanking.week_ranking : dataRanking.total_ranking}
        renderItem={renderFriend}
        keyExtractor={keyOf}
        ListEmptyComponent={filter === WEEKLY ? nobodyThisWeek : undefined}
        contentContainerStyle={{ flexGrow: 1 }}
        refreshControl={<RefreshControl refreshing={false} onRefresh={getRankingInviteFriends} />}
        initialNumToRender={7}
        maxToRenderPerBatch={5}
        windowSize={5}
        showsVerticalScrollIndicator={false}
      />
    )
  }

  render() {
    return (
      <View style={looks.page}>
        <View style={looks.filter}>
          <TabView tabs={tabs} index={this.state.filter} callback={this.changeTab} />
        </View>
        {this.renderRanking()}
      </View>
    )
  }
}

export const RankingInviteFriend = bound(Ranking)
