import { PureComponent } from 'react'
import { isRefused, refusalOf } from '@/api/Api'
import { GlobalState, noteUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { tellChange } from '@/navigation/changes'
import { showFailure, showMessage } from '@/navigation/message'
import { pickFile } from '@/navigation/pickFile'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { keyboard } from '@/platform/keyboard'
import { updateUserDataKey } from '@/session/session'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ProfileService } from '../ProfileService'
import type { InterestRecord, ProfileChoiceRecord } from '../records'
import type { ProfileScenes } from '../scenes'
import { EditProfileForm } from './EditProfileForm'
import {
  changed,
  emptyForm,
  isInSight,
  loadedForm,
  missingFields,
  onlyOpen,
  type ProfileForm,
  refusedForm,
  type Section,
  sentForm,
  withPets,
  withUsername,
} from './profileForm'
import { showNewPicture } from './showNewPicture'

/** The scene has slid in by then. */
const LOAD_DELAY = 300
const SUCCESS_TIME = 2000

/** The own profile, to be changed and saved as a whole. */
export class EditProfile extends PureComponent<ProfileScenes['editProfile'] & SceneProps, ProfileForm> {
  state = emptyForm
  private hasSomeInputChanged = false
  private loadedGender: string | null = null
  /** The file of a new picture, sent with every save until one succeeds. */
  private picture: string | null = null
  private loadTimer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    const { scene } = this.props
    scene.onBack(() => {
      this.goBack()
      return true
    })
    scene.setParams({ rightAction: this.saveAction })
    this.loadTimer = setTimeout(this.load, LOAD_DELAY)
  }

  componentDidUpdate(_: unknown, { loading, disabledButton }: ProfileForm) {
    if (loading === this.state.loading && disabledButton === this.state.disabledButton) return
    const leftAction = this.state.loading ? {} : { icon: 'back', action: this.goBack }
    this.props.scene.setParams({ leftAction, rightAction: this.saveAction })
  }

  componentWillUnmount() {
    clearTimeout(this.loadTimer)
    this.removePicture()
  }

  private get saveAction() {
    return [{ iconText: Strings.label_save, disabledButton: this.state.disabledButton, action: this.saveInfo }]
  }

  private removePicture() {
    if (this.picture) files.remove(this.picture).catch(() => {}) // the system clears it some day
    this.picture = null
  }

  private load = async () => {
    const { scene } = this.props
    try {
      const info = await ProfileService.requestProfileInfo()
      this.loadedGender = info.gender ?? null
      this.setState((form) => loadedForm(form, info))
    } catch (failure) {
      if (!scene.isOpen()) return
      showFailure(failure, Strings.message_general_error, {
        closable: false,
        showConfirmButton: true,
        confirmText: Strings.label_back,
        onConfirm: scene.leave,
        onBackButtonPress: () => true,
      })
    }
  }

  private change(fields: Partial<ProfileForm>) {
    this.hasSomeInputChanged = true
    this.setState((form) => changed(form, fields))
  }

  handleUsernameChange = (username: string) => {
    this.hasSomeInputChanged = true
    this.setState((form) => withUsername(form, username))
  }

  updateInputElement = <Field extends keyof ProfileForm>(value: ProfileForm[Field], field: Field) =>
    this.change({ [field]: value })

  updateParent = (has_parent: boolean) =>
    this.change({ has_parent, children_number: has_parent ? this.state.children_number : null })

  updateGender = (gender: string | null) => {
    const { daysBeforeChangingGender: days = 0 } = this.state
    if (gender === this.loadedGender) return this.change({ gender })
    if (days > 0) {
      showMessage({
        title: Strings.message_error_title,
        message: Strings.formatString(Strings.message_error_few_day_change_gender, days),
      })
      return
    }
    showMessage({
      title: Strings.label_warning,
      message: Strings.label_change_gender,
      showConfirmButton: true,
      showCancelButton: true,
      onConfirm: () => this.change({ gender }),
    })
  }

  /** The first choice is no change that leaving would ask about. */
  updatePets = (chosen: ProfileChoiceRecord[]) => {
    if (this.state.pets_string) this.hasSomeInputChanged = true
    this.setState((form) => changed(form, withPets(form.pets, chosen)))
  }

  updateInterests = ({ value }: InterestRecord) =>
    this.change({
      interests: this.state.interests.map((interest) =>
        interest.value === value ? { ...interest, selected: !interest.selected } : interest,
      ),
    })

  setSocialLinksVisible = (socialLinksVisible: boolean) => this.setState({ socialLinksVisible, disabledButton: false })

  setIsCollapsed = (section: Section) => {
    keyboard.dismiss()
    this.setState((form) => onlyOpen(form[section] ? undefined : section))
  }

  setPaddingBottom = (viewContentPaddingBottom: number) => this.setState({ viewContentPaddingBottom })

  handleActionSheetMenu = () => {
    const look = { type: 1, iconColor: Colors.blue } as const
    Router.push('actionsheetmenu', {
      blocks: [
        [{ ...look, name: Strings.label_camera, icon: 'photo', iconSize: 18, callback: () => this.pick('camera') }],
        [{ ...look, name: Strings.label_gallery, icon: 'picture', iconSize: 20, callback: () => this.pick('library') }],
        [{ type: 1, name: Strings.label_cancel_button_searchbar }],
      ],
    })
  }

  private async pick(from: 'camera' | 'library') {
    const picture = await pickFile('photo', from).catch(() => null) // as if nothing had been picked
    if (!picture) return
    if (this.props.scene.isOpen()) Router.push('pictureCropper', { picture, onCropped: this.takePicture })
    else files.remove(picture.uri).catch(() => {}) // the system clears it some day
  }

  private takePicture = (uri: string) => {
    this.removePicture()
    this.picture = uri
    this.change({ picture_profile: uri })
  }

  saveInfo = async () => {
    const { scene } = this.props
    const missing = missingFields(this.state)
    if (Object.keys(missing).length) {
      this.setState((form) => refusedForm(form, missing))
      showMessage({ title: Strings.message_fill_required_fields_title, message: Strings.message_fill_required_fields })
      return
    }
    const form = this.state
    const isStillThere = noteUser()
    this.setState({ loading: true, saving: true, disabledButton: true })
    try {
      await ProfileService.saveProfileInfo(sentForm(form), this.picture)
    } catch (failure) {
      const marks = isRefused(failure) ? (refusalOf(failure)?.data ?? {}) : {}
      this.setState((now) => refusedForm(now, marks))
      if (scene.isOpen() && !isInSight(marks)) showFailure(failure)
      return
    }
    if (!isStillThere()) return
    this.hasSomeInputChanged = false
    this.tellOthers(form)
    this.setState({ valid: false, loading: false })
    if (!scene.isOpen()) return
    const until = new Promise<void>((resolve) => setTimeout(resolve, SUCCESS_TIME))
    showMessage({
      title: Strings.message_save_info_title,
      message: Strings.message_save_info,
      closable: false,
      until,
    })
    await until
    if (scene.isOpen()) this.leave()
  }

  /** Other screens show the new profile at once. */
  private tellOthers({ username, name = '', surname = '', description, picture_profile }: ProfileForm) {
    GlobalState.setUserInfo({ name: username, fullname: `${name} ${surname}`, biography: description })
    if (this.picture) showNewPicture(this.picture)
    else updateUserDataKey('user_picture', picture_profile)
    this.picture = null // whoever shows it removes it
    if (!this.props.onBack) tellChange('userProfile')
  }

  private goBack = () => {
    if (this.state.loading) return
    if (!this.hasSomeInputChanged) return this.leave()
    showMessage({
      title: Strings.title_save_profile_creation_popup,
      message: Strings.message_save_campaign_creation_popup,
      showConfirmButton: true,
      showCancelButton: true,
      confirmText: Strings.label_save,
      confirmColor: Colors.blue,
      cancelText: Strings.label_not_save,
      onConfirm: this.saveInfo,
      onCancel: this.leave,
    })
  }

  private leave = () => {
    const { onBack } = this.props
    if (typeof onBack === 'function') onBack()
    Router.push('userProfile')
  }

  render() {
    return this.state.loading ? <Spinner /> : <EditProfileForm form={this.state} editor={this} />
  }
}
