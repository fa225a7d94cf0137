import { setStringAsync } from 'expo-clipboard'

export const clipboard = {
  async copy(text: string) {
    if (!(await setStringAsync(text))) throw new Error('The text could not be copied')
  },
}
