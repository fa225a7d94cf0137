import { useEffect, useState } from 'react'
import { SheetField } from '@/components/SheetField'
import { storedEnvironment } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { switchEnvironment } from '@/session/session'
import { ScaledSheet } from '@/theme/scale'
import type { SettingsRecord } from '../records'
import { SettingsBlock } from '../SettingsBlock'

interface Props {
  environments: NonNullable<SettingsRecord['enabled_testing_branches']>
}

/** Lets a beta tester choose the service that the app connects to. */
export function EnvironmentSwitch({ environments }: Props) {
  const [chosen, setChosen] = useState<string | null>(null)
  useEffect(() => {
    storedEnvironment().then(setChosen)
  }, [])

  const choose = () =>
    Router.push('modalCustom', {
      template: 'RADIO_INPUT',
      title: Strings.label_connect_debug,
      elementList: environments.map(({ label, url }) => ({ label, value: url })),
      checkedRadio: chosen,
      onConfirmButton: (url: string) => {
        switchEnvironment(url)
        setChosen(url)
      },
    })

  return (
    <SettingsBlock title={Strings.label_connect_debug}>
      <SheetField
        label={Strings.label_connect_debug}
        text={chosen}
        style={styles.field}
        inputStyle={styles.input}
        onPress={choose}
      />
    </SettingsBlock>
  )
}

const styles = ScaledSheet.create({
  field: { marginVertical: '9@s' },
  input: { marginTop: 0 },
})
