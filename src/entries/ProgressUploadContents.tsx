import { useEffect, useState } from 'react'
import { ScrollView } from 'react-native'
import { pushNotificationEnabled } from '@/core/AppConstants'
import { GLOBAL_USER_ID, useGlobals } from '@/core/GlobalState'
import { OneAtATime } from '@/core/OneAtATime'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { useStableCallback } from '@/core/useStableCallback'
import { partecipateCampaign } from '@/entries/participation'
import { notifyChange } from '@/navigation/changes'
import { messageIsOpen, showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { updateUploadContents } from '@/session/storedLists'
import { postPhoto, resetRemovedPhoto, showPushNotification } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { CompletedUpload, UploadContentEntry } from '@/store/uploadContent'
import { useAppState } from '@/store/useAppState'
import { Notice } from './Notice'
import { SlidingBanner } from './SlidingBanner'
import { UploadLine } from './UploadLine'

const NOTICE_MS = 2000

const isSame = (a: UploadContentEntry, b: UploadContentEntry) => a.photo === b.photo && !a.error === !b.error

/** What has just been accepted changes these lists. */
function refreshLists() {
  notifyChange('chat', 'now')
  notifyChange('userProfilePhotos')
  if (Router.currentScene === '_campaignsList') notifyChange('campaignsList', 'now')
  else notifyChange('campaignsList')
}

function announce(upload: CompletedUpload) {
  const { photo_id, photo = '', campaign_id, title = '', campaign_picture = '' } = upload
  if (!upload.hasToShowNotification || !pushNotificationEnabled || !photo_id || !campaign_id) return
  const popup = {
    photo: { id: photo_id, picture: photo, approved: 0 },
    campaign: { id: campaign_id, title, picture: campaign_picture },
  }
  store.dispatch(showPushNotification({ template: 'campaign', message: upload.messageInApproval, data: { popup } }))
}

function tellRefusal(key: string) {
  if (messageIsOpen()) return
  const message = Strings.find(`message_${key}`) ?? Strings.message_error_upload_photo
  // The screen that has sent the entry closes itself first.
  setTimeout(() => showError(message), 200)
}

const closeNotice = () => store.dispatch(resetRemovedPhoto())

interface Props {
  isHidden?: boolean
}

/** The uploads under way, and short confirmations of what was done elsewhere: the banner above everything. */
export function ProgressUploadContents({ isHidden }: Props) {
  const upload = useAppState((state) => state.uploadContent)
  const userId = useGlobals((get) => get(GLOBAL_USER_ID))
  /** The lines that the user has sent away, as they were then. */
  const [closed, setClosed] = useState<UploadContentEntry[]>([])
  const [retries] = useState(() => new OneAtATime())
  const { template, confirmMessage } = upload

  // A line that has failed since, or is sent again, is another one.
  const stillClosed = closed.filter((line) => upload.uploadedContents.some((listed) => isSame(listed, line)))
  if (stillClosed.length < closed.length) setClosed(stillClosed)

  /** An upload can end after its user has signed out. What wasn't posted here names nobody: it is the present user's. */
  const isOwn = ({ userId: sender = userId }: CompletedUpload) => sender === userId
  const ownLines = upload.uploadedContents.filter(isOwn)
  const open = ownLines.filter((line) => !closed.some((other) => isSame(line, other)))
  // One line fills the screen's width: what needs the user comes first.
  const lines = [...open.filter(({ error }) => error), ...open.filter(({ error }) => !error)]

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is another notice
  useEffect(() => {
    if (!template) return
    const timer = setTimeout(closeNotice, NOTICE_MS)
    return () => clearTimeout(timer)
  }, [template, confirmMessage])

  useChange(upload, (before) => {
    const { lastCompleted, lastFailed } = upload
    const hasFailed = lastFailed !== before.lastFailed
    const accepted = lastCompleted !== before.lastCompleted && lastCompleted
    if (accepted || (before.loadingPost && !upload.loadingPost && !hasFailed)) refreshLists()
    if (accepted && isOwn(accepted) && !ownLines.length) announce(accepted)
    if (hasFailed && lastFailed?.errorMessage && isOwn(lastFailed)) tellRefusal(lastFailed.errorMessage)
  })

  const retry = useStableCallback((line: UploadContentEntry) =>
    retries.run(async () => {
      // What nobody has refused may have arrived already: the service knows it again, or says why it comes too late.
      const check = line.isUndecided ? null : await partecipateCampaign(line.campaign_id)
      if (!check || check.canUserParticipate) store.dispatch(postPhoto(line))
      else if (!check.isUndecided) {
        notifyChange('userProfilePhotos')
        setClosed((closed) => [...closed, line])
      } else if (!check.isTold) showError()
    }),
  )

  const close = useStableCallback((line: UploadContentEntry) => {
    // What has failed goes line by line: the user may not have seen the next one yet.
    const gone = line.error ? [line] : upload.uploadedContents.filter(({ error }) => !error)
    setClosed((closed) => [...closed, ...gone])
    // It was to be tried later. Who closes it after the next start, too, doesn't want it any more.
    if (line.isOld) updateUploadContents(line, false, 'failedUploads')
  })

  return (
    <SlidingBanner>
      {isHidden ? null : template ? (
        <Notice notice={upload} onClose={closeNotice} />
      ) : lines.length ? (
        <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
          {lines.map((line) => (
            <UploadLine key={line.photo} line={line} onRetry={retry} onClose={close} />
          ))}
        </ScrollView>
      ) : null}
    </SlidingBanner>
  )
}
