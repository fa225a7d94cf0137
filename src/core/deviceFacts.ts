import { device } from '@/platform/device'

/** The device as the service's support sees it. */
export const getDeviceInfo = () =>
  `${device.model} ${device.brand} ${device.systemName} - ${device.os} ${
    device.os === 'android' ? device.apiLevel : device.systemVersion
  }`

/** Two letters: "pt" on a Brazilian phone. */
export const getDeviceLocale = () => (device.locales[0] ?? 'en').toLowerCase().slice(0, 2)

/** "pt,br" */
export const getDeviceCountryAndLocale = () => `${getDeviceLocale()},${device.country.toLowerCase()}`

/** The language that lists of the service are asked for in. */
export const deviceLocale = getDeviceLocale()
