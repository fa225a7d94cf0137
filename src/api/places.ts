import { Api, type ApiResponse } from '@/api/Api'
import { numberOf, recordsOf, textOf, textsOf } from '@/api/read'

/** A place that the user can choose. The registration sends the whole record. */
export interface PlaceHit {
  objectID: string
  /** The first one is the place's name. */
  locale_names?: string[]
  /** The first one is the place's region. */
  administrative?: string[]
  country?: string
  /** "it" */
  country_code?: string
  admin_level?: number
  _highlightResult?: object
}

async function dataOf<T>(call: Promise<ApiResponse<T>>) {
  const reply = await call
  if (reply?.success !== true) throw 'no success'
  return reply.data
}

export async function searchPlaces(query: string): Promise<PlaceHit[]> {
  const { hits } = await dataOf(Api.get<{ hits: unknown }>('api/v5/searchPlaces', { query }))
  return recordsOf<PlaceHit>(hits, {
    locale_names: textsOf,
    administrative: textsOf,
    country: textOf,
    country_code: textOf,
    admin_level: numberOf,
  })
}

export const reverseGeocode = (lat: number, lng: number) =>
  dataOf(Api.get<{ hits: { city?: string[] }[] }>('api/v5/reverseGeocode', { lat, lng }))
