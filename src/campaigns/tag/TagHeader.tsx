import { Image, Text, View } from 'react-native'
import follower from '@/assets/follower.webp'
import status from '@/assets/status.webp'
import { type GlyphTab, GlyphTabs } from '@/components/GlyphTabs'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { elevation } from '@/theme/elevation'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { StatsRow } from './StatsRow'
import type { TagInfo } from './TagService'

export const TAB_INDEX_PHOTOS = 0
export const TAB_INDEX_CAMPAIGNS = 1
export type TagTab = typeof TAB_INDEX_PHOTOS | typeof TAB_INDEX_CAMPAIGNS

export const HEADER_HEIGHT = 120

const statsOf = (info: TagInfo) => [
  { value: info.likeCount, label: Strings.label_stars, icon: <Image source={status} style={styles.star} /> },
  { value: info.photoCount, label: Strings.label_photos },
  { value: info.campaignCount, label: Strings.label_campaigns },
  {
    value: info.followerCount,
    label: Strings.label_followers,
    icon: <Image source={follower} style={styles.people} />,
  },
]

export const TagTitle = ({ label, inBar }: { label: string; inBar?: boolean }) => (
  <View style={[styles.title, inBar && styles.titleInBar]}>
    <Icon name="tag" size={16} color={Colors.black} style={!inBar && styles.line} />
    <Text numberOfLines={1} style={[FontStyle.text_medium_17, styles.label, !inBar && styles.line]}>
      {label}
    </Text>
  </View>
)

interface TabsProps {
  selected: TagTab
  onSelect: (tab: TagTab) => void
}

const tabs: GlyphTab<TagTab>[] = [
  { value: TAB_INDEX_PHOTOS, active: 'foto_active', inactive: 'foto_noactive', label: Strings.label_photos },
  {
    value: TAB_INDEX_CAMPAIGNS,
    active: 'campagne_active',
    inactive: 'campagne_noactive',
    label: Strings.label_campaigns,
  },
]

export const TagTabs = (props: TabsProps) => <GlyphTabs {...props} tabs={tabs} />

/** The header above a tag's lists, which scrolls with them. */
export const TagHeader = ({ label, info, ...tabsProps }: TabsProps & { label: string; info: TagInfo | null }) => (
  <View style={styles.header}>
    <View style={[styles.box, elevation(5)]}>
      <View style={styles.half}>
        <TagTitle label={label} />
      </View>
      <View style={styles.half}>{info && <StatsRow stats={statsOf(info)} />}</View>
    </View>
    <TagTabs {...tabsProps} />
  </View>
)

const styles = ScaledSheet.create({
  header: { backgroundColor: Colors.white },
  box: {
    height: HEADER_HEIGHT,
    paddingHorizontal: 20,
    paddingVertical: 5,
    zIndex: 1, // its shadow falls on the tabs
    backgroundColor: Colors.white,
  },
  half: { flex: 1 },
  title: { flexDirection: 'row', justifyContent: 'center' },
  titleInBar: { flex: 1, alignItems: 'center' },
  line: { lineHeight: '19@s' },
  label: { flexShrink: 1, marginLeft: '2@s' },
  star: { width: 19, height: 19, marginLeft: 2, marginBottom: 2 },
  people: { width: 18, height: 18, marginLeft: 2, marginBottom: 2 },
})
