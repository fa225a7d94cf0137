import * as Application from 'expo-application'
import * as ExpoDevice from 'expo-device'
import { getLocales } from 'expo-localization'
import { Platform } from 'react-native'
import type { Device } from './device.types'

const locales = getLocales()

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  apiLevel: Number.parseInt(String(Platform.Version), 10),
  isPad: Platform.OS === 'ios' && Platform.isPad,
  isTv: Platform.isTV,
  model: ExpoDevice.modelName ?? '',
  brand: ExpoDevice.brand ?? '',
  systemName: ExpoDevice.osName ?? '',
  systemVersion: ExpoDevice.osVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  // Read each time, since the user may change the language while the app runs.
  get locales() {
    return getLocales().map((locale) => locale.languageTag)
  },
  country: locales.find((locale) => locale.regionCode)?.regionCode ?? '',
}
