import { createRef, PureComponent } from 'react'
import { ScrollView, type ScrollViewInstance, Text, View } from 'react-native'
import type { CampaignOwnerRecord, ChallengeType } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { SceneHeader } from '@/components/SceneHeader'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { DateUtils } from '@/core/DateUtils'
import { Strings } from '@/core/Strings'
import { showError, showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { showFocusedField } from '@/platform/showFocusedField'
import { AccountService } from '@/session/AccountService'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { EditorPicture } from '../cover/EditorPicture'
import type { CustomLabel } from '../fields/CustomLabel'
import { EditorInputs } from '../fields/EditorInputs'
import { withTag, withTyped } from '../fields/tags'
import { openPreview } from '../openPreview'
import { pickCover, pickStories } from '../pickMedia'
import type { EditorRuleItem, EditorStoryItem, SocialNetwork } from '../records'
import { isSaving, save, tellSaving, whenSaved } from '../saving'
import type { CreationScenes } from '../scenes'
import { EditorDates } from '../sections/EditorDates'
import { EditorRadioButtons } from '../sections/EditorRadioButtons'
import { EditorRules } from '../sections/EditorRules'
import { EditorSocialsRadioButtons } from '../sections/EditorSocialsRadioButtons'
import { EditorStories } from '../sections/EditorStories'
import { UserCampaignService } from '../UserCampaignService'
import { filesOf } from '../unsaved'
import {
  bodyOf,
  type CampaignForm,
  formOf,
  isComplete,
  isEmpty,
  isVersion2,
  needsHashtags,
  paramsOf,
  withoutPicture,
  withoutStory,
  withRule,
  withStories,
} from './campaignForm'

interface State extends CampaignForm {
  isSaving: boolean
  /** The page keeps still while a story or a rule is moved. */
  isDragging: boolean
}

type Times = 'dateStart' | 'timeStart' | 'dateStart2' | 'timeStart2' | 'dateEnd' | 'timeEnd'

const listOf = (isPositive: boolean) => (isPositive ? 'positiveRules' : 'negativeRules')

/** Whether the user would miss what has changed. */
const isEdit = (form: CampaignForm, before: CampaignForm) =>
  (['title', 'picture', 'tagsText', 'description', 'challengeType'] as const).some(
    (field) => form[field] !== before[field],
  ) ||
  (['stories', 'positiveRules', 'negativeRules'] as const).some((list) => form[list].length !== before[list].length)

/** Where users compose a campaign of their own: a new one, a draft, or one that is published already. */
export class CampaignCreationEditor extends PureComponent<
  CreationScenes['campaignCreationEditor'] & SceneProps,
  State
> {
  state: State = { ...formOf(this.props.campaign), ...this.props.form, isSaving: false, isDragging: false }
  private hasEdited = !!this.props.form
  private owner?: CampaignOwnerRecord
  private page = createRef<ScrollViewInstance>()
  private labels = new Set<CustomLabel>()
  /** What was picked and cropped here. */
  private ownFiles = this.props.form ? filesOf(this.props.form) : []
  private unsubscribe?: () => void

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(this.showInput, () => {})
    this.props.scene.onBack(() => {
      if (this.mayLeave) return false
      this.askToSave()
      return true
    })
    this.props.scene.onSight((isInSight) => {
      if (!isInSight || !isSaving()) return
      // The publish sheet was closed while it was still sending.
      this.setState({ isSaving: true })
      whenSaved().then(() => this.setState({ isSaving: false }))
    })
    AccountService.requestMe().then(
      (owner) => {
        this.owner = owner
      },
      () => {}, // the preview does without
    )
  }

  componentDidUpdate(_: unknown, before: State) {
    if (isEdit(this.state, before)) this.hasEdited = true
  }

  componentWillUnmount() {
    this.unsubscribe?.()
    whenSaved().then(() => {
      for (const file of this.ownFiles) files.remove(file).catch(() => {}) // the system clears it some day
    })
  }

  private set = (fields: Partial<CampaignForm>) => this.setState((form) => ({ ...form, ...fields }))

  private keepLabel = (label: CustomLabel) => {
    this.labels.add(label)
    return () => {
      this.labels.delete(label)
    }
  }

  private hideTooltips = () => {
    for (const label of this.labels) label.hideTooltip()
    return false // the touch is for what lies below
  }

  private showInput = () => showFocusedField(this.page.current)

  private get mayLeave() {
    return !isSaving() && (!this.hasEdited || isEmpty(this.state))
  }

  private goBack = () => (this.mayLeave ? this.props.scene.leave() : this.askToSave())

  private askToSave = () => {
    const { scene, isCampaign } = this.props
    keyboard.dismiss()
    if (isSaving()) return tellSaving()
    showMessage({
      title: Strings.title_save_campaign_creation_popup,
      titleColor: Colors.black,
      message: Strings.message_save_campaign_creation_popup,
      showCancelButton: true,
      cancelText: Strings.label_not_save,
      onCancel: scene.leave,
      // What everybody sees must not lose its cover or its title.
      showConfirmButton: !isCampaign || isComplete(this.state),
      confirmText: Strings.label_save,
      onConfirm: this.save,
    })
  }

  private save = async () => {
    const { campaign, isCampaign } = this.props
    const store = isCampaign ? UserCampaignService.storeOrUpdateCampaign : UserCampaignService.storeOrUpdateDraft
    keyboard.dismiss()
    this.setState({ isSaving: true })
    await save(async () => store(paramsOf(this.state, campaign?.id), await bodyOf(this.state)), {
      editor: { campaign, isCampaign, form: this.state },
      list: isCampaign ? 'published' : 'drafts',
      confirmation: isCampaign ? Strings.label_changes_saved : Strings.label_saved_draft,
    })
    this.setState({ isSaving: false })
  }

  private publish = async () => {
    const { picture } = this.state
    if (isSaving()) return tellSaving()
    if (!picture) return
    const { campaign, scene } = this.props
    const params = paramsOf(this.state, campaign?.id, true)
    try {
      const formData = await bodyOf(this.state)
      // A browser reads long videos for a while: the user may have left, or pressed again.
      if (!scene.isOpen() || Router.isOpen('campaignReady')) return
      Router.push('campaignReady', { params, formData, picture, campaign, form: this.state })
    } catch {
      showError()
    }
  }

  private showPreview = () => {
    keyboard.dismiss()
    openPreview(this.state, this.owner)
  }

  private uploadPicture = async () => {
    const imageUploaded = await pickCover()
    if (!imageUploaded) return
    this.ownFiles.push(imageUploaded.path)
    if (!this.props.scene.isOpen()) return
    this.set({ imageUploaded })
    const { path: picture, width, height } = imageUploaded
    const { keepPicture: cropCallback, deletePicture: deleteCallback } = this
    Router.push('customCropperView', { picture, width, height, currentOffset: 0, cropCallback, deleteCallback })
  }

  private keepPicture = (picture: string, currentOffset: number) => {
    this.ownFiles.push(picture)
    this.set({ picture, currentOffset })
  }

  private deletePicture = () => this.setState(withoutPicture)

  private changeType = (challengeType: ChallengeType) => this.set({ challengeType })
  private changeNetwork = (socialList: SocialNetwork) => this.set({ socialList })
  private changeTitle = (title: string) => this.set({ title })
  private changeHashtags = (hashtags: string) => this.set({ hashtags })
  private changeDescription = (description: string) => this.set({ description })
  private changeTags = (text: string) => {
    this.setState(({ tags }) => withTyped(tags, text))
    this.showInput() // a new tag can have moved it down
  }

  private addTag = () => {
    this.setState(({ tags, tagsText }) => ({ tags: withTag(tags, tagsText), tagsText: '' }))
    this.showInput()
  }

  private removeTag = (index: number) => this.setState(({ tags }) => ({ tags: tags.filter((_, i) => i !== index) }))

  private changeTime = (field: Times) => (date: Date) => this.set({ [field]: DateUtils.formatDateYMDHis(date) })
  private changeTimes = {
    onDateStartChange: this.changeTime('dateStart'),
    onTimeStartChange: this.changeTime('timeStart'),
    onDateStart2Change: this.changeTime('dateStart2'),
    onTimeStart2Change: this.changeTime('timeStart2'),
    onDateEndChange: this.changeTime('dateEnd'),
    onTimeEndChange: this.changeTime('timeEnd'),
  }

  private uploadStories = async () => {
    const picked = await pickStories()
    this.ownFiles.push(...picked.map(({ url }) => url))
    this.setState((form) => withStories(form, picked))
  }

  private deleteStory = (index: number) => this.setState((form) => withoutStory(form, index))
  private sortStories = (stories: EditorStoryItem[]) => this.set({ stories, storiesOrder: stories.map(({ id }) => id) })

  private startDrag = () => this.setState({ isDragging: true })
  private endDrag = () => this.setState({ isDragging: false })

  /** The row draws its text itself: a new list would lay out all rows at each letter. */
  private changeRule = (text: string, index: number, isPositive: boolean) => {
    const rule = this.state[listOf(isPositive)][index]
    if (rule) rule.text = text
    this.hasEdited = true
    this.showInput()
  }

  private changeRules = (isPositive: boolean, change: (rules: EditorRuleItem[]) => EditorRuleItem[]) =>
    new Promise<void>((resolve) => {
      const list = listOf(isPositive)
      this.setState((form) => ({ ...form, [list]: change(form[list]) }), resolve)
    })

  private addRule = (isPositive: boolean) => this.changeRules(isPositive, withRule)
  private removeRule = (index: number, isPositive: boolean) =>
    void this.changeRules(isPositive, (rules) => rules.filter((_, i) => i !== index))
  private sortPositiveRules = (positiveRules: EditorRuleItem[]) => this.set({ positiveRules })
  private sortNegativeRules = (negativeRules: EditorRuleItem[]) => this.set({ negativeRules })

  private renderSections() {
    const { isCampaign = false } = this.props
    const { state: form, keepLabel: labelRef } = this
    const mayChooseType = !isCampaign && !!UserDataStorage.getData()?.canCreateMatchCampaigns
    return (
      <>
        <EditorPicture
          picture={form.picture}
          imageUploaded={form.imageUploaded}
          currentOffset={form.currentOffset}
          onUploadPicture={this.uploadPicture}
          cropCallback={this.keepPicture}
          deleteCallback={this.deletePicture}
        />
        {mayChooseType && (
          <EditorRadioButtons
            labelRef={labelRef}
            checkedRadio={form.challengeType}
            onRadioButtonChange={this.changeType}
          />
        )}
        {!isCampaign && form.challengeType === 'CHALLENGE_SOCIAL_SCORE' && (
          <EditorSocialsRadioButtons labelRef={labelRef} checkedRadio={form.socialList} onChange={this.changeNetwork} />
        )}
        <EditorInputs
          labelRef={labelRef}
          title={form.title}
          tags={form.tags}
          tagsText={form.tagsText}
          hashtags={form.hashtags}
          description={form.description}
          showHashtags={needsHashtags(form)}
          hideInputTags={isCampaign}
          onTitleChange={this.changeTitle}
          onTagsChange={this.changeTags}
          onTagsKeyPress={this.addTag}
          onPressTag={this.removeTag}
          onHashtagsChange={this.changeHashtags}
          onDescriptionChange={this.changeDescription}
        />
        <EditorDates
          labelRef={labelRef}
          dateStart={form.dateStart}
          timeStart={form.timeStart}
          dateStart2={form.dateStart2}
          timeStart2={form.timeStart2}
          dateEnd={form.dateEnd}
          timeEnd={form.timeEnd}
          isChallengeVersion2={isVersion2(form)}
          {...this.changeTimes}
        />
        <EditorStories
          labelRef={labelRef}
          stories={form.stories}
          onUploadStories={this.uploadStories}
          deleteStory={this.deleteStory}
          onDragDataChange={this.sortStories}
          onDragStart={this.startDrag}
          onDragEnd={this.endDrag}
        />
        <EditorRules
          labelRef={labelRef}
          positiveRules={form.positiveRules}
          negativeRules={form.negativeRules}
          onRulesChange={this.changeRule}
          onAddRule={this.addRule}
          onRemoveRule={this.removeRule}
          onDragPositiveRulesChange={this.sortPositiveRules}
          onDragNegativeRulesChange={this.sortNegativeRules}
          onDragRulesStart={this.startDrag}
          onDragRulesEnd={this.endDrag}
          scrollToInput={this.showInput}
        />
      </>
    )
  }

  render() {
    const { isCampaign } = this.props
    const form = this.state
    return (
      <KeyboardAvoiding style={styles.screen}>
        <SceneHeader title={Strings.title_campaign_creation_editor} onBack={this.goBack}>
          <TouchableOpacityDebounced hitSlop={10} onPress={this.showPreview}>
            <Text style={[FontStyle.text_book_13_ls02, styles.preview]}>{Strings.label_preview}</Text>
          </TouchableOpacityDebounced>
        </SceneHeader>
        <ScrollView ref={this.page} keyboardShouldPersistTaps="handled" scrollEnabled={!form.isDragging}>
          <View onStartShouldSetResponderCapture={this.hideTooltips}>
            {/* A save that succeeds closes the editor, and with it what was typed meanwhile. */}
            <View pointerEvents={form.isSaving ? 'none' : 'auto'}>{this.renderSections()}</View>
            <View style={styles.buttons}>
              <CustomButton
                type={isCampaign ? 'primary' : 'primary-outline'}
                text={Strings.label_save}
                disabled={isCampaign ? !isComplete(form) : isEmpty(form)}
                loading={form.isSaving}
                buttonStyle={styles.button}
                onPress={this.save}
              />
              {!isCampaign && (
                <CustomButton
                  text={Strings.label_publish}
                  disabled={!isComplete(form)}
                  buttonStyle={styles.button}
                  onPress={this.publish}
                />
              )}
            </View>
          </View>
        </ScrollView>
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  preview: { color: Colors.blue },
  buttons: { flexDirection: 'row', justifyContent: 'space-around', marginTop: '15@s', marginBottom: '30@s' },
  button: { width: '150@s', height: '50@s', borderRadius: '25@s' },
})
