import type { CampaignRecord, ChallengeType, DateTimeText, RuleRecord, StoryRecord } from '@/campaigns/records'
import type { CampaignForm } from './editor/campaignForm'
import type { CustomLabelHandle } from './fields/CustomLabel'

/** A campaign that the user has created, published or not. */
export type UserCampaignDraft = CampaignRecord

/** A draft, a published campaign (`isCampaign`), or nothing for a new one. */
export interface EditorParams {
  campaign?: UserCampaignDraft
  isCampaign?: boolean
  /** What was changed in an earlier session, which ended before it was saved. */
  form?: CampaignForm
}

/** What a save sends. Dates and hours are the device's local time. */
export interface UserCampaignParams {
  title: string | null
  description: string | null
  /** A cover that the service had is gone; another one may come with the same save. */
  isPictureDeleted: boolean
  /** JSON: the addresses of the removed stories that the service had. */
  deletedStories: string
  /** JSON: a list of texts. */
  tags: string
  /** JSON: a list of `RuleRecord`, what to do first. */
  rules: string
  /** Absent for a new campaign. */
  campaignId?: number
  /** `EditorStoryItem.id` of each story as last ordered by hand; empty when none was moved. */
  storiesOrder: number[]
  challengeType: ChallengeType
  hashtags: string | null
  /** "YYYY-MM-DD" and "HH:mm:ss" of the opening; null for the types that `dateStart2` is for. */
  dateStart: string | null
  timeStart: string | null
  /** When the votes open, for the types with a phase of their own for them; null for all others. */
  dateStart2: string | null
  timeStart2: string | null
  dateEnd: string | null
  timeEnd: string | null
  socialList: SocialNetwork | null
  publish: boolean
}

export type SocialNetwork = 'facebook' | 'instagram'

export interface EditorTagItem {
  text: string
  /** No other tag of the field has it. */
  id: number
}

export interface EditorStoryItem extends StoryRecord {
  /**
   * By this the service knows the story: its place in the stored list, or the list's length when it was picked. After a
   * removal two stories can have the same.
   */
  id: number
  /** No other story has it. */
  key: number
}

export interface EditorRuleItem {
  text: string
  /** No other row of its list has it. */
  id: number
}

/** A photo on the device, or a stored one's address; its size in pixels, once that is known. */
export interface SourcePicture {
  path: string
  width?: number
  height?: number
}

export interface CustomCropperViewParams {
  /** The source photo's address and its size in pixels. */
  picture: string
  width?: number
  height?: number
  /** How far the photo was moved the last time, in points. */
  currentOffset: number
  cropCallback: (uri: string, offset: number) => void
  deleteCallback: () => void
}

// The editor holds all values; each of its sections shows some and reports every change.

interface Section {
  /** For the `ref` of each label in the section: the editor closes its tooltip at the next touch. */
  labelRef: (label: CustomLabelHandle) => () => void
}

export interface EditorPictureProps extends Pick<CustomCropperViewParams, 'cropCallback' | 'deleteCallback'> {
  /** The cover as it was cropped. */
  picture: string | null
  /** What it was cropped from. */
  imageUploaded: SourcePicture | null
  currentOffset: number
  onUploadPicture: () => void
}

export interface EditorRadioButtonsProps extends Section {
  checkedRadio: ChallengeType
  onRadioButtonChange: (type: ChallengeType) => void
}

export interface EditorSocialsRadioButtonsProps extends Section {
  checkedRadio: SocialNetwork | null
  onChange: (network: SocialNetwork) => void
}

export interface EditorInputsProps extends Section {
  title: string | null
  tags: EditorTagItem[]
  /** What is being typed. */
  tagsText: string
  hashtags: string | null
  description: string | null
  showHashtags: boolean
  hideInputTags: boolean
  onTitleChange: (text: string) => void
  onTagsChange: (text: string) => void
  /** Makes a tag of what was typed. */
  onTagsKeyPress: () => void
  onPressTag: (index: number) => void
  onHashtagsChange: (text: string) => void
  onDescriptionChange: (text: string) => void
}

/** Of each pair one gives the day and the other the hour; the rest of both has no meaning. */
export interface EditorDatesProps extends Section {
  dateStart: DateTimeText | null
  timeStart: DateTimeText | null
  dateStart2: DateTimeText | null
  timeStart2: DateTimeText | null
  dateEnd: DateTimeText | null
  timeEnd: DateTimeText | null
  /** Asks when the votes open, not when the challenge does. */
  isChallengeVersion2: boolean
  onDateStartChange: (date: Date) => void
  onTimeStartChange: (date: Date) => void
  onDateStart2Change: (date: Date) => void
  onTimeStart2Change: (date: Date) => void
  onDateEndChange: (date: Date) => void
  onTimeEndChange: (date: Date) => void
}

/** The strip shows its end when it opens with stories, and after each pick that leaves more than two. */
export interface EditorStoriesProps extends Section {
  stories: EditorStoryItem[]
  onUploadStories: () => void
  deleteStory: (index: number) => void
  onDragDataChange: (stories: EditorStoryItem[]) => void
  onDrag: (isDragging: boolean) => void
}

export interface EditorRulesProps extends Section {
  positiveRules: EditorRuleItem[]
  negativeRules: EditorRuleItem[]
  /** The editor keeps the text without handing down new lists. */
  onRulesChange: (text: string, index: number, isPositive: boolean) => void
  onAddRule: (isPositive: boolean) => void
  onRemoveRule: (index: number, isPositive: boolean) => void
  onDragPositiveRulesChange: (rules: EditorRuleItem[]) => void
  onDragNegativeRulesChange: (rules: EditorRuleItem[]) => void
  onDrag: (isDragging: boolean) => void
  /** Brings the focused field above the keyboard. */
  showInput: () => void
}

export interface CampaignReadyParams {
  params: UserCampaignParams
  formData: FormData | null
  picture: string
  /** Absent for a campaign that was never saved. */
  campaign?: UserCampaignDraft
  /** What the editor holds. */
  form: CampaignForm
}

export interface CampaignPreviewParams {
  title: string | null
  /** HTML */
  description: string | null
  tags: EditorTagItem[]
  /** The general rules are asked for under this id. */
  campaign: { id: number; stories: StoryRecord[] }
  rules?: RuleRecord[]
  picture: string | null
  /** The signed-in user. */
  owner?: CampaignRecord['owner']
}
