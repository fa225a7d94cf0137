import type { Sharing } from './sharing.types'
import { simulator } from './simulator/simulator'

export const sharing: Sharing = {
  async shareImage(options) {
    if (!(await simulator?.ask('sharing.shareImage', options)))
      throw new Error('Sharing with an app is not available here')
  },
}
