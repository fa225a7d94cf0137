import type {
  BestOfRankingRecord,
  GeneralRankingRowRecord,
  PerformancesRecord,
  RankingInfoRecord,
  RankingUserRecord,
  TopRankingRecord,
} from '../../src/social-score/records.ts'
import { pageOf } from '../lists.ts'
import { requireFound, route } from '../routes.ts'
import { performancesOf } from '../world/performances.ts'
import { bestOf, competitionRanking, placeIn, rankingKinds, rankingOf } from '../world/rankings.ts'
import { signedIn } from '../world/sessions.ts'

route<BestOfRankingRecord>('GET', '/api/ranking/top', ({ world }) => ({ isWeekly: true, list: bestOf(world) }))

route<TopRankingRecord>('GET', '/api/ranking/top/:time', ({ world, params: { time = '' } }) =>
  Object.fromEntries(
    rankingKinds.map((kind) => [kind, requireFound(rankingOf(world, time, kind), 'ranking').slice(0, 5)]),
  ),
)

route<RankingInfoRecord>('GET', '/api/ranking/info/:time/:typology', (request) => {
  const { time = '', typology = '' } = request.params
  return placeIn(requireFound(rankingOf(request.world, time, typology), 'ranking'), signedIn(request), typology)
})

route<{ data: RankingUserRecord[] }>('GET', '/api/ranking/all/:time/:typology', (request) => {
  const { time = '', typology = '' } = request.params
  return pageOf(requireFound(rankingOf(request.world, time, typology), 'ranking'), request, 20)
})

route<{ user: GeneralRankingRowRecord | null; data: { data: GeneralRankingRowRecord[] } }>(
  'GET',
  '/api/campaigns/:id/generalRanking',
  (request) => {
    const { world, account, params } = request
    const rows = requireFound(competitionRanking(world, params.id ?? ''), 'competition')
    const own = rows.find(({ id }) => id === account?.id)
    const user = own && { ...own, fullname: `${own.firstname} ${own.lastname}` }
    return { user: user ?? null, data: pageOf(rows, request, 20) }
  },
)

route<PerformancesRecord>('GET', '/api/users/userPerformance', (request) => {
  const { week, month, year } = request.query
  return performancesOf(request.world, signedIn(request), {
    week: Number(week) || undefined,
    month: Number(month),
    year: Number(year),
  })
})
