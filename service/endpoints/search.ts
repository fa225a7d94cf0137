import { pageOf } from '../lists.ts'
import { route } from '../routes.ts'
import { visibleCampaigns, visiblePhotos } from '../world/views.ts'

/** Users, campaigns and tags in one page; `filter` asks for one kind only. Who types a secret campaign's code finds it. */
route('GET', '/api/search', (request) => {
  const { query, world, account } = request
  const text = (query.searched_key ?? '').trim().toLowerCase()
  const found = (...texts: string[]) => !!text && texts.some((candidate) => candidate.toLowerCase().includes(text))

  const users = world.accounts
    .filter(({ state, name, firstname, lastname }) => state === 'active' && found(name, `${firstname} ${lastname}`))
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
  const visible = visibleCampaigns(world, account)
  const campaigns = [
    ...secret.map(({ id, title, picture, likesCount, code }) => ({
      id,
      title,
      picture,
      likesCount,
      isUnlocked: true,
      code,
    })),
    ...visible
      .filter(({ title }) => found(title))
      .map(({ id, title, picture, likesCount }) => ({ id, title, picture, likesCount })),
  ]

  const photos = visiblePhotos(world, account)
  const labels = [...new Set([...visible, ...photos].flatMap(({ tags }) => tags.map(({ label }) => label)))].sort()
  const tags = labels
    .filter((label) => found(label))
    .map((label) => {
      const tagged = photos.filter(({ tags }) => tags.some((tag) => tag.label === label))
      return { label, bestPicture: tagged[0]?.pictureSmall ?? null, photoCount: tagged.length }
    })

  const lists: Record<string, unknown[]> = { users, campaigns, tags }
  const kind = query.filter ?? ''
  const wanted = kind in lists ? { [kind]: lists[kind] ?? [] } : lists
  const pages = Object.entries(wanted).map(([name, rows]) => [name, pageOf(rows, request, 12)] as const)
  const longest = pages.map(([, page]) => page).sort((a, b) => b.last_page - a.last_page)[0]
  return { ...longest, data: Object.fromEntries(pages.map(([name, page]) => [name, page.data])) }
})
