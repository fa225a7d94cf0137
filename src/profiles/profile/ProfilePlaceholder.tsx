/*
 * Draws grey boxes in the rough layout of a profile, inside a scroll view so that pulling down can
 * request the data even before there is any. Children, for example a message, replace only the
 * large box at the bottom, and any falsy child brings that box back.
 */
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RefreshControl } from '@/components/RefreshControl'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { StatSize } from '@/theme/sizes'

interface Props {
  ownProfile: boolean
  onRefresh: () => void
  /** Shown instead of the grey box for the entries. */
  children?: ReactNode
}

/** Shown until a profile is loaded. */
export const ProfilePlaceholder = ({ ownProfile, onRefresh, children }: Props) => (
  <ScrollView
    style={styles.scene}
    contentContainerStyle={styles.content}
    showsVerticalScrollIndicator={false}
    refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
  >
    <View style={styles.top}>
      <PlaceholderAnimated style={styles.avatar} />
      <PlaceholderAnimated style={styles.name} />
    </View>
    <View style={styles.stats}>
      {(ownProfile ? [1, 2, 3, 4] : [1, 2, 3]).map((place) => (
        <PlaceholderAnimated key={place} style={styles.stat} />
      ))}
    </View>
    {children || <PlaceholderAnimated style={styles.grid} />}
  </ScrollView>
)

/**
 * Spread first in the styles below, so that a style can override the radius, as the avatar does.
 */
const box = { backgroundColor: Colors.gray7, borderRadius: '5@s' } as const

/**
 * The avatar's radius of 43 is just over half of its side of 85, which makes it a circle. The
 * content grows to at least the height of the scene, so the grid can fill what is left, but never
 * less than 300 before scaling.
 */
const styles = ScaledSheet.create({
  scene: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: '16@s' },
  top: { height: '110@s', flexDirection: 'row', alignItems: 'center', gap: '14@s' },
  avatar: { ...box, width: '85@s', height: '85@s', borderRadius: '43@s' },
  name: { ...box, width: '150@s', height: '20@s' },
  stats: { flexDirection: 'row', gap: '9@s', overflow: 'hidden' },
  stat: { ...box, flexShrink: 1, width: StatSize, height: scale(45) },
  grid: { ...box, flex: 1, minHeight: '300@s', marginVertical: '15@s' },
})
