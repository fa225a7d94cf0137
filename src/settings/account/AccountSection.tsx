import { ScrollView } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { GLOBAL_OPEN_IG_BUSINESS_MODAL, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { useReload } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { Spinner } from '@/theme/Spinner'
import type { SettingsRecord } from '../records'
import { SettingsBlock } from '../SettingsBlock'
import { SettingsRow } from '../SettingsRow'
import type { SettingsScenes } from '../scenes'
import { useLinkError } from '../useLinkError'
import { useSettings } from '../useSettings'
import { EnvironmentSwitch } from './EnvironmentSwitch'

/** Cancels a link's request to choose a business account, unless the scene that shows the choice is open. */
function dropChoice() {
  if (!Router.isOpen('socialSection')) GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: false })
}

interface EmailProps {
  settings: SettingsRecord
  onChange: (email: string) => void
}

function Email({ settings: { email, new_email }, onChange }: EmailProps) {
  const open = () =>
    Router.push('changeEmail', {
      title: email ? Strings.label_change_email : Strings.label_confirm_email,
      isFirstTimeEmailInsert: !email,
      onChange,
      email: email ?? '',
      new_email: new_email ?? null,
    })
  return (
    <SettingsBlock title={Strings.label_email_connection} hasLine>
      <SettingsRow
        title={email || new_email || Strings.label_insert_email}
        helpText={
          new_email
            ? Strings.formatString(Strings.message_email_inserted, new_email)
            : Strings.message_email_information_received
        }
        helpColor={typeof new_email === 'string' ? Colors.orange4 : undefined}
        onPress={open}
      />
    </SettingsBlock>
  )
}

const Password = ({ settings: { has_password: hasPassword } }: { settings: SettingsRecord }) => (
  <SettingsBlock title={Strings.placeholder_password} hasLine>
    <SettingsRow
      title={hasPassword ? Strings.title_change_password : Strings.title_set_password}
      helpText={hasPassword ? Strings.text_help_change_password : Strings.text_help_create_password}
      onPress={() => Router.push('changePassword', { hasPassword })}
    />
  </SettingsBlock>
)

function Phone({ settings }: { settings: SettingsRecord }) {
  const { phone, isPossibleUpdatePhone, dayToUpdatePhone = 0 } = settings
  const change = isPossibleUpdatePhone
    ? Strings.message_manage_change_phone
    : Strings.formatString(Strings.text_help_change_phone, dayToUpdatePhone)
  const open = () => Router.push('phoneNumber', { hasNumber: !!phone })
  return (
    <SettingsBlock title={Strings.placeholder_phone} hasLine>
      <SettingsRow
        title={phone || Strings.title_set_phone}
        helpText={phone ? change : Strings.text_help_create_phone}
        onPress={isPossibleUpdatePhone ? open : undefined}
      />
    </SettingsBlock>
  )
}

export function AccountSection({ igBasicErrorMessage, scene }: SettingsScenes['accountSection'] & SceneProps) {
  const { settings, isLoading, load, reload, change } = useSettings(dropChoice)
  useReload(scene, 'settings', reload)
  useLinkError(igBasicErrorMessage)

  const changeEmail = (address: string) => change(({ email }) => ({ new_email: address === email ? null : address }))

  if (isLoading) return <Spinner />
  if (!settings) return <LoadFailed onRetry={load} />
  const { account_name = '', is_beta, enabled_testing_branches = [] } = settings
  return (
    <ScrollView style={CommonStyle.backgroundColorWhite} showsVerticalScrollIndicator={false}>
      <Email settings={settings} onChange={changeEmail} />
      <Password settings={settings} />
      <Phone settings={settings} />
      <SettingsBlock hasLine={is_beta}>
        <SettingsRow title={Strings.label_delete_account} onPress={() => Router.jump('deleteUser', { account_name })} />
      </SettingsBlock>
      {is_beta && <EnvironmentSwitch environments={enabled_testing_branches} />}
    </ScrollView>
  )
}
