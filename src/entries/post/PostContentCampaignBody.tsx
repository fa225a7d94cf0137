import { PureComponent } from 'react'
import { Animated, Text, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { CustomSwitch } from '@/components/CustomSwitch'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { BaseUrl } from '@/core/AppConstants'
import { getDeviceLocale } from '@/core/deviceFacts'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { updateQuelvorPhotoPermission } from '@/session/session'
import { UserDataStorage } from '@/session/UserDataStorage'
import { updateSettings } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { PostContentCampaignStyle as looks } from '@/theme/sheets/PostContentCampaignStyle'

const bound = connect(null, { updateSettings })

interface Props extends ConnectedProps<typeof bound> {
  /** Whether the content may be used. */
  value: boolean
  onChange: (value: boolean) => void
}

const storedPermission = () => !!UserDataStorage.getData()?.quelvor_photo_permission

const openDocument = () => openUrl(`${BaseUrl}legal_information/${getDeviceLocale()}`, undefined, true)

/** Lets the user allow or forbid that what they send is used, and offers to make a changed answer the usual one. */
class Body extends PureComponent<Props, { savedSettings: boolean }> {
  state = { savedSettings: false }
  /** Of the notice above the switch: 1 is there. */
  private notice = new Animated.Value(0)
  private timer?: ReturnType<typeof setTimeout>

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private change = (value: boolean) => {
    this.props.onChange(value)
    const toValue = value === storedPermission() ? 0 : 1
    // What lies below moves with it, which the native driver can't do.
    Animated.timing(this.notice, { toValue, duration: 200, useNativeDriver: false }).start()
  }

  private offerToSave = () =>
    showMessage({
      title: Strings.text_want_to_update_settigns,
      titleColor: Colors.black,
      message: Strings.text_can_edit_settings,
      showCancelButton: true,
      cancelText: Strings.label_no,
      showConfirmButton: true,
      confirmText: Strings.label_yes,
      onConfirm: this.save,
    })

  private save = async () => {
    const { value } = this.props
    try {
      await this.props.updateSettings({ quelvor_photo_permission: value })
    } catch {
      return // the notice stays, to try again
    }
    updateQuelvorPhotoPermission(value)
    this.setState({ savedSettings: true })
    this.timer = setTimeout(() => {
      this.setState({ savedSettings: false })
      this.notice.setValue(0)
    }, 1000)
  }

  render() {
    const { savedSettings } = this.state
    const paddingTop = this.notice.interpolate({ inputRange: [0, 1], outputRange: [0, scale(66)] })
    return (
      <Animated.View style={[looks.bodyContainer, { paddingTop }]}>
        <Animated.View style={[looks.popup, { opacity: this.notice }]}>
          <TouchableOpacityDebounced
            style={savedSettings ? looks.popupSavedSettings : looks.popupUpdateSettings}
            disabled={savedSettings}
            onPress={this.offerToSave}
          >
            <Text style={[FontStyle.text_regular_12, looks.settingsText]}>
              {savedSettings ? Strings.text_updated_settings : Strings.text_want_to_update_settigns}
            </Text>
          </TouchableOpacityDebounced>
        </Animated.View>
        <View style={looks.optionContainer}>
          <CustomSwitch
            value={this.props.value}
            callback={this.change}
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
}

export const PostContentCampaignBody = bound(Body)
