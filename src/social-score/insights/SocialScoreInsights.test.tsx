import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { InsightRecord } from '../records'
import { rowsOf } from './rowsOf'
import { SocialScoreInsights } from './SocialScoreInsights'

const scenes = recordScenes()
const aCard = (fields: Partial<InsightRecord>): InsightRecord => ({
  title: '',
  subTitle: '',
  value: 0,
  signed: false,
  ...fields,
})
const path = (period: string) => `api/users-social-scores/scores/${period}/57`
const isActive = (tab: string) => screen.getByRole('tab', { name: tab, selected: true })
const press = (tab: string) => fireEvent.press(screen.getByRole('tab', { name: tab }))
const answer = (request: number, title: string) =>
  act(async () => network.sent[request]?.answer({ body: { data: [aCard({ title })] } }))

const section = (data: InsightRecord[]) => <SocialScoreInsights userId={57} ownProfile data={data} />

test.each([
  ['n n n full n n', ['n n', 'n', 'full', 'n n']],
  ['n chart n', ['n', 'chart', 'n']],
  ['', []],
])('the cards "%s" are shown in the rows %j', (cards, rows) => {
  const list = cards.split(' ').filter(Boolean)
  const shown = rowsOf(list.map((type) => aCard({ type })))
  expect(shown.map((row) => row.map(({ type }) => type).join(' '))).toEqual(rows)
})

test.each([
  [{ value: 12, signed: true }, '+12'],
  [{ value: -12, signed: true }, '-12'],
  [{ value: 0, signed: true }, '0'],
  [{ value: 12 }, '12'],
  [{ value: 3, trend: 0 }, '= 0%'],
  [{ value: 3, trend: -4 }, '-4%'],
])('%j reads %s', async (fields, text) => {
  await render(section([aCard(fields)]))
  expect(screen.getByText(text)).toBeOnTheScreen()
})

test('if a period can’t be loaded, the tab of the cards shown is selected again', async () => {
  network.plan({ [path('month')]: { status: 500 } })
  await render(section([aCard({ title: 'This week' })]))
  await press('Monthly')
  await scenes.until('push')
  expect(isActive('Weekly')).toBeOnTheScreen()
  expect(screen.getByText('THIS WEEK')).toBeOnTheScreen()
})

test('a late answer doesn’t replace the period chosen later, and a refresh reloads that period', async () => {
  network.plan({ [path('month')]: 'hold', [path('year')]: 'hold' })
  await render(section([]))
  await press('Monthly')
  await press('Annual')
  await answer(1, 'This year')
  await answer(0, 'This month')
  expect(screen.getByText('THIS YEAR')).toBeOnTheScreen()
  await screen.rerender(section([aCard({ title: 'This week' })]))
  await answer(2, 'This year again')
  expect(screen.getByText('THIS YEAR AGAIN')).toBeOnTheScreen()
})
