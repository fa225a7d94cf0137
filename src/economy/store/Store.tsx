import { useState } from 'react'
import { Animated, View } from 'react-native'
import { RefreshControl } from '@/components/RefreshControl'
import { StripMotion } from '@/components/StripMotion'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { loadStore, loadUpgrades } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import { FilterHeight } from '@/theme/sizes'
import { StoreList } from './StoreList'
import { StoreUpgrades } from './StoreUpgrades'

const colors = [Colors.accentGradientEnd, Colors.orange]
const tabs = [{ title: Strings.label_awards }, { title: Strings.label_upgrades }]

const PRIZES = 0

/** The store, with one tab for prizes and one that explains campaign upgrades. */
export function Store({ scene }: SceneProps) {
  const [tab, setTab] = useState<TabValue>(PRIZES)
  const [strip] = useState(() => new StripMotion())

  const changeTab = (tab: TabValue) => {
    strip.reset()
    setTab(tab)
  }

  const load = () => store.dispatch(tab === PRIZES ? loadStore() : loadUpgrades())

  useSceneEvent(scene, 'onEnter', () => {
    const { error, storeList, errorUpgrades, upgrades } = store.getState().store
    if (tab === PRIZES ? error && !storeList : errorUpgrades && !upgrades) load()
  })

  const refreshControl = (
    <RefreshControl refreshing={false} onRefresh={load} progressViewOffset={FilterHeight} colors={colors} />
  )
  return (
    <View style={StoreStyle.mainContainerStore}>
      {tab === PRIZES ? (
        <StoreList refreshControl={refreshControl} onScroll={strip.follow} />
      ) : (
        <StoreUpgrades refreshControl={refreshControl} />
      )}
      <Animated.View style={[StoreStyle.headerContainer, { transform: [{ translateY: strip.translateY }] }]}>
        <TabView tabs={tabs} callback={changeTab} />
      </Animated.View>
    </View>
  )
}
