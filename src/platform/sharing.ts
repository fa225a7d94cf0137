import type { Sharing } from './sharing.types'

export const sharing: Sharing = {
  async shareImage({ image, filename }) {
    const { default: Share, Social } = require('react-native-share') as typeof import('react-native-share')
    // On Android, the package writes the picture to a file. It can share those in the internal storage only, and takes
    // their ending from the type.
    const options = { url: image, filename, type: 'image/jpeg', useInternalStorage: true }
    await Share.shareSingle({ social: Social.Instagram, ...options })
  },
}
