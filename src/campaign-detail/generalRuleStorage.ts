import { PersistedStorage } from '@/session/PersistedStorage'

/** Campaign rules by the campaign's social kind: asked for again only when their version has changed. */
export const generalRuleStorage = new PersistedStorage<Record<string, { version: unknown; rules: unknown }>>(
  'campaigns.generalRule',
)
