import { PureComponent } from 'react'
import { setStatusBarHidden } from '@/core/statusBar'
import type { SceneProps } from '@/navigation/SceneRoute'
import { type CampaignStoriesParams, Story } from './Story'

/** A campaign's stories, as a scene or as a sheet's content. */
export class CampaignStories extends PureComponent<CampaignStoriesParams & SceneProps, { isInSight: boolean }> {
  state = { isInSight: false }

  componentDidMount() {
    setStatusBarHidden(true)
    this.props.scene.onSight((isInSight) => this.setState({ isInSight }))
  }

  componentWillUnmount() {
    setStatusBarHidden(false)
  }

  render() {
    const { scene, ...params } = this.props
    return <Story {...params} isCovered={!this.state.isInSight} close={scene.leave} />
  }
}
