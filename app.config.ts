import type { ExpoConfig } from 'expo/config'
import { withAppDelegate } from 'expo/config-plugins'
import { buildSettings } from './src/core/buildSettings.ts'
import { appVersion } from './src/platform/appVersion.ts'

/** What iOS shows when it asks for a permission. */
const permissions = {
  en: {
    NSLocationWhenInUseUsageDescription: 'Quelvor shows where your photos are taken and finds campaigns near you.',
    NSPhotoLibraryUsageDescription: 'Quelvor sends the photos and videos that you choose.',
    NSCameraUsageDescription: 'Quelvor sends the photos and videos that you take.',
    NSMicrophoneUsageDescription: 'Quelvor records the sound of the videos that you take.',
  },
  it: {
    NSLocationWhenInUseUsageDescription: 'Quelvor mostra dove scatti le tue foto e trova le campagne vicino a te.',
    NSPhotoLibraryUsageDescription: 'Quelvor invia le foto e i video che scegli.',
    NSCameraUsageDescription: 'Quelvor invia le foto e i video che fai.',
    NSMicrophoneUsageDescription: 'Quelvor registra l’audio dei video che fai.',
  },
  es: {
    NSLocationWhenInUseUsageDescription: 'Quelvor muestra dónde haces tus fotos y encuentra campañas cerca de ti.',
    NSPhotoLibraryUsageDescription: 'Quelvor envía las fotos y los vídeos que eliges.',
    NSCameraUsageDescription: 'Quelvor envía las fotos y los vídeos que haces.',
    NSMicrophoneUsageDescription: 'Quelvor graba el sonido de los vídeos que haces.',
  },
}

const config: ExpoConfig = {
  name: 'Quelvor',
  slug: 'quelvor',
  version: appVersion,
  platforms: ['android', 'ios', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  locales: { en: { ios: permissions.en }, it: { ios: permissions.it }, es: { ios: permissions.es } },
  icon: './src/assets/app/icon.png',
  scheme: 'quelvor',
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  // In the browser, code that several screens share is loaded with the first of them, not at the start.
  experiments: { chunking: { mode: 'granular' } },
  android: {
    package: buildSettings.androidPackage,
    versionCode: Number(process.env.BUILD_NUMBER ?? 1),
    // The settings of the Firebase project. Download the files from the Firebase console.
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON,
    adaptiveIcon: {
      foregroundImage: './src/assets/app/adaptive-icon.png',
      backgroundImage: './src/assets/app/adaptive-background.png',
    },
    permissions: ['android.permission.POST_NOTIFICATIONS'],
  },
  ios: {
    bundleIdentifier: buildSettings.appleBundleId,
    buildNumber: process.env.BUILD_NUMBER ?? '1',
    googleServicesFile: process.env.GOOGLE_SERVICE_INFO_PLIST,
    usesAppleSignIn: true,
    supportsTablet: true,
    entitlements: { 'aps-environment': 'production' },
    infoPlist: {
      UIBackgroundModes: ['remote-notification'],
      ITSAppUsesNonExemptEncryption: false,
    },
  },
  plugins: [
    ['expo-splash-screen', { image: './src/assets/app/splash.png', imageWidth: 96, backgroundColor: '#ffffff' }],
    [
      'expo-build-properties',
      {
        ios: {
          // Firebase's iOS library is written in Swift and needs static frameworks.
          useFrameworks: 'static',
          extraPods: [{ name: 'ffmpeg-kit-ios-https', path: '../scripts/pods' }],
        },
      },
    ],
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    [
      'react-native-fbsdk-next',
      {
        appID: buildSettings.facebookAppId,
        clientToken: process.env.FACEBOOK_CLIENT_TOKEN ?? '',
        displayName: 'Quelvor',
        scheme: buildSettings.facebookScheme,
        isAutoInitEnabled: true,
        advertiserIDCollectionEnabled: false,
      },
    ],
    [
      '@config-plugins/react-native-branch',
      { apiKey: process.env.BRANCH_KEY ?? 'key_live_none', iosAppDomain: process.env.BRANCH_DOMAIN },
    ],
    // The app can check only whether these apps are installed.
    [
      'react-native-share',
      {
        ios: ['fb', 'instagram', 'instagram-stories'],
        android: [
          'com.facebook.katana',
          'com.facebook.orca',
          'com.facebook.android',
          'com.instagram.android',
          'com.zhiliaoapp.musically',
        ],
      },
    ],
    'expo-apple-authentication',
    ['expo-notifications', { icon: './src/assets/app/notification-icon.png', color: '#007fff' }],
    ['expo-secure-store', { configureAndroidBackup: true, faceIDPermission: false }],
    ['expo-location', { locationWhenInUsePermission: permissions.en.NSLocationWhenInUseUsageDescription }],
    [
      'expo-image-picker',
      {
        photosPermission: permissions.en.NSPhotoLibraryUsageDescription,
        cameraPermission: permissions.en.NSCameraUsageDescription,
        microphonePermission: permissions.en.NSMicrophoneUsageDescription,
      },
    ],
    'expo-localization',
    'expo-video',
    '@react-native-community/datetimepicker',
  ],
}

// Firebase's plugin (26.4) should add this call, but searches for a line that Expo's AppDelegate no longer has. Remove
// this function once the plugin works again.
const startFirebase = (appDelegate: string) =>
  appDelegate.includes('FirebaseApp.configure()')
    ? appDelegate
    : appDelegate.replace(/^( *)let delegate = ReactNativeDelegate\(\)/m, '$1FirebaseApp.configure()\n$&')

export default withAppDelegate(config, (appDelegate) => {
  appDelegate.modResults.contents = startFirebase(appDelegate.modResults.contents)
  return appDelegate
})
