import { type ComponentType, useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { CustomToggleButtonGroup } from '@/components/CustomToggleButtonGroup'
import { RippleButton } from '@/components/RippleButton'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'
import { Buttons } from './Buttons'
import { Choices } from './Choices'
import { Fields } from './Fields'
import { Headers } from './Headers'
import { List } from './List'
import { Overlays } from './Overlays'
import { Pages } from './Pages'
import { People } from './People'
import { Photos } from './Photos'
import { Pictures } from './Pictures'
import { Texts } from './Texts'
import { BaseText } from './TypeSample'

export interface PageProps {
  /** Shows a widget's callback at the bottom of the page. */
  onEvent: (event: string) => void
}

const pages: Record<string, ComponentType<PageProps>> = {
  buttons: Buttons,
  headers: Headers,
  fields: Fields,
  choices: Choices,
  pictures: Pictures,
  type: BaseText,
  texts: Texts,
  list: List,
  pages: Pages,
  people: People,
  photos: Photos,
  overlays: Overlays,
}

/** Every shared widget in all its looks, and a button for each overlay. */
export function Widgets({ page: first = 'buttons' }: { page?: string }) {
  const [page, setPage] = useState(first)
  const [event, setEvent] = useState('')
  const Page = pages[page] ?? Buttons
  return (
    <View style={styles.scene}>
      <View style={styles.bar}>
        <RippleButton name="back" size={scale(25)} color={Colors.black} onPress={() => Router.pop()} />
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <CustomToggleButtonGroup
            value={page}
            buttons={Object.keys(pages).map((name) => ({ text: name, value: name }))}
            onChange={setPage}
          />
        </ScrollView>
      </View>
      <View style={styles.page}>
        <Page onEvent={setEvent} />
      </View>
      <Text testID="told" style={[FontStyle.text_regular_12, styles.event]}>
        {event}
      </Text>
    </View>
  )
}

const styles = ScaledSheet.create({
  scene: { flex: 1, paddingTop: PaddingFromTop, backgroundColor: Colors.gray8 },
  bar: { flexDirection: 'row', alignItems: 'center' },
  page: { flex: 1 },
  event: { minHeight: '18@s', paddingHorizontal: '15@s', backgroundColor: Colors.white },
})
