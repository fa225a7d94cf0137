import { network } from '@testing/network'
import { Startup } from './Startup'

test.each([
  ['continues', false],
  ['ends if the app has unmounted', true],
])('stored data is read before the first request, then the start %s', async (_, hasGone) => {
  const startup = new Startup()
  const done = startup.begin()
  expect(network.sent).toEqual([])
  if (hasGone) startup.stop()
  await done
  expect(startup.state.isDone).toBe(!hasGone)
  expect(network.sent.length > 0).toBe(!hasGone)
  startup.stop()
})
