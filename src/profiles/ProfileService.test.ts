import { network } from '@testing/network'
import { ProfileService } from './ProfileService'

test('a profile with numbers as flags and without counts can be shown', async () => {
  const data = { name: 'noor', level: '2', is_quelvor: 0, public_profile: 0, campaign_month_count: null, quality: null }
  network.plan({ 'api/v5/getProfile': { body: { data } } })
  const profile = await ProfileService.requestProfile(5)
  expect(profile).toMatchObject({ level: 2, is_quelvor: false, public_profile: false, campaign_month_count: 0 })
  expect(profile).not.toHaveProperty('quality')
})
