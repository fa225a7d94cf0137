import { View } from 'react-native'
import facebook2 from '@/assets/FB_2x.webp'
import instagram2 from '@/assets/IG_2x.webp'
import facebook from '@/assets/ic_facebook.webp'
import instagram from '@/assets/ic_instagram.webp'
import logo from '@/assets/logo_quelvor_small.webp'
import approved from '@/assets/quality.webp'
import socialScore from '@/assets/SP_circle.webp'
import tiktok from '@/assets/TikTok.webp'
import { CHALLENGE_TYPE_CHALLENGE_SOCIAL_SCORE } from '@/core/AppConstants'
import { RemoteImage } from '@/platform/RemoteImage'
import { ScaledSheet } from '@/theme/scale'
import type { CampaignRecord } from './records'

/** The icons of the networks where a campaign's entries are published. */
export function CampaignSocialIcons({ campaign }: { campaign: Partial<CampaignRecord> }) {
  const { isQuelvor, isFacebook, isInstagram, isTiktok, challengeType, isApprovedCampaign } = campaign
  const isSocialScore = challengeType === CHALLENGE_TYPE_CHALLENGE_SOCIAL_SCORE
  const network = isSocialScore ? styles.double : styles.single
  return (
    <View style={styles.row}>
      {isSocialScore && <RemoteImage source={socialScore} style={styles.single} />}
      {isFacebook && <RemoteImage source={isSocialScore ? facebook2 : facebook} style={network} />}
      {isInstagram && <RemoteImage source={isSocialScore ? instagram2 : instagram} style={network} />}
      {isTiktok && <RemoteImage source={tiktok} style={styles.tiktok} />}
      {isQuelvor && <RemoteImage source={logo} style={[styles.logo, isApprovedCampaign && styles.spaced]} />}
      {isApprovedCampaign && <RemoteImage source={approved} style={styles.approved} />}
    </View>
  )
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: '3@s' },
  single: { width: '17@s', height: '17@s', borderRadius: '8.5@s', marginRight: '5@s' },
  double: { width: '34@s', height: '17@s', marginRight: '5@s' },
  tiktok: { width: '20@s', height: '20@s', borderRadius: '10@s', marginRight: '5@s' },
  logo: { width: '18@s', height: '18@s' },
  spaced: { marginRight: '5@s' },
  approved: { width: '21@s', height: '21@s' },
})
