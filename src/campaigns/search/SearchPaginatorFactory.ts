import type { ApiParams } from '@/api/Api'
import { type PaginatedPage, Paginator } from '@/api/Paginator'

export interface FoundUser {
  id: number
  name: string
  picture: string
  level: number
  isQuelvor: boolean
  firstname?: string
  lastname?: string
}

export interface FoundCampaign {
  id: number
  title: string
  picture: string
  likesCount?: number | string
  /** A secret campaign: its `code` has to be sent before it opens. */
  isUnlocked?: boolean
  code?: string
}

export interface FoundTag {
  label: string
  bestPicture: string | null
  photoCount: number
}

/** Kinds without results may be missing. */
export interface SearchResultPage {
  users?: FoundUser[]
  campaigns?: FoundCampaign[]
  tags?: FoundTag[]
}

export type SearchPage = Omit<PaginatedPage, 'data'> & { data: SearchResultPage }

/** Builds paginators for the search. `{ filter: 'users' }` finds only users. */
export const SearchPaginatorFactory = {
  buildSearchPaginator: (params: ApiParams, startPage = 0) =>
    new Paginator<SearchPage>('api/search', startPage, [params]),
}
