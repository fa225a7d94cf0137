import { appleWebFlow } from './appleWebFlow'

const settings = { clientId: 'app', redirectUri: 'https://example.com/back', nonce: 'n', state: 's' }

test.each<[string, Record<string, string> | null, boolean]>([
  ["the request's own answer", { code: 'c', state: 's' }, true],
  ['an answer to another request', { code: 'c', state: 'other' }, false],
  ['an answer without a state', { code: 'c' }, false],
  ["Apple's refusal", { error: 'user_cancelled_authorize', state: 's' }, false],
  ['a closed page', null, false],
])('only the right answer gives a credential: %s', async (_, answer, isAccepted) => {
  const credential = appleWebFlow(settings, (page) => page.end(answer))
  if (isAccepted) await expect(credential).resolves.toEqual({ code: 'c', state: 's', nonce: 'n' })
  else await expect(credential).rejects.toThrow()
})
