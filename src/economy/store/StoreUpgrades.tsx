import type { ReactElement } from 'react'
import { ScrollView, Text, View } from 'react-native'
import credits from '@/assets/credits-color.webp'
import token from '@/assets/qvt-color.webp'
import { showFrozenCredits } from '@/campaigns/frozenCredits'
import { CustomButton } from '@/components/CustomButton'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { Router } from '@/navigation/Router'
import { Gradient } from '@/platform/Gradient'
import type { RefreshControlProps } from '@/platform/RefreshControl.types'
import { RemoteImage } from '@/platform/RemoteImage'
import { requireSignIn } from '@/session/requireSignIn'
import { getUserCredits, loadUpgrades } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import type { UpgradeInfoRecord } from '../records'

const slant = { start: { x: 0, y: 0.8 }, end: { x: 0.8, y: 0 } }

const retry = () => store.dispatch(loadUpgrades())

const openConverter = () =>
  requireSignIn(() => {
    const { unfreezeCreditsData: frozen } = store.getState().userData
    if (frozen) showFrozenCredits(frozen)
    else Router.push('creditConverter')
  })

/** Explains the upgrades. They cost tokens, so a button opens the converter from credits to tokens. */
export function StoreUpgrades({ refreshControl }: { refreshControl: ReactElement<RefreshControlProps> }) {
  const upgrades = useAppState((state) => state.store.upgrades?.data)
  const hasFailed = useAppState((state) => state.store.errorUpgrades)

  useOnMount(() => {
    store.dispatch(loadUpgrades())
    store.dispatch(getUserCredits())
  })

  return (
    <ScrollView style={StoreStyle.upgradesContainer} refreshControl={refreshControl}>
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
            <CustomButton type="primary-white" text={Strings.label_converter} onPress={openConverter} />
          </View>
        </Gradient>
      </View>
      {upgrades ? (
        <UpgradeList upgrades={upgrades} />
      ) : hasFailed ? (
        <TouchableOpacityDebounced style={StoreStyle.placeholderUpgradesError} onPress={retry}>
          <Text style={[FontStyle.text_bold_23, StoreStyle.placeholderUpgradesErrorText]}>!</Text>
          <Text style={[FontStyle.text_book_14_l20, StoreStyle.placeholderUpgradesErrorText]}>
            {Strings.message_error_click_to_retry}
          </Text>
        </TouchableOpacityDebounced>
      ) : (
        <PlaceholderAnimated style={StoreStyle.placeholderUpgrades} />
      )}
    </ScrollView>
  )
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
