import { createRef, PureComponent } from 'react'
import { setDarkStatusBar, setLightStatusBar, setStatusBarHidden } from '@/core/statusBar'
import type { SceneProps } from '@/navigation/SceneRoute'
import { type CampaignStoriesParams, Story } from './Story'

/** A campaign's stories, as a scene or as a sheet's content. */
export class CampaignStories extends PureComponent<CampaignStoriesParams & Partial<SceneProps>> {
  private story = createRef<Story>()

  componentDidMount() {
    setStatusBarHidden(true)
    setLightStatusBar()
    this.props.scene?.onExit(() => this.story.current?.pause())
    this.props.scene?.onEnter(() => this.story.current?.play())
  }

  componentWillUnmount() {
    setStatusBarHidden(false)
    setDarkStatusBar()
  }

  render() {
    const { scene: _, ...params } = this.props
    return <Story ref={this.story} {...params} />
  }
}
