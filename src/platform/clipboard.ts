import { getStringAsync, setStringAsync } from 'expo-clipboard'

export const clipboard = {
  async copy(text: string) {
    if (!(await setStringAsync(text))) throw new Error('The text could not be copied')
  },
  /** Empty where there is none, or where the user doesn't let the app read it. */
  read: () => getStringAsync().catch(() => ''),
}
