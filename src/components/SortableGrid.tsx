import { createRef, PureComponent, type ReactNode } from 'react'
import {
  type AccessibilityActionEvent,
  Animated,
  type KeyDownEvent,
  PanResponder,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native'
import { Strings } from '@/core/Strings'
import { keepTouches } from '@/platform/keepTouches'
import { nativeDriver } from '@/platform/nativeDriver'

/** For the touchable by which a tile is picked up: the tile itself, or a mark on it. */
export interface Grip {
  delayPressIn: number
  delayLongPress: number
  onPress: () => void
  onLongPress: () => void
  onPressOut: () => void
  onKeyDown: (event: KeyDownEvent) => void
  accessibilityActions: { name: string; label: string }[]
  onAccessibilityAction: (event: AccessibilityActionEvent) => void
}

interface Props<Item> {
  items: Item[]
  /** No two items have the same key. */
  keyOf: (item: Item) => number
  /** Of a tile, in points. */
  width: number
  height: number
  /** Tiles side by side. */
  columns: number
  renderItem: (item: Item, index: number, grip: Grip) => ReactNode
  /** A tile was tapped. */
  onPress?: (index: number) => void
  /** The items in their new order, which the owner hands back. */
  onSorted: (items: Item[]) => void
  /** The lists around it may not scroll from the first to the second. */
  onDragStart?: () => void
  onDragEnd?: () => void
}

interface State {
  /** The index of the tile that is being dragged. */
  held: number | null
}

/** The list with one of its items moved to another index. */
export const move = <Item,>(list: Item[], from: number, to: number) => {
  const rest = list.filter((_, index) => index !== from)
  return [...rest.slice(0, to), ...list.slice(from, from + 1), ...rest.slice(to)]
}

const within = (value: number, max: number) => Math.min(Math.max(0, value), max)

/** Tiles of one size that are sorted by holding and dragging them, by arrow keys, or by a screen reader's actions. */
export class SortableGrid<Item> extends PureComponent<Props<Item>, State> {
  state: State = { held: null }
  private grid = createRef<ViewInstance>()
  private leaveTouches?: () => void
  private places = new Map<number, Animated.ValueXY>()
  /** Indices of `items` in the order in which they are shown. */
  private order = [...this.props.items.keys()]
  /** Where the held tile was picked up. */
  private start = { x: 0, y: 0 }
  private heldSince = 0
  private isMoving = false

  private responder = PanResponder.create({
    onMoveShouldSetPanResponderCapture: () => {
      this.isMoving = this.state.held !== null
      return this.isMoving
    },
    onPanResponderMove: (_, { dx, dy }) => this.drag(dx, dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, { dx, dy }) => this.letGo(Math.hypot(dx, dy) < STILL),
    onPanResponderTerminate: () => this.drop(),
  })

  componentDidMount() {
    this.leaveTouches = keepTouches(this.grid.current, () => this.state.held !== null)
  }

  componentDidUpdate(before: Props<Item>) {
    if (before.items === this.props.items) return
    this.order = [...this.props.items.keys()]
    const keys = new Set(this.props.items.map(this.props.keyOf))
    for (const key of this.places.keys()) if (!keys.has(key)) this.places.delete(key)
    this.settle()
  }

  componentWillUnmount() {
    this.leaveTouches?.()
  }

  private cell(position: number) {
    const { width, height, columns } = this.props
    return { x: (position % columns) * width, y: Math.floor(position / columns) * height }
  }

  private placeOf(index: number) {
    const key = this.props.keyOf(this.props.items[index] as Item)
    const place = this.places.get(key) ?? new Animated.ValueXY(this.cell(index))
    this.places.set(key, place)
    return place
  }

  /** Lets every tile but the held one slide to its cell. */
  private settle() {
    this.order.forEach((index, position) => {
      if (index === this.state.held) return
      const toValue = this.cell(position)
      Animated.timing(this.placeOf(index), { toValue, duration: 150, useNativeDriver: nativeDriver }).start()
    })
  }

  private hold(held: number) {
    this.start = this.cell(this.order.indexOf(held))
    this.heldSince = Date.now()
    this.setState({ held })
    this.props.onDragStart?.()
  }

  private drag(dx: number, dy: number) {
    const { held } = this.state
    if (held === null) return
    const { width, height, columns } = this.props
    const last = this.order.length - 1
    const x = within(this.start.x + dx, (columns - 1) * width)
    const y = within(this.start.y + dy, Math.floor(last / columns) * height)
    this.placeOf(held).setValue({ x, y })
    const from = this.order.indexOf(held)
    const to = Math.min(Math.round(y / height) * columns + Math.round(x / width), last)
    if (to === from) return
    this.order = move(this.order, from, to)
    this.settle()
  }

  private drop() {
    const { items, onDragEnd, onSorted } = this.props
    this.isMoving = false
    if (this.state.held === null) return
    this.setState({ held: null }, () => this.settle())
    onDragEnd?.()
    if (this.order.some((index, position) => index !== position))
      onSorted(this.order.map((index) => items[index] as Item))
  }

  /** Many a tap lasts long enough to pick the tile up. */
  private letGo(isStill: boolean) {
    const { held } = this.state
    this.drop()
    if (held !== null && isStill && Date.now() - this.heldSince < TAP_MS) this.props.onPress?.(held)
  }

  private step(index: number, by: number) {
    const { items, onSorted } = this.props
    if (index + by >= 0 && index + by < items.length) onSorted(move(items, index, index + by))
  }

  private gripOf = (index: number): Grip => ({
    delayPressIn: 0, // else a browser lets 50 ms more pass
    delayLongPress: HOLD_MS,
    onPress: () => this.props.onPress?.(index),
    onLongPress: () => this.hold(index),
    onPressOut: () => {
      if (!this.isMoving) this.letGo(true)
    },
    onKeyDown: (event) => {
      const by = KEYS[event.nativeEvent.key]
      if (!by) return
      event.preventDefault() // the page would scroll
      this.step(index, by)
    },
    accessibilityActions: [
      { name: BACK, label: Strings.label_move_back },
      { name: 'on', label: Strings.label_move_on },
    ],
    onAccessibilityAction: ({ nativeEvent }) => this.step(index, nativeEvent.actionName === BACK ? -1 : 1),
  })

  render() {
    const { items, keyOf, width, height, columns, renderItem } = this.props
    const rows = Math.ceil(items.length / columns)
    return (
      <View ref={this.grid} style={{ width: columns * width, height: rows * height }} {...this.responder.panHandlers}>
        {items.map((item, index) => {
          const isHeld = index === this.state.held
          const transform = [...this.placeOf(index).getTranslateTransform(), { scale: isHeld ? 1.05 : 1 }]
          return (
            <Animated.View key={keyOf(item)} style={[styles.tile, isHeld && styles.held, { width, height, transform }]}>
              {renderItem(item, index, this.gripOf(index))}
            </Animated.View>
          )
        })}
      </View>
    )
  }
}

const HOLD_MS = 100
/** After that, a tile that is put back was not tapped. */
const TAP_MS = 300
/** Points by which a resting finger trembles. */
const STILL = 5
const BACK = 'back'
const KEYS: Record<string, 1 | -1 | undefined> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

const styles = StyleSheet.create({ tile: { position: 'absolute' }, held: { zIndex: 1 } })
