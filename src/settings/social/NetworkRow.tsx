import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomSwitch } from '@/components/CustomSwitch'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { MenuStyle } from '@/theme/sheets/MenuStyle'
import type { SocialAccountRecord } from '../records'
import { AccountInfoBox } from './AccountInfoBox'
import { linkNetwork } from './linkNetwork'
import { NetworkStatus, NetworkTask } from './NetworkStatus'
import { isGroup } from './networks'

function GroupedNetwork({ network }: { network: SocialAccountRecord }) {
  const { socialName = '', isLinked, hasConnectButton } = network
  return (
    <View style={styles.grouped}>
      <NetworkStatus network={network} hasLogo />
      {!isLinked && hasConnectButton && (
        <CustomButton
          type="outline-blue"
          text={Strings.formatString(Strings.label_connect_social, socialName)}
          buttonStyle={styles.connect}
          onPress={() => linkNetwork(network)}
        />
      )}
      {isLinked ? <NetworkTask network={network} /> : <AccountInfoBox social={network} />}
    </View>
  )
}

function SingleNetwork({ network }: { network: SocialAccountRecord }) {
  if (network.isLinked) {
    return (
      <>
        <NetworkStatus network={network} />
        <NetworkTask network={network} />
      </>
    )
  }
  return (
    <>
      <AccountInfoBox social={network} />
      {!!network.redAlertText && <Text style={[FontStyle.text_bold_13, styles.alert]}>{network.redAlertText}</Text>}
    </>
  )
}

interface Props {
  network: SocialAccountRecord
  onSwitch: (isOn: boolean) => void
}

/** A network, or a group of them, with the switch that links and unlinks it. */
export function NetworkRow({ network, onSwitch }: Props) {
  const { socialName, socialLogo, groupTitle, isLinked, hasSwitch, socials = {} } = network
  const hasMany = isGroup(network)
  const title = hasMany ? groupTitle : socialName
  return (
    <View style={styles.row}>
      <View style={styles.header}>
        {!hasMany && (
          <View style={MenuStyle.containerBoxIconRounded}>
            <ImagePH source={{ uri: socialLogo }} style={styles.logo} />
          </View>
        )}
        <Text style={[FontStyle.text_medium_16, styles.title]}>{title}</Text>
        {(hasSwitch || hasMany) && <CustomSwitch accessibilityLabel={title} value={!!isLinked} callback={onSwitch} />}
      </View>
      {hasMany ? (
        Object.entries(socials).map(([key, social]) => <GroupedNetwork key={key} network={social} />)
      ) : (
        <SingleNetwork network={network} />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  row: { paddingVertical: '16@s', borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  header: { flexDirection: 'row', alignItems: 'center', gap: '12@s', minHeight: '32@s' },
  logo: { width: '28@s', height: '28@s', borderRadius: '14@s' },
  title: { flex: 1 },
  grouped: { marginTop: '8@s' },
  connect: { alignSelf: 'flex-start', marginTop: '12@s' },
  alert: { marginTop: '12@s', color: Colors.red },
})
