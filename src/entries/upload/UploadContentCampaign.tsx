import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar } from '@/core/statusBar'
import { openLink } from '@/entries/participation'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, verticalScale } from '@/theme/scale'
import { UploadContentCampaignStyle as looks } from '@/theme/sheets/UploadContentCampaignStyle'
import { EntryMedia } from './EntryMedia'

interface ChoiceProps {
  icon: GlyphName
  iconSize?: number
  label: string
  color?: string
  background?: ReactNode
  onPress: () => void
}

const Choice = ({ icon, iconSize = 24, label, color = Colors.blue, background, onPress }: ChoiceProps) => (
  <TouchableOpacityDebounced
    style={[looks.containerBlockAction, !!background && styles.filled]}
    onPress={onPress}
    accessibilityLabel={label}
  >
    {background}
    <Icon name={icon} size={verticalScale(iconSize)} color={color} />
    <Text style={[FontStyle.text_medium_16, looks.textButton, { color }]}>{label}</Text>
  </TouchableOpacityDebounced>
)

interface Props extends SceneProps {
  campaign: CampaignRecord
}

/** The first step of taking part: the user takes or chooses a photo or video. */
export function UploadContentCampaign({ campaign, scene }: Props) {
  const media = useInstance(() => new EntryMedia(campaign))
  const { progress } = useStateOf(media)
  useSceneEvent(scene, 'onEnter', setDarkStatusBar)
  useSceneEvent(scene, 'onVisibleChange', media.setInSight)

  if (progress !== null)
    return (
      <View style={[looks.container, looks.containerSelectOption]}>
        <Text style={[FontStyle.text_medium_16, styles.processing]}>{Strings.label_processing_content}</Text>
        <Spinner color={Colors.blue} style={styles.spinner} />
        <Text style={[FontStyle.text_medium_16, styles.processing]}>
          {progress ? `${Math.round(progress * 100)} %` : ''}
        </Text>
      </View>
    )
  return (
    <View style={[looks.container, looks.containerSelectOption]}>
      <Choice
        icon={media.isVideo ? 'videocam' : 'photo'}
        iconSize={media.isVideo ? 24 : 20}
        label={media.isVideo ? Strings.label_rec : Strings.label_camera}
        onPress={() => media.pick('camera')}
      />
      <Choice
        icon={media.isVideo ? 'video_active' : 'picture'}
        label={Strings.label_gallery}
        onPress={() => media.pick('library')}
      />
      {(campaign.isSurvey || !!campaign.link) && (
        <Choice
          icon="link"
          iconSize={20}
          label={Strings.label_link}
          color={Colors.white}
          background={
            <Gradient
              colors={[Colors.linkGradientEnd, Colors.linkGradientStart]}
              start={{ x: 0, y: 1 }}
              end={{ x: 1, y: 0 }}
              style={styles.gradient}
            />
          }
          onPress={() => openLink(campaign)}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  filled: { borderWidth: 0, overflow: 'hidden' },
  gradient: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  processing: { color: Colors.blue },
  spinner: { flex: 0, marginVertical: '20@s' },
})
