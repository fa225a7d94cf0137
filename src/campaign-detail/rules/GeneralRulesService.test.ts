import { aCampaign } from '@service/builders'
import { type Answer, network } from '@testing/network'
import { GeneralRulesService } from './GeneralRulesService'
import { generalRuleStorage } from './generalRuleStorage'

const onFacebook = { id: 7, isFacebook: true, isInstagram: false, isSurvey: false }
const sent = { version: 3, rules: '<p>Be kind</p>' }

const read = (answer: Answer, fields: object = onFacebook) => {
  network.plan({ 'api/campaigns/7/generalRules': answer })
  return GeneralRulesService.getRulesFromCampaign(aCampaign({ id: 7, ...fields })).catch(() => 'failed')
}

beforeEach(() => generalRuleStorage.setData(null))

test('rules are stored by kind, and the next request sends their version', async () => {
  expect(await read({ body: { data: sent } })).toBe(sent.rules)
  expect(generalRuleStorage.getData()).toEqual({ facebook: sent })
  expect(await read({ body: '' })).toBe(sent.rules)
  expect(network.sent.map(({ query }) => query)).toEqual([[], [['version', '3']]])
  expect(await read({ body: '' }, { isFacebook: true, isInstagram: true })).toBeUndefined()
})

test.each([
  ['without a version', { data: { rules: 'x' } }],
  ['with a record for the text', { data: { version: 4, rules: {} } }],
])('a reply %s leaves the kept rules alone', async (_, body) => {
  await read({ body: { data: sent } })
  expect(await read({ body })).toBe('failed')
  expect(generalRuleStorage.getData()).toEqual({ facebook: sent })
})
