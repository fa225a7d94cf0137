import type {
  FoundCampaign,
  FoundTag,
  FoundUser,
  SearchPage,
} from '../../src/campaigns/search/SearchPaginatorFactory.ts'
import type { WorldCampaign } from '../builders.ts'
import { pageOf } from '../lists.ts'
import { nested, route } from '../routes.ts'
import { inLanguage } from '../world/texts.ts'
import { openCampaigns, visiblePhotos } from '../world/views.ts'

const rowOf = ({ id, title, picture, likesCount }: WorldCampaign): FoundCampaign => ({
  id,
  title,
  picture,
  likesCount: Number(likesCount),
})

/**
 * Returns users, campaigns and tags in one page; `filter` limits it to one kind. A secret campaign is found by its
 * code.
 */
route<SearchPage>('GET', '/api/search', (request) => {
  const { query, world, account, language } = request
  const text = (query.searched_key ?? '').trim().toLowerCase()
  const found = (...texts: string[]) =>
    !!text && texts.some((candidate) => inLanguage(candidate, language).toLowerCase().includes(text))

  // Users whom the text being written already mentions.
  const excluded = [nested(query, 'userIdsToExclude') ?? []].flat().map(Number)
  const users: FoundUser[] = world.accounts
    .filter(({ state, id }) => state === 'active' && !excluded.includes(id))
    .filter(({ name, firstname, lastname }) => found(name, `${firstname} ${lastname}`))
    .map(({ id, name, picture, level, isQuelvor, firstname, lastname }) => ({
      id,
      name,
      picture,
      level,
      isQuelvor,
      ...(firstname && { firstname, lastname }),
    }))

  const secret = world.campaigns.filter(
    ({ id, code }) => code && code.toLowerCase() === text && !account?.unlocked.includes(id),
  )
  const visible = openCampaigns(world, account)
  const campaigns = [
    ...secret.map((campaign) => ({ ...rowOf(campaign), isUnlocked: true, code: campaign.code })),
    ...visible.filter(({ title }) => found(title)).map(rowOf),
  ]

  const photos = visiblePhotos(world, visible)
  const labels = [...new Set([...visible, ...photos].flatMap(({ tags }) => tags.map(({ label }) => label)))].sort()
  const tags: FoundTag[] = labels
    .filter((label) => found(label))
    .map((label) => {
      const tagged = photos.filter(({ tags }) => tags.some((tag) => tag.label === label))
      return { label, bestPicture: tagged[0]?.pictureSmall ?? null, photoCount: tagged.length }
    })

  const lists = { users, campaigns, tags }
  const kind = query.filter ?? ''
  const wanted = Object.entries(lists).filter(([name]) => name === kind || !(kind in lists))
  const longest = Math.max(...wanted.map(([, rows]) => rows.length))
  const data = wanted.map(([name, rows]) => [name, pageOf<unknown>(rows, request, 12).data])
  return { ...pageOf(Array(longest), request, 12), data: Object.fromEntries(data) }
})
