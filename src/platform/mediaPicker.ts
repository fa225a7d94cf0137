import { File } from 'expo-file-system'
import * as ImagePicker from 'expo-image-picker'
import type { MediaPicker, PickedMedia } from './mediaPicker.types'

const { Compatible, Current } = ImagePicker.UIImagePickerPreferredAssetRepresentationMode

function toMedia({ uri, width, height, type, duration, exif }: ImagePicker.ImagePickerAsset): PickedMedia {
  const { size } = new File(uri)
  const orientation = Number(exif?.Orientation ?? 1)
  return { uri, size, width, height, isVideo: type === 'video', duration: duration ?? 0, orientation }
}

export const mediaPicker: MediaPicker = {
  async pick(kind, from) {
    const isVideo = kind === 'video'
    const options: ImagePicker.ImagePickerOptions = {
      mediaTypes: isVideo ? 'videos' : 'images',
      quality: 1,
      exif: true,
      videoExportPreset: ImagePicker.VideoExportPreset.Passthrough,
      // Apple's own photo format becomes JPEG; a video stays what it is.
      preferredAssetRepresentationMode: isVideo ? Current : Compatible,
    }
    const isCamera = from === 'camera'
    if (isCamera && !(await ImagePicker.requestCameraPermissionsAsync()).granted)
      throw new Error('The camera may not be used')
    const { assets } = await (isCamera ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync)(options)
    return assets?.[0] ? toMedia(assets[0]) : null
  },

  async pickSeveral() {
    const { assets } = await ImagePicker.launchImageLibraryAsync({
      mediaTypes: ['images', 'videos'],
      allowsMultipleSelection: true,
      orderedSelection: true,
      quality: 1,
      preferredAssetRepresentationMode: Compatible,
    })
    return (assets ?? []).map(toMedia)
  },
}
