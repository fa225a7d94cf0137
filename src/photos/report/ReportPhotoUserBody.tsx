import { PureComponent } from 'react'
import { Text } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { SearchInput } from '@/components/SearchInput'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { type FeedSearchUser, FeedService } from '../FeedService'
import { type DetailsProps, ReportPhotoBody } from './ReportPhotoBody'

interface State {
  text: string
  /** What the search has found; null when there is nothing to choose from. */
  users: FeedSearchUser[] | null
  isSearching: boolean
}

const TYPING_PAUSE = 300

/** Asks whose photo it really is. */
export class ReportPhotoUserBody extends PureComponent<DetailsProps, State> {
  state: State = { text: '', users: null, isSearching: false }
  private typed = new TypedSearch()

  componentWillUnmount() {
    this.typed.stop()
  }

  private changeText = (text: string) => {
    this.props.onChange(null)
    this.setState({ text, isSearching: !!text })
    if (text) return this.typed.beginAfter(TYPING_PAUSE, () => this.search(text))
    this.typed.stop()
    this.setState({ users: null })
  }

  private async search(text: string) {
    const isNewest = this.typed.begin()
    const users = await FeedService.requestSearch(`@${text}`, this.props.photo.userId).catch(() => null)
    if (isNewest() && users) this.setState({ users, isSearching: false })
  }

  private choose = ({ id, title }: FeedSearchUser) => {
    this.typed.stop()
    this.setState({ text: title, users: null, isSearching: false })
    this.props.onChange(id)
    keyboard.dismiss()
  }

  private renderUser = ({ item }: { item: FeedSearchUser }) => (
    <TouchableOpacityDebounced style={styles.user} onPress={() => this.choose(item)}>
      <ImageRounded uri={item.picture} size={scale(30)} />
      <Text numberOfLines={1} style={[FontStyle.text_book_14, styles.name]}>
        {item.title}
      </Text>
    </TouchableOpacityDebounced>
  )

  render() {
    const { text, users, isSearching } = this.state
    return (
      <ReportPhotoBody title={Strings.title_reporting_photo_user}>
        <SearchInput
          text={text}
          onChangeText={this.changeText}
          placeholder={Strings.placeholder_reporting_photo_user}
          autoCapitalize="none"
          isSearching={isSearching}
          data={users}
          renderItem={this.renderUser}
          textInputStyle={styles.field}
          listStyle={styles.users}
        />
      </ReportPhotoBody>
    )
  }
}

const styles = ScaledSheet.create({
  field: {
    alignItems: 'center',
    height: '50@s',
    paddingHorizontal: '20@s',
    borderRadius: '25@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
  },
  users: { marginTop: '10@s' },
  user: { flexDirection: 'row', alignItems: 'center', paddingVertical: '10@s' },
  name: { flex: 1, marginLeft: '10@s', color: Colors.gray3 },
})
