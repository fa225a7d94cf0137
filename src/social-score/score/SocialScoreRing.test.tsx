import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { scale } from '@/theme/scale'
import type { SocialScoreEntryRecord } from '../records'
import { SocialScoreRing } from './SocialScoreRing'

const anEntry = (fields: Partial<SocialScoreEntryRecord>) =>
  ({ socialFilter: fields.socialName, colors: [], isLinked: true, ...fields }) as SocialScoreEntryRecord

test('each linked network has its label at the middle of the filled part of its arc', async () => {
  const scores = [
    anEntry({ socialName: 'Empty', value: 3, weight: 0.25, progress: 0 }),
    anEntry({ socialName: 'Unlinked', value: 50, weight: 0.5, progress: 1, isLinked: false }),
    anEntry({ socialName: 'Full', value: 4, weight: 0.5, progress: 1 }),
  ]
  await render(<SocialScoreRing scores={scores} userId={1} ownProfile hasLabels />)
  const [empty, full] = ['Empty', 'Full'].map((name) =>
    StyleSheet.flatten(screen.getByRole('button', { name }).props.style),
  )
  const radius = Math.trunc(scale(135))
  expect(screen.getAllByRole('button')).toHaveLength(2)
  expect(full.left - empty.left).toBeCloseTo(0) // both on the middle line: at 12 and at 6 o'clock
  expect(full.top - empty.top).toBe(2 * radius)
  expect(screen.getByText('7')).toBeOnTheScreen()
})
