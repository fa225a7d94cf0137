import { memo, type Ref } from 'react'
import { ScrollView, type ScrollViewInstance } from 'react-native'
import type { SocialInfoBox } from '@/campaigns/records'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { SocialScoreInfoBox } from './SocialScoreInfoBox'

interface Props {
  data: SocialInfoBox[]
  hasStartedRanking?: boolean
  onPressOpenWorkflow?: () => void
  /** Called with the index of a box that was closed. Without it the boxes can't be closed. */
  updateBoxes?: (index: number) => void
  listRef?: Ref<ScrollViewInstance>
}

/** Boxes with notices about social networks. A swipe moves to the next box. */
export const SocialInfoBoxSlider = memo(({ data, listRef, updateBoxes, ...ranking }: Props) => (
  <ScrollView
    ref={listRef}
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
        // biome-ignore lint/suspicious/noArrayIndexKey: two boxes may be about the same network
        key={`${index}-${box.socialName}`}
        index={index}
        updateBoxes={updateBoxes}
        noClose={!updateBoxes}
        disabled={!updateBoxes}
        socialIconName={box.bannerIconName}
        source={box.source}
        socialName={box.socialName}
        title={box.bannerTitle}
        message={box.bannerMessage}
        isLast={index === data.length - 1}
        url={box.bannerLink}
        colors={box.bannerColors}
        {...ranking}
      />
    ))}
  </ScrollView>
))

const styles = ScaledSheet.create({ content: { paddingHorizontal: '16@s' } })
