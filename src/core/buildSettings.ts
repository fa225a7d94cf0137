// The bundler writes these variables into the bundle, so each stands here by its full name. They are public:
// nothing secret belongs into them.
const phoneSimulator = process.env.EXPO_PUBLIC_PHONE_SIMULATOR === '1'

const folder = (address: string) => (address.endsWith('/') ? address : `${address}/`)

/** A build with the phone simulator can be opened on another service: "?service=http://127.0.0.1:9000/". */
const serviceOfThisPage = phoneSimulator ? new URLSearchParams(globalThis.location?.search ?? '').get('service') : null

const baseUrl = folder(serviceOfThisPage || process.env.EXPO_PUBLIC_SERVICE_URL || 'http://127.0.0.1:8787/')
const facebookAppId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID || '000000000000000'

/** Where the app is deployed and who it is elsewhere. Every address ends with "/". */
interface BuildSettings {
  phoneSimulator: boolean
  /** The service's. */
  baseUrl: string
  /** The service's web app for browsers. */
  webUrl: string
  /** The storage of remote pictures. */
  imageUrl: string
  supportEmail: string
  supportPage: string

  facebookAppId: string
  /** Links that begin with it answer Facebook's own sign-in. */
  facebookScheme: string
  appleServiceId: string
  /** The host of Instagram's page that asks for access. */
  instagramUrl: string
  instagramClientId: string
  /** Where the addresses lie that the service makes up for users whom Facebook or Instagram tells without one. */
  placeholderMailDomains: string[]

  /** The app in the stores. */
  androidPackage: string
  appleBundleId: string
  appStoreId: string
}

export const buildSettings: BuildSettings = {
  phoneSimulator,
  baseUrl,
  webUrl: folder(process.env.EXPO_PUBLIC_WEB_URL || baseUrl),
  imageUrl: folder(process.env.EXPO_PUBLIC_IMAGE_URL || baseUrl),
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@example.com',
  supportPage: process.env.EXPO_PUBLIC_SUPPORT_PAGE || `${baseUrl}support`,

  facebookAppId,
  facebookScheme: `fb${facebookAppId}`,
  appleServiceId: process.env.EXPO_PUBLIC_APPLE_SERVICE_ID || 'com.example.quelvor.signin',
  instagramUrl: folder(process.env.EXPO_PUBLIC_INSTAGRAM_URL || baseUrl),
  instagramClientId: process.env.EXPO_PUBLIC_INSTAGRAM_CLIENT_ID || 'local',
  placeholderMailDomains: [
    process.env.EXPO_PUBLIC_FACEBOOK_MAIL_DOMAIN || 'facebook-user.example.com',
    process.env.EXPO_PUBLIC_INSTAGRAM_MAIL_DOMAIN || 'instagram-user.example.com',
  ],

  androidPackage: process.env.EXPO_PUBLIC_ANDROID_PACKAGE || 'com.example.quelvor',
  appleBundleId: process.env.EXPO_PUBLIC_APPLE_BUNDLE_ID || 'com.example.quelvor',
  appStoreId: process.env.EXPO_PUBLIC_APP_STORE_ID || '000000000',
}
