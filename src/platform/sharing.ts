import type { Sharing } from './sharing.types'

export const sharing: Sharing = {
  async shareImage({ image, filename }) {
    const { default: Share, Social } = require('react-native-share') as typeof import('react-native-share')
    await Share.shareSingle({ social: Social.Instagram, url: image, filename, type: 'image/*' })
  },
}
