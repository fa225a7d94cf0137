import { useState } from 'react'
import { Text } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { type DetailsProps, ReportPhotoBody } from './ReportPhotoBody'
import { ReportPhotoItem } from './ReportPhotoItem'

/** Asks which of the campaign's rules the photo breaks. */
export function ReportPhotoRulesBody({ rules, onChange }: DetailsProps) {
  const [chosen, setChosen] = useState<string | null>(null)
  const press = (text: string) => {
    const next = text === chosen ? null : text
    setChosen(next)
    onChange(next === null ? null : JSON.stringify([next]))
  }
  const parts = [
    { heading: Strings.label_rules_todo, texts: rules.filter(({ isPositive }) => isPositive) },
    { heading: Strings.label_rules_not_todo, texts: rules.filter(({ isPositive }) => !isPositive) },
  ]
  return (
    <ReportPhotoBody title={Strings.title_reporting_rules}>
      {parts.map(({ heading, texts }) => [
        texts.length > 0 && (
          <Text key={heading} style={[FontStyle.text_medium_14, styles.heading]}>
            {heading}
          </Text>
        ),
        ...texts.map(({ text }) => (
          <ReportPhotoItem key={text} text={text} checked={text === chosen} onPress={() => press(text)} />
        )),
      ])}
    </ReportPhotoBody>
  )
}

const styles = ScaledSheet.create({ heading: { marginTop: '20@s', color: Colors.gray2 } })
