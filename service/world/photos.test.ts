import { type RunningService, startService } from '../server.ts'

let service: RunningService
beforeAll(async () => {
  service = await startService()
})
afterAll(() => service.close())

/** The subject in a picture's address: "boats" for ".../small/boats.webp" and ".../boats_w1080_h810_.webp". */
const thingOn = (address: string) => /([a-z]+)(_w\d+_h\d+_)?\.webp$/.exec(address)?.[1]

async function ask(path: string) {
  const account = service.world.accountOfEmail('demo@example.com')
  const headers = { Authorization: `Bearer ${account && service.world.openSession(account)}` }
  return (await (await fetch(`${service.url}api/${path}`, { headers })).json()).data
}

test('the explore tab shows no picture twice', async () => {
  const { id, template } = await ask('campaigns/feed')
  const rows = await Promise.all(
    template.sections.map((section: { id: number }) => ask(`campaigns/feed/${id}/${section.id}`)),
  )
  const campaigns: { picture: string }[] = [template.headerCampaign, ...rows.flatMap((row) => row.campaigns)]
  const things = campaigns.map(({ picture }) => thingOn(picture))
  expect(things.length).toBeGreaterThan(50)
  expect(things.toSorted()).toEqual([...new Set(things)].sort())
})

test('the first pictures of the wall and of the challenges above it are all different', async () => {
  const challenges: { picture: string }[] = (await ask('feed/challenges')).data
  const photos: { photo: { picture: string } }[] = (await ask('feed/followers')).list.data
  const things = [...challenges, ...photos.map(({ photo }) => photo)].map(({ picture }) => thingOn(picture))
  expect(things).toHaveLength(18)
  expect(things.toSorted()).toEqual([...new Set(things)].sort())
})

test('every running campaign has photos of at least three subjects, and none has a subject twice', () => {
  const { campaigns, photos } = service.world
  for (const { id, title, availableAt, isSurvey } of campaigns) {
    if (isSurvey || new Date(availableAt ?? 0) > new Date()) continue
    const things = photos.filter(({ campaignId }) => campaignId === id).map(({ pictureSmall }) => thingOn(pictureSmall))
    expect([title, things.length]).toEqual([title, new Set(things).size])
    expect(things.length).toBeGreaterThan(2)
  }
})

test('no tag shows a picture twice', async () => {
  const labels = new Set(service.world.photos.flatMap(({ tags }) => tags.map(({ label }) => label)))
  expect(labels.size).toBeGreaterThan(40)
  for (const label of labels) {
    const photos: { photo: { picture: string } }[] = (await ask(`tags/${label}/photos`)).data
    const things = photos.map(({ photo }) => thingOn(photo.picture))
    expect([label, things]).toEqual([label, [...new Set(things)]])
  }
})

test('each official ranking has one trophy, which its first photo has won', async () => {
  const finished = service.world.campaigns.filter(({ hasStartedRanking }) => hasStartedRanking)
  expect(finished.length).toBeGreaterThan(8)
  for (const { id, title } of finished) {
    const { top, list } = await ask(`campaigns/${id}/photos`)
    const photos: { photo: { badges: { picture: string }[] } }[] = [...top, ...list.data]
    const places = photos.flatMap(({ photo }, index) =>
      photo.badges.some(({ picture }) => picture.endsWith('/trophy.webp')) ? index + 1 : [],
    )
    expect([title, places]).toEqual([title, [1]])
  }
})
