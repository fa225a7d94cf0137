import { PureComponent } from 'react'
import { TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { takeChange } from '@/navigation/changes'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import type { ProfileScenes } from '../scenes'
import { LevelDetail } from './LevelDetail'
import { TrophyDetail } from './TrophyDetail'

/** A user's level and trophies. */
export class ProfileDetail extends PureComponent<ProfileScenes['profileDetail'] & SceneProps, { loads: number }> {
  state = { loads: 0 }

  componentDidMount() {
    this.props.scene.onEnter(() => {
      if (takeChange('profileDetail')) this.setState(({ loads }) => ({ loads: loads + 1 }))
    })
  }

  render() {
    const { title, trophies, userId, ownProfile } = this.props
    return (
      <TabView
        callback={() => {}}
        tabs={[
          {
            title: Strings.label_level,
            icon: 'level-color',
            iconColor: Colors.black,
            scene: <LevelDetail key={this.state.loads} userId={userId} ownProfile={ownProfile} username={title} />,
          },
          {
            title: Strings.label_trophies,
            icon: 'diamond',
            iconColor: Colors.black,
            scene: <TrophyDetail trophies={trophies} />,
          },
        ]}
      />
    )
  }
}
