import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { CommonActions } from '@react-navigation/native'
import { Pressable, View } from 'react-native'
import { spokenGlyph } from '@/components/spokenGlyph'
import { setCurrentTab } from '@/core/AppConstants'
import { checkLoggedUser } from '@/session/session'
import { modalauthentication } from '@/session/signIn'
import { putSceneInStack } from '@/session/tabHistory'
import { ScaledSheet, scale } from '@/theme/scale'
import { TabBarStyle } from '@/theme/sheets/TabBarStyle'
import { PaddingFromBottom } from '@/theme/sizes'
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
    // With `merge` the tab keeps its parameters.
    const toTab = { ...CommonActions.navigate(route.name, undefined, { merge: true }), target: state.key }
    if (index !== state.index) return navigation.dispatch(toTab)
    const { scrollToTop } = (route.params ?? {}) as { scrollToTop?: () => void }
    if (route.name !== 'store') scrollToTop?.()
  }
  return (
    <View style={[TabBarStyle.backgroundStyle, styles.bar]} accessibilityRole="tablist">
      {state.routes.map((route, index) => {
        const focused = index === state.index
        const { title, iconName = 'home' } = tabs.get(route.name) ?? {}
        return (
          <Pressable
            key={route.key}
            testID={`tab-${route.name}`}
            style={styles.tab}
            accessibilityRole="tab"
            accessibilityLabel={title ?? spokenGlyph(iconName)}
            aria-selected={focused}
            onPress={() => press(index)}
          >
            <CustomTabIcon routerKey={route.name} focused={focused} iconName={iconName} />
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = ScaledSheet.create({
  bar: { flexDirection: 'row', height: scale(45) + PaddingFromBottom, paddingBottom: PaddingFromBottom },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
