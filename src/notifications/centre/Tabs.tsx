import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { ScrollView, type ScrollViewInstance } from 'react-native'
import { TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import type { ChatTab } from '@/store/chat'
import { scale, WindowWidth } from '@/theme/scale'
import type { ChatCategory } from '../records'

interface Props {
  categories: ChatCategory[]
  index: ChatTab
  onChange: (tab: ChatTab) => void
}

const WIDTH = scale(130)

/** A tab for all notifications, and one for each category. A red dot marks unread ones. */
export function Tabs({ categories, index, onChange }: Props) {
  const strip = useRef<ScrollViewInstance>(null)

  /** Scrolls to the selected tab: a push message may have opened one that is out of sight. */
  const showTab = (animated: boolean) => {
    const place = 1 + categories.findIndex(({ category_id }) => category_id === index)
    strip.current?.scrollTo({ x: Math.max(0, (place + 0.5) * WIDTH - WindowWidth / 2), animated })
  }
  const begin = useEffectEvent(() => showTab(false))
  useLayoutEffect(() => begin(), [])
  useChange(index, () => showTab(true))

  const tabs = categories.map(({ name, category_id, unread_count }) => ({
    title: name,
    customValueCallback: category_id,
    redCircle: unread_count > 0,
  }))
  return (
    <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false}>
      <TabView
        tabs={[{ title: Strings.label_all_notifications, customValueCallback: 'All' }, ...tabs]}
        index={index}
        callback={(tab) => onChange(tab as ChatTab)}
        filterStyle={{ width: WIDTH }}
      />
    </ScrollView>
  )
}
