import type {
  CampaignFeedTemplate,
  CampaignPage,
  SectionContent,
  SectionPage,
} from '../../src/campaigns/CampaignFeedService.ts'
import type { Bought } from '../../src/campaigns/CampaignService.ts'
import type { WorldCampaign } from '../builders.ts'
import { pageOf } from '../lists.ts'
import { type Done, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import { PLACE_UPGRADE, TIMER_UPGRADE } from '../world/campaigns.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { campaignFor, listedCampaigns } from '../world/views.ts'
import { moveTokens } from '../world/wallet.ts'

const recordsFor = ({ world, account }: ServiceRequest, campaigns: WorldCampaign[]) =>
  campaigns.map((campaign) => campaignFor(world, account, campaign))

const wanted = ({ world, params }: ServiceRequest) => requireFound(world.campaign(params.id), 'campaign')

route<CampaignFeedTemplate>('GET', '/api/campaigns/feed', ({ world, account }) => {
  const { id, headerCampaign, sections } = world.feed
  const header = world.campaign(headerCampaign)
  return {
    id,
    template: {
      headerCampaign: header && campaignFor(world, account, header),
      sections: sections.map(({ id, title, size, description }) => ({
        id,
        name: title,
        size,
        description,
      })),
    },
  }
})

/** Without `page`, returns a row of the explore tab; with it, a page of the section's whole list. */
route<SectionContent | SectionPage>('GET', '/api/campaigns/feed/:template/:section', (request) => {
  const { world, account, params, query } = request
  const section = world.feed.sections.find(({ id }) => id === Number(params.section))
  if (!section || Number(params.template) !== world.feed.id) throw refuse(404, { message: 'section not found' })
  const { title } = section
  const campaigns = listedCampaigns(world, account)
  if (query.page) return { title, campaigns: pageOf(recordsFor(request, campaigns.filter(section.campaigns)), request) }
  const row = campaigns.filter((campaign) => section.row(campaign) && campaign.id !== world.feed.headerCampaign)
  return { title, campaigns: recordsFor(request, row.slice(0, 10)) }
})

route<SectionPage>('GET', '/api/campaigns/feed/favourites', (request) => {
  const { favourites } = signedIn(request)
  const campaigns = listedCampaigns(request.world, request.account).filter(({ id }) => favourites.includes(id))
  return { campaigns: pageOf(recordsFor(request, campaigns), request) }
})

/** For administrators. The Spanish list is empty, to show what the app does then. */
route<CampaignPage>('GET', '/api/campaigns/feed/wizard/:locale', (request) => {
  if (signedIn(request).type !== 2) throw refuse(403, { message: 'for administrators' })
  const { locale = '' } = request.params
  const campaigns = { en: request.world.campaigns.slice(0, 22), it: request.world.campaigns.slice(5, 9) }[locale] ?? []
  return pageOf(recordsFor(request, campaigns), request)
})

route<Done>('POST', '/api/campaigns/:id/unlock', (request) => {
  const campaign = wanted(request)
  const account = signedIn(request)
  if (campaign.code !== request.query.code) throw refuse(400, { message: 'wrong code' })
  if (!account.unlocked.includes(campaign.id)) account.unlocked.push(campaign.id)
  return {}
})

route<Done>('POST', '/api/campaigns/favourites/:id/add', (request) => {
  const { id } = wanted(request)
  const account = signedIn(request)
  account.favourites = [...account.favourites.filter((other) => other !== id), id]
  return {}
})

route<Done>('POST', '/api/campaigns/favourites/:id/remove', (request) => {
  const { id } = wanted(request)
  const account = signedIn(request)
  account.favourites = account.favourites.filter((other) => other !== id)
  return {}
})

route<Done>('GET', '/api/v5/archiveAndRestoreCampaign', (request) => {
  const account = signedIn(request)
  const id = Number(request.query.campaign_id)
  const wasArchived = account.archived.includes(id)
  account.archived = wasArchived ? account.archived.filter((other) => other !== id) : [...account.archived, id]
  return {}
})

/** The text keys by which the app recognises a bought upgrade, by the upgrade's id. */
const labels: Record<number, string> = { 1: TIMER_UPGRADE, 2: PLACE_UPGRADE }

route<Bought>('POST', '/api/upgrades/:upgrade/:id', (request) => {
  const account = signedIn(request)
  const campaign = wanted(request)
  const upgrade = campaign.upgrades?.find(({ id }) => id === Number(request.params.upgrade))
  if (!upgrade) throw refuse(404, { message: 'upgrade not found' })
  if (account.frozenCredits) throw refuse(400, { message: 'frozen_credits', data: account.frozenCredits })
  if (Number(request.query.price) !== upgrade.price) throw refuse(400, { data: { newPrice: upgrade.price } })
  if (account.tokens < upgrade.price || upgrade.percentage >= 1)
    throw refuse(400, { data: ['low_user_credits_or_no_available_upgrade'] })
  moveTokens(request.world, account, -upgrade.price, { upgrade_id: upgrade.id, upgrade_name: upgrade.name })
  account.upgrades.push({
    campaignId: campaign.id,
    label: labels[upgrade.id] ?? upgrade.name,
    remainingHours: 47,
    remainingMinutes: 59,
  })
  return {
    message: localized(
      '"{0}" is yours for {1}.',
      '"{0}" è tuo per {1}.',
      '"{0}" es tuyo para {1}.',
      upgrade.name,
      campaign.title,
    ),
    campaign: campaignFor(request.world, account, campaign),
  }
})

route<CampaignPage>('GET', '/api/v5/getProfileCampaigns', (request) => {
  const { id } = signedIn(request)
  const own = new Set(request.world.photos.filter(({ userId }) => userId === id).map(({ campaignId }) => campaignId))
  return pageOf(
    recordsFor(
      request,
      request.world.campaigns.filter((campaign) => own.has(campaign.id)),
    ),
    request,
  )
})
