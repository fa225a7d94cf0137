import { View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { CampaignCreationEditorStyle } from '@/theme/sheets/CampaignCreationEditorStyle'
import { maxWidthWithPadding, WIZARD_IMAGE_RATIO } from '@/theme/sizes'
import type { EditorPictureProps } from '../records'
import { CustomUploadButton } from './CustomUploadButton'

/** The campaign's cover. Each edit crops it again from the original photo. */
export function EditorPicture({ picture, imageUploaded, onUploadPicture, ...crop }: EditorPictureProps) {
  const edit = () => {
    if (!imageUploaded) return
    const { path, width, height } = imageUploaded
    const { currentOffset, cropCallback, deleteCallback } = crop
    Router.push('customCropperView', { picture: path, width, height, currentOffset, cropCallback, deleteCallback })
  }
  return (
    <View style={CampaignCreationEditorStyle.editorSection}>
      {picture ? (
        <>
          <ImagePH source={{ uri: picture }} style={styles.cover} />
          <GlyphButton
            name="edit-profile"
            label={`${Strings.label_edit}: ${Strings.label_cover}`}
            size={scale(14)}
            color={Colors.white}
            style={styles.edit}
            onPress={edit}
          />
        </>
      ) : (
        <CustomUploadButton title={Strings.label_cover} containerStyle={styles.cover} onPress={onUploadPicture} />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  cover: {
    width: maxWidthWithPadding,
    height: maxWidthWithPadding * WIZARD_IMAGE_RATIO,
    borderRadius: '10@s',
    overflow: 'hidden',
  },
  edit: {
    position: 'absolute',
    top: '10@s',
    right: '10@s',
    width: '30@s',
    height: '30@s',
    borderRadius: '15@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
})
