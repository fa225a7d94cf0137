import { PersistedStorage } from '@/session/PersistedStorage'
import type { GeneralRulesReply } from '../records'

/** The general rules by the campaigns' social networks. They are downloaded again only when their version changes. */
export const generalRuleStorage = new PersistedStorage<Record<string, GeneralRulesReply | undefined>>(
  'campaigns.generalRule',
)
