import { Animated } from 'react-native'

interface Value {
  __detach(): void
  __getChildren(): unknown[]
}

// In strict mode React takes every new view off the screen once and puts it back. A movement ends with the last view that
// it moves: while the app is developed, only if that is still away a moment later.
if (__DEV__) {
  const value = Animated.Value.prototype as unknown as Value
  const detach = value.__detach
  value.__detach = function () {
    queueMicrotask(() => {
      if (!this.__getChildren().length) detach.call(this)
    })
  }
}
