import { useSyncExternalStore } from 'react'
import { everySecond } from '@/core/everySecond'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { isInFuture } from '../isInFuture'
import type { DateTimeText } from '../records'
import { Countdown } from './Countdown'
import { fromTopRight, Mask, MaskText } from './Mask'

interface Props {
  isChallenge?: boolean
  isMedium?: boolean
  dueTime?: DateTimeText | null
}

const colors = [Colors.maskYellow_o, Colors.maskOrange_o]

/** Counts down to the campaign's start. */
export function TimerMask({ isChallenge, isMedium, dueTime }: Props) {
  const isCounting = useSyncExternalStore(everySecond, () => isInFuture(dueTime))
  if (!isCounting) return null
  return (
    <Mask colors={colors} {...fromTopRight}>
      <MaskText style={FontStyle.text_book_14}>
        {isChallenge ? Strings.label_challenge_is_coming : Strings.label_campaign_is_coming}
      </MaskText>
      <Countdown to={dueTime} isMedium={isMedium} />
    </Mask>
  )
}
