import { useState } from 'react'
import { Animated, type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { getImageRatio } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import { showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { clipboard } from '@/platform/clipboard'
import { nativeDriver } from '@/platform/nativeDriver'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { maxWidthWithPadding } from '@/theme/sizes'

interface Props {
  headerInfo: { url?: string; message?: string }
  /** The picture's width divided by its height; by default, taken from its address. */
  ratio?: number
  /** Shows a button that copies the caption. */
  copy?: boolean
  iconCopySize?: number
  /** The copy button's style. */
  iconStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** An entry's picture and caption, at the top of its screen. */
export function WorkflowPhotoHeader({ headerInfo, ratio, copy, iconCopySize = scale(15), iconStyle, style }: Props) {
  const [isUnfolded, setUnfolded] = useState(false)
  const { url, message } = headerInfo
  const width = scale(120) * (ratio ?? getImageRatio(url))
  return (
    <View style={[looks.containerHeader, style]}>
      <TouchableOpacityDebounced
        activeOpacity={0.8}
        accessibilityLabel={Strings.label_preview}
        onPress={() => Router.push('imageFullScreen', { url: url ?? '' })}
      >
        <ImagePH
          source={{ uri: url }}
          resizeMode="contain"
          style={[looks.imageStyle, { width: Math.min(width, maxWidthWithPadding) }]}
        />
      </TouchableOpacityDebounced>
      {!!message && (
        <View style={looks.flexRow}>
          <Text
            numberOfLines={isUnfolded ? undefined : 2}
            onPress={() => setUnfolded(!isUnfolded)}
            style={[FontStyle.text_book_12, looks.captionStyle]}
          >
            {message}
          </Text>
          {copy && <CopyButton text={message} iconSize={iconCopySize} style={iconStyle} />}
        </View>
      )}
    </View>
  )
}

interface CopyProps {
  text: string
  iconSize: number
  style?: StyleProp<ViewStyle>
}

/** Copies the text and briefly confirms it. */
function CopyButton({ text, iconSize, style }: CopyProps) {
  const [isCopied, setCopied] = useState(false)
  const [opacity] = useState(() => new Animated.Value(0))

  const copy = async () => {
    try {
      await clipboard.copy(text)
    } catch {
      return showError()
    }
    setCopied(true)
    const fadeTo = (toValue: number, delay = 0) =>
      Animated.timing(opacity, { toValue, delay, duration: 200, useNativeDriver: nativeDriver })
    Animated.sequence([fadeTo(0.6), fadeTo(0, 500)]).start(({ finished }) => {
      if (finished) setCopied(false)
    })
  }

  return (
    <TouchableOpacityDebounced
      activeOpacity={0.6}
      accessibilityLabel={Strings.label_copy}
      style={[looks.copyStyle, style]}
      onPress={copy}
    >
      <Icon name="copy" size={iconSize} color={Colors.white} />
      {isCopied && (
        <Animated.Text style={[FontStyle.text_book_13_ls02, looks.labelCopiedStyle, { opacity }]}>
          {Strings.label_copied}
        </Animated.Text>
      )}
    </TouchableOpacityDebounced>
  )
}
