import { createRef, PureComponent } from 'react'
import { ScrollView, type ScrollViewInstance } from 'react-native'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import type { ChatTab } from '@/store/chat'
import { scale, WindowWidth } from '@/theme/scale'
import type { ChatCategory } from '../records'

interface Props {
  categories: ChatCategory[]
  index: ChatTab
  onChange: (tab: TabValue) => void
}

const WIDTH = scale(130)

/** All notifications, and those of each category; a dot tells of unread ones. */
export class Tabs extends PureComponent<Props> {
  private strip = createRef<ScrollViewInstance>()

  componentDidMount() {
    this.showTab(false)
  }

  componentDidUpdate({ index }: Props) {
    if (index !== this.props.index) this.showTab(true)
  }

  /** Not every tab that a message leads to is in sight. */
  private showTab(animated: boolean) {
    const { categories, index } = this.props
    const place = 1 + categories.findIndex(({ category_id }) => category_id === index)
    this.strip.current?.scrollTo({ x: Math.max(0, (place + 0.5) * WIDTH - WindowWidth / 2), animated })
  }

  render() {
    const { categories, index, onChange } = this.props
    const tabs = categories.map(({ name, category_id, unread_count }) => ({
      title: name,
      customValueCallback: category_id,
      redCircle: unread_count > 0,
    }))
    return (
      <ScrollView ref={this.strip} horizontal showsHorizontalScrollIndicator={false}>
        <TabView
          tabs={[{ title: Strings.label_all_notifications, customValueCallback: 'All' }, ...tabs]}
          index={index}
          callback={onChange}
          filterStyle={{ width: WIDTH }}
        />
      </ScrollView>
    )
  }
}
