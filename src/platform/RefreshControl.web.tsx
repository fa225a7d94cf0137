import { cloneElement, PureComponent, type ReactElement } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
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

/** Pulls down a list that stands at its top, by finger or mouse: the toolkit's own does nothing in a browser. */
export class RefreshControl extends PureComponent<Props, { pull: number }> {
  state = { pull: 0 }
  private box: HTMLElement | null = null
  private start: { x: number; y: number } | null = null
  /** The state follows later: a quick finger may have let go by then. */
  private pull = 0

  private keepBox = (box: unknown) => {
    this.listen('removeEventListener')
    this.box = box as HTMLElement | null
    this.listen('addEventListener')
  }

  private listen(change: 'addEventListener' | 'removeEventListener') {
    this.box?.[change]('touchstart', this.touch as EventListener, { passive: true })
    this.box?.[change]('touchmove', this.touch as EventListener, { passive: false }) // else the browser scrolls instead
    this.box?.[change]('touchend', this.release)
    this.box?.[change]('touchcancel', this.drop)
    this.box?.[change]('mousedown', this.pressMouse as EventListener)
    this.forgetMouse()
  }

  private touch = (event: TouchEvent) => {
    const [finger, second] = event.touches
    if (!finger || second) return this.drop()
    if (event.type === 'touchstart') this.press(finger)
    else if (this.move(finger) && event.cancelable) event.preventDefault()
  }

  private pressMouse = (event: MouseEvent) => {
    if (event.button !== 0) return
    this.press(event)
    window.addEventListener('mousemove', this.moveMouse)
    window.addEventListener('mouseup', this.releaseMouse)
  }

  private moveMouse = (event: MouseEvent) => {
    if (this.move(event)) window.getSelection()?.removeAllRanges()
  }

  private forgetMouse() {
    window.removeEventListener('mousemove', this.moveMouse)
    window.removeEventListener('mouseup', this.releaseMouse)
  }

  private releaseMouse = () => {
    this.forgetMouse()
    if (!this.pull) return this.drop()
    // The row under the mouse was dragged, not clicked.
    const swallow = (event: Event) => event.stopPropagation()
    window.addEventListener('click', swallow, { capture: true, once: true })
    setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0)
    this.release()
  }

  private press({ clientX, clientY }: { clientX: number; clientY: number }) {
    const atTop = (this.box?.firstElementChild?.scrollTop ?? 0) <= 0
    this.start = atTop && !this.props.refreshing ? { x: clientX, y: clientY } : null
  }

  /** Whether the move pulls the list. */
  private move({ clientX, clientY }: { clientX: number; clientY: number }) {
    if (!this.start) return false
    const down = clientY - this.start.y
    const aside = Math.abs(clientX - this.start.x)
    if (!this.pull) {
      if (Math.hypot(down, aside) < SLOP) return false
      if (down <= aside) {
        this.start = null
        return false
      }
    }
    this.show(Math.min(Math.max(down / 2, 1), ENOUGH * 1.3))
    return true
  }

  private release = () => {
    const enough = this.pull >= ENOUGH
    this.drop()
    if (enough) this.props.onRefresh()
  }

  private drop = () => {
    this.start = null
    this.show(0)
  }

  private show(pull: number) {
    this.pull = pull
    this.setState({ pull })
  }

  render() {
    const { refreshing, colors, progressViewOffset = 0, style, children, testID } = this.props
    const pull = refreshing ? ENOUGH : this.state.pull
    const entries = Object.entries(StyleSheet.flatten(style) ?? {})
    const part = (outer: boolean) => Object.fromEntries(entries.filter(([name]) => PLACE.test(name) === outer))
    const sign = { opacity: pull / ENOUGH, transform: [{ translateY: progressViewOffset + pull - SIZE }] }
    return (
      <View ref={this.keepBox} style={[styles.box, part(true)]}>
        {children && cloneElement(children, { style: [styles.list, part(false)] })}
        {pull > 0 && (
          <View style={[styles.sign, sign]} testID={testID}>
            <ActivityIndicator size={24} color={colors?.[0]} animating={refreshing} hidesWhenStopped={false} />
          </View>
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', overscrollBehavior: 'contain' } as ViewStyle,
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
