import { cloneElement, type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'
import type { RefreshControlProps } from './RefreshControl.types'

/** From this pull on, letting go refreshes. */
const ENOUGH = 60
/** Shorter moves may still become a tap or a swipe to the side. */
const SLOP = 5
const SIZE = 40

// The list's own place and size belong to the box around it, the rest of its style to the list.
const PLACE = /^(margin|flex|alignSelf|position|transform|(min|max)?(width|height)$|(left|right|top|bottom)$)/i

interface Props extends RefreshControlProps {
  /** Both are handed in by the list. */
  style?: StyleProp<ViewStyle>
  children?: ReactElement<{ style?: StyleProp<ViewStyle> }>
}

interface Pulls {
  mayBegin: () => boolean
  /** How far the list is pulled; 0 once it is let go. */
  onPull: (pull: number) => void
  /** It was let go far enough down. */
  onRefresh: () => void
}

/** Follows fingers and the mouse on the box around a list, until the returned function is called. */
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
    const isEnough = pull >= ENOUGH
    drop()
    if (isEnough) onRefresh()
  }

  const press = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
    const isAtTop = (box.firstElementChild?.scrollTop ?? 0) <= 0
    start = isAtTop && mayBegin() ? { x: clientX, y: clientY } : null
  }
  /** Whether the move pulls the list. */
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
    show(Math.min(Math.max(down / 2, 1), ENOUGH * 1.3))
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
    // The row under the mouse was dragged, not clicked.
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
  box.addEventListener('touchmove', touch, { passive: false }) // else the browser scrolls instead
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

/** Pulls down a list that stands at its top, by finger or mouse: the toolkit's own does nothing in a browser. */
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

  const pull = refreshing ? ENOUGH : pulled
  const entries = Object.entries(StyleSheet.flatten(style) ?? {})
  const part = (outer: boolean) => Object.fromEntries(entries.filter(([name]) => PLACE.test(name) === outer))
  const sign = { opacity: pull / ENOUGH, transform: [{ translateY: progressViewOffset + pull - SIZE }] }
  return (
    <View ref={box} style={[styles.box, part(true)]}>
      {children && cloneElement(children, { style: [styles.list, part(false)] })}
      {pull > 0 && (
        <View style={[styles.sign, sign]} testID={testID}>
          <ActivityIndicator size={24} color={colors?.[0]} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // Contained upwards only: Chromium would answer a swipe to the side here by leaving the page, whatever that says itself.
  box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', overscrollBehaviorY: 'contain' } as ViewStyle,
  list: { flexGrow: 1, flexShrink: 1, overflowX: 'hidden', overflowY: 'auto', transform: 'translateZ(0)' } as ViewStyle,
  sign: {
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
