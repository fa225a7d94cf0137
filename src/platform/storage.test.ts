import AsyncStorage from '@react-native-async-storage/async-storage'
import { storage } from './storage'

test('operations take effect in the order of their calls, also after one that failed', async () => {
  const { getItem, setItem } = AsyncStorage
  // A slow write, as of a long text, must not be overtaken by the read after it.
  jest.spyOn(AsyncStorage, 'setItem').mockImplementationOnce(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 20))
    return setItem(key, value)
  })
  jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValueOnce(new Error('disk full'))
  const written = storage.setItem('stackKeys', '["store"]')
  const failed = storage.removeItem('env')
  expect(await storage.getItem('stackKeys')).toBe('["store"]')
  await expect(failed).rejects.toThrow('disk full')
  await written
  expect(await getItem('stackKeys')).toBe('["store"]')
})
