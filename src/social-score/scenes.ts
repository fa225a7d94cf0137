import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { NavbarLook, SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'

export interface SocialScoreScenes {
  /** 0 for weeks, 1 for months. */
  performances: { selectedFilter?: 0 | 1 }
  tournament: { id: number | string }
  /** For another user, pass that user's name as `title`, and no button. */
  socialScore: { userId: number } & Pick<NavbarLook, 'title' | 'rightAction'>
  /** One network's score. */
  socialScoreClone: { userId: number; socialFilter: string; title: string }
  socialScoreHelp: undefined
  topRanking: { tab?: 'daily' } | undefined
  listRanking: { time: string; typology: string; title: string }
}

export const socialScoreScenes: SceneRoute[] = [
  {
    key: 'performances',
    ...standardBar,
    title: Strings.title_personal_performances,
    borderBottom: true,
    load: () => import('./performances/Performances').then((m) => m.Performances),
  },
  {
    key: 'tournament',
    ...standardBar,
    title: Strings.title_tournament,
    borderBottom: true,
    load: () => import('./rankings/Tournament').then((m) => m.Tournament),
  },
  {
    key: 'socialScore',
    ...standardBar,
    title: Strings.title_social_score,
    borderBottom: true,
    rightAction: [{ icon: 'customer-care', action: () => Router.push('socialScoreHelp') }],
    load: () => import('./score/SocialScore').then((m) => m.SocialScore),
  },
  {
    key: 'socialScoreClone',
    ...standardBar,
    title: Strings.title_social_score,
    borderBottom: true,
    clone: true,
    load: () => import('./score/SocialScore').then((m) => m.SocialScore),
  },
  {
    key: 'socialScoreHelp',
    ...standardBar,
    title: Strings.title_social_score_help,
    borderBottom: true,
    load: () => import('./score/SocialScoreHelp').then((m) => m.SocialScoreHelp),
  },
  {
    key: 'topRanking',
    ...standardBar,
    title: Strings.title_ranking,
    borderBottom: true,
    load: () => import('./rankings/TopRanking').then((m) => m.TopRanking),
  },
  {
    key: 'listRanking',
    ...standardBar,
    title: Strings.title_ranking,
    borderBottom: true,
    load: () => import('./rankings/ListRanking').then((m) => m.ListRanking),
  },
]
