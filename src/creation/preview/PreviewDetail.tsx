import { ScrollView, View } from 'react-native'
import { CampaignCardFullWidth } from '@/campaign-detail/CampaignCardFullWidth'
import { CustomTag } from '@/campaign-detail/CustomTag'
import { CampaignDescription } from '@/campaign-detail/header/CampaignDescription'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { EditorTagItem } from '../records'

interface Props {
  campaign: CampaignRecord
  tags: EditorTagItem[]
  onBack: () => void
  onPressSuggestions: () => void
}

/** The campaign's detail page before anybody takes part. "Participate" and the tags do nothing here. */
export function PreviewDetail({ campaign, tags, onBack, onPressSuggestions }: Props) {
  const hasSuggestions = !!campaign.rules?.length || !!campaign.stories?.length
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <CampaignCardFullWidth {...campaign} id={0} isPreview disableTouch showHeader onBackPress={onBack} />
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map(({ text, id }) => (
            <CustomTag key={id} showIconTag text={text} />
          ))}
        </View>
      )}
      <CampaignDescription html={campaign.description} alwaysFolds />
      <View style={styles.buttons}>
        {hasSuggestions && (
          <CustomButton
            type="primary-gray-button"
            text={Strings.label_indications}
            textStyle={suggestions}
            buttonStyle={styles.button}
            onPress={onPressSuggestions}
          />
        )}
        <CustomButton text={Strings.label_participate_campaign} textStyle={participate} buttonStyle={styles.button} />
      </View>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: '10@s', paddingHorizontal: '16@s' },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: '30@s' },
  button: { width: '150@s', height: '46@s', borderRadius: '23@s' },
  blue: { color: Colors.blue },
  white: { color: Colors.white },
})
const suggestions = [FontStyle.text_book_13, styles.blue]
const participate = [FontStyle.text_book_13, styles.white]
