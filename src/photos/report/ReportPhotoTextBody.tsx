import { useState } from 'react'
import { CustomTextInput } from '@/components/CustomTextInput'
import { Strings } from '@/core/Strings'
import { type DetailsProps, ReportPhotoBody } from './ReportPhotoBody'

const SHORTEST = 3

/** Asks what is wrong with the content. */
export const ReportPhotoContentBody = ({ onChange }: DetailsProps) => (
  <ReportPhotoBody title={Strings.title_reporting_content}>
    <CustomTextInput
      isTextarea
      placeholder={Strings.placeholder_reporting_content}
      onChangeText={(text) => onChange(text.length < SHORTEST ? null : text)}
    />
  </ReportPhotoBody>
)

/** Asks where on the internet the photo is from. */
export function ReportPhotoWebBody({ onChange, onSubmit }: DetailsProps) {
  const [details, setDetails] = useState<{ desc: string; url: string | null }>({ desc: '', url: null })
  const change = (next: Partial<typeof details>) => {
    const all = { ...details, ...next }
    setDetails(all)
    onChange(all.desc.length < SHORTEST ? null : JSON.stringify(all))
  }
  return (
    <ReportPhotoBody title={Strings.title_reporting_photo_web}>
      <CustomTextInput
        isTextarea
        placeholder={Strings.placeholder_reporting_content}
        onChangeText={(desc) => change({ desc })}
      />
      <CustomTextInput
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        placeholder={`${Strings.placeholder_reporting_photo_web} [${Strings.label_optional}]`}
        onChangeText={(url) => change({ url: url || null })}
        onSubmitEditing={onSubmit}
      />
    </ReportPhotoBody>
  )
}
