import { Linking, Platform } from 'react-native'
import type { InstalledApps } from './installedApps.types'

const PACKAGES: Record<string, string> = { facebook: 'com.facebook.katana', instagram: 'com.instagram.android' }
const SCHEMES: Record<string, string> = { facebook: 'fb', instagram: 'instagram' }

export const installedApps: InstalledApps = {
  async isInstalled(packageOrName) {
    if (Platform.OS === 'ios') return Linking.canOpenURL(`${SCHEMES[packageOrName] ?? packageOrName}://`)
    const { default: Share } = require('react-native-share') as typeof import('react-native-share')
    const answer = await Share.isPackageInstalled(PACKAGES[packageOrName] ?? packageOrName)
    return answer.isInstalled
  },
}
