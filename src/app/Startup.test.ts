import { network } from '@testing/network'
import { Startup } from './Startup'

test.each([
  ['goes on', false],
  ['ends when the app has gone meanwhile', true],
])('what the device keeps is read first, then the start %s', async (_, hasGone) => {
  const startup = new Startup()
  const done = startup.begin()
  expect(network.sent).toEqual([])
  if (hasGone) startup.stop()
  await done
  expect(startup.state.isDone).toBe(!hasGone)
  expect(network.sent.length > 0).toBe(!hasGone)
  startup.stop()
})
