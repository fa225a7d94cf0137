import { cloneElement, type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'
import type { RefreshControlProps } from './RefreshControl.types'

/** In pixels. Releasing the list after a pull of this length refreshes it. */
const THRESHOLD = 60
/** In pixels. Shorter moves may still become a tap or a sideways swipe. */
const SLOP = 5
const SIZE = 40

// Styles for position and size go to the box around the list, all others to the list itself.
const PLACE = /^(margin|flex|alignSelf|position|transform|(min|max)?(width|height)$|(left|right|top|bottom)$)/i

interface Props extends RefreshControlProps {
  /** The list passes `style` and `children`. */
  style?: StyleProp<ViewStyle>
  children?: ReactElement<{ style?: StyleProp<ViewStyle> }>
}

interface Pulls {
  mayBegin: () => boolean
  /** Gets the length of the pull in pixels; 0 after the release. */
  onPull: (pull: number) => void
  /** Called when the list is released after a long enough pull. */
  onRefresh: () => void
}

/** Listens to touches and the mouse on the box around a list. Returns the cleanup. */
function followPulls(box: HTMLElement, { mayBegin, onPull, onRefresh }: Pulls) {
  let start: { x: number; y: number } | null = null
  let pull = 0

  const show = (way: number) => {
    pull = way
    onPull(way)
  }
  const drop = () => {
    start = null
    show(0)
  }
  const release = () => {
    const isLongEnough = pull >= THRESHOLD
    drop()
    if (isLongEnough) onRefresh()
  }

  const press = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
    const isAtTop = (box.firstElementChild?.scrollTop ?? 0) <= 0
    start = isAtTop && mayBegin() ? { x: clientX, y: clientY } : null
  }
  /** Returns whether the move pulls the list. */
  const move = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
    if (!start) return false
    const down = clientY - start.y
    const aside = Math.abs(clientX - start.x)
    if (!pull) {
      if (Math.hypot(down, aside) < SLOP) return false
      if (down <= aside) {
        start = null
        return false
      }
    }
    show(Math.min(Math.max(down / 2, 1), THRESHOLD * 1.3))
    return true
  }

  const touch = (event: TouchEvent) => {
    const [finger, second] = event.touches
    if (!finger || second) return drop()
    if (event.type === 'touchstart') press(finger)
    else if (move(finger) && event.cancelable) event.preventDefault()
  }

  const moveMouse = (event: MouseEvent) => {
    if (move(event)) window.getSelection()?.removeAllRanges()
  }
  const forgetMouse = () => {
    window.removeEventListener('mousemove', moveMouse)
    window.removeEventListener('mouseup', releaseMouse)
  }
  const releaseMouse = () => {
    forgetMouse()
    if (!pull) return drop()
    // This was a drag: the row under the mouse must not get a click.
    const swallow = (event: Event) => event.stopPropagation()
    window.addEventListener('click', swallow, { capture: true, once: true })
    setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0)
    release()
  }
  const pressMouse = (event: MouseEvent) => {
    if (event.button !== 0) return
    press(event)
    window.addEventListener('mousemove', moveMouse)
    window.addEventListener('mouseup', releaseMouse)
  }

  box.addEventListener('touchstart', touch, { passive: true })
  box.addEventListener('touchmove', touch, { passive: false }) // or the browser scrolls instead
  box.addEventListener('touchend', release)
  box.addEventListener('touchcancel', drop)
  box.addEventListener('mousedown', pressMouse)
  return () => {
    box.removeEventListener('touchstart', touch)
    box.removeEventListener('touchmove', touch)
    box.removeEventListener('touchend', release)
    box.removeEventListener('touchcancel', drop)
    box.removeEventListener('mousedown', pressMouse)
    forgetMouse()
  }
}

/** Pull to refresh, by finger or mouse. React Native Web's own control does nothing. */
export function RefreshControl({
  refreshing,
  onRefresh,
  colors,
  progressViewOffset = 0,
  style,
  children,
  testID,
}: Props) {
  const box = useRef<ViewInstance>(null)
  const [pulled, setPulled] = useState(0)
  const mayBegin = useEffectEvent(() => !refreshing)
  const refresh = useEffectEvent(() => onRefresh())
  useEffect(
    () =>
      followPulls(box.current as unknown as HTMLElement, {
        mayBegin: () => mayBegin(),
        onPull: setPulled,
        onRefresh: () => refresh(),
      }),
    [],
  )

  const pull = refreshing ? THRESHOLD : pulled
  const entries = Object.entries(StyleSheet.flatten(style) ?? {})
  const part = (outer: boolean) => Object.fromEntries(entries.filter(([name]) => PLACE.test(name) === outer))
  const spinner = { opacity: pull / THRESHOLD, transform: [{ translateY: progressViewOffset + pull - SIZE }] }
  return (
    <View ref={box} style={[styles.box, part(true)]}>
      {children && cloneElement(children, { style: [styles.list, part(false)] })}
      {pull > 0 && (
        <View style={[styles.spinner, spinner]} testID={testID}>
          <ActivityIndicator size={24} color={colors?.[0]} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // Only for Y: with X contained too, Chromium would leave the page after a sideways swipe here, even if the page's own
  // styles forbid that.
  box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', overscrollBehaviorY: 'contain' } as ViewStyle,
  list: { flexGrow: 1, flexShrink: 1, overflowX: 'hidden', overflowY: 'auto', transform: 'translateZ(0)' } as ViewStyle,
  spinner: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px rgba(0,0,0,0.25)',
    pointerEvents: 'none',
  },
})
