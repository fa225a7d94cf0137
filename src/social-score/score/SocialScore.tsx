import { PureComponent } from 'react'
import { ScrollView } from 'react-native'
import { RefreshControl } from '@/components/RefreshControl'
import { isLoggedInUser } from '@/core/GlobalState'
import { showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import { SocialScoreInsights } from '../insights/SocialScoreInsights'
import type { InsightRecord, SocialScoreRecord } from '../records'
import { SocialScoreApi } from '../SocialScoreService'
import { SocialScoreHeader } from './SocialScoreHeader'
import { SocialScoreSlider } from './SocialScoreSlider'

interface Props extends SceneProps {
  userId: number
  /** Shows this network alone. */
  socialFilter?: string
}

interface State {
  socialData?: SocialScoreRecord
  /** The week's. */
  data: InsightRecord[]
}

/** A user's score on all networks, or on one, and how it has developed. */
export class SocialScore extends PureComponent<Props, State> {
  state: State = { data: [] }

  componentDidMount() {
    this.loadSocialScoreData()
  }

  private loadSocialScoreData = async () => {
    const { userId, socialFilter } = this.props
    try {
      const [socialData, data] = await Promise.all([
        SocialScoreApi.getSocialScore(userId, socialFilter),
        SocialScoreApi.getInsights(userId, socialFilter),
      ])
      this.setState({ socialData, data })
    } catch (failure) {
      if (this.props.scene.isOpen()) showFailure(failure)
    }
  }

  render() {
    const { userId, socialFilter } = this.props
    const { socialData, data } = this.state
    if (!socialData) return <Spinner />
    const ownProfile = isLoggedInUser(userId)
    return (
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.page}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={false} onRefresh={this.loadSocialScoreData} progressViewOffset={FilterHeight} />
        }
      >
        <SocialScoreHeader data={socialData} socialFilter={socialFilter} ownProfile={ownProfile} userId={userId} />
        {ownProfile && !socialFilter && <SocialScoreSlider data={socialData} />}
        <SocialScoreInsights
          data={data}
          userId={userId}
          socialFilter={socialFilter}
          ownProfile={ownProfile}
          bonusPhotos={socialData.bonusPhotos}
        />
      </ScrollView>
    )
  }
}

const styles = ScaledSheet.create({
  page: { backgroundColor: Colors.gray7 },
  content: { paddingBottom: '30@s' },
})
