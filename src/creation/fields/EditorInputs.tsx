import { memo } from 'react'
import { View } from 'react-native'
import { CustomTextInput } from '@/components/CustomTextInput'
import { Strings } from '@/core/Strings'
import { ScaledSheet } from '@/theme/scale'
import { CampaignCreationEditorStyle } from '@/theme/sheets/CampaignCreationEditorStyle'
import type { EditorInputsProps } from '../records'
import { CustomLabel } from './CustomLabel'
import { CustomTagsInput } from './CustomTagsInput'

export const EditorInputs = memo(function EditorInputs(props: EditorInputsProps) {
  const { labelRef } = props
  return (
    <View style={[CampaignCreationEditorStyle.editorSection, styles.inputs]}>
      <View>
        <CustomLabel
          ref={labelRef}
          title={Strings.label_title}
          hasTooltip
          tooltipText={Strings.message_tooltip_title}
        />
        <CustomTextInput
          placeholder={Strings.label_title_campaign}
          hasClearButton
          defaultValue={props.title ?? ''}
          onChangeText={props.onTitleChange}
        />
      </View>
      {!props.hideInputTags && (
        <View>
          <CustomLabel
            ref={labelRef}
            title={Strings.label_tags}
            subTitle={`[${Strings.label_optional}]`}
            hasTooltip
            tooltipText={Strings.message_tooltip_tags}
          />
          <CustomTagsInput
            tags={props.tags}
            text={props.tagsText}
            onChangeText={props.onTagsChange}
            onKeyPress={props.onTagsKeyPress}
            onPressTag={props.onPressTag}
          />
        </View>
      )}
      {props.showHashtags && (
        <View>
          <CustomLabel title={Strings.label_hashtags} />
          <CustomTextInput
            placeholder={Strings.label_hashtags}
            hasClearButton
            defaultValue={props.hashtags ?? ''}
            onChangeText={props.onHashtagsChange}
          />
        </View>
      )}
      <View>
        <CustomLabel
          ref={labelRef}
          title={Strings.label_description}
          hasTooltip
          tooltipText={Strings.message_tooltip_description}
        />
        <CustomTextInput
          placeholder={Strings.placeholder_reporting_content}
          hasClearButton
          isTextarea
          defaultValue={props.description ?? ''}
          onChangeText={props.onDescriptionChange}
        />
      </View>
    </View>
  )
})

const styles = ScaledSheet.create({
  inputs: { gap: '15@s' },
})
