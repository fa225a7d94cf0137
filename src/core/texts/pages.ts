import { settings } from '@/core/settings'

const picture = (name: string) => `${settings.imageUrl}public/uploads/images/${name}.webp`

/** Outside pages and pictures that differ by language. */
export const pages = (language: 'en' | 'it' | 'es') => ({
  on_boarding_images_uri_1: picture(`boarding_1_${language}`),
  on_boarding_images_uri_2: picture(`boarding_2_${language}`),
  on_boarding_images_uri_3: picture('boarding_3'),
  on_boarding_images_uri_4: picture(`boarding_4_${language}`),
  url_privacy_policy: `${settings.baseUrl}privacy_policy/${language}`,
  url_regulation: `${settings.webUrl}${language}/how_it_works/1`,
  url_support: settings.supportPage,
  url_terms_conditions: `${settings.baseUrl}terms_and_conditions/${language}`,
})
