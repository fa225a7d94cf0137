/*
 * Compares the start time in a campaign sent to a guest with the one sent to a user.
 */
import { aCampaign } from '../builders.ts'
import { Pushes } from '../pushes.ts'
import { campaignFor } from './views.ts'
import { World } from './world.ts'

test('a countdown ends at the same time for guests, who get it in UTC, and for users', () => {
  const world = new World(new Pushes())
  const campaign = aCampaign({ availableAt: '2027-07-01 12:00:00', participationEndAt: null })
  const opensAt = (viewer: Parameters<typeof campaignFor>[1]) => campaignFor(world, viewer, campaign).availableAt
  // Without the Z, the user's text is read in the time zone of the process.
  expect(new Date(`${opensAt(null)}Z`)).toEqual(new Date(`${opensAt(world.account(1))}`))
  expect(campaignFor(world, null, campaign).participationEndAt).toBeNull()
})
