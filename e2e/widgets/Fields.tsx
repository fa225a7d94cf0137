import { useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { CustomTextInput } from '@/components/CustomTextInput'
import { DatePicker } from '@/components/DatePicker'
import { SearchInput } from '@/components/SearchInput'
import { dateFormatLocale } from '@/core/dateTexts'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { Section } from './Section'
import type { PageProps } from './Widgets'

const cities = ['Bergamo', 'Bologna', 'Brescia', 'Brindisi']

export function Fields({ onEvent }: PageProps) {
  const [search, setSearch] = useState('')
  const [birthday, setBirthday] = useState('')
  const found = cities.filter((city) => city.toLowerCase().startsWith(search.toLowerCase()))

  const choose = ({ date }: { date: Date }) => {
    setBirthday(dateFormatLocale(date))
    onEvent(`date ${dateFormatLocale(date)}`)
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <Section title="text">
        <CustomTextInput placeholder="Plain" />
        <CustomTextInput placeholder="Clear button" hasClearButton defaultValue="Text" />
        <CustomTextInput placeholder="Password" secureTextEntry defaultValue="secret" />
        <CustomTextInput placeholder="Loading" loading />
        <CustomTextInput placeholder="Icon" rightIcon="geoloc" rightIconCallback={() => onEvent('icon')} />
        <CustomTextInput placeholder="Countdown" timer={59} />
        <CustomTextInput placeholder="Wrong" hasError helpText="This is wrong" helpLevel="error" />
        <CustomTextInput placeholder="Warning" helpText="Careful" helpLevel="warning" />
        <CustomTextInput placeholder="Long text" isTextarea defaultValue={'One\nTwo\nThree'} />
      </Section>
      <Section title="with label">
        <CustomTextInput placeholder="Empty" placeholderHoverInput />
        <CustomTextInput placeholder="Name" placeholderHoverInput defaultValue="Ada" hasClearButton />
        <CustomTextInput placeholder="Password" placeholderHoverInput defaultValue="secret" secureTextEntry />
        <CustomTextInput placeholder="Code" placeholderHoverInput="Own label" timer={9} />
      </Section>
      <Section title="date">
        <DatePicker placeholder="Birth date" testID="date" default={birthday} callback={choose} />
        <DatePicker placeholder="Own profile" testID="date-edit" default="1/2/1990" isEditProfile callback={choose} />
        <DatePicker placeholder="Too early" testID="date-early" daysBeforeChangingBirthday={3} callback={choose} />
      </Section>
      <Section title="suggestions">
        <View style={styles.suggestions}>
          <SearchInput
            text={search}
            onChangeText={setSearch}
            placeholder="City"
            data={search ? found : null}
            isSearching={search.length > 5}
            renderItem={({ item }) => <Text style={FontStyle.text_book_16}>{item}</Text>}
          />
        </View>
      </Section>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({ suggestions: { height: '150@s' } })
