import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { goToVerifyAccount } from '@/entries/verifyAccount'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SocialAccountRecord } from '../records'
import { AccountPicture } from './AccountPicture'

/** Lets the user choose a business account, if there are any. */
export function showModalAccount({ socialAccounts, socialId }: SocialAccountRecord) {
  if (socialAccounts) Router.push('socialAccounts', { accounts: socialAccounts, socialId })
}

function statusOf({ isLinked, isPending }: SocialAccountRecord) {
  if (isPending) return Strings.label_account_name_pending
  return isLinked ? Strings.label_connected_to_social_as : Strings.label_not_connected_to_social
}

function AccountButton({ network }: { network: SocialAccountRecord }) {
  const { picture, username, isPending, socialAccounts } = network
  return (
    <TouchableOpacityDebounced
      style={styles.account}
      disabled={!socialAccounts}
      onPress={() => showModalAccount(network)}
    >
      {!!picture && <AccountPicture picture={picture} mark={isPending ? 'pending' : 'linked'} />}
      <Text style={[FontStyle.text_book_14_l20, styles.name, isPending && styles.orange]}>{username}</Text>
      {!!socialAccounts && <Icon name="up" size={scale(14)} color={Colors.gray2} style={styles.down} />}
    </TouchableOpacityDebounced>
  )
}

interface Props {
  network: SocialAccountRecord
  /** Shows the logo before the status. Needed in a group, where no title names the network. */
  hasLogo?: boolean
}

/** Shows which account is linked to the network. */
export function NetworkStatus({ network, hasLogo }: Props) {
  const { socialName = '', socialLogo, isLinked, isPending } = network
  return (
    <>
      <View style={styles.line}>
        {hasLogo && <ImagePH source={{ uri: socialLogo }} style={styles.logo} />}
        <Text style={[FontStyle.text_regular_14_lh20, styles.status]}>
          {Strings.formatString(statusOf(network), socialName)}
        </Text>
      </View>
      {(isLinked || isPending) && <AccountButton network={network} />}
    </>
  )
}

/** Asks the user to verify a linked account, or shows when it may be changed. */
export function NetworkTask({ network }: { network: SocialAccountRecord }) {
  const { isPending, remainingDays } = network
  if (isPending) {
    return (
      <View style={styles.task}>
        <Text style={[FontStyle.text_regular_12, styles.gray]}>{Strings.label_account_pending_message}</Text>
        <CustomButton
          type="outline-blue"
          text={Strings.label_account_verify}
          buttonStyle={styles.verify}
          textStyle={styles.orange}
          onPress={() => goToVerifyAccount(network)}
        />
      </View>
    )
  }
  if (!remainingDays) return null
  return (
    <Text style={[FontStyle.text_regular_12, styles.task, styles.gray]}>
      {Strings.formatString(Strings.label_can_change_social_account_days, remainingDays)}
    </Text>
  )
}

const styles = ScaledSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: '10@s', marginTop: '8@s' },
  logo: { width: '28@s', height: '28@s', borderRadius: '14@s' },
  status: { flexShrink: 1, color: Colors.gray2 },
  account: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: '10@s', marginTop: '10@s' },
  name: { flexShrink: 1, color: Colors.black },
  orange: { color: Colors.orange4 },
  down: { transform: [{ rotate: '180deg' }] },
  task: { marginTop: '10@s', gap: '10@s' },
  gray: { color: Colors.gray2 },
  verify: { alignSelf: 'flex-start', borderColor: Colors.orange4 },
})
