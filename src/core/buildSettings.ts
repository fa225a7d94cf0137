// The bundler replaces these variables by their values, so each must be written with its full name. The values are
// public: put no secrets here.
const phoneSimulator = process.env.EXPO_PUBLIC_PHONE_SIMULATOR === '1'

const folder = (address: string) => (address.endsWith('/') ? address : `${address}/`)

/** A build with the phone simulator can use another service: "?service=http://127.0.0.1:9000/". */
const serviceOfThisPage = phoneSimulator ? new URLSearchParams(globalThis.location?.search ?? '').get('service') : null

const baseUrl = folder(serviceOfThisPage || process.env.EXPO_PUBLIC_SERVICE_URL || 'http://127.0.0.1:8787/')
const facebookAppId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID || '000000000000000'

const linkDomain = process.env.EXPO_PUBLIC_BRANCH_DOMAIN || ''
// The attribution service's own pages lead to "quelvor-alternate.app.link", since iOS opens the app only for links to
// another domain than the page's.
const alternateDomain = linkDomain.replace(/^[^.]+(?=\.(test-)?app\.link$)/, '$&-alternate')

/** The addresses of the service, and the app's ids in the stores and at other companies. Every `…Url` ends with "/". */
interface BuildSettings {
  phoneSimulator: boolean
  /** The address of the service. */
  baseUrl: string
  /** The service's web app for browsers. */
  webUrl: string
  /** The storage of remote pictures. */
  imageUrl: string
  supportEmail: string
  supportPage: string

  /** The domains of the links that the attribution service makes. Without any, these links open in the browser. */
  linkDomains: string[]
  facebookAppId: string
  /** Links with this scheme come back from Facebook's own sign-in. */
  facebookScheme: string
  appleServiceId: string
  /** The host of the page where Instagram asks the user for access. */
  instagramUrl: string
  instagramClientId: string
  /**
   * The domains of the email addresses that the service invents if Facebook or Instagram doesn't send the user's own.
   */
  placeholderMailDomains: string[]

  /** The app's ids in the stores. */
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

  linkDomains: [...new Set([linkDomain, alternateDomain])].filter(Boolean),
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
