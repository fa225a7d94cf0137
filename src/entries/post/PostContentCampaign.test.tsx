import { aCampaign } from '@service/builders'
import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { Provider } from 'react-redux'
import { Strings } from '@/core/Strings'
import { UserDataStorage } from '@/session/UserDataStorage'
import { createAppStore } from '@/store/store'
import { PostContentCampaign } from './PostContentCampaign'

recordScenes()

test.each([
  ['second-generation challenge', true, [Strings.label_post_content_social_score_3]],
  ['campaign approved by moderators', false, [Strings.text_approved_campaign_2]],
])('what a %s says of the quality stands alone', async (_, isChallengeVersion2, shown) => {
  await render(
    <Provider store={createAppStore()}>
      <PostContentCampaign
        campaign={aCampaign({ isApprovedCampaign: true, isChallengeVersion2 })}
        url=""
        scene={aScene()}
      />
    </Provider>,
  )
  const notes = [Strings.text_approved_campaign_2, Strings.label_post_content_social_score_3]
  expect(notes.filter((note) => screen.queryByText(note))).toEqual(shown)
})

test.each([
  ['that asks for it, by a user who allows it', true, true, '1'],
  ['that asks for it, by a user who does not', true, false, '0'],
  ['that does not ask, by a user who usually allows it', false, true, '0'],
])('the use of a photo in a campaign %s', async (_, salable, quelvor_photo_permission, sent) => {
  await UserDataStorage.setData({ quelvor_photo_permission })
  const photo = new File(Paths.cache, 'photo.jpg')
  photo.write('picture')
  await render(
    <Provider store={createAppStore()}>
      <PostContentCampaign campaign={aCampaign({ salable })} url={photo.uri} scene={aScene()} />
    </Provider>,
  )
  const send = () => screen.getByRole('button', { name: 'Send now' })
  await waitFor(() => expect(send()).toBeEnabled())
  await fireEvent.press(send())
  await waitFor(() => expect(network.sent.map(({ path }) => path)).toContain('api/v5/postPhoto'))
  expect(network.sent.map(({ query }) => Object.fromEntries(query).salable)).toEqual([sent])
})
