import { type RunningService, startService } from '../server.ts'

let service: RunningService
beforeAll(async () => {
  service = await startService()
})
afterAll(() => service.close())

test.each([
  ['a photo challenge', 101, 'Ora d’oro, senza filtri', 'Invia la tua foto'],
  ['a video on another network', 261, 'La tua giornata a tempo', 'Inviaci il link'],
  ['a survey', 282, 'Cosa vedi per prima cosa?', 'Rispondi a tre domande'],
])('the stories of %s say what it is about, and how to take part', async (_name, id, title, step) => {
  const { data } = await (await fetch(`${service.url}api/campaigns/${id}?requestLocale=it`)).json()
  // The request for the picture has no language header: the language is in the address.
  const pictures = data.campaign.stories.map(async ({ url }: { url: string }) => {
    const answer = await fetch(url)
    expect(answer.headers.get('Content-Type')).toBe('image/svg+xml')
    return (await answer.text()).replaceAll('</tspan>', ' ').replace(/<[^>]*>/g, '') // only the text
  })
  const [idea, steps] = await Promise.all(pictures)
  expect(idea).toContain(title)
  expect(steps).toContain(step)
})
