import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'

export const socialScoreScenes: SceneRoute[] = [
  { key: 'performances', ...standardBar, title: Strings.title_personal_performances, borderBottom: true },
  { key: 'tournament', ...standardBar, title: Strings.title_tournament, borderBottom: true },
  {
    key: 'socialScore',
    ...standardBar,
    title: Strings.title_social_score,
    borderBottom: true,
    rightAction: [{ icon: 'customer-care', action: () => Router.push('socialScoreHelp') }],
  },
  { key: 'socialScoreClone', ...standardBar, title: Strings.title_social_score, borderBottom: true, clone: true },
  { key: 'socialScoreHelp', ...standardBar, title: Strings.title_social_score_help, borderBottom: true },
  { key: 'topRanking', ...standardBar, title: Strings.title_ranking, borderBottom: true },
  { key: 'listRanking', ...standardBar, title: Strings.title_ranking, borderBottom: true },
]
