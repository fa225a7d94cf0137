import { PureComponent } from 'react'
import type { ListRenderItemInfo } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import rank from '@/assets/rank.webp'
import { PagedList } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { RankingInfoRecord, RankingUserRecord } from '../records'
import { ListRow } from './ListRow'
import { RankingHeader } from './RankingHeader'
import { RankingPaginators, RankingService, rankingUsersOf } from './RankingService'
import { scoreTypeOf } from './scoreTypes'

interface Props {
  /** "weekly" or "daily" */
  time: string
  typology: string
}

interface State {
  userInfo: RankingInfoRecord | null
}

/** Everybody's place in one kind of score, for a week or a day. */
export class ListRanking extends PureComponent<Props, State> {
  state: State = { userInfo: null }

  // The service may say of any page that it is the last: only an empty one is.
  private users = new PagedItems<RankingUserRecord>(async (page) => {
    const { time, typology } = this.props
    const { items } = await RankingPaginators.buildRankingListPaginator(time, typology).requestPage(page)
    return rankingUsersOf(items)
  })

  componentDidMount() {
    if (isLoggedIn()) this.loadUserInfo()
  }

  componentWillUnmount() {
    this.users.stop()
  }

  private async loadUserInfo() {
    const { time, typology } = this.props
    const userInfo = await RankingService.getInfo(time, typology).catch(() => null) // the list says enough
    this.setState({ userInfo })
  }

  private renderItem = ({ item, index }: ListRenderItemInfo<RankingUserRecord>) => (
    <ListRow index={index} color={scoreTypeOf(this.props.typology).listColor} user={item} />
  )

  render() {
    const { time, typology } = this.props
    return (
      <PagedList
        style={styles.list}
        contentContainerStyle={styles.content}
        items={this.users}
        renderItem={this.renderItem}
        initialNumToRender={12}
        onEndReachedThreshold={0.8}
        ListHeaderComponent={<RankingHeader time={time} typology={typology} userInfo={this.state.userInfo} />}
        empty={<Placeholder imageSource={rank} text={Strings.label_ranking_placeholder} />}
      />
    )
  }
}

const styles = ScaledSheet.create({
  list: { backgroundColor: Colors.gray7 },
  content: { paddingBottom: '50@s' },
})
