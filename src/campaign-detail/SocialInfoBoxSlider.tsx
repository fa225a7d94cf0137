import { memo } from 'react'
import { ScrollView } from 'react-native'
import type { SocialInfoBox } from '@/campaigns/records'
import { maxWidthWithPadding } from '@/core/AppConstants'
import { ScaledSheet, scale } from '@/theme/scale'
import { SocialScoreInfoBox } from './SocialScoreInfoBox'

interface Props {
  data: SocialInfoBox[]
  hasStartedRanking?: boolean
  onPressOpenWorkflow: () => void
}

/** What a campaign has to say on each of its social networks, one box at a swipe. */
export const SocialInfoBoxSlider = memo(({ data, hasStartedRanking, onPressOpenWorkflow }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.content}
    snapToInterval={maxWidthWithPadding + scale(10)}
    snapToAlignment="start"
    decelerationRate="fast"
    disableIntervalMomentum
  >
    {data.map((box, index) => (
      <SocialScoreInfoBox
        // biome-ignore lint/suspicious/noArrayIndexKey: two boxes may speak of one network
        key={`${index}-${box.socialName}`}
        index={index}
        noClose
        disabled
        socialIconName={box.bannerIconName}
        source={box.source}
        socialName={box.socialName}
        title={box.bannerTitle}
        message={box.bannerMessage}
        isLast={index === data.length - 1}
        url={box.bannerLink}
        colors={box.bannerColors}
        hasStartedRanking={hasStartedRanking}
        onPressOpenWorkflow={onPressOpenWorkflow}
      />
    ))}
  </ScrollView>
))

const styles = ScaledSheet.create({ content: { paddingHorizontal: '16@s' } })
