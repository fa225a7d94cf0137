import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useChange } from '@/core/useChange'
import { elevation } from '@/theme/elevation'
import { TabViewStyle } from '@/theme/sheets/TabViewStyle'
import { TabFilter, type TabHead, type TabLooks } from './TabFilter'
import { TouchableWithoutFeedbackDebounced } from './TouchableWithoutFeedbackDebounced'

export type TabValue = string | number

export interface TabViewTab extends TabHead {
  /** The tab's value. Default: its position. */
  customValueCallback?: TabValue
  /** Shown under the strip while this tab is selected. */
  scene?: ReactNode
}

export interface TabViewHandle {
  /** Selects a tab, like a press on it. */
  changeTab(value: TabValue): void
}

interface Props extends TabLooks {
  ref?: Ref<TabViewHandle>
  tabs: TabViewTab[]
  index?: TabValue
  /** Called before a tab is selected. Return false to refuse it. */
  // biome-ignore lint/suspicious/noConfusingVoidType: most callers return nothing
  callback: (value: TabValue) => boolean | void
  elevation?: number
  /** Replaces the style of the row of tabs. */
  headerCustom?: StyleProp<ViewStyle>
  filterStyle?: StyleProp<ViewStyle>
}

/** A strip of tabs above the selected tab's content. */
export function TabView({
  ref,
  tabs,
  index: requested,
  callback,
  elevation: height = 0,
  headerCustom,
  filterStyle,
  ...looks
}: Props) {
  const [index, setIndex] = useState(requested ?? 0)
  const scene = tabs[Number(index)]?.scene ?? tabs[0]?.scene

  const changeTab = (value: TabValue) => {
    if (callback(value) !== false) setIndex(value)
  }
  useImperativeHandle(ref, () => ({ changeTab }))
  useChange(requested, () => {
    if (requested !== undefined) changeTab(requested)
  })

  return (
    <View style={TabViewStyle.content}>
      <View style={headerCustom ?? TabViewStyle.header} accessibilityRole="tablist">
        {tabs.map(({ customValueCallback, scene: _, ...head }, position) => {
          const value = customValueCallback ?? position
          const active = value === index
          return (
            <TouchableWithoutFeedbackDebounced
              key={value}
              style={TabViewStyle.tab}
              accessibilityRole="tab"
              aria-selected={active}
              debounceTime={active ? undefined : 0} // of several quick presses, the last one counts
              onPress={() => changeTab(value)}
            >
              <View style={[TabViewStyle.inner, TabViewStyle.fullWidth, elevation(height)]}>
                <TabFilter {...head} {...looks} active={active} containerStyle={filterStyle} />
              </View>
            </TouchableWithoutFeedbackDebounced>
          )
        })}
      </View>
      {scene ? <View style={TabViewStyle.content}>{scene}</View> : null}
    </View>
  )
}
