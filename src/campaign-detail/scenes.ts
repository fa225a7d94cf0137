import type { SceneRoute } from '@/navigation/SceneRoute'

export const campaignDetailScenes: SceneRoute[] = [
  { key: 'campaignRules' },
  { key: 'campaignDetails' },
  { key: 'campaignStories' },
]
