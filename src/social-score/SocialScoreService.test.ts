import { network } from '@testing/network'
import { SocialScoreService } from './SocialScoreService'

const { getSocialScore, getInsights } = SocialScoreService

test.each([
  [() => getSocialScore(57), '57'],
  [() => getSocialScore(57, 'fb'), 'fb/57'],
  [() => getSocialScore(57, ''), '57'],
  [() => getSocialScore(57, 'a/b?'), 'a%2Fb%3F/57'],
  [() => getInsights(57), 'week/57'],
  [() => getInsights(57, undefined, 'month'), 'month/57'],
  [() => getInsights(57, 'fb', 'year'), 'year/fb/57'],
])('%s asks for its own path', async (call, path) => {
  await call()
  expect(network.sent[0]?.path).toBe(`api/users-social-scores/scores/${path}`)
})

test('an invalid value becomes a gap at its position', async () => {
  const chart = {
    title: null,
    signed: 0,
    data: [{ data: [3, null, '5', 'x', 0], colors: null }, 7],
    dataX: ['Mon', null, 3],
  }
  network.plan({ 'api/users-social-scores/scores/week/57': { body: { data: [chart, null] } } })
  expect(await getInsights(57)).toEqual([
    {
      title: '',
      subTitle: '',
      value: 0,
      signed: false,
      data: [{ data: [3, null, 5, null, 0], colors: [] }],
      dataX: ['Mon', '', '3'],
      dataTooltipLabel: [],
    },
  ])
})
