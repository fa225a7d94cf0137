import {
  getMessaging,
  getToken,
  onMessage,
  onTokenRefresh,
  type RemoteMessage,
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

export const push: Push = {
  requestPermission: async () => isGiven(await getPermissionsAsync()) || isGiven(await requestPermissionsAsync()),
  getToken: () => getToken(getMessaging()),
  onTokenRefresh: (listener) => onTokenRefresh(getMessaging(), listener),
  onMessage: (listener) => onMessage(getMessaging(), (message) => listener(toMessage(message))),
  setBackgroundHandler: (handler) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handler(toMessage(message))),
  connect() {},
}
