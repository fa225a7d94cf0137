import type { InstalledApps } from './installedApps.types'
import { simulator } from './simulator/simulator'

export const installedApps: InstalledApps = {
  async isInstalled(packageOrName) {
    const answer = await simulator?.ask('installedApps.isInstalled', packageOrName)
    return Array.isArray(answer) ? answer.includes(packageOrName) : Boolean(answer)
  },
}
