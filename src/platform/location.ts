import * as ExpoLocation from 'expo-location'
import type { Location } from './location.types'

export const location: Location = {
  async getCurrentPosition({ timeout = 15_000 } = {}) {
    const { granted } = await ExpoLocation.requestForegroundPermissionsAsync()
    if (!granted) throw new Error('The position may not be read')
    let timer: ReturnType<typeof setTimeout> | undefined
    const tooLate = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('No position in time')), timeout)
    })
    const position = ExpoLocation.getCurrentPositionAsync({ accuracy: ExpoLocation.Accuracy.High })
    const { coords } = await Promise.race([position, tooLate]).finally(() => clearTimeout(timer))
    return { latitude: coords.latitude, longitude: coords.longitude }
  },
}
