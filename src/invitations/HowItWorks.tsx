import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { verticalScale } from '@/theme/scale'
import { Coin } from './Coin'
import { InviteFriendStyle as looks } from './InviteFriendStyle'

const conditions = [
  [Strings.text_how_it_works_description_2, Strings.text_how_it_works_description_3],
  [Strings.text_how_it_works_description_4, Strings.text_how_it_works_description_5],
  [Strings.text_how_it_works_description_6, Strings.text_how_it_works_description_7],
]

const plain = FontStyle.text_regular_13_lh18_ls08_weight400

/** `credits`: earned per invited user; absent while unknown. */
export const HowItWorks = ({ credits }: { credits?: number }) => (
  <>
    <View style={looks.reward}>
      {credits !== undefined && (
        <Text style={FontStyle.text_medium_23}>
          {`+${credits} `}
          <Coin size={verticalScale(20)} isInText />
        </Text>
      )}
      <Text style={[FontStyle.text_book_13, looks.rewardText]}>{Strings.text_how_it_works_success}</Text>
    </View>
    <View style={looks.rules}>
      <Text style={[FontStyle.text_book_14, looks.gray]}>{Strings.text_how_it_works_description}</Text>
      <Text style={plain}>{Strings.text_how_it_works_description_1}</Text>
      {conditions.map(([lead, rest]) => (
        <Text key={lead} style={plain}>
          <Text style={[FontStyle.text_medium_14, { color: Colors.black }]}>{lead}</Text>
          {rest}
        </Text>
      ))}
      <Text style={plain}>{Strings.text_how_it_works_description_8}</Text>
    </View>
  </>
)
