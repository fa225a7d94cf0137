import { Linking } from 'react-native'
import { mayOpen } from './addresses'
import type { Links } from './links.types'

export const links: Links = {
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
  async open(url) {
    if (!mayOpen(url)) throw new Error('This address may not be opened')
    await Linking.openURL(url)
  },
  canOpen: async (url) => mayOpen(url) && Linking.canOpenURL(url),
}
