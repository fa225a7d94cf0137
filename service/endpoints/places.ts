import type { PlaceHit } from '../../src/api/places.ts'
import { refuse, route } from '../routes.ts'
import { cities } from '../world/cities.ts'

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

route<{ hits: PlaceHit[] }>('GET', '/api/v5/searchPlaces', ({ query }) => {
  const wanted = plain(query.query ?? '').trim()
  const hits = wanted ? cities.filter(({ name }) => plain(name).startsWith(wanted)).slice(0, 20) : []
  return {
    hits: hits.map(({ name, region, country, countryCode }) => ({
      objectID: `${countryCode}-${plain(name).replace(/\W+/g, '-')}`,
      locale_names: [name],
      administrative: [region],
      country,
      country_code: countryCode,
      admin_level: 8,
      _highlightResult: {},
    })),
  }
})

route<{ hits: { city: string[] }[] }>('GET', '/api/v5/reverseGeocode', ({ query }) => {
  const [latitude, longitude] = [Number(query.lat), Number(query.lng)]
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) throw refuse(400, { message: 'no position' })
  const distance = (city: (typeof cities)[number]) => Math.hypot(city.latitude - latitude, city.longitude - longitude)
  const nearest = cities.reduce((best, city) => (distance(city) < distance(best) ? city : best))
  return { hits: distance(nearest) < 3 ? [{ city: [nearest.name], country: nearest.country }] : [] }
})
