import type { ChallengeType } from '@/campaigns/records'
import { DateUtils } from '@/core/DateUtils'
import { sameUserCheck } from '@/core/GlobalState'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { keyboard } from '@/platform/keyboard'
import { withTag, withTyped } from '../fields/tags'
import { pickCover, pickStories } from '../pickMedia'
import type { EditorParams, EditorRuleItem, EditorStoryItem, SocialNetwork } from '../records'
import { isSaving, save, showSavingNotice, whenSaved } from '../saving'
import { UserCampaignService } from '../UserCampaignService'
import { filesOf } from '../unsaved'
import {
  bodyOf,
  type CampaignForm,
  formOf,
  isEmpty,
  paramsOf,
  withoutPicture,
  withoutStory,
  withRule,
  withStories,
} from './campaignForm'

type Times = 'dateStart' | 'timeStart' | 'dateStart2' | 'timeStart2' | 'dateEnd' | 'timeEnd'

const listOf = (isPositive: boolean) => (isPositive ? 'positiveRules' : 'negativeRules')

/** Whether the change is important enough to warn the user before it is lost. */
const isEdit = (form: CampaignForm, before: CampaignForm) =>
  (['title', 'picture', 'tagsText', 'description', 'challengeType'] as const).some(
    (field) => form[field] !== before[field],
  ) ||
  (['stories', 'positiveRules', 'negativeRules'] as const).some((list) => form[list].length !== before[list].length)

/** The editor's content and actions, for a new campaign, a draft, or a published campaign. */
export class CampaignDraft extends Model<CampaignForm> {
  state: CampaignForm
  private hasEdited: boolean
  /** Files that were picked or cropped here. They are deleted after the editor has closed. */
  private localFiles: string[]

  constructor(
    private readonly opened: EditorParams,
    private readonly scene: SceneProps['scene'],
  ) {
    super()
    const { campaign, form } = opened
    this.state = { ...formOf(campaign), ...form }
    this.hasEdited = !!form
    this.localFiles = form ? filesOf(form) : []
  }

  stop() {
    whenSaved().then(() => {
      for (const file of this.localFiles) files.remove(file).catch(() => {}) // if this fails, the system cleans up
    })
  }

  protected set(changes: Partial<CampaignForm>) {
    const before = this.state
    super.set(changes)
    if (isEdit(this.state, before)) this.hasEdited = true
  }

  /** Whether the editor can close without losing changes. */
  get mayLeave() {
    return !isSaving() && (!this.hasEdited || isEmpty(this.state))
  }

  save = async () => {
    const { campaign, isCampaign } = this.opened
    const store = isCampaign ? UserCampaignService.storeOrUpdateCampaign : UserCampaignService.storeOrUpdateDraft
    keyboard.dismiss()
    const isSameUser = sameUserCheck()
    const send = async () => {
      const body = await bodyOf(this.state)
      if (!isSameUser()) throw new Error('Signed out meanwhile')
      return store(paramsOf(this.state, campaign?.id), body)
    }
    await save(send, {
      editor: { campaign, isCampaign, form: this.state },
      list: isCampaign ? 'published' : 'drafts',
      confirmation: isCampaign ? Strings.label_changes_saved : Strings.label_saved_draft,
    })
  }

  publish = async () => {
    const { picture } = this.state
    if (isSaving()) return showSavingNotice()
    if (!picture) return
    const { campaign } = this.opened
    const params = paramsOf(this.state, campaign?.id, true)
    try {
      const formData = await bodyOf(this.state)
      // A browser needs some time to read long videos: the user may have left, or pressed again.
      if (!this.scene.isOpen() || Router.isOpen('campaignReady')) return
      Router.push('campaignReady', { params, formData, picture, campaign, form: this.state })
    } catch {
      if (this.scene.isOpen()) showError()
    }
  }

  uploadPicture = async () => {
    const imageUploaded = await pickCover()
    if (!imageUploaded) return
    this.localFiles.push(imageUploaded.path)
    if (!this.scene.isOpen()) return
    this.set({ imageUploaded })
    const { path: picture, width, height } = imageUploaded
    const { keepPicture: cropCallback, deletePicture: deleteCallback } = this
    Router.push('customCropperView', { picture, width, height, currentOffset: 0, cropCallback, deleteCallback })
  }

  keepPicture = (picture: string, currentOffset: number) => {
    this.localFiles.push(picture)
    this.set({ picture, currentOffset })
  }

  deletePicture = () => this.set(withoutPicture(this.state))

  changeType = (challengeType: ChallengeType) => this.set({ challengeType })
  changeNetwork = (socialList: SocialNetwork) => this.set({ socialList })
  changeTitle = (title: string) => this.set({ title })
  changeHashtags = (hashtags: string) => this.set({ hashtags })
  changeDescription = (description: string) => this.set({ description })

  changeTags = (text: string) => this.set(withTyped(this.state.tags, text))
  addTag = () => this.set({ tags: withTag(this.state.tags, this.state.tagsText), tagsText: '' })
  removeTag = (index: number) => this.set({ tags: this.state.tags.filter((_, i) => i !== index) })

  private changeTime = (field: Times) => (date: Date) => this.set({ [field]: DateUtils.formatDateYMDHis(date) })
  changeTimes = {
    onDateStartChange: this.changeTime('dateStart'),
    onTimeStartChange: this.changeTime('timeStart'),
    onDateStart2Change: this.changeTime('dateStart2'),
    onTimeStart2Change: this.changeTime('timeStart2'),
    onDateEndChange: this.changeTime('dateEnd'),
    onTimeEndChange: this.changeTime('timeEnd'),
  }

  uploadStories = async () => {
    const picked = await pickStories()
    this.localFiles.push(...picked.map(({ url }) => url))
    this.set(withStories(this.state, picked))
  }

  deleteStory = (index: number) => this.set(withoutStory(this.state, index))
  sortStories = (stories: EditorStoryItem[]) => this.set({ stories, storiesOrder: stories.map(({ id }) => id) })

  /** Changes the rule in place: its row already shows the text, and a new list would rerender all rows per letter. */
  changeRule = (text: string, index: number, isPositive: boolean) => {
    const rule = this.state[listOf(isPositive)][index]
    if (rule) rule.text = text
    this.hasEdited = true
  }

  private changeRules(isPositive: boolean, change: (rules: EditorRuleItem[]) => EditorRuleItem[]) {
    const list = listOf(isPositive)
    this.set({ [list]: change(this.state[list]) })
  }

  addRule = (isPositive: boolean) => this.changeRules(isPositive, withRule)
  removeRule = (index: number, isPositive: boolean) =>
    this.changeRules(isPositive, (rules) => rules.filter((_, i) => i !== index))
  sortPositiveRules = (positiveRules: EditorRuleItem[]) => this.set({ positiveRules })
  sortNegativeRules = (negativeRules: EditorRuleItem[]) => this.set({ negativeRules })
}
