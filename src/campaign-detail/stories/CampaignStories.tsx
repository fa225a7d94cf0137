import { useEffect, useState } from 'react'
import { setStatusBarHidden } from '@/core/statusBar'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import type { CampaignStoriesParams } from './Stories'
import { Story } from './Story'

/** A campaign's stories, as a scene or as a sheet's content. */
export function CampaignStories({ scene, ...params }: CampaignStoriesParams & SceneProps) {
  const [isInSight, setInSight] = useState(false)
  useSceneEvent(scene, 'onVisibleChange', setInSight)
  useEffect(() => {
    setStatusBarHidden(true)
    return () => setStatusBarHidden(false)
  }, [])
  return <Story {...params} isCovered={!isInSight} close={scene.leave} />
}
