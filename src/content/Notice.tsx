import { Pressable, Text } from 'react-native'
import { navbarHeight } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { UploadContentState } from '@/store/uploadContent'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { glyphByName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { ProgressUploadContentsStyle as styles } from '@/theme/sheets/ProgressUploadContentsStyle'

interface Props {
  notice: UploadContentState
  onClose: () => void
}

function looksOf({ template, isFavourite, iconName, backgroundColorBanner }: UploadContentState) {
  if (template === 'saved_draft')
    return { glyph: 'complete', backgroundColor: Colors.green, link: Strings.label_following_hide } as const
  if (template === 'fav')
    return {
      glyph: isFavourite ? 'preferiti_active' : 'preferiti_noactive',
      backgroundColor: Colors.black,
      link: isFavourite ? Strings.label_go_to_favourites : null,
    } as const
  return { glyph: glyphByName(iconName), backgroundColor: backgroundColorBanner ?? Colors.black, link: null }
}

/** A short confirmation, which a touch sends away. */
export function Notice({ notice, onClose }: Props) {
  if (notice.template === 'removed_photo')
    return (
      <Pressable style={[styles.notice, { height: navbarHeight, backgroundColor: Colors.blue }]} onPress={onClose}>
        <Text style={[FontStyle.text_book_13_ls02, styles.whiteText, styles.textRemovedPhoto]}>
          {Strings.label_photo_delete}
        </Text>
      </Pressable>
    )

  const { glyph, backgroundColor, link } = looksOf(notice)
  const follow = () => {
    onClose()
    if (notice.template === 'fav')
      Router.push('campaignFeedSection', {
        title: Strings.label_favourites,
        forcedApiUrl: '/api/campaigns/feed/favourites',
      })
  }
  return (
    <Pressable style={[styles.notice, { backgroundColor }]} onPress={onClose}>
      {glyph && <Icon name={glyph} size={scale(15)} color={Colors.white} />}
      <Text numberOfLines={2} style={[FontStyle.text_normal_14_ls16, styles.whiteText, styles.textSavedDraft]}>
        {notice.confirmMessage}
      </Text>
      {link && (
        <Pressable accessibilityRole="link" hitSlop={15} onPress={follow}>
          <Text style={[FontStyle.text_book_16, notice.template === 'fav' ? styles.textHide : styles.whiteText]}>
            {link}
          </Text>
        </Pressable>
      )}
    </Pressable>
  )
}
