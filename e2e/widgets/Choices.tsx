import { useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { Badge } from '@/components/Badge'
import { CustomSwitch } from '@/components/CustomSwitch'
import { CustomToggleButtonGroup } from '@/components/CustomToggleButtonGroup'
import { RadioButtons } from '@/components/RadioButtons'
import { TabView, type TabViewTab } from '@/components/TabView'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { Section } from './Section'
import type { PageProps } from './Widgets'

const tabs: TabViewTab[] = [
  { title: 'Users', icon: 'profile', redCircle: true, scene: <Text>First</Text> },
  { title: 'Campaigns', scene: <Text>Second</Text> },
  { title: 'Refused' },
]
const counted: TabViewTab[] = [
  { title: 'Followers', number: 0, lineColor: Colors.purpley },
  { title: 'Following', number: 128 },
]
const genders = [
  { text: 'Male', value: 'male', iconName: 'profile-line' as const, iconSize: 18 },
  { text: 'Female', value: 'female', iconName: 'profile-line' as const, iconSize: 18 },
  { text: 'Other', value: null },
]
const sizes = [undefined, 'small', 'rounded'] as const

export function Choices({ onEvent }: PageProps) {
  const [on, setOn] = useState(true)

  const flip = (next: boolean, tag: string | null) => {
    setOn(next)
    onEvent(`${tag} ${next}`)
  }

  const selectTab = (tab: string | number) => {
    onEvent(`tab ${tab}`)
    return tab !== 2
  }

  return (
    <ScrollView>
      <Section title="pills">
        <CustomToggleButtonGroup value="male" buttons={genders} onChange={(value) => onEvent(`${value}`)} />
        <CustomToggleButtonGroup
          valueEqualProps
          value={null}
          buttons={genders}
          onChange={(value) => onEvent(`${value}`)}
        />
      </Section>
      <Section title="switch" row>
        <CustomSwitch value={on} callback={flip} callbackProps="news" />
        <CustomSwitch value={false} callback={flip} />
      </Section>
      <Section title="badges" row>
        {sizes.map((size) => (
          <Badge key={`${size}`} size={size} backgroundColor={Colors.gold}>
            <Text style={FontStyle.text_medium_12}>{size ?? 'plain'}</Text>
          </Badge>
        ))}
      </Section>
      <Section title="radio list">
        <RadioButtons
          elementList={[
            [
              { label: 'Hot photo', value: 1 },
              { label: 'A longer answer that needs more than one line on a small phone', value: 2 },
            ],
          ]}
          checkedRadio={1}
          onRadioButtonChange={(value) => onEvent(`radio ${value}`)}
        />
      </Section>
      <Section title="tabs">
        <View style={styles.tabs}>
          <TabView tabs={tabs} callback={selectTab} />
        </View>
        <View style={styles.tabs}>
          <TabView tabs={counted} elevation={3} headerCustom={styles.heads} callback={() => {}} />
        </View>
      </Section>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  tabs: { height: '80@s', marginBottom: '15@s' },
  heads: { flexDirection: 'row', height: '70@s' },
})
