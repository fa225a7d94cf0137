import { render, screen } from '@testing-library/react-native'
import type { PhotoResultRecord } from '../records'
import { LevelRow } from './LevelRow'

test.each([
  [4, '1 campaign'],
  [2, '3 campaigns'],
])('after %d of 5 campaigns, "%s" stand out', async (done, expected) => {
  const photo = { user_level: 1, campaign_month_count: done, campaign_to_next_level_count: 5, extra_data: {} }
  await render(<LevelRow photo={photo as PhotoResultRecord} />)
  expect(screen.getByText(expected)).toBeOnTheScreen()
  expect(screen.getByText(/to the next level/)).toBeOnTheScreen()
})
