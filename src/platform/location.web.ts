import type { Location } from './location.types'

export const location: Location = {
  getCurrentPosition: ({ timeout = 15_000 } = {}) =>
    new Promise((resolve, reject) => {
      if (!navigator.geolocation) return reject(new Error('This browser knows no position'))
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
        (failure) => reject(new Error(failure.message)),
        { timeout, enableHighAccuracy: true },
      )
    }),
}
