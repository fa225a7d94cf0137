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
import { closeFailedUpload } from '@/session/storedLists'
import { postPhoto, resetRemovedPhoto, showPushNotification } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { CompletedUpload, UploadContentEntry } from '@/store/uploadContent'
import { useAppState } from '@/store/useAppState'
import { Notice } from './Notice'
import { SlidingBanner } from './SlidingBanner'
import { UploadLine } from './UploadLine'

const NOTICE_MS = 2000

const isSame = (a: UploadContentEntry, b: UploadContentEntry) => a.photo === b.photo && !a.error === !b.error

/** Reloads the lists that an accepted upload changes. */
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

function showRefusal(key: string) {
  if (messageIsOpen()) return
  const message = Strings.find(`message_${key}`) ?? Strings.message_error_upload_photo
  // Wait until the screen that sent the entry has closed.
  setTimeout(() => showError(message), 200)
}

const closeNotice = () => store.dispatch(resetRemovedPhoto())

interface Props {
  /** Hides the uploads. Confirmations are still shown: they leave by themselves, and the user has just asked for them. */
  isHidden?: boolean
}

/** The banner above all screens. It shows running and failed uploads, and short confirmations from other screens. */
export function ProgressUploadContents({ isHidden }: Props) {
  const upload = useAppState((state) => state.uploadContent)
  const userId = useGlobals((get) => get(GLOBAL_USER_ID))
  /** The lines that the user has closed, in their state at that time. */
  const [closed, setClosed] = useState<UploadContentEntry[]>([])
  const [retries] = useState(() => new OneAtATime())
  const { template, confirmMessage } = upload

  // A closed line that has failed since, or is sent again, is shown again.
  const stillClosed = closed.filter((line) => upload.uploadedContents.some((listed) => isSame(listed, line)))
  if (stillClosed.length < closed.length) setClosed(stillClosed)

  /** An upload can end after its user has signed out. An upload without a `userId` counts as the current user's. */
  const isOwn = ({ userId: sender = userId }: CompletedUpload) => sender === userId
  const ownLines = upload.uploadedContents.filter(isOwn)
  const open = ownLines.filter((line) => !closed.some((other) => isSame(line, other)))
  // Each line fills the screen's width, so the failed ones, which need the user, come first.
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
    if (hasFailed && lastFailed?.errorMessage && isOwn(lastFailed)) showRefusal(lastFailed.errorMessage)
  })

  const retry = useStableCallback((line: UploadContentEntry) =>
    retries.run(async () => {
      // An upload without a clear answer may have arrived already, so send it without a check: the service recognizes it,
      // or says why it is too late.
      const check = line.canRetry ? null : await partecipateCampaign(line.campaign_id)
      if (!check || check.canUserParticipate) store.dispatch(postPhoto(line))
      else if (!check.isUndecided) {
        notifyChange('userProfilePhotos')
        setClosed((closed) => [...closed, line])
      } else if (!check.isAlreadyHandled) showError()
    }),
  )

  const close = useStableCallback((line: UploadContentEntry) => {
    // Failed lines close one by one, because the user may not have seen the next one yet. Running ones close together.
    const gone = line.error ? [line] : upload.uploadedContents.filter(({ error }) => !error)
    setClosed((closed) => [...closed, ...gone])
    if (line.error) closeFailedUpload(line)
  })

  return (
    <SlidingBanner>
      {template ? (
        <Notice notice={upload} onClose={closeNotice} />
      ) : lines.length && !isHidden ? (
        <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
          {lines.map((line) => (
            <UploadLine key={line.photo} line={line} onRetry={retry} onClose={close} />
          ))}
        </ScrollView>
      ) : null}
    </SlidingBanner>
  )
}
