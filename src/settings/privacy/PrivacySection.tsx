import { isTrue } from '@/api/read'
import { CustomSwitch } from '@/components/CustomSwitch'
import { Strings } from '@/core/Strings'
import { CustomInfoButton } from '../CustomInfoButton'
import { SettingsBlock } from '../SettingsBlock'
import { SettingsForm } from '../SettingsForm'
import { SettingsRow } from '../SettingsRow'

export const PrivacySection = () => (
  <SettingsForm>
    {({ quelvor_photo_permission, public_profile }, change) => (
      <>
        <SettingsBlock title={Strings.label_photo_usage} hasLine>
          <SettingsRow title={Strings.label_quelvor_photo_usage}>
            <CustomSwitch
              accessibilityLabel={Strings.label_quelvor_photo_usage}
              value={isTrue(quelvor_photo_permission)}
              callback={(value) => change({ quelvor_photo_permission: value })}
            />
          </SettingsRow>
        </SettingsBlock>
        <SettingsBlock title={Strings.label_privacy}>
          <SettingsRow
            title={Strings.label_hide_photo}
            besideTitle={
              <CustomInfoButton
                title={Strings.visibility_photo}
                message={Strings.text_dialog_description_private_photo}
              />
            }
          >
            <CustomSwitch
              accessibilityLabel={Strings.label_hide_photo}
              value={isTrue(public_profile)}
              callback={(value) => change({ public_profile: value })}
            />
          </SettingsRow>
        </SettingsBlock>
      </>
    )}
  </SettingsForm>
)
