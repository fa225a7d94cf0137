import { PersistedStorage } from '@/session/PersistedStorage'
import type { GeneralRulesReply } from '../records'

/** General rules by the campaign's social kind: asked for again only when their version has changed. */
export const generalRuleStorage = new PersistedStorage<Record<string, GeneralRulesReply | undefined>>(
  'campaigns.generalRule',
)
