import { aCampaign } from '@service/builders'
import { render } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import type { ModalCustomOptions } from '@/components/overlays/ModalCustom'
import { statusBar } from '@/platform/statusBar'
import { SeenStoriesStorage } from '@/session/UserDataStorage'
import '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { openInfoSheet } from './openInfoSheet'
import { CampaignRules } from './rules/CampaignRules'
import { CampaignStories } from './stories/CampaignStories'

const scenes = recordScenes()

test('stories and rules in a sheet keep the status bar’s colours of the screen below', async () => {
  await SeenStoriesStorage.setData(null)
  const setStyle = jest.spyOn(statusBar, 'setStyle')
  const campaign = aCampaign({ stories: [{ url: 'https://x.example/1.jpg', isVideo: false }] })
  openInfoSheet(campaign)
  openInfoSheet(campaign)
  const contents = scenes.calls.map(([, , sheet]) => (sheet as ModalCustomOptions).customContent?.(aScene()))
  expect(contents).toMatchObject([{ type: CampaignStories }, { type: CampaignRules }])
  for (const content of contents) {
    const { unmount } = await render(content as ReactElement)
    await unmount()
  }
  expect(setStyle).not.toHaveBeenCalled()
})
