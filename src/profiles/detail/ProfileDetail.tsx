import { useState } from 'react'
import { TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { useReload } from '@/navigation/changes'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import type { ProfileScenes } from '../scenes'
import { LevelDetail } from './LevelDetail'
import { TrophyDetail } from './TrophyDetail'

type Props = ProfileScenes['profileDetail'] & SceneProps

/** A user's level and trophies. */
export function ProfileDetail({ title, trophies, userId, ownProfile, scene }: Props) {
  const [loads, setLoads] = useState(0)
  useReload(scene, 'profileDetail', () => setLoads(loads + 1))
  return (
    <TabView
      callback={() => {}}
      tabs={[
        {
          title: Strings.label_level,
          icon: 'level-color',
          iconColor: Colors.black,
          scene: <LevelDetail key={loads} userId={userId} ownProfile={ownProfile} username={title} />,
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
