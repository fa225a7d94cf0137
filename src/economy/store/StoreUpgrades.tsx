import { PureComponent, type ReactElement } from 'react'
import { ScrollView, Text, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import credits from '@/assets/credits-color.webp'
import token from '@/assets/qvt-color.webp'
import { showFrozenCredits } from '@/campaigns/frozenCredits'
import { CustomButton } from '@/components/CustomButton'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Gradient } from '@/platform/Gradient'
import type { RefreshControlProps } from '@/platform/RefreshControl.types'
import { RemoteImage } from '@/platform/RemoteImage'
import { forMembers } from '@/session/forMembers'
import { getUserCredits, loadUpgrades } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import type { UpgradeInfoRecord } from '../records'

const bound = connect(
  ({ store, userData }) => ({
    upgrades: store.upgrades?.data,
    hasFailed: store.errorUpgrades,
    frozenCredits: userData.unfreezeCreditsData,
  }),
  { loadUpgrades, getUserCredits },
)

interface Props extends ConnectedProps<typeof bound> {
  refreshControl: ReactElement<RefreshControlProps>
}

const slant = { start: { x: 0, y: 0.8 }, end: { x: 0.8, y: 0 } }

class Upgrades extends PureComponent<Props> {
  componentDidMount() {
    this.props.loadUpgrades()
    this.props.getUserCredits()
  }

  private retry = () => this.props.loadUpgrades()

  private goToConverter = () =>
    forMembers(() => {
      const { frozenCredits } = this.props
      if (frozenCredits) showFrozenCredits(frozenCredits)
      else Router.push('creditConverter')
    })

  private renderUpgrades() {
    const { upgrades, hasFailed } = this.props
    if (upgrades) return <UpgradeList upgrades={upgrades} />
    if (!hasFailed) return <PlaceholderAnimated style={StoreStyle.placeholderUpgrades} />
    return (
      <TouchableOpacityDebounced style={StoreStyle.placeholderUpgradesError} onPress={this.retry}>
        <Text style={[FontStyle.text_bold_23, StoreStyle.placeholderUpgradesErrorText]}>!</Text>
        <Text style={[FontStyle.text_book_14_l20, StoreStyle.placeholderUpgradesErrorText]}>
          {Strings.message_error_click_to_retry}
        </Text>
      </TouchableOpacityDebounced>
    )
  }

  render() {
    return (
      <ScrollView style={StoreStyle.upgradesContainer} refreshControl={this.props.refreshControl}>
        <View style={StoreStyle.upgradesConverterSectionContainer}>
          <Gradient
            colors={[Colors.accentGradientStart, Colors.accentGradientEnd]}
            {...slant}
            style={StoreStyle.upgradesConverterContainer}
          >
            <View style={StoreStyle.upgradesConverterIconsContainer}>
              <RemoteImage source={credits} style={StoreStyle.iconConverter} />
              <Icon name="arrow-up" size={scale(18)} color={Colors.white} style={StoreStyle.containerArrow} />
              <RemoteImage source={token} style={StoreStyle.iconConverter} />
            </View>
            <View style={StoreStyle.upgradesConverterDescriptionContainer}>
              <Text style={[FontStyle.text_medium_14, StoreStyle.upgradesConverterDescriptionText]}>
                {Strings.label_convert_your_credits}
              </Text>
            </View>
            <View style={StoreStyle.upgradesButtonConverter}>
              <CustomButton type="primary-white" text={Strings.label_converter} onPress={this.goToConverter} />
            </View>
          </Gradient>
        </View>
        {this.renderUpgrades()}
      </ScrollView>
    )
  }
}

function UpgradeList({ upgrades }: { upgrades: UpgradeInfoRecord[] }) {
  return (
    <View style={StoreStyle.upgradesListContainer}>
      <Text style={[FontStyle.text_medium_19, StoreStyle.upgradesListTitleText]}>{Strings.label_all_upgrades}</Text>
      <Text style={[FontStyle.text_book_14_l20, StoreStyle.descUpgrades]}>{Strings.label_desc_upgrades}</Text>
      {upgrades.map(({ name, description, picture }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: upgrades have no id here
        <View key={index} style={StoreStyle.upgradesListEntryContainer}>
          <RemoteImage source={{ uri: picture }} style={StoreStyle.upragdesListEntryImage} />
          <View style={StoreStyle.upgradesListEntryTextContainer}>
            <Text style={FontStyle.text_medium_17}>{name}</Text>
            <Text style={[FontStyle.text_book_14_l18, StoreStyle.upgradesListEntryDescriptionText]}>{description}</Text>
          </View>
        </View>
      ))}
    </View>
  )
}

/** Tells what the upgrades are, and leads to where credits become the tokens that buy them. */
export const StoreUpgrades = bound(Upgrades)
