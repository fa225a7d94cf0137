type Module = typeof import('./phone')

/** Starts a new phone with this query in the page's address. */
function start(query = '') {
  Object.assign(globalThis, { location: { search: query } })
  let simulator!: Module['simulator']
  jest.isolateModules(() => {
    simulator = (require('./phone') as Module).simulator
  })
  const phone = window.phone
  if (!phone) throw new Error('The simulator did not install itself')
  return { simulator, phone }
}

const message = { messageId: '7', data: { message: 'Approved' } }

test('the address says which phone it is; odd values fall back', () => {
  expect(start('?os=ios&api=12&statusBar=24').simulator.facts).toMatchObject({
    os: 'ios',
    apiLevel: 12,
    statusBarHeight: 24,
    navigationBarHeight: 0,
  })
  expect(start('?os=windows&api=new').simulator.facts).toMatchObject({ os: 'android', apiLevel: 35 })
})

test('an answer can be a value, a function or an error, and stays until it is deleted', () => {
  const { simulator, phone } = start()
  expect(simulator.ask('installedApps.isInstalled', 'instagram')).toBeUndefined()
  phone.answers['installedApps.isInstalled'] = (name: string) => name === 'instagram'
  expect(simulator.ask('installedApps.isInstalled', 'instagram')).toBe(true)
  expect(simulator.ask('installedApps.isInstalled', 'facebook')).toBe(false)
  phone.answers['facebook.logIn'] = new Error('no network')
  expect(() => simulator.ask('facebook.logIn', ['email'])).toThrow('no network')
  expect(phone.calls.at(-1)).toEqual({ name: 'facebook.logIn', args: [['email']] })
})

describe('a push message', () => {
  function listen() {
    const started = start()
    const heard: string[] = []
    started.simulator.messages.subscribe(() => heard.push('foreground'))
    started.simulator.taps.subscribe(({ message: text }) => heard.push(`tap ${text} ${started.simulator.state}`))
    started.simulator.backgroundHandler = async ({ data }) => {
      heard.push('background')
      started.simulator.post({ title: 'Quelvor', body: '', data })
    }
    return { ...started, heard }
  }

  test('goes where the state of the app sends it', async () => {
    const { phone, heard } = listen()
    await phone.push(message)
    await phone.push(message, { background: true })
    phone.setState('background')
    await phone.push(message)
    expect(heard).toEqual(['foreground', 'background', 'background'])
    expect(phone.notifications).toHaveLength(2)
  })

  test('that was opened brings the app to the front and leaves the tray', async () => {
    const { phone, heard } = listen()
    phone.setState('background')
    await phone.push(message, { opened: true })
    expect(heard).toEqual(['background', 'tap Approved active'])
    expect(phone.notifications).toEqual([])
  })
})
