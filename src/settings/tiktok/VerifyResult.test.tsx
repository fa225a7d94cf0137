import { aCampaign } from '@service/builders'
import { recordScenes } from '@testing/scenes'
import { render, screen } from '@testing-library/react-native'
import { goToVerifyAccount, type VerifySocialParams } from '@/entries/verifyAccount'
import { VerifyResult } from './VerifyResult'

const scenes = recordScenes()
const nothing = () => {}

test.each([
  ['can be deleted', {}, { photo_id: 9 }, 'Delete video'],
  ['stays if its id is unknown', {}, { preview_url: 'p.jpg' }, 'Go back to the challenge'],
  ['stays after voting has begun', { hasStartedRanking: true }, { photo_id: 9 }, 'Go back to the challenge'],
])('an entry %s', async (_case, campaign, video, button) => {
  goToVerifyAccount({ socialName: 'TikTok' }, aCampaign(campaign))
  const params = scenes.calls[0]?.[2] as VerifySocialParams
  await render(
    <VerifyResult params={params} video={video} onDelete={nothing} onLeave={nothing} onGoToActivities={nothing} />,
  )
  expect(screen.getAllByRole('button').at(-1)).toHaveTextContent(button)
})
