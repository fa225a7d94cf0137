import { memo } from 'react'
import { Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { GLOBAL_NAVBAR_HEIGHT, useGlobals } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { VideoPlayer } from '@/platform/VideoPlayer'
import type { UploadContentEntry } from '@/store/uploadContent'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { ProgressUploadContentsStyle as styles } from '@/theme/sheets/ProgressUploadContentsStyle'

interface Props {
  line: UploadContentEntry
  onRetry: (line: UploadContentEntry) => void
  onClose: (line: UploadContentEntry) => void
}

/** A running or failed upload. */
export const UploadLine = memo(function UploadLine({ line, onRetry, onClose }: Props) {
  const { error, percentage = 0 } = line
  const navbarHeight = useGlobals((get) => get(GLOBAL_NAVBAR_HEIGHT))
  const needsPage = line.isNotStored && (!error || line.canRetry)
  return (
    <View style={[styles.container, error && styles.failed, { minHeight: navbarHeight }]}>
      <View style={styles.innerContainer}>
        <View style={styles.imageContainer}>
          {line.isVideo && line.thumbnail ? (
            <VideoPlayer uri={line.thumbnail} paused muted style={styles.image} />
          ) : (
            <ImagePH source={{ uri: line.thumbnail }} style={styles.image} />
          )}
        </View>
        <View style={styles.containerPercentage}>
          <Text style={[FontStyle.text_book_12, !error && styles.whiteText]}>
            {error ? Strings.label_error_upload_photo : Strings.label_photo_loading}
            {needsPage && `\n${Strings.label_keep_page_open}`}
          </Text>
          {!error && (
            <View style={styles.barPercentageGray} role="progressbar" aria-valuenow={percentage}>
              <View style={[styles.barPercentageColor, { width: `${percentage}%` }]} />
            </View>
          )}
        </View>
        <View style={error ? styles.actionContainerError : styles.actionContainer}>
          {error && (
            <GlyphButton
              name="update"
              label={Strings.message_retry}
              size={scale(20)}
              color={Colors.gray1}
              onPress={() => onRetry(line)}
            />
          )}
          <GlyphButton
            name="exit"
            size={scale(20)}
            color={error ? Colors.gray1 : Colors.white}
            onPress={() => onClose(line)}
          />
        </View>
      </View>
    </View>
  )
})
