import { useState } from 'react'
import { Text } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { SearchInput } from '@/components/SearchInput'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { type FeedSearchUser, FeedService } from '../FeedService'
import { type DetailsProps, ReportPhotoBody } from './ReportPhotoBody'

const TYPING_PAUSE = 300

/** Asks whose photo it really is. */
export function ReportPhotoUserBody({ photo, onChange }: DetailsProps) {
  const [text, setText] = useState('')
  /** The search results; null hides the list. */
  const [users, setUsers] = useState<FeedSearchUser[] | null>(null)
  const [isSearching, setSearching] = useState(false)
  const [hasFailed, setFailed] = useState(false)
  const typed = useInstance(() => new TypedSearch())

  const search = async (name: string) => {
    const isNewest = typed.begin()
    const found = await FeedService.requestSearch(`@${name}`, photo.userId).catch(() => null)
    if (!isNewest()) return
    setUsers(found)
    setFailed(!found)
    setSearching(false)
  }

  const changeText = (next: string) => {
    onChange(null)
    setText(next)
    setSearching(!!next)
    setFailed(false)
    if (next) return typed.beginAfter(TYPING_PAUSE, () => search(next))
    typed.stop()
    setUsers(null)
  }

  const choose = ({ id, title }: FeedSearchUser) => {
    typed.stop()
    setText(title)
    setUsers(null)
    setSearching(false)
    onChange(id)
    keyboard.dismiss()
  }

  return (
    <ReportPhotoBody title={Strings.title_reporting_photo_user}>
      <SearchInput
        text={text}
        onChangeText={changeText}
        placeholder={Strings.placeholder_reporting_photo_user}
        autoCapitalize="none"
        isSearching={isSearching}
        error={hasFailed ? Strings.message_error_try_again : null}
        data={users}
        renderItem={({ item }) => (
          <TouchableOpacityDebounced style={styles.user} onPress={() => choose(item)}>
            <ImageRounded uri={item.picture} size={scale(30)} />
            <Text numberOfLines={1} style={[FontStyle.text_book_14, styles.name]}>
              {item.title}
            </Text>
          </TouchableOpacityDebounced>
        )}
        textInputStyle={styles.field}
        listStyle={styles.users}
      />
    </ReportPhotoBody>
  )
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
