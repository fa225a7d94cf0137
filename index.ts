import '@/platform/scrolling' // before React, which looks for what it sets
import 'expo' // loads the scripts of scenes that are opened later
import '@/platform/strictAnimations'
import '@/platform/expectedWarnings'
import { AppRegistry } from 'react-native'
import { setupCrashReporting } from '@/app/crashReporting'
import { whenTextsAreLoaded } from '@/core/texts/chosenTexts'
import { push } from '@/platform/push'

setupCrashReporting()

whenTextsAreLoaded(() => {
  // The tests' own scene, which shows every widget.
  if (process.env.EXPO_PUBLIC_PHONE_SIMULATOR === '1') require('./e2e/widgets/register')

  // Required, not imported, so that what fails while the rest loads is reported too.
  const { App } = require('@/app/App') as typeof import('@/app/App')
  const { handleBackgroundMessage } =
    require('@/notifications/backgroundPush') as typeof import('@/notifications/backgroundPush')

  push.setBackgroundHandler(handleBackgroundMessage)

  AppRegistry.registerComponent('quelvor_app', () => App)
  // The name under which Expo's native projects start the root component.
  AppRegistry.registerComponent('main', () => App)

  // A browser has no window manager that would start it.
  const page = (globalThis as { document?: Document }).document
  if (page)
    AppRegistry.runApplication('quelvor_app', { rootTag: page.getElementById('root') as never, initialProps: {} })
})
