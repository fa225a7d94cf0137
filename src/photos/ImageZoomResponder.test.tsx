import { fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { ImageZoomResponder } from './ImageZoomResponder'

test('a list keeps one finger, and loses two before they move', async () => {
  Object.assign(View.prototype, { getBoundingClientRect: () => ({ left: 0, top: 100 }) })
  await render(
    <ImageZoomResponder photoWidth={350} photoHeight={300} pictureToShown="" callbackHideImage={() => {}}>
      <View testID="picture" />
    </ImageZoomResponder>,
  )
  const touch = (type: string, ...touches: object[]) =>
    fireEvent(screen.getByTestId('picture'), type, { nativeEvent: { touches } })
  const [first, second] = [
    { pageX: 100, pageY: 200 },
    { pageX: 200, pageY: 200 },
  ]
  expect(await touch('startShouldSetResponderCapture', first)).toBe(false)
  expect(await touch('moveShouldSetResponderCapture', first)).toBe(false)
  expect(await touch('startShouldSetResponderCapture', first, second)).toBe(true)
  expect(await touch('responderGrant', first, second)).toBe(true) // only this stops Android's list
})
