import { useRef } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { SocialInfoBoxSlider } from '@/campaign-detail/SocialInfoBoxSlider'
import { isClosed } from '@/campaign-detail/SocialScoreInfoBox'
import { GLOBAL_SESSION, useGlobals } from '@/core/GlobalState'
import { scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import type { SocialScoreRecord } from '../records'

/** The notices about the networks, except those that the user has closed. */
export function SocialScoreSlider({ data: { socialScores } }: { data: SocialScoreRecord }) {
  const list = useRef<ScrollViewInstance>(null)
  useGlobals((get) => get(GLOBAL_SESSION)?.socialScoreInfoBoxesClosed) // rerender when it changes: `isClosed` reads it

  const showNeighbour = (index: number) =>
    list.current?.scrollTo({ x: Math.max(0, index - 1) * (maxWidthWithPadding + scale(10)), animated: false })

  const open = socialScores.filter(({ showBanner, socialName }) => showBanner && !isClosed(socialName))
  return <SocialInfoBoxSlider data={open} listRef={list} updateBoxes={showNeighbour} />
}
