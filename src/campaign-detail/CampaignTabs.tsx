import { View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'

export const TAB_INDEX_PHOTOS = 0
export const TAB_INDEX_RANKING = 1
export type CampaignTab = typeof TAB_INDEX_PHOTOS | typeof TAB_INDEX_RANKING

interface Props {
  mediaType: CampaignRecord['mediaType']
  selected: CampaignTab
  onSelect: (tab: CampaignTab) => void
}

/** Switches between a campaign's photos and its ranking. */
export function CampaignTabs({ mediaType, selected, onSelect }: Props) {
  const isVideo = mediaType === 'video'
  const tabs = [
    {
      tab: TAB_INDEX_PHOTOS,
      active: isVideo ? 'video_active' : 'foto_active',
      inactive: isVideo ? 'video_notactive' : 'foto_noactive',
      label: isVideo ? Strings.label_videos : Strings.label_photos,
    },
    {
      tab: TAB_INDEX_RANKING,
      active: 'users_active',
      inactive: 'users_notactive',
      label: Strings.title_ranking,
    },
  ] as const
  return (
    <View style={styles.row} role="tablist">
      {tabs.map(({ tab, active, inactive, label }) => {
        const isSelected = tab === selected
        return (
          <TouchableOpacityDebounced
            key={tab}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={isSelected}
            style={[styles.tab, isSelected && styles.selected]}
            onPress={() => onSelect(tab)}
          >
            <Icon name={isSelected ? active : inactive} size={30} color={isSelected ? Colors.totalBlack : '#848DA0'} />
          </TouchableOpacityDebounced>
        )
      })}
    </View>
  )
}

const styles = ScaledSheet.create({
  row: { height: 48, flexDirection: 'row', backgroundColor: Colors.white },
  tab: {
    flex: 1,
    marginBottom: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#F4F5F8',
  },
  selected: { borderBottomColor: Colors.black },
})
