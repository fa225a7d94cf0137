import { network } from '@testing/network'
import { CampaignFeedService as service } from './CampaignFeedService'

const locale = ['requestLocale', 'en']
const sent = () => network.sent.map(({ path, query }) => [path, ...query])
const page = { current_page: 1, next_page_url: null, data: [] }

test('each list is requested at its own address, sections in the language of the device', async () => {
  network.plan({
    'api/campaigns/feed/7/0': { body: { data: { campaigns: page } } },
    'api/campaigns/feed/favourites': { body: { data: { campaigns: page } } },
    'api/campaigns/feed/wizard/it': { body: { data: page } },
  })
  await service.requestTemplate()
  await service.requestTemplateSection(7, 'a/b')
  await service.buildSectionPaginator(7, 0).requestNextPage()
  await service.buildCustomSectionPaginator('/api/campaigns/feed/favourites').requestNextPage()
  await service.buildWizardListPaginator('it').requestNextPage()
  expect(sent()).toEqual([
    ['api/campaigns/feed', locale],
    ['api/campaigns/feed/7/a%2Fb', locale],
    ['api/campaigns/feed/7/0', ['page', '1'], locale],
    ['api/campaigns/feed/favourites', ['page', '1'], locale],
    ['api/campaigns/feed/wizard/it', ['page', '1']],
  ])
})

test('missing data is an error, and without an id nothing is sent', async () => {
  await expect(service.requestTemplateSection(7, 0)).rejects.toBe('Missing parameters')
  expect(() => service.buildSectionPaginator(null, 1)).toThrow('buildSectionPaginator needs a feedId!')
  expect(() => service.buildSectionPaginator(7, null)).toThrow('buildSectionPaginator needs a sectionId!')
  expect(() => service.buildWizardListPaginator('')).toThrow('buildWizardListPaginator need a locale!')
  expect(network.sent).toEqual([])

  network.plan({ 'api/campaigns/feed': { body: '' } })
  await expect(service.requestTemplate()).rejects.toBe('No response provided by api')
  network.plan({ 'api/campaigns/feed': { body: { data: null } } })
  await expect(service.requestTemplate()).rejects.toBe('No data provided by response')
})
