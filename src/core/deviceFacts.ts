import { device } from '@/platform/device'

/** Describes the device for the service's support. */
export const getDeviceInfo = () =>
  `${device.model} ${device.brand} ${device.systemName} - ${device.os} ${
    device.os === 'android' ? device.apiLevel : device.systemVersion
  }`

/** Two letters: "pt" on a Brazilian phone. */
export const getDeviceLocale = () => (device.locales[0] ?? 'en').toLowerCase().slice(0, 2)

/** "pt,br" */
export const getDeviceCountryAndLocale = () => `${getDeviceLocale()},${device.country.toLowerCase()}`

/** The language in which lists are requested from the service. */
export const deviceLocale = getDeviceLocale()
