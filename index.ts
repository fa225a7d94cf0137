import '@/platform/scrolling' // before React, which checks for its `setImmediate`
import 'expo' // loads the scripts of scenes when they are opened
import '@/platform/strictAnimations'
import '@/platform/expectedWarnings'
// A module runs when it is first used. These two must run now.
import '@/platform/crashReporter'
import '@/platform/splash'
import { AppRegistry } from 'react-native'
import { setupCrashReporting } from '@/app/crashReporting'
import { whenTextsAreLoaded } from '@/core/texts/chosenTexts'
import { push } from '@/platform/push'

setupCrashReporting()

whenTextsAreLoaded(() => {
  // A scene for the tests, which shows every widget.
  if (process.env.EXPO_PUBLIC_PHONE_SIMULATOR === '1') require('./e2e/widgets/register')

  // `require`, not `import`, so that errors while the app loads are reported, too.
  const { App } = require('@/app/App') as typeof import('@/app/App')
  const { handleBackgroundMessage } =
    require('@/notifications/backgroundPush') as typeof import('@/notifications/backgroundPush')

  push.setBackgroundHandler(handleBackgroundMessage)

  AppRegistry.registerComponent('quelvor_app', () => App)
  // The name under which Expo's native projects start the root component.
  AppRegistry.registerComponent('main', () => App)

  // On phones, the native project starts the app. In the browser, nothing else does.
  const page = (globalThis as { document?: Document }).document
  if (page)
    AppRegistry.runApplication('quelvor_app', { rootTag: page.getElementById('root') as never, initialProps: {} })
})
