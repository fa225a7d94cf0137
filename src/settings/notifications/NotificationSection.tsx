import { isTrue } from '@/api/read'
import { CustomSwitch } from '@/components/CustomSwitch'
import { SettingsBlock } from '../SettingsBlock'
import { SettingsForm } from '../SettingsForm'
import { SettingsRow } from '../SettingsRow'

const notificationsKey = [
  'followers_notifications',
  'likes_notifications',
  'discussions_notifications',
  'photo_comments_notifications',
] as const

export const NotificationSection = () => (
  <SettingsForm>
    {(settings, change) => (
      <SettingsBlock>
        {notificationsKey.map((key) => {
          const label = settings[`label_${key}`] ?? ''
          return (
            <SettingsRow key={key} title={label}>
              <CustomSwitch
                accessibilityLabel={label}
                value={isTrue(settings[key])}
                callback={(value) => change({ [key]: value })}
              />
            </SettingsRow>
          )
        })}
      </SettingsBlock>
    )}
  </SettingsForm>
)
