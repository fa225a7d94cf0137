import { type ComponentRef, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { quickTaps } from './quickTaps'
import type { TapFilterProps } from './TapFilter.types'

/** Blocks unwanted taps on its children. */
export function TapFilter({ accepts, ...props }: TapFilterProps) {
  const view = useRef<ComponentRef<typeof View>>(null)
  useEffect(() => {
    const box = view.current as unknown as HTMLElement
    const isQuickTouch = quickTaps()
    const filter = (event: PointerEvent) => {
      // The browser counts quick clicks of a mouse in `detail`, but not quick taps of a finger.
      const isQuick =
        event.pointerType === 'mouse'
          ? event.detail > 1
          : event.pointerType !== '' && isQuickTouch(event.clientX, event.clientY, event.timeStamp)
      if (accepts(isQuick)) return
      event.stopPropagation()
      event.preventDefault()
    }
    box.addEventListener('click', filter, true)
    return () => box.removeEventListener('click', filter, true)
  }, [accepts])
  return <View ref={view} {...props} />
}
