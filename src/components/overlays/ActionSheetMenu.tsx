import { useEffect, useState } from 'react'
import { Animated, Image, ScrollView, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import qvtColor from '@/assets/qvt-color.webp'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import { dialog } from '@/platform/dialog'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, verticalScale } from '@/theme/scale'
import { ActionSheetMenuStyle as looks } from '@/theme/sheets/ActionSheetMenuStyle'
import { PaddingFromBottom, PaddingFromTop } from '@/theme/sizes'
import { animate, Exit } from './Exit'
import { TapArea } from './TapArea'

interface EntryBase {
  name: string
  /** Looks dimmed and ignores presses. */
  disabled?: boolean
  /** Looks dimmed, but can be pressed. */
  disabledFake?: boolean
}

export interface UpgradeEntry extends EntryBase {
  type: 0
  picture?: string
  /** The price in tokens. */
  value?: number | string
  /** The share that is still available, from 0 to 1. At 0 the entry can't be chosen. */
  percentage?: number
  upgrade_id?: number
  label_description?: string
  callback?: (entry: UpgradeEntry) => void
}

export interface OptionEntry extends EntryBase {
  /** 2 leaves no gap below the row, unless it is the last of its group. */
  type: 1 | 2
  icon?: GlyphName
  iconSize?: number
  /** Colour of the icon and the label. */
  iconColor?: string
  styleText?: StyleProp<TextStyle>
  styleButton?: StyleProp<ViewStyle>
  callback?: () => void
}

/** `callback` runs after the sheet has slid out, but before its scene is left. */
export type ActionSheetEntry = UpgradeEntry | OptionEntry

export interface ActionSheetMenuOptions {
  /** Groups of entries, from top to bottom. */
  blocks: ActionSheetEntry[][]
}

function Upgrade({ name, picture, value, percentage = 0 }: UpgradeEntry) {
  return (
    <>
      <View style={looks.containerIcon}>
        <ImagePH source={{ uri: picture }} style={looks.icon} />
      </View>
      <View style={[looks.containerInfoBlock, styles.info]}>
        <Text style={FontStyle.text_medium_16}>{name}</Text>
        {percentage > 0 ? (
          <View style={styles.row}>
            <Text style={[FontStyle.text_book_11, looks.availability]}>{Strings.label_availability}</Text>
            <View style={looks.containerBar}>
              <View style={looks.barPercentageGrey}>
                <View style={[looks.barPercentageColor, { width: `${Math.min(percentage, 1) * 100}%` }]} />
              </View>
            </View>
          </View>
        ) : (
          <Text style={[FontStyle.text_book_11, looks.availability]}>{Strings.label_availability_terminated}</Text>
        )}
      </View>
      <View style={looks.containerValue}>
        <Text style={FontStyle.text_medium_16}>{value}</Text>
        <Image source={qvtColor} style={looks.qvtIcon} />
      </View>
    </>
  )
}

function Option({ name, icon, iconSize = 20, iconColor, styleText }: OptionEntry) {
  return (
    <>
      {icon && <Icon name={icon} size={iconSize} color={iconColor} style={looks.iconOnly} />}
      <Text style={[FontStyle.text_book_16_l20, styles.label, { color: iconColor ?? Colors.black }, styleText]}>
        {name}
      </Text>
    </>
  )
}

interface EntryProps {
  entry: ActionSheetEntry
  first: boolean
  last: boolean
  /** It is the last entry of the whole sheet. */
  lowest: boolean
  onPress: () => void
}

function Entry({ entry, first, last, lowest, onPress }: EntryProps) {
  const dimmed = entry.disabled || entry.disabledFake
  const isUpgrade = entry.type === 0
  const isJoined = !isUpgrade && (lowest || (entry.type === 2 && !last))
  const touchable = (
    <TouchableOpacityDebounced
      animated
      disabled={entry.disabled}
      onPress={onPress}
      animatedStyle={[styles.row, isUpgrade && styles.wide, dimmed && styles.faded]}
      style={[
        looks.mainButton,
        looks.containerBlock,
        (isUpgrade || first) && styles.top,
        (isUpgrade || last) && styles.bottom,
        !isUpgrade && [styles.option, !last && styles.divided],
        { marginBottom: isJoined ? 0 : 10 },
        dimmed && styles.dimmed,
        !isUpgrade && entry.styleButton,
      ]}
    >
      {isUpgrade ? <Upgrade {...entry} /> : <Option {...entry} />}
    </TouchableOpacityDebounced>
  )
  // On phones, a tap on a disabled touchable reaches the area around it, which would close the sheet.
  return entry.disabled ? <View onStartShouldSetResponder={() => true}>{touchable}</View> : touchable
}

/** The menu that slides up from the bottom. */
export function ActionSheetMenu({ blocks, scene }: ActionSheetMenuOptions & SceneProps) {
  const [visibility] = useState(() => new Animated.Value(0))
  const [place] = useState(() => new Animated.Value(0))
  const [exit] = useState(() => new Exit())
  useEffect(() => Animated.parallel([animate(visibility, 1, 100), animate(place, 1, 200)]).start(), [visibility, place])

  const close = (callback?: () => void) =>
    exit.run(Animated.parallel([animate(place, 0, 300), animate(visibility, 0, 100)]), () => {
      try {
        callback?.()
      } finally {
        scene.leave()
      }
    })

  const choose = (entry: ActionSheetEntry) => {
    if (entry.type !== 0) close(() => entry.callback?.())
    else if (entry.percentage !== 0) close(() => entry.callback?.(entry))
  }

  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [500, 0] })
  return (
    <Animated.View style={[looks.mainContainer, styles.stretched, { opacity: visibility }]}>
      <Animated.View {...dialog} style={[styles.sheet, { transform: [{ translateY }] }]}>
        <ScrollView contentContainerStyle={styles.scroll} bounces={false} showsVerticalScrollIndicator={false}>
          <TapArea style={styles.entries} onPress={() => close()}>
            {blocks.map((block, group) =>
              block.map((entry, i) => (
                <Entry
                  // biome-ignore lint/suspicious/noArrayIndexKey: the entries never change
                  key={`${group}-${i}`}
                  entry={entry}
                  first={i === 0}
                  last={i === block.length - 1}
                  lowest={i === block.length - 1 && group === blocks.length - 1}
                  onPress={() => choose(entry)}
                />
              )),
            )}
          </TapArea>
        </ScrollView>
      </Animated.View>
    </Animated.View>
  )
}

const styles = ScaledSheet.create({
  stretched: { alignItems: 'stretch' },
  sheet: { flex: 1 },
  scroll: { flexGrow: 1 },
  entries: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: PaddingFromTop,
    paddingBottom: verticalScale(20) + PaddingFromBottom,
    cursor: 'auto',
  },
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
  option: { justifyContent: 'center' },
  label: { flexShrink: 1, textAlign: 'center' },
  top: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  bottom: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  dimmed: { backgroundColor: Colors.gray6 },
  faded: { opacity: 0.6 },
  info: { marginRight: '8@s' },
})
