import { useState } from 'react'
import { FlatList, View } from 'react-native'
import { LoadFailedPage } from '@/components/LoadFailedPage'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { useReloadError } from '@/navigation/useReloadError'
import { getRankingInviteFriends } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { Colors } from '@/theme/Colors'
import { scale } from '@/theme/scale'
import { FriendsPlaceholder } from './FriendsPlaceholder'
import { InviteFriendStyle as looks } from './InviteFriendStyle'
import { renderFriend } from './ItemFriend'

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

const loadRanking = () => store.dispatch(getRankingInviteFriends())

/** The users who have earned most by inviting friends. */
export function RankingInviteFriend() {
  const {
    dataRanking: ranking,
    loadingRanking: isLoading,
    errorRanking: hasFailed,
  } = useAppState((state) => state.inviteCode)
  const [filter, setFilter] = useState<TabValue>(WEEKLY)

  useOnMount(loadRanking)
  useReloadError(isLoading, hasFailed && !!ranking)

  return (
    <View style={looks.page}>
      <View style={looks.filter}>
        <TabView tabs={tabs} index={filter} callback={setFilter} />
      </View>
      {ranking ? (
        <FlatList
          key={filter}
          data={filter === WEEKLY ? ranking.week_ranking : ranking.total_ranking}
          renderItem={renderFriend}
          keyExtractor={keyOf}
          ListEmptyComponent={filter === WEEKLY ? nobodyThisWeek : undefined}
          contentContainerStyle={{ flexGrow: 1 }}
          refreshControl={<RefreshControl refreshing={false} onRefresh={loadRanking} />}
          initialNumToRender={7}
          maxToRenderPerBatch={5}
          windowSize={5}
          showsVerticalScrollIndicator={false}
        />
      ) : hasFailed ? (
        <LoadFailedPage onRetry={loadRanking} />
      ) : (
        <FriendsPlaceholder />
      )}
    </View>
  )
}
