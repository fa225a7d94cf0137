/*
 * Draws the strip of tabs and, below it, the choice between published campaigns and drafts. It
 * keeps no state: the selection comes in as props and each press is reported through a callback.
 * Two separate flags of the profile decide what is offered, one for the campaigns tab itself and
 * one for the choice below it.
 */
import { View } from 'react-native'
import { CustomToggleButtonGroup } from '@/components/CustomToggleButtonGroup'
import { type GlyphTab, GlyphTabs } from '@/components/GlyphTabs'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { UserProfileRecord } from '../records'
import type { CampaignsFilter, ProfileTab } from './listsOf'

interface Props {
  profile: UserProfileRecord
  tab: ProfileTab
  /**
   * Keeps its value while another tab is selected, so returning to the campaigns shows the same
   * choice as before.
   */
  campaignsFilter: CampaignsFilter
  onSelect: (tab: ProfileTab) => void
  /**
   * In ShownProfile this also selects the campaigns tab, so a filter never applies to a tab that
   * is out of view.
   */
  onFilter: (filter: CampaignsFilter) => void
}

const entries: GlyphTab<ProfileTab>[] = [
  { value: 'photos', active: 'foto_active', inactive: 'foto_noactive', label: Strings.label_photos },
  { value: 'videos', active: 'video_active', inactive: 'video_notactive', label: Strings.label_videos },
]

/**
 * Built once, like `entries`, so the tabs keep the same array from one render to the next.
 */
const withCampaigns: GlyphTab<ProfileTab>[] = [
  ...entries,
  { value: 'campaigns', active: 'campagne_active', inactive: 'campagne_noactive', label: Strings.label_campaigns },
]

const filters: { text: string; value: CampaignsFilter }[] = [
  { text: Strings.label_campaigns_published, value: 'published' },
  { text: Strings.label_campaigns_drafts, value: 'drafts' },
]

/** Selects the list that a profile shows. */
export const ProfileTabs = ({ profile, tab, campaignsFilter, onSelect, onFilter }: Props) => (
  <View style={styles.strip}>
    <GlyphTabs tabs={profile.show_tab_create_campaigns ? withCampaigns : entries} selected={tab} onSelect={onSelect} />
    {tab === 'campaigns' && profile.canCreateCampaigns && (
      <CustomToggleButtonGroup
        buttons={filters}
        value={campaignsFilter}
        onChange={onFilter}
        mainStyle={styles.filters}
      />
    )}
  </View>
)

/**
 * The background is needed because ProfileList also uses the strip as its sticky header, above the
 * scrolling entries.
 */
const styles = ScaledSheet.create({
  strip: { backgroundColor: Colors.white },
  filters: { marginHorizontal: '20@s', marginTop: '8@s', marginBottom: '3@s' },
})
