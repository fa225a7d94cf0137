import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

/** Shown after the report was sent. */
export const ReportPhotoReportedBody = () => (
  <>
    <View style={styles.disc}>
      <Icon name="check" size={scale(28)} color={Colors.white} />
    </View>
    <Text style={[FontStyle.text_medium_17, styles.text]}>{Strings.label_thanks_for_report}</Text>
    <Text style={[FontStyle.text_book_14, styles.text, styles.gray]}>{Strings.label_thanks_for_report_feedback}</Text>
    <Text style={[FontStyle.text_book_14, styles.text, styles.gray]}>{Strings.label_thanks_for_report_suggest}</Text>
  </>
)

const styles = ScaledSheet.create({
  disc: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: '60@s',
    height: '60@s',
    marginVertical: '20@s',
    borderRadius: '30@s',
    backgroundColor: Colors.green2,
  },
  text: { marginVertical: '10@s', textAlign: 'center' },
  gray: { color: Colors.gray11 },
})
