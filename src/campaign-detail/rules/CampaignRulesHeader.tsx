import { PureComponent } from 'react'
import { type ListRenderItemInfo, type StyleProp, Text, View, type ViewProps, type ViewStyle } from 'react-native'
import type { CampaignRecord, StoryRecord } from '@/campaigns/records'
import { ImagePH } from '@/components/ImagePH'
import { RippleButton } from '@/components/RippleButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { PaddingFromTop } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { ParticipateButton } from '../ParticipateButton'
import { CampaignStories } from '../stories/CampaignStories'
import { SliderPhotosGallery } from './SliderPhotosGallery'

interface Props extends Pick<ViewProps, 'onLayout'> {
  campaign: CampaignRecord
  /** Inside a sheet: only the stories, which open in a sheet too. */
  noHeader?: boolean
  isVisibleParticipation?: boolean
  headerStyle?: StyleProp<ViewStyle>
  /** In place of going back. */
  onPress?: () => void
  /** In place of opening the stories. */
  goToStoriesPreview?: (index: number) => void
}

/** The top of a campaign's rules: the way back, "Participate", and the stories to look at again. */
export class CampaignRulesHeader extends PureComponent<Props> {
  private openStory(initialIndex: number) {
    const { campaign, noHeader, goToStoriesPreview } = this.props
    if (goToStoriesPreview) return goToStoriesPreview(initialIndex)
    if (!noHeader) return Router.push('campaignStories', { campaign, initialIndex })
    Router.push('modalCustom', {
      template: 'CUSTOM_TEMPLATE',
      displayButton: false,
      noHeader: true,
      containerStyle: styles.sheet,
      customContent: () => <CampaignStories campaign={campaign} initialIndex={initialIndex} isModal />,
    })
  }

  private renderStory = ({ item, index }: ListRenderItemInfo<StoryRecord>) => (
    <TouchableOpacityDebounced
      accessibilityLabel={`${Strings.label_indications} ${index + 1}`}
      style={[styles.story, index === 0 && styles.first]}
      onPress={() => this.openStory(index)}
    >
      <ImagePH source={{ uri: item.url }} isVideo={item.isVideo} style={styles.picture} />
    </TouchableOpacityDebounced>
  )

  render() {
    const { campaign, noHeader, isVisibleParticipation, headerStyle, onPress, onLayout } = this.props
    const stories = campaign.stories ?? []
    return (
      <View style={[styles.block, stories.length > 0 && styles.withStories]} onLayout={onLayout}>
        {!noHeader && (
          <View style={[styles.row, headerStyle]}>
            <View style={styles.side}>
              <RippleButton
                name="back"
                size={scale(25)}
                containerSize={scale(45)}
                color={Colors.black}
                onPress={onPress ?? Router.pop}
              />
            </View>
            <Text accessibilityRole="header" style={[FontStyle.text_medium_17, styles.title]}>
              {Strings.label_indications}
            </Text>
            <View style={[styles.side, styles.right]}>
              {isVisibleParticipation && (
                <ParticipateButton campaign={campaign} buttonStyle={styles.button} textStyle={participate} />
              )}
            </View>
          </View>
        )}
        <SliderPhotosGallery photos={stories} renderItem={this.renderStory} />
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  block: { backgroundColor: Colors.gray7 },
  withStories: { paddingVertical: '10@s' },
  row: { flexDirection: 'row', alignItems: 'center', paddingTop: PaddingFromTop, paddingBottom: '5@s' },
  side: { width: '30%', alignItems: 'flex-start' },
  right: { alignItems: 'flex-end', paddingRight: '15@s' },
  title: { width: '40%', textAlign: 'center' },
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
  sheet: { paddingTop: 0, paddingHorizontal: 0 },
})
const participate = [FontStyle.text_book_14, styles.buttonText]
