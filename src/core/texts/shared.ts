import { buildSettings } from '@/core/buildSettings'

const picture = (name: string) => `${buildSettings.imageUrl}public/uploads/images/${name}.webp`

/** Addresses of pages and pictures for each language, and the one text that all languages share. */
export const shared = (language: 'en' | 'it' | 'es') => ({
  on_boarding_images_uri_1: picture(`boarding_1_${language}`),
  on_boarding_images_uri_2: picture(`boarding_2_${language}`),
  on_boarding_images_uri_3: picture('boarding_3'),
  on_boarding_images_uri_4: picture(`boarding_4_${language}`),
  url_privacy_policy: `${buildSettings.baseUrl}privacy_policy/${language}`,
  url_regulation: `${buildSettings.webUrl}${language}/how_it_works/1`,
  url_support: buildSettings.supportPage,
  url_terms_conditions: `${buildSettings.baseUrl}terms_and_conditions/${language}`,

  // Looks like "Email". Because of the zero-width spaces, autofill ignores the word and uses the field's content type.
  placeholder_email_tricked: 'E\u200b\u200bmail',
})
