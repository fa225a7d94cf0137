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

/** A message can ask for another ranking while one is open. */
export const ListRanking = ({ time, typology }: Props) => (
  <Ranking key={`${time} ${typology}`} time={time} typology={typology} />
)

/** Everybody's place in one kind of score, for a week or a day. */
function Ranking({ time, typology }: Props) {
  const users = useInstance(
    () =>
      // The service may say of any page that it is the last: only an empty one is.
      new PagedItems<RankingUserRecord>(async (page) => {
        const { items } = await RankingPaginators.buildRankingListPaginator(time, typology).requestPage(page)
        return rankingUsersOf(items)
      }),
  )
  // Where it can't be loaded, the list says enough.
  const { value: userInfo } = useLoaded(async () => (isLoggedIn() ? RankingService.getInfo(time, typology) : null))
  return (
    <PagedList
      style={styles.list}
      contentContainerStyle={styles.content}
      items={users}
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
