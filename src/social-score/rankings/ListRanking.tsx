import { PagedItems } from '@/api/PagedItems'
import { PagedList } from '@/components/PagedList'
import { isLoggedIn } from '@/core/GlobalState'
import { useInstance } from '@/core/Model'
import { useLoaded } from '@/core/useLoaded'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { RankingUserRecord } from '../records'
import { ListRow } from './ListRow'
import { NoRanking } from './NoRanking'
import { RankingHeader } from './RankingHeader'
import { RankingPaginators, RankingService, rankingUsersOf } from './RankingService'
import { scoreTypeOf } from './scoreTypes'

interface Props {
  /** "weekly" or "daily" */
  time: string
  typology: string
}

/** The `key` loads a new list if a message opens another ranking while this scene is open. */
export const ListRanking = ({ time, typology }: Props) => (
  <Ranking key={`${time} ${typology}`} time={time} typology={typology} />
)

/** The ranking of all users in one kind of score, for a week or a day. */
function Ranking({ time, typology }: Props) {
  const users = useInstance(
    () =>
      // The service may report any page as the last one. Only an empty page really is.
      new PagedItems<RankingUserRecord>(async (page) => {
        const { items } = await RankingPaginators.buildRankingListPaginator(time, typology).requestPage(page)
        return rankingUsersOf(items)
      }),
  )
  // Optional: if this can't be loaded, the list is shown without it.
  const {
    value: userInfo,
    failure,
    load,
  } = useLoaded(async () => (isLoggedIn() ? RankingService.getInfo(time, typology) : null))
  return (
    <PagedList
      style={styles.list}
      contentContainerStyle={styles.content}
      items={users}
      onRetry={() => {
        if (failure) load()
      }}
      renderItem={({ item, index }) => <ListRow index={index} color={scoreTypeOf(typology).listColor} user={item} />}
      initialNumToRender={12}
      onEndReachedThreshold={0.8}
      ListHeaderComponent={<RankingHeader time={time} typology={typology} userInfo={userInfo} />}
      empty={<NoRanking time={time} />}
    />
  )
}

const styles = ScaledSheet.create({
  list: { backgroundColor: Colors.gray7 },
  content: { paddingBottom: '50@s' },
})
