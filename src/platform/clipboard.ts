import { getStringAsync, setStringAsync } from 'expo-clipboard'

export const clipboard = {
  async copy(text: string) {
    if (!(await setStringAsync(text))) throw new Error('The text could not be copied')
  },
  /** Resolves with an empty text if there is none, or if the user doesn't let the app read it. */
  read: () => getStringAsync().catch(() => ''),
}
