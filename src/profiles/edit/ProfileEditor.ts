import { isRefused, refusalOf } from '@/api/Api'
import { GlobalState } from '@/core/GlobalState'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { notifyChange } from '@/navigation/changes'
import { showFailure, showMessage } from '@/navigation/message'
import { pickFile } from '@/navigation/pickFile'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { keyboard } from '@/platform/keyboard'
import { updateUserDataKey } from '@/session/session'
import { Colors } from '@/theme/Colors'
import { ProfileService } from '../ProfileService'
import type { InterestRecord, ProfileChoiceRecord } from '../records'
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

const SUCCESS_TIME = 2000

/** The state and actions of the profile editor. */
export class ProfileEditor extends Model<ProfileForm> {
  state = emptyForm
  /** If true, leaving asks whether to save. */
  private hasChanges = false
  private loadedGender: string | null = null
  /** The file of a new picture, sent with every save until one succeeds. */
  private picture: string | null = null

  constructor(
    private readonly scene: SceneProps['scene'],
    private readonly onBack?: () => void,
  ) {
    super()
  }

  stop() {
    this.removePicture()
  }

  private removePicture() {
    if (this.picture) files.remove(this.picture).catch(() => {}) // the system deletes it some day
    this.picture = null
  }

  /** Resolves with the error, if there was one. */
  load = async (): Promise<unknown> => {
    try {
      const info = await ProfileService.requestProfileInfo()
      this.loadedGender = info.gender ?? null
      this.set(loadedForm(this.state, info))
    } catch (failure) {
      return failure
    }
  }

  change = (fields: Partial<ProfileForm>) => {
    this.hasChanges = true
    this.set(changed(this.state, fields))
  }

  changeUsername = (username: string) => {
    this.hasChanges = true
    this.set(withUsername(this.state, username))
  }

  changeParent = (has_parent: boolean) =>
    this.change({ has_parent, children_number: has_parent ? this.state.children_number : null })

  changeGender = (gender: string | null) => {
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

  /** The first choice of pets doesn't count as a change: leaving doesn't ask whether to save it. */
  changePets = (chosen: ProfileChoiceRecord[]) => {
    if (this.state.pets_string) this.hasChanges = true
    this.set(changed(this.state, withPets(this.state.pets, chosen)))
  }

  toggleInterest = ({ value }: InterestRecord) =>
    this.change({
      interests: this.state.interests.map((interest) =>
        interest.value === value ? { ...interest, selected: !interest.selected } : interest,
      ),
    })

  showSocialLinks = (socialLinksVisible: boolean) => this.set({ socialLinksVisible, disabledButton: false })

  toggleSection = (section: Section) => {
    keyboard.dismiss()
    this.set(onlyOpen(this.state[section] ? undefined : section))
  }

  setPaddingBottom = (viewContentPaddingBottom: number) => this.set({ viewContentPaddingBottom })

  choosePicture = () => {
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
    const picture = await pickFile('photo', from).catch(() => null) // same as picking nothing
    if (!picture) return
    if (this.scene.isOpen()) Router.push('pictureCropper', { picture, onCropped: this.changePicture })
    else files.remove(picture.uri).catch(() => {}) // the system deletes it some day
  }

  private changePicture = (uri: string) => {
    this.removePicture()
    this.picture = uri
    this.change({ picture_profile: uri })
  }

  save = async () => {
    const form = this.state
    const missing = missingFields(form)
    if (Object.keys(missing).length) {
      this.set(refusedForm(form, missing))
      showMessage({ title: Strings.message_fill_required_fields_title, message: Strings.message_fill_required_fields })
      return
    }
    this.set({ loading: true, saving: true, disabledButton: true })
    try {
      await ProfileService.saveProfileInfo(sentForm(form), this.picture)
    } catch (failure) {
      const marks = isRefused(failure) ? (refusalOf(failure)?.data ?? {}) : {}
      this.set(refusedForm(this.state, marks))
      if (this.scene.isOpen() && !isInSight(marks)) showFailure(failure)
      return
    }
    this.hasChanges = false
    this.updateOtherScreens(form)
    this.set({ valid: false, loading: false })
    if (!this.scene.isOpen()) return
    const until = new Promise<void>((resolve) => setTimeout(resolve, SUCCESS_TIME))
    showMessage({
      title: Strings.message_save_info_title,
      message: Strings.message_save_info,
      closable: false,
      until,
    })
    await until
    if (this.scene.isOpen()) this.leave()
  }

  private updateOtherScreens({ username, name = '', surname = '', description, picture_profile }: ProfileForm) {
    GlobalState.setUserInfo({ name: username, fullname: `${name} ${surname}`, biography: description })
    if (this.picture) showNewPicture(this.picture)
    else updateUserDataKey('user_picture', picture_profile)
    this.picture = null // `showNewPicture` deletes the file
    if (!this.onBack) notifyChange('userProfile')
  }

  goBack = () => {
    if (this.state.loading) return
    if (!this.hasChanges) return this.leave()
    showMessage({
      title: Strings.title_save_profile_creation_popup,
      message: Strings.message_save_campaign_creation_popup,
      showConfirmButton: true,
      showCancelButton: true,
      confirmText: Strings.label_save,
      confirmColor: Colors.blue,
      cancelText: Strings.label_not_save,
      onConfirm: this.save,
      onCancel: this.leave,
    })
  }

  private leave = () => {
    if (typeof this.onBack === 'function') this.onBack()
    Router.push('userProfile')
  }
}
