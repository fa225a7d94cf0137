import type { ShareContent } from 'react-native-fbsdk-next/lib/typescript/src/models/FBShareContent'
import { device } from './device'
import type { Facebook, FacebookToken } from './facebook.types'

const sdk = () => require('react-native-fbsdk-next') as typeof import('react-native-fbsdk-next')

export const facebook: Facebook = {
  async requestTracking() {
    if (device.os !== 'ios' || device.apiLevel < 17) return true
    const { requestTrackingPermissionsAsync } =
      require('expo-tracking-transparency') as typeof import('expo-tracking-transparency')
    return (await requestTrackingPermissionsAsync()).granted
  },
  logIn: (permissions) => sdk().LoginManager.logInWithPermissions(permissions),
  currentAccessToken: async () => {
    const token = await sdk().AccessToken.getCurrentAccessToken()
    return token && ({ ...token } as unknown as FacebookToken)
  },
  logOut: () => sdk().LoginManager.logOut(),
  canShare: (content) => sdk().ShareDialog.canShow(content as ShareContent),
  share(content) {
    const { ShareDialog } = sdk()
    ShareDialog.setMode('automatic')
    return ShareDialog.show(content as ShareContent)
  },
}
