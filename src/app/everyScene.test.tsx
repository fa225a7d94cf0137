import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import type { RunningService } from '@service/server'
import type { Account } from '@service/world/accounts'
import { connectService, isAnswerMissing, untilAnswered } from '@testing/localService'
import { faultsOnPhones } from '@testing/phoneRules'
import { sceneExamples } from '@testing/sceneExamples'
import { act, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Provider } from 'react-redux'
import type { TestInstance } from 'test-renderer'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { SceneKey } from '@/navigation/SceneParams'
import { UserDataStorage } from '@/session/UserDataStorage'
import { store } from '@/store/store'
import { modalScenes, rootScenes } from './modalScenes'
import { RouterComponent } from './RouterComponent'
import { Routes } from './Routes'
import { SceneHost } from './SceneHost'
import { container, reportShownScene } from './sceneNavigator'

const Stack = createStackNavigator()

let service: RunningService

beforeAll(async () => {
  // Many screens wait until they have slid in.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] })
  service = await connectService()
  const account = service.world.accounts[0] as Account
  account.type = 2 // an administrator, who may open every scene
  Api.API_TOKEN = service.world.openSession(account)
  GlobalState.set({ [GLOBAL_USER_ID]: account.id })
  await UserDataStorage.setData({ user_id: account.id, user_name: account.name, internal_token: Api.API_TOKEN })
})

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {}) // React Navigation warns about functions among the parameters
})

afterAll(() => service.close())

const measured = new WeakSet<TestInstance>()

/** Tells each new view its size, as a phone does. Returns whether there were any. */
async function measureViews() {
  const added = screen.container.queryAll(({ props }) => props.onLayout).filter((view) => !measured.has(view))
  await act(async () => {
    for (const view of added) {
      measured.add(view)
      const { width, height } = StyleSheet.flatten(view.props.style) ?? {}
      const layout = { x: 0, y: 0, width: Number(width) || 390, height: Number(height) || 600 }
      view.props.onLayout({ nativeEvent: { layout }, persist() {} })
    }
  })
  return added.length > 0
}

/** Renders it with all that it loads, and returns what would be wrong on a phone. */
async function faultsIn(element: ReactElement) {
  await render(<Provider store={store}>{element}</Provider>)
  do
    await act(async () => {
      jest.advanceTimersByTime(400)
      await untilAnswered()
    })
  while (isAnswerMissing() || (await measureViews()))
  return faultsOnPhones(screen.container)
}

test.each([...Routes, ...rootScenes, ...modalScenes])('phones can show the scene $key', async (row) => {
  for (const params of sceneExamples(service.world)[row.key as SceneKey] ?? [undefined]) {
    const faults = await faultsIn(
      <NavigationContainer ref={container} onReady={reportShownScene}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name={row.key} initialParams={params}>
            {(props) => <SceneHost row={row} {...props} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    )
    if (screen.queryByText(Strings.message_error_try_again))
      faults.push('It shows an error instead. Are its parameters right? They are in scripts/jest/sceneExamples.ts.')
    expect(faults).toEqual([])
    await screen.unmount()
  }
})

test('phones can show the tabs, and what lies above all scenes', async () => {
  expect(await faultsIn(<RouterComponent />)).toEqual([])
})
