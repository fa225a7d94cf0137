import { Image, Text } from 'react-native'
import { refusalOf } from '@/api/Api'
import ice from '@/assets/ghiaccio.webp'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { readFrozenCredits } from '@/store/userData'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { UnfreezeCreditsData } from './records'

/** Shows that the user's credits are frozen, and which campaign releases them. */
export function showFrozenCredits({ campaignTitle, campaignId, isChallenge }: UnfreezeCreditsData) {
  showMessage({
    imageComponent: <Image source={ice} resizeMode="contain" style={styles.picture} />,
    title: Strings.message_popup_unlocks_credits_title,
    message: (
      <Text style={styles.message}>
        {Strings.message_popup_unlocks_credits_1}
        {'\n'}
        <Text style={[FontStyle.text_medium_13_l17, styles.message]}>
          {Strings.formatString(Strings.message_popup_unlocks_credits_2, campaignTitle)}
        </Text>
        {'\n\n'}
        {Strings.message_popup_unlocks_credits_3}
      </Text>
    ),
    customContent: () => (
      <CustomButton
        type="secondary"
        text={isChallenge ? Strings.label_go_to_challenge : Strings.message_popup_unlocks_credits_button}
        onPress={() => Router.jump('campaignDetails', { id: campaignId })}
        buttonStyle={styles.button}
        textStyle={styles.buttonText}
      />
    ),
  })
}

/** Shows it if a request was refused because the user's credits are frozen. Returns false for any other failure. */
export function showIfCreditsFrozen(failure: unknown) {
  const { message, data } = refusalOf(failure) ?? {}
  if (message !== 'frozen_credits') return false
  showFrozenCredits(readFrozenCredits(data))
  return true
}

const styles = ScaledSheet.create({
  picture: { width: '90@vs', height: '90@vs', marginBottom: '22@vs' },
  message: { color: Colors.gray11 },
  button: { marginTop: '20@s', marginBottom: '30@s', backgroundColor: Colors.blue },
  buttonText: { color: Colors.white },
})
