import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import type { DateTimeText } from '@/campaigns/records'
import { ZERO_TIMER_TEXT } from '@/core/AppConstants'
import { DateUtils } from '@/core/DateUtils'
import { diffBetweenDates } from '@/core/dateTexts'

interface Props {
  to?: DateTimeText
  /** The hour of the day from which it is too late for today. */
  closingHour?: number
  /** Whether the deadline is already over when 0 seconds are left. */
  isOverAtZero?: boolean
  /** Closed from the start: the time left is shown, but doesn't count down. */
  isClosed?: boolean
  /** `timer` is the time left, as text; empty until the first tick. */
  children: (timer: string, isOver: boolean) => ReactNode
}

const TICK_MS = 500

const now = () => DateUtils.formatDateYMDHis(new Date())

/** Counts down to a deadline of the service. Once it is over, it stays over. */
export function Deadline({ to = '', closingHour = 24, isOverAtZero = false, isClosed = false, children }: Props) {
  const hasPassed = () => {
    const left = diffBetweenDates(to, now(), 'seconds')
    return left < 0 || (left === 0 && isOverAtZero)
  }
  const [timer, setTimer] = useState('')
  const [isOver, setOver] = useState(hasPassed)

  const tick = useEffectEvent(() => {
    const isOver = hasPassed() || new Date().getHours() >= closingHour
    setTimer(hasPassed() ? ZERO_TIMER_TEXT : diffBetweenDates(to, now()))
    setOver(isOver)
    return isOver
  })
  useEffect(() => {
    if (isClosed) {
      tick()
      return
    }
    const interval = setInterval(() => {
      if (tick()) clearInterval(interval)
    }, TICK_MS)
    return () => clearInterval(interval)
  }, [isClosed])

  return children(timer, isClosed || isOver)
}
