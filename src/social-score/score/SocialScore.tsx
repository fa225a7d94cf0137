import { ScrollView } from 'react-native'
import { LoadFailedPage } from '@/components/LoadFailedPage'
import { RefreshControl } from '@/components/RefreshControl'
import { isLoggedInUser } from '@/core/GlobalState'
import { useLoaded } from '@/core/useLoaded'
import { showRefusal, whileHere } from '@/navigation/message'
import { useReloadError } from '@/navigation/useReloadError'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import { SocialScoreInsights } from '../insights/SocialScoreInsights'
import { SocialScoreService } from '../SocialScoreService'
import { SocialScoreHeader } from './SocialScoreHeader'
import { SocialScoreSlider } from './SocialScoreSlider'

interface Props {
  userId: number
  /** Shows only this network. */
  socialFilter?: string
}

/** Shows a user's score on all networks or on one, and how it has developed. */
export function SocialScore({ userId, socialFilter }: Props) {
  const { value, failure, isLoading, load } = useLoaded(
    () =>
      Promise.all([
        SocialScoreService.getSocialScore(userId, socialFilter),
        SocialScoreService.getInsights(userId, socialFilter), // the week's
      ]),
    () => whileHere(showRefusal),
  )
  useReloadError(isLoading, !!failure && !!value)
  if (!value) return failure ? <LoadFailedPage onRetry={load} /> : <Spinner />
  const [score, insights] = value
  const ownProfile = isLoggedInUser(userId)
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={false} onRefresh={load} progressViewOffset={FilterHeight} />}
    >
      <SocialScoreHeader data={score} socialFilter={socialFilter} ownProfile={ownProfile} userId={userId} />
      {ownProfile && !socialFilter && <SocialScoreSlider data={score} />}
      <SocialScoreInsights
        data={insights}
        userId={userId}
        socialFilter={socialFilter}
        ownProfile={ownProfile}
        bonusPhotos={score.bonusPhotos}
      />
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  page: { backgroundColor: Colors.gray7 },
  content: { paddingBottom: '30@s' },
})
