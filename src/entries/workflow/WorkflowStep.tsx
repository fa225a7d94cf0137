import type { ReactNode } from 'react'
import {
  Image,
  type ImageRequireSource,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { FontStyle } from '@/theme/FontStyle'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'

interface Props {
  picture?: ImageRequireSource
  /** Shown instead of a picture. */
  sign?: ReactNode
  title: string
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The content of a workflow step, below the entry. */
export const WorkflowStep = ({ picture, sign, title, titleStyle, style, children }: Props) => (
  <View style={[looks.containerContent, style]}>
    {!!picture && <Image source={picture} resizeMode="contain" style={looks.contentImageStyle} />}
    {sign}
    <Text accessibilityRole="header" style={[FontStyle.text_medium_16, looks.titleStyle, titleStyle]}>
      {title}
    </Text>
    {children}
  </View>
)
