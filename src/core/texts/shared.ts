import { buildSettings } from '@/core/buildSettings'

const picture = (name: string) => `${buildSettings.imageUrl}public/uploads/images/${name}.webp`

/** Outside pages and pictures by language, and the few texts that every language shares. */
export const shared = (language: 'en' | 'it' | 'es') => ({
  on_boarding_images_uri_1: picture(`boarding_1_${language}`),
  on_boarding_images_uri_2: picture(`boarding_2_${language}`),
  on_boarding_images_uri_3: picture('boarding_3'),
  on_boarding_images_uri_4: picture(`boarding_4_${language}`),
  url_privacy_policy: `${buildSettings.baseUrl}privacy_policy/${language}`,
  url_regulation: `${buildSettings.webUrl}${language}/how_it_works/1`,
  url_support: buildSettings.supportPage,
  url_terms_conditions: `${buildSettings.baseUrl}terms_and_conditions/${language}`,

  // Reads as "Email". The zero-width spaces make autofill go by the field's own content type, not by this word.
  placeholder_email_tricked: 'E\u200b\u200bmail',

  // Phone numbers, the choice of a social profile and questions about the family speak Italian to everybody.
  label_children_number: 'Numero di figli',
  label_has_parent: 'Sei genitore?',
  label_insert_your_email: 'Inserisci la tua email',
  label_phone_insert: 'Verifica',
  label_phone_sms_code: 'Codice di verifica',
  label_phone_sms_send: 'Invia di nuovo',
  label_phone_sms_time: 'Il tempo per inserire il codice è scaduto',
  label_social_profiles_menu_title: 'Su quale profilo di {0} vuoi andare?',
  label_social_profiles_own_menu_title: 'Su quale tuo profilo vuoi andare?',
  message_new_phone: 'Nuovo numero di telefono',
  message_new_phone_label: 'Numero di telefono',
  message_phone_code: 'Abbiamo inviato un SMS al numero {0}, inserisci il codice che hai ricevuto.',
  phone_prefix_modal: 'Scegli prefisso telefonico',
  placeholder_phone: 'Numero di telefono',
  title_has_pets: 'Hai animali?',
  title_phone_code: 'Conferma il numero di telefono',
  title_phone_no_sms: 'Non hai ricevuto l’SMS?',
})
