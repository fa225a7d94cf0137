import { PureComponent } from 'react'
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
  /** Of the picture, width to height; by default as its address tells. */
  ratio?: number
  /** The caption can be copied. */
  copy?: boolean
  iconCopySize?: number
  /** Of the copy button. */
  iconStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

interface State {
  isUnfolded: boolean
  isCopied: boolean
}

/** An entry's picture and caption, above what is to be done with it. */
export class WorkflowPhotoHeader extends PureComponent<Props, State> {
  state: State = { isUnfolded: false, isCopied: false }
  private visibility = new Animated.Value(0)

  private openPicture = () => Router.push('imageFullScreen', { url: this.props.headerInfo.url ?? '' })

  private toggle = () => this.setState(({ isUnfolded }) => ({ isUnfolded: !isUnfolded }))

  private copy = async () => {
    try {
      await clipboard.copy(this.props.headerInfo.message ?? '')
    } catch {
      return showError()
    }
    this.setState({ isCopied: true })
    const fadeTo = (toValue: number, delay = 0) =>
      Animated.timing(this.visibility, { toValue, delay, duration: 200, useNativeDriver: nativeDriver })
    Animated.sequence([fadeTo(0.6), fadeTo(0, 500)]).start(({ finished }) => {
      if (finished) this.setState({ isCopied: false })
    })
  }

  private renderCopy() {
    const { iconCopySize = scale(15), iconStyle } = this.props
    return (
      <TouchableOpacityDebounced
        activeOpacity={0.6}
        accessibilityLabel={Strings.label_copy}
        style={[looks.copyStyle, iconStyle]}
        onPress={this.copy}
      >
        <Icon name="copy" size={iconCopySize} color={Colors.white} />
        {this.state.isCopied && (
          <Animated.Text style={[FontStyle.text_book_13_ls02, looks.labelCopiedStyle, { opacity: this.visibility }]}>
            {Strings.label_copied}
          </Animated.Text>
        )}
      </TouchableOpacityDebounced>
    )
  }

  render() {
    const { headerInfo, copy, style } = this.props
    const { url, message } = headerInfo
    const ratio = this.props.ratio ?? getImageRatio(url)
    return (
      <View style={[looks.containerHeader, style]}>
        <TouchableOpacityDebounced
          activeOpacity={0.8}
          accessibilityLabel={Strings.label_preview}
          onPress={this.openPicture}
        >
          <ImagePH
            source={{ uri: url }}
            resizeMode="contain"
            style={[looks.imageStyle, { width: Math.min(scale(120) * ratio, maxWidthWithPadding) }]}
          />
        </TouchableOpacityDebounced>
        {!!message && (
          <View style={looks.flexRow}>
            <Text
              numberOfLines={this.state.isUnfolded ? undefined : 2}
              onPress={this.toggle}
              style={[FontStyle.text_book_12, looks.captionStyle]}
            >
              {message}
            </Text>
            {copy && this.renderCopy()}
          </View>
        )}
      </View>
    )
  }
}
