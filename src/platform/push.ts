import {
  getMessaging,
  getToken,
  onMessage,
  onTokenRefresh,
  type RemoteMessage,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging'
import { getPermissionsAsync, IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications'
import type { Push, PushMessage } from './push.types'

const toMessage = ({ messageId, data }: RemoteMessage): PushMessage => ({
  messageId: messageId ?? '',
  data: data && Object.fromEntries(Object.entries(data).map(([key, value]) => [key, String(value)])),
})

const isGiven = (answer: Awaited<ReturnType<typeof getPermissionsAsync>>) =>
  answer.granted || answer.ios?.status === IosAuthorizationStatus.PROVISIONAL

/** On iOS there is no token until Apple has registered the device. That begins at the start and takes a moment. */
async function findToken() {
  const messaging = getMessaging()
  try {
    return await getToken(messaging)
  } catch {
    await registerDeviceForRemoteMessages(messaging) // waits for Apple; does nothing on Android
    return getToken(messaging)
  }
}

const MAX_WAIT = 5000

export const push: Push = {
  requestPermission: async () => isGiven(await getPermissionsAsync()) || isGiven(await requestPermissionsAsync()),
  getToken: () =>
    new Promise((resolve) => {
      const timer = setTimeout(resolve, MAX_WAIT, '')
      findToken()
        .catch(() => '')
        .then(resolve)
        .finally(() => clearTimeout(timer))
    }),
  onTokenRefresh: (listener) => onTokenRefresh(getMessaging(), listener),
  onMessage: (listener) => onMessage(getMessaging(), (message) => listener(toMessage(message))),
  setBackgroundHandler: (handler) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handler(toMessage(message))),
  connect() {},
}
