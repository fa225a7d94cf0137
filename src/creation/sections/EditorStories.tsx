import { createRef, PureComponent } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { type Grip, SortableGrid } from '@/components/SortableGrid'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { CustomUploadButton } from '../cover/CustomUploadButton'
import { CustomLabel } from '../fields/CustomLabel'
import type { EditorStoriesProps, EditorStoryItem } from '../records'

/** Fewer stories leave empty places. */
const PLACES = 3

const keyOf = (story: EditorStoryItem) => story.key

/** The campaign's stories side by side: to add, to watch, to sort. */
export class EditorStories extends PureComponent<EditorStoriesProps, { scrollEnabled: boolean }> {
  state = { scrollEnabled: true }
  private strip = createRef<ScrollViewInstance>()
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    if (this.props.stories.length) this.showEnd()
  }

  componentDidUpdate(before: EditorStoriesProps) {
    const { length } = this.props.stories
    if (length > before.stories.length && length >= PLACES) this.showEnd()
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private showEnd() {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.strip.current?.scrollToEnd(), 100) // the new tiles are laid out by then
  }

  private startDrag = () => {
    this.setState({ scrollEnabled: false })
    this.props.onDragStart()
  }

  private endDrag = () => {
    this.setState({ scrollEnabled: true })
    this.props.onDragEnd()
  }

  private watch = (initialIndex: number) => {
    const stories = this.props.stories.map(({ url, isVideo }) => ({ url, isVideo }))
    Router.push('campaignStories', { stories, initialIndex, deleteCallback: this.props.deleteStory })
  }

  private renderStory = ({ url, isVideo }: EditorStoryItem, index: number, grip: Grip) => (
    <TouchableWithoutFeedbackDebounced
      {...grip}
      accessibilityLabel={`${Strings.label_story} ${index + 1}`}
      style={styles.tile}
    >
      <View pointerEvents="none">
        <ImagePH source={{ uri: url }} isVideo={isVideo} style={styles.story} />
      </View>
    </TouchableWithoutFeedbackDebounced>
  )

  render() {
    const { stories, labelRef, onUploadStories, onDragDataChange } = this.props
    return (
      <View style={styles.section}>
        <CustomLabel
          ref={labelRef}
          title={Strings.label_stories}
          subTitle={`[${Strings.label_optional}]`}
          hasTooltip
          tooltipText={Strings.message_tooltip_stories}
          style={styles.label}
        />
        <ScrollView
          ref={this.strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEnabled={this.state.scrollEnabled}
          contentContainerStyle={styles.strip}
        >
          {stories.length > 0 && (
            <SortableGrid
              items={stories}
              keyOf={keyOf}
              width={scale(110)}
              height={scale(170)}
              columns={stories.length}
              renderItem={this.renderStory}
              onPress={this.watch}
              onSorted={onDragDataChange}
              onDragStart={this.startDrag}
              onDragEnd={this.endDrag}
            />
          )}
          <CustomUploadButton
            title={Strings.label_story}
            containerStyle={[styles.tile, styles.story, styles.upload]}
            onPress={onUploadStories}
          />
          {Array.from({ length: PLACES - stories.length }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
            <View key={place} style={styles.placeholder} />
          ))}
        </ScrollView>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  section: { marginVertical: '15@s' },
  label: { marginHorizontal: '20@s' },
  strip: { alignItems: 'center', paddingTop: '25@s', paddingBottom: '15@s', paddingLeft: '11@s', paddingRight: '11@s' },
  tile: { marginHorizontal: '5@s' },
  story: { width: '100@s', height: '170@s', borderRadius: '9@s', overflow: 'hidden' },
  upload: { backgroundColor: Colors.gray6 },
  placeholder: {
    width: '90@s',
    height: '150@s',
    marginHorizontal: '5@s',
    borderRadius: '6@s',
    backgroundColor: Colors.gray6_o,
  },
})
