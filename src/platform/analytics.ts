import { getAnalytics, logEvent, logScreenView, setUserId } from '@react-native-firebase/analytics'
import type { Analytics } from './analytics.types'

const ignore = () => {} // a lost event is no problem

export const analytics: Analytics = {
  setUserId: (id) => void setUserId(getAnalytics(), id).catch(ignore),
  logScreenView: (name, screenClass) =>
    void logScreenView(getAnalytics(), { screen_name: name, screen_class: screenClass }).catch(ignore),
  logEvent: (name, params) => void Promise.resolve(logEvent(getAnalytics(), name, params)).catch(ignore),
}
