import { File } from 'expo-file-system'
import * as ImagePicker from 'expo-image-picker'
import type { MediaPicker } from './mediaPicker.types'

export const mediaPicker: MediaPicker = {
  async pick(kind, from) {
    const isVideo = kind === 'video'
    const { Compatible, Current } = ImagePicker.UIImagePickerPreferredAssetRepresentationMode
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
    if (!assets?.[0]) return null
    const { uri, width, height, duration, exif } = assets[0]
    const { size } = new File(uri)
    return { uri, size, width, height, duration: duration ?? 0, orientation: Number(exif?.Orientation ?? 1) }
  },
}
