import { appVersion } from './appVersion'
import type { Device } from './device.types'
import { simulator } from './simulator/simulator'

const countryOf = (tag: string | undefined) => {
  try {
    return new Intl.Locale(tag ?? '').maximize().region ?? ''
  } catch {
    return ''
  }
}

const os = simulator?.facts.os ?? 'android'
const apiLevel = simulator?.facts.apiLevel ?? 35

export const device: Device = {
  os,
  apiLevel,
  isPad: false,
  isTv: false,
  model: 'Browser',
  brand: 'Web',
  systemName: os === 'ios' ? 'iOS' : 'Android',
  systemVersion: String(os === 'ios' ? apiLevel : 15),
  buildNumber: '1',
  appVersion,
  get locales() {
    return [...navigator.languages]
  },
  // A getter, since the browser has to load its language tables for it.
  get country() {
    return countryOf(navigator.languages.find((tag) => tag.includes('-')) ?? navigator.language)
  },
}
