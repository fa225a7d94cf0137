import { Animated } from 'react-native'

interface Value {
  __detach(): void
  __getChildren(): unknown[]
}

// An animation ends when its last view unmounts. In development, strict mode unmounts every new view once and mounts it
// again at once: end the animation only if there is still no view a moment later.
if (__DEV__) {
  const value = Animated.Value.prototype as unknown as Value
  const detach = value.__detach
  value.__detach = function () {
    queueMicrotask(() => {
      if (!this.__getChildren().length) detach.call(this)
    })
  }
}
