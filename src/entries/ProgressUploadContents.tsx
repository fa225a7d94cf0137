import { PureComponent } from 'react'
import { ScrollView } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { pushNotificationEnabled } from '@/core/AppConstants'
import { GLOBAL_USER_ID, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { partecipateCampaign } from '@/entries/participation'
import { tellChange } from '@/navigation/changes'
import { messageIsOpen, showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { updateUploadContents } from '@/session/storedLists'
import { postPhoto, resetRemovedPhoto, showPushNotification } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import type { CompletedUpload, UploadContentEntry } from '@/store/uploadContent'
import { Notice } from './Notice'
import { SlidingBanner } from './SlidingBanner'
import { UploadLine } from './UploadLine'

const NOTICE_MS = 2000

const bound = connect((state) => ({ upload: state.uploadContent }), {
  postPhoto,
  resetRemovedPhoto,
  showPushNotification,
})
type Props = ConnectedProps<typeof bound> & { userId: number | null }

interface State {
  /** The lines that the user has sent away, as they were then. */
  closed: UploadContentEntry[]
}

const isSame = (a: UploadContentEntry, b: UploadContentEntry) =>
  a.campaign_id === b.campaign_id && a.photo === b.photo && !a.error === !b.error

/** What has just been accepted changes these lists. */
function refreshLists() {
  tellChange('chat', 'now')
  tellChange('userProfilePhotos')
  if (Router.currentScene === '_campaignsList') tellChange('campaignsList', 'now')
  else tellChange('campaignsList')
}

/** The uploads under way, and short confirmations of what was done elsewhere: the banner above everything. */
class UploadBanner extends PureComponent<Props, State> {
  state: State = { closed: [] }
  private noticeTimer?: ReturnType<typeof setTimeout>
  private isChecking = false

  // A line that has failed since, or is sent again, is another one.
  static getDerivedStateFromProps({ upload }: Props, { closed }: State) {
    const still = closed.filter((line) => upload.uploadedContents.some((listed) => isSame(listed, line)))
    return still.length === closed.length ? null : { closed: still }
  }

  componentDidUpdate({ upload: before }: Props) {
    const { upload } = this.props
    if (upload === before) return
    const { template, confirmMessage, lastCompleted, lastFailed } = upload
    if (template && (template !== before.template || confirmMessage !== before.confirmMessage)) {
      clearTimeout(this.noticeTimer)
      this.noticeTimer = setTimeout(this.closeNotice, NOTICE_MS)
    }

    const hasFailed = lastFailed !== before.lastFailed
    const accepted = lastCompleted !== before.lastCompleted && lastCompleted
    if (accepted || (before.loadingPost && !upload.loadingPost && !hasFailed)) refreshLists()
    if (accepted && this.isOwn(accepted) && !this.ownLines().length) this.announce(accepted)
    if (hasFailed && lastFailed?.errorMessage && this.isOwn(lastFailed)) this.tellRefusal(lastFailed.errorMessage)
  }

  /** An upload can end after its user has signed out. What wasn't posted here names nobody: it is the present user's. */
  private isOwn = ({ userId = this.props.userId }: CompletedUpload) => userId === this.props.userId

  private ownLines() {
    return this.props.upload.uploadedContents.filter(this.isOwn)
  }

  private closeNotice = () => {
    clearTimeout(this.noticeTimer)
    this.props.resetRemovedPhoto()
  }

  /** What has failed goes line by line: the user may not have seen the next one yet. */
  private hide(line: UploadContentEntry) {
    const { uploadedContents } = this.props.upload
    const gone = line.error ? [line] : uploadedContents.filter(({ error }) => !error)
    this.setState(({ closed }) => ({ closed: [...closed, ...gone] }))
  }

  private close = (line: UploadContentEntry) => {
    this.hide(line)
    // It was to be tried later. Who closes it after the next start, too, doesn't want it any more.
    if (line.isOld) updateUploadContents(line, false, 'failedUploads')
  }

  private announce(upload: CompletedUpload) {
    const { photo_id, photo = '', campaign_id, title = '', campaign_picture = '' } = upload
    if (!upload.hasToShowNotification || !pushNotificationEnabled || !photo_id || !campaign_id) return
    const popup = {
      photo: { id: photo_id, picture: photo, approved: 0 },
      campaign: { id: campaign_id, title, picture: campaign_picture },
    }
    this.props.showPushNotification({ template: 'campaign', message: upload.messageInApproval, data: { popup } })
  }

  private tellRefusal(key: string) {
    if (messageIsOpen()) return
    const message = Strings.find(`message_${key}`) ?? Strings.message_error_upload_photo
    // The screen that has sent the entry closes itself first.
    setTimeout(() => showError(message), 200)
  }

  private retry = async (line: UploadContentEntry) => {
    if (this.isChecking) return
    this.isChecking = true
    const check = await partecipateCampaign(line.campaign_id)
    this.isChecking = false
    if (check.canUserParticipate) this.props.postPhoto(line)
    else if (!check.isUndecided) {
      tellChange('userProfilePhotos')
      this.hide(line)
    }
  }

  render() {
    const { upload } = this.props
    const { closed } = this.state
    const open = this.ownLines().filter((line) => !closed.some((other) => isSame(line, other)))
    // One line fills the screen's width: what needs the user comes first.
    const lines = [...open.filter(({ error }) => error), ...open.filter(({ error }) => !error)]
    return (
      <SlidingBanner>
        {upload.template ? (
          <Notice notice={upload} onClose={this.closeNotice} />
        ) : lines.length ? (
          <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
            {lines.map((line) => (
              <UploadLine key={line.campaign_id} line={line} onRetry={this.retry} onClose={this.close} />
            ))}
          </ScrollView>
        ) : null}
      </SlidingBanner>
    )
  }
}

export const ProgressUploadContents = withGlobal((get) => ({ userId: get(GLOBAL_USER_ID) }))(bound(UploadBanner))
