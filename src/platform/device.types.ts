export interface Device {
  os: 'android' | 'ios'
  /** Android's API level; on iOS the system's major version. */
  apiLevel: number
  isPad: boolean
  isTv: boolean
  model: string
  brand: string
  /** "Android", "iOS" */
  systemName: string
  systemVersion: string
  buildNumber: string
  /** The app's version as the stores show it. */
  appVersion: string
  /** Language tags in the user's order of preference, such as "it-IT". */
  locales: string[]
  /** Two capital letters, such as "IT"; empty when unknown. */
  country: string
}
