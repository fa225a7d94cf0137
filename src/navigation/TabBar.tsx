import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { TabActions } from '@react-navigation/native'
import { Pressable, View } from 'react-native'
import { setCurrentTab } from '@/core/AppConstants'
import { isIphone12 } from '@/core/display'
import { checkLoggedUser } from '@/core/session'
import { modalauthentication } from '@/core/signIn'
import { putSceneInStack } from '@/core/tabHistory'
import { ScaledSheet, scale } from '@/theme/scale'
import { TabBarStyle } from '@/theme/sheets/TabBarStyle'
import { CustomTabIcon } from './CustomTabIcon'
import { getScenes } from './Routes'

const tabs = new Map(getScenes(true).map((row) => [row.key, row]))
const openToGuests = ['campaignsList', 'store']

export function TabBar({ state, navigation }: BottomTabBarProps) {
  const press = (index: number) => {
    const route = state.routes[index]
    if (!route) return
    setCurrentTab(route.name)
    if (!checkLoggedUser() && !openToGuests.includes(route.name)) return modalauthentication()
    putSceneInStack(route.name)
    if (index !== state.index) return navigation.dispatch({ ...TabActions.jumpTo(route.name), target: state.key })
    const { scrollToTop } = (route.params ?? {}) as { scrollToTop?: () => void }
    if (route.name !== 'store') scrollToTop?.()
  }
  return (
    <View style={[TabBarStyle.backgroundStyle, styles.bar, isIphone12() && styles.lowered]} accessibilityRole="tablist">
      {state.routes.map((route, index) => {
        const focused = index === state.index
        return (
          <Pressable
            key={route.key}
            testID={`tab-${route.name}`}
            style={styles.tab}
            accessibilityRole="tab"
            accessibilityLabel={tabs.get(route.name)?.title ?? route.name}
            aria-selected={focused}
            onPress={() => press(index)}
          >
            <CustomTabIcon
              routerKey={route.name}
              focused={focused}
              iconName={tabs.get(route.name)?.iconName ?? 'home'}
            />
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = ScaledSheet.create({
  bar: { flexDirection: 'row' },
  lowered: { marginBottom: -scale(12.5) },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
