import { PureComponent } from 'react'
import { Animated, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { RefreshControl } from '@/components/RefreshControl'
import { StripMotion } from '@/components/StripMotion'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { loadStore, loadUpgrades } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import { FilterHeight } from '@/theme/sizes'
import { StoreList } from './StoreList'
import { StoreUpgrades } from './StoreUpgrades'

const colors = [Colors.accentGradientEnd, Colors.orange]
const tabs = [{ title: Strings.label_awards }, { title: Strings.label_upgrades }]

const bound = connect(null, { loadStore, loadUpgrades })

/** The prizes, and what the campaigns' upgrades are. */
class StoreTab extends PureComponent<ConnectedProps<typeof bound>, { selectedIndex: TabValue }> {
  state = { selectedIndex: 0 }
  private strip = new StripMotion()

  private changeTab = (selectedIndex: TabValue) => {
    this.strip.reset()
    this.setState({ selectedIndex })
  }

  render() {
    const { loadStore, loadUpgrades } = this.props
    const isPrizes = this.state.selectedIndex === 0
    const refreshControl = (
      <RefreshControl
        refreshing={false}
        onRefresh={() => (isPrizes ? loadStore() : loadUpgrades())}
        progressViewOffset={FilterHeight}
        colors={colors}
      />
    )
    return (
      <View style={StoreStyle.mainContainerStore}>
        {isPrizes ? (
          <StoreList refreshControl={refreshControl} onScroll={this.strip.follow} />
        ) : (
          <StoreUpgrades refreshControl={refreshControl} />
        )}
        <Animated.View style={[StoreStyle.headerContainer, { transform: [{ translateY: this.strip.translateY }] }]}>
          <TabView tabs={tabs} callback={this.changeTab} />
        </Animated.View>
      </View>
    )
  }
}

export const Store = bound(StoreTab)
