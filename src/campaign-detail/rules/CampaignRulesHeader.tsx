import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { ImagePH } from '@/components/ImagePH'
import { SceneHeader } from '@/components/SceneHeader'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { ParticipateButton } from '../ParticipateButton'
import { openStoriesSheet } from '../stories/openStoriesSheet'
import { SliderPhotosGallery } from './SliderPhotosGallery'

interface Props extends Pick<ViewProps, 'onLayout'> {
  campaign: CampaignRecord
  /** Inside a sheet: shows only the stories, which open in a sheet, too. */
  noHeader?: boolean
  isVisibleParticipation?: boolean
  headerStyle?: StyleProp<ViewStyle>
  /** Called instead of going back. */
  onPress?: () => void
  /** Called instead of opening the stories. */
  goToStoriesPreview?: (index: number) => void
}

/** The top of a campaign's rules: the back button, "Participate", and the stories. */
export function CampaignRulesHeader(props: Props) {
  const { campaign, noHeader, isVisibleParticipation, headerStyle, onPress, goToStoriesPreview, onLayout } = props
  const stories = campaign.stories ?? []
  const openStory = (initialIndex: number) => {
    if (goToStoriesPreview) goToStoriesPreview(initialIndex)
    else if (noHeader) openStoriesSheet(campaign, initialIndex)
    else Router.push('campaignStories', { campaign, initialIndex })
  }
  return (
    <View style={[styles.block, stories.length > 0 && styles.withStories]} onLayout={onLayout}>
      {!noHeader && (
        <SceneHeader
          title={Strings.label_indications}
          onBack={onPress ?? Router.pop}
          style={[styles.header, headerStyle]}
        >
          {isVisibleParticipation && (
            <ParticipateButton campaign={campaign} buttonStyle={styles.button} textStyle={participate} />
          )}
        </SceneHeader>
      )}
      <SliderPhotosGallery
        photos={stories}
        renderItem={({ item, index }) => (
          <TouchableOpacityDebounced
            accessibilityLabel={`${Strings.label_indications} ${index + 1}`}
            style={[styles.story, index === 0 && styles.first]}
            onPress={() => openStory(index)}
          >
            <ImagePH source={{ uri: item.url }} isVideo={item.isVideo} style={styles.picture} />
          </TouchableOpacityDebounced>
        )}
      />
    </View>
  )
}

const styles = ScaledSheet.create({
  block: { backgroundColor: Colors.gray7 },
  withStories: { paddingVertical: '10@s' },
  header: { paddingBottom: '5@s', backgroundColor: Colors.gray7 },
  button: {
    width: '100@s',
    height: '32@s',
    paddingHorizontal: '10@s',
    borderRadius: '16@s',
    backgroundColor: Colors.blue,
  },
  buttonText: { color: Colors.white },
  story: { marginHorizontal: '5@s', borderRadius: '6@s', overflow: 'hidden' },
  first: { marginLeft: '15@s' },
  picture: { width: '75@s', height: '140@s', borderRadius: '6@s' },
})
const participate = [FontStyle.text_book_14, styles.buttonText]
