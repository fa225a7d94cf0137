import { PureComponent, type ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { elevation } from '@/theme/elevation'
import { TabViewStyle } from '@/theme/sheets/TabViewStyle'
import { TabFilter, type TabHead, type TabLooks } from './TabFilter'
import { TouchableWithoutFeedbackDebounced } from './TouchableWithoutFeedbackDebounced'

export type TabValue = string | number

export interface TabViewTab extends TabHead {
  /** The tab's value; its position when absent. */
  customValueCallback?: TabValue
  /** Shown under the strip while this tab is selected. */
  scene?: ReactNode
}

interface Props extends TabLooks {
  tabs: TabViewTab[]
  index?: TabValue
  /** Called before a value becomes the selection; false refuses it. */
  // biome-ignore lint/suspicious/noConfusingVoidType: most callers answer nothing
  callback: (value: TabValue) => boolean | void
  elevation?: number
  /** In place of the head row's own style. */
  headerCustom?: StyleProp<ViewStyle>
  filterStyle?: StyleProp<ViewStyle>
}

/** A strip of tabs over the selected tab's content. */
export class TabView extends PureComponent<Props, { index: TabValue }> {
  state = { index: this.props.index ?? 0 }

  componentDidUpdate(before: Props) {
    const { index } = this.props
    if (index !== undefined && index !== before.index) this.changeTab(index)
  }

  changeTab = (index: TabValue) => {
    if (this.props.callback(index) !== false) this.setState({ index })
  }

  render() {
    const { tabs, headerCustom, elevation: height = 0, filterStyle, callback, index: _, ...looks } = this.props
    const { index } = this.state
    const scene = tabs[Number(index)]?.scene ?? tabs[0]?.scene
    return (
      <View style={TabViewStyle.content}>
        <View style={headerCustom ?? TabViewStyle.header} accessibilityRole="tablist">
          {tabs.map((tab, position) => {
            const { customValueCallback: value = position, scene: _scene, ...head } = tab
            const active = value === index
            return (
              <TouchableWithoutFeedbackDebounced
                key={value}
                style={TabViewStyle.tab}
                accessibilityRole="tab"
                aria-selected={active}
                debounceTime={active ? undefined : 0} // whoever goes to and fro ends at the tab pressed last
                onPress={() => this.changeTab(value)}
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
}
