import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  type AccessibilityActionEvent,
  Animated,
  type KeyDownEvent,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { usePanHandlers } from '@/core/usePanHandlers'
import { useStableCallback } from '@/core/useStableCallback'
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

/** The list with one of its items moved to another index. */
export const move = <Item,>(list: Item[], from: number, to: number) => {
  const rest = list.filter((_, index) => index !== from)
  return [...rest.slice(0, to), ...list.slice(from, from + 1), ...rest.slice(to)]
}

const within = (value: number, max: number) => Math.min(Math.max(0, value), max)

/** Tiles of one size that are sorted by holding and dragging them, by arrow keys, or by a screen reader's actions. */
export function SortableGrid<Item>({
  items,
  keyOf,
  width,
  height,
  columns,
  renderItem,
  onPress,
  onSorted,
  onDragStart,
  onDragEnd,
}: Props<Item>) {
  /** The index of the tile that is being dragged. */
  const [held, setHeld] = useState<number | null>(null)
  const grid = useRef<ViewInstance>(null)
  const [places] = useState(() => new Map<number, Animated.ValueXY>())
  const [drag] = useState(() => ({
    /** Indices of `items` in the order in which they are shown. */
    order: [...items.keys()],
    /** Where the held tile was picked up, and when. */
    start: { x: 0, y: 0 },
    since: 0,
    isMoving: false,
  }))

  const cell = (position: number) => ({ x: (position % columns) * width, y: Math.floor(position / columns) * height })

  const placeOf = (index: number) => {
    const key = keyOf(items[index] as Item)
    const place = places.get(key) ?? new Animated.ValueXY(cell(index))
    places.set(key, place)
    return place
  }

  /** Lets every tile but the held one slide to its cell. */
  const settle = (heldIndex: number | null) =>
    drag.order.forEach((index, position) => {
      if (index === heldIndex) return
      const toValue = cell(position)
      Animated.timing(placeOf(index), { toValue, duration: 150, useNativeDriver: nativeDriver }).start()
    })

  useChange(items, () => {
    drag.order = [...items.keys()]
    const keys = new Set(items.map(keyOf))
    for (const key of places.keys()) if (!keys.has(key)) places.delete(key)
    settle(held)
  })

  const isHeld = useEffectEvent(() => held !== null)
  useEffect(() => keepTouches(grid.current, () => isHeld()), [])

  const hold = (index: number) => {
    drag.start = cell(drag.order.indexOf(index))
    drag.since = Date.now()
    setHeld(index)
    onDragStart?.()
  }

  const dragBy = (dx: number, dy: number) => {
    if (held === null) return
    const last = drag.order.length - 1
    const x = within(drag.start.x + dx, (columns - 1) * width)
    const y = within(drag.start.y + dy, Math.floor(last / columns) * height)
    placeOf(held).setValue({ x, y })
    const from = drag.order.indexOf(held)
    const to = Math.min(Math.round(y / height) * columns + Math.round(x / width), last)
    if (to === from) return
    drag.order = move(drag.order, from, to)
    settle(held)
  }

  const drop = () => {
    drag.isMoving = false
    if (held === null) return
    setHeld(null)
    settle(null)
    onDragEnd?.()
    if (drag.order.some((index, position) => index !== position))
      onSorted(drag.order.map((index) => items[index] as Item))
  }

  /** Many a tap lasts long enough to pick the tile up. */
  const letGo = useStableCallback((isStill: boolean) => {
    drop()
    if (held !== null && isStill && Date.now() - drag.since < TAP_MS) onPress?.(held)
  })

  const step = (index: number, by: number) => {
    if (index + by >= 0 && index + by < items.length) onSorted(move(items, index, index + by))
  }

  const gripOf = (index: number): Grip => ({
    delayPressIn: 0, // else a browser lets 50 ms more pass
    delayLongPress: HOLD_MS,
    onPress: () => onPress?.(index),
    onLongPress: () => hold(index),
    onPressOut: () => {
      if (!drag.isMoving) letGo(true)
    },
    onKeyDown: (event) => {
      const by = KEYS[event.nativeEvent.key]
      if (!by) return
      event.preventDefault() // the page would scroll
      step(index, by)
    },
    accessibilityActions: [
      { name: BACK, label: Strings.label_move_back },
      { name: 'on', label: Strings.label_move_on },
    ],
    onAccessibilityAction: ({ nativeEvent }) => step(index, nativeEvent.actionName === BACK ? -1 : 1),
  })

  const panHandlers = usePanHandlers({
    onMoveShouldSetPanResponderCapture: () => {
      drag.isMoving = held !== null
      return drag.isMoving
    },
    onPanResponderMove: (_, { dx, dy }) => dragBy(dx, dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, { dx, dy }) => letGo(Math.hypot(dx, dy) < STILL),
    onPanResponderTerminate: drop,
  })

  const rows = Math.ceil(items.length / columns)
  return (
    <View ref={grid} style={{ width: columns * width, height: rows * height }} {...panHandlers}>
      {items.map((item, index) => {
        const isLifted = index === held
        const transform = [...placeOf(index).getTranslateTransform(), { scale: isLifted ? 1.05 : 1 }]
        return (
          <Animated.View key={keyOf(item)} style={[styles.tile, isLifted && styles.held, { width, height, transform }]}>
            {renderItem(item, index, gripOf(index))}
          </Animated.View>
        )
      })}
    </View>
  )
}

const HOLD_MS = 100
/** After that, a tile that is put back was not tapped. */
const TAP_MS = 300
/** Points by which a resting finger trembles. */
const STILL = 5
const BACK = 'back'
const KEYS: Record<string, 1 | -1 | undefined> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

const styles = StyleSheet.create({ tile: { position: 'absolute' }, held: { zIndex: 1 } })
