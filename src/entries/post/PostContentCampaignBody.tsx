import { useState } from 'react'
import { Animated, Text, View } from 'react-native'
import { CustomSwitch } from '@/components/CustomSwitch'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { BaseUrl } from '@/core/AppConstants'
import { getDeviceLocale } from '@/core/deviceFacts'
import { Strings } from '@/core/Strings'
import { useTimeouts } from '@/core/useTimeouts'
import { showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { changeSettings, photoPermission } from '@/session/unsavedSettings'
import { updateSettings } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { PostContentCampaignStyle as looks } from '@/theme/sheets/PostContentCampaignStyle'

interface Props {
  /** Whether Quelvor may use the content. */
  value: boolean
  onChange: (value: boolean) => void
}

const openDocument = () => openUrl(`${BaseUrl}legal_information/${getDeviceLocale()}`, undefined, true)

/** Asks whether Quelvor may use the content, and offers to save a changed answer as the default. */
export function PostContentCampaignBody({ value, onChange }: Props) {
  const [isSaved, setSaved] = useState(false)
  /** The notice above the switch: 0 is hidden, 1 is visible. */
  const [notice] = useState(() => new Animated.Value(0))
  const after = useTimeouts()

  const change = (value: boolean) => {
    onChange(value)
    const toValue = value === photoPermission() ? 0 : 1
    // The notice moves the content below it, which the native driver can't do.
    Animated.timing(notice, { toValue, duration: 200, useNativeDriver: false }).start()
  }

  const offerToSave = () =>
    showMessage({
      title: Strings.text_want_to_update_settigns,
      titleColor: Colors.black,
      message: Strings.text_can_edit_settings,
      showCancelButton: true,
      cancelText: Strings.label_no,
      showConfirmButton: true,
      confirmText: Strings.label_yes,
      onConfirm: save,
    })

  const save = async () => {
    changeSettings({ quelvor_photo_permission: value })
    try {
      await store.dispatch(updateSettings({}))
    } catch {
      return // the notice stays, so that the user can try again
    }
    setSaved(true)
    after(() => {
      setSaved(false)
      notice.setValue(0)
    }, 1000)
  }

  const paddingTop = notice.interpolate({ inputRange: [0, 1], outputRange: [0, scale(66)] })
  return (
    <Animated.View style={[looks.bodyContainer, { paddingTop }]}>
      <Animated.View style={[looks.popup, { opacity: notice }]}>
        <TouchableOpacityDebounced
          style={isSaved ? looks.popupSavedSettings : looks.popupUpdateSettings}
          disabled={isSaved}
          onPress={offerToSave}
        >
          <Text style={[FontStyle.text_regular_12, looks.settingsText]}>
            {isSaved ? Strings.text_updated_settings : Strings.text_want_to_update_settigns}
          </Text>
        </TouchableOpacityDebounced>
      </Animated.View>
      <View style={looks.optionContainer}>
        <CustomSwitch
          value={value}
          callback={change}
          boxStyle={looks.switchContainer}
          accessibilityLabel={Strings.label_quelvor_photo_usage}
        />
        <View style={looks.optionContainerText}>
          <Text style={[FontStyle.text_regular_14, looks.switchTitle]}>{Strings.label_quelvor_photo_usage}</Text>
          <Text style={[FontStyle.text_regular_12, looks.switchDescription]}>
            {Strings.message_quelvor_photo_usage_part1}
            <Text style={looks.linkStyle} accessibilityRole="link" onPress={openDocument}>
              {Strings.message_quelvor_photo_usage_part2}
            </Text>
          </Text>
        </View>
      </View>
    </Animated.View>
  )
}
