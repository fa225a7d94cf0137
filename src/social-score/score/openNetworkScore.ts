import { capitalize } from '@/core/textLooks'
import { Router } from '@/navigation/Router'
import { scoreTypeOf } from '../rankings/scoreTypes'
import type { SocialScoreEntryRecord } from '../records'

export const openNetworkScore = (userId: number, { socialName, socialFilter }: SocialScoreEntryRecord) =>
  Router.push('socialScoreClone', {
    userId,
    socialFilter,
    title: scoreTypeOf(socialName.toLowerCase()).title || `${capitalize(socialName)} Power`,
  })
