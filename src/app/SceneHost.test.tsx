import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Fragment, PureComponent, type ReactNode, StrictMode, useEffect, useState } from 'react'
import { Text } from 'react-native'
import type { SceneProps, SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { crashReporter } from '@/platform/crashReporter'
import { statusBar } from '@/platform/statusBar'
import { SceneHost } from './SceneHost'
import { sceneHooks } from './sceneHooks'

const Stack = createStackNavigator()

const entered = jest.fn()
let answer: { name: string } | null = null

class Fragile extends PureComponent<SceneProps> {
  componentDidMount() {
    this.props.scene.onEnter(entered)
  }

  render() {
    return <Text>{(answer as { name: string }).name}</Text>
  }
}

const log: string[] = []
let scene: SceneProps['scene']

function Late(props: { text?: string } & SceneProps) {
  scene = props.scene
  useSceneEvent(scene, 'onEnter', () => log.push('enter'))
  useSceneEvent(scene, 'onExit', () => log.push('exit'))
  return <Text>{props.text ?? 'Here it is'}</Text>
}

/** React mounts a component twice only if it is added after `StrictMode` has mounted. */
function Twice({ children }: { children: ReactNode }) {
  const [isLater, setIsLater] = useState(false)
  useEffect(() => setIsLater(true), [])
  return <StrictMode>{isLater && children}</StrictMode>
}

const open = (row: SceneRoute, Mode: typeof Twice | typeof Fragment = Fragment) =>
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={row.key}>
          {(props) => {
            sceneHooks.show({ routeKey: props.route.key, sceneKey: row.key })
            return (
              <Mode>
                <SceneHost row={row} {...props} />
              </Mode>
            )
          }}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )

test.each<[string, Partial<SceneRoute>, string]>([
  ['white screen', {}, 'dark'],
  ['white bar', standardBar, 'dark'],
  ['coloured bar', { showHeader: true }, 'light'],
])('over a %s the phone’s status bar can be read', async (_, look, style) => {
  const setStyle = jest.spyOn(statusBar, 'setStyle')
  await open({ key: 'plain', component: () => null, ...look })
  expect(setStyle).toHaveBeenLastCalledWith(style)
})

test('a screen that fails to render is reported once, and replaced by a page with a button to try again', async () => {
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation(() => {})
  jest.spyOn(console, 'error').mockImplementation(() => {}) // React's own report
  await open({ key: 'fragile', component: Fragile })
  expect(report).toHaveBeenCalledTimes(1)
  expect(entered).not.toHaveBeenCalled()
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy()
  answer = { name: 'Here it is' }
  await fireEvent.press(screen.getByRole('button', { name: 'Update' }))
  expect(screen.getByText('Here it is')).toBeTruthy()
  expect(entered).toHaveBeenCalled()
})

test('a scene that is mounted twice, as in strict mode, loads its screen and works as usual', async () => {
  await open({ key: 'late', load: async () => Late }, Twice)
  expect(await screen.findByText('Here it is')).toBeTruthy()
  expect(log.at(-1)).toBe('enter')
  await act(async () => scene.setParams({ text: 'Changed' }))
  expect(screen.getByText('Changed')).toBeTruthy()
  log.length = 0
  await screen.unmount()
  expect(log).toEqual(['exit'])
  scene.setParams({ text: 'Too late' }) // must do nothing
})
