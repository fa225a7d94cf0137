import { useState } from 'react'
import { Text, View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { Badge } from '@/components/Badge'
import { PagedList } from '@/components/PagedList'
import { getLevelInfo } from '@/core/levels'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { UserProfileStyle as looks } from '@/theme/sheets/UserProfileStyle'
import { ProfileService } from '../ProfileService'
import type { ProfileCampaignRowRecord, UserProfileRecord } from '../records'
import { ProfileCampaignsDetailRow } from './ProfileCampaignsDetailRow'

interface Props {
  /** Absent for the user's own profile. */
  userId?: number
  ownProfile: boolean
  /** Shown until the profile is loaded. */
  username: string
}

interface LevelProps {
  level: number
  size: number
  textStyle: object
}

const Level = ({ level, size, textStyle }: LevelProps) => {
  const { image, level_label } = getLevelInfo(level)
  return (
    <View style={styles.level}>
      <RemoteImage source={image} resizeMode="contain" style={{ width: scale(size), height: scale(size) }} />
      <Text style={textStyle}>{level_label}</Text>
    </View>
  )
}

/** The level of the next month, and what is missing for a higher one. */
function NextLevel({ profile }: { profile: UserProfileRecord }) {
  const missing = profile.campaign_to_next_level_count - profile.campaign_month_count
  const text =
    missing === 1 ? Strings.text_campaign_ramaning_to_next_level : Strings.text_campaigns_ramaning_to_next_level
  return (
    <>
      <View style={[looks.detailsLevelNextContainer, styles.band]}>
        <Text style={[FontStyle.text_book_13, styles.label]}>{Strings.text_campaigns_level_next_month}</Text>
        <Level level={profile.level_next_month} size={23} textStyle={FontStyle.text_book_13} />
      </View>
      <View style={styles.explanation}>
        {missing > 0 && (
          <Text style={[FontStyle.text_book_14, looks.detailsLevel]}>{Strings.formatString(text, missing)}</Text>
        )}
        <Text style={[FontStyle.text_regular_12, looks.detailsLevelSub]}>{Strings.text_campaigns_level_reset}</Text>
      </View>
    </>
  )
}

interface HeaderProps {
  profile: UserProfileRecord
  ownProfile: boolean
  username: string
}

function Header({ profile, ownProfile, username }: HeaderProps) {
  const { level, campaign_month_count: count, campaign_to_next_level_count: goal } = profile
  const none = ownProfile
    ? Strings.text_no_campaign_this_month
    : Strings.formatString(Strings.text_no_campaign_this_month_other_profile, username)
  return (
    <>
      <View style={[looks.detailsLevelHeaderContainer, ownProfile && styles.band]}>
        <Level level={level} size={35} textStyle={FontStyle.text_medium_14} />
        <Badge backgroundColor={getLevelInfo(level).color_badge} style={styles.badge}>
          <Text style={FontStyle.text_book_17}>{ownProfile ? `${count}/` : count}</Text>
          {ownProfile && <Text style={[FontStyle.text_book_13, styles.goal]}>{goal}</Text>}
        </Badge>
      </View>
      {ownProfile && <NextLevel profile={profile} />}
      <Text style={[FontStyle.text_book_14, looks.detailsLevelListHeaderText, styles.listTitle]}>
        {Number(count) === 0 ? none : Strings.text_campaign_completed_month}
      </Text>
    </>
  )
}

/** A user's level, and the campaigns completed this month, which raise it. */
export function LevelDetail({ userId, ownProfile, username: openersName }: Props) {
  const [profile, setProfile] = useState<UserProfileRecord | null>(null)
  const campaigns = useInstance(
    () =>
      new PagedItems<ProfileCampaignRowRecord, UserProfileRecord>(
        {
          async requestPage(page) {
            const [items, data] = await Promise.all([
              ProfileService.requestCampaigns(userId, 'level', page),
              ProfileService.requestProfile(userId),
            ])
            return { items, data, hasNext: items.length > 0 }
          },
        },
        { keyOf: ({ picture_details }) => picture_details || null, onPage: ({ data }) => setProfile(data) },
      ),
  )
  const username = profile?.name || openersName
  return (
    <PagedList
      style={styles.list}
      items={campaigns}
      renderItem={({ item }) => <ProfileCampaignsDetailRow item={item} ownProfile={ownProfile} username={username} />}
      initialNumToRender={10}
      maxToRenderPerBatch={10}
      ListHeaderComponent={
        profile ? <Header profile={profile} ownProfile={ownProfile} username={username} /> : undefined
      }
      end={<View style={styles.end} />}
    />
  )
}

const styles = ScaledSheet.create({
  list: { flex: 1, backgroundColor: Colors.gray8 },
  level: { flexDirection: 'row', alignItems: 'center', gap: '5@s' },
  band: { borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  badge: { alignSelf: 'center' },
  goal: { top: '1.75@s' },
  label: { flexShrink: 1 },
  explanation: { gap: '6@s', padding: '16@s', backgroundColor: Colors.white },
  listTitle: { paddingHorizontal: '16@s', paddingVertical: '14@s' },
  end: { height: 70 },
})
