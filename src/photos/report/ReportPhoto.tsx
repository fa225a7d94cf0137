import { type ComponentType, Fragment, useRef, useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { ApiError } from '@/api/Api'
import { flagOf, recordOf } from '@/api/read'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { ImagePH } from '@/components/ImagePH'
import { Sheet, type SheetHandle } from '@/components/overlays/Sheet'
import { RippleButton } from '@/components/RippleButton'
import { GlobalState } from '@/core/GlobalState'
import { getImageSizeNoPromise } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import { useIsKeyboardUp } from '@/core/useIsKeyboardUp'
import { isAlreadyHandled, showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { GlyphName } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { PhotoService, ReportPhotoService } from '../PhotoService'
import type { PhotoRecord, ReportReply } from '../records'
import type { DetailsProps } from './ReportPhotoBody'
import { ReportPhotoItem } from './ReportPhotoItem'
import { ReportPhotoReportedBody } from './ReportPhotoReportedBody'
import { ReportPhotoRulesBody } from './ReportPhotoRulesBody'
import { ReportPhotoContentBody, ReportPhotoWebBody } from './ReportPhotoTextBody'
import { ReportPhotoUserBody } from './ReportPhotoUserBody'

export interface ReportPhotoParams {
  photo: PhotoRecord
  campaign: CampaignRecord
}

interface Reason {
  /** The service's name for the reason. */
  code: string
  text: string
  /** Text of the button that opens the page for the details. */
  button: string
  glyph?: GlyphName
  Details: ComponentType<DetailsProps>
  /** The report can't be sent without details. */
  needsDetails?: boolean
}

const reasonsOf = ({ isChallenge }: CampaignRecord): Reason[] => [
  {
    code: 'BROKEN_RULES_CAMPAIGN',
    text: Strings.formatString(
      Strings.label_broken_rules_campaign,
      isChallenge ? Strings.label_campaign_type_challenge : Strings.label_campaign_type_campaign,
    ),
    button: Strings.label_report_rule,
    Details: ReportPhotoRulesBody,
    needsDetails: true,
  },
  {
    code: 'INADEQUATE_CONTENT',
    text: Strings.label_inadequate_content,
    button: Strings.label_add_description,
    Details: ReportPhotoContentBody,
  },
  {
    code: 'BROKEN_RULES_QUELVOR_USER',
    text: Strings.label_broken_rules_quelvor_user,
    button: Strings.label_report_user,
    Details: ReportPhotoUserBody,
  },
  {
    code: 'BROKEN_RULES_QUELVOR_URL',
    text: Strings.label_broken_rules_quelvor_url,
    button: Strings.label_add_link,
    glyph: 'link',
    Details: ReportPhotoWebBody,
  },
]

const showNotice = (title: string, message: string) =>
  showMessage({
    title,
    titleColor: Colors.black,
    message,
    showConfirmButton: true,
    confirmText: Strings.label_ok,
  })

function showReportError(failure: unknown) {
  if (isAlreadyHandled(failure)) return
  if (failure instanceof ApiError && failure.status === 400)
    showNotice(Strings.label_already_reported, Strings.message_report_once)
  else showError(Strings.message_general_error)
}

/** Asks why a photo is reported, and reports it. */
export function ReportPhoto({ photo, campaign, scene }: ReportPhotoParams & SceneProps) {
  const [page, setPage] = useState<'reasons' | 'details' | 'thanks'>('reasons')
  const [reason, setReason] = useState<Reason | null>(null)
  /** The details to send; null while something is missing. */
  const [details, setDetails] = useState<string | number | null>(null)
  const [isSending, setSending] = useState(false)
  const isKeyboardUp = useIsKeyboardUp()
  const sheet = useRef<SheetHandle>(null)

  const isComplete = page === 'details' ? details !== null : !!reason && !reason.needsDetails

  const backToReasons = () => {
    setPage('reasons')
    setReason(null)
    setDetails(null)
  }

  const report = async () => {
    if (!reason || !isComplete || isSending) return
    setSending(true)
    const reply = await ReportPhotoService.reportPhoto(photo.id, reason.code, details).catch(showReportError)
    setSending(false)
    if (!reply) return
    const { isReportable, isDelete } = recordOf<ReportReply>(reply.data, { isReportable: flagOf, isDelete: flagOf })
    if (isReportable === false) {
      const message = isDelete ? Strings.message_after_report_managed : Strings.message_report_managed
      return showNotice(Strings.label_photo_not_reportable, message)
    }
    GlobalState.updatePhoto(PhotoService.toggleHasReported(photo))
    setPage('thanks')
  }

  const Details = page === 'details' && reason?.Details
  const body = Details ? (
    <Details photo={photo} rules={campaign.rules ?? []} onChange={setDetails} onSubmit={report} />
  ) : page === 'thanks' ? (
    <ReportPhotoReportedBody />
  ) : (
    <Reasons
      photo={photo}
      campaign={campaign}
      chosen={reason}
      onChoose={setReason}
      onOpenDetails={() => setPage('details')}
    />
  )
  return (
    <Sheet ref={sheet} scene={scene} title={Strings.label_reporting}>
      {page === 'details' && (
        <View style={styles.back}>
          <RippleButton name="back" size={scale(25)} onPress={backToReasons} />
        </View>
      )}
      {Details === ReportPhotoUserBody ? (
        <View style={[styles.body, styles.content]}>{body}</View> // its list of results scrolls by itself
      ) : (
        <ScrollView
          style={styles.body}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {body}
        </ScrollView>
      )}
      {!isKeyboardUp && (
        <View style={styles.footer}>
          {page === 'thanks' ? (
            <CustomButton text={Strings.label_back_to_photos} onPress={() => sheet.current?.close()} />
          ) : (
            <CustomButton
              type="red-button"
              text={Strings.label_report}
              disabled={!isComplete}
              disabledStyle={CustomButtonStyle.redButtonDisabled}
              loading={isSending}
              onPress={report}
            />
          )}
        </View>
      )}
    </Sheet>
  )
}

interface ReasonsProps extends ReportPhotoParams {
  chosen: Reason | null
  onChoose: (reason: Reason | null) => void
  onOpenDetails: () => void
}

function Reasons({ photo: { picture, ...photo }, campaign, chosen, onChoose, onOpenDetails }: ReasonsProps) {
  const { width = photo.width, height = photo.height } = getImageSizeNoPromise(picture)
  return (
    <>
      {!!picture && (
        <ImagePH
          source={{ uri: picture }}
          style={[styles.picture, { aspectRatio: width && height ? width / height : 1 }]}
        />
      )}
      <Text style={[FontStyle.text_medium_16, styles.question]}>{Strings.label_reporting_way}</Text>
      {reasonsOf(campaign).map((reason) => {
        const isChosen = reason.code === chosen?.code
        return (
          <Fragment key={reason.code}>
            <ReportPhotoItem text={reason.text} checked={isChosen} onPress={() => onChoose(isChosen ? null : reason)} />
            {isChosen && (
              <View style={styles.more}>
                <CustomButton
                  type="outline-blue"
                  text={reason.button}
                  showIcon={!!reason.glyph}
                  iconName={reason.glyph}
                  iconSize={scale(12)}
                  buttonStyle={styles.moreButton}
                  onPress={onOpenDetails}
                />
              </View>
            )}
          </Fragment>
        )
      })}
    </>
  )
}

const styles = ScaledSheet.create({
  back: { position: 'absolute', top: '9@s', left: 0, zIndex: 2 },
  body: { flex: 1 },
  content: { paddingHorizontal: '16@s', paddingBottom: '20@s' },
  picture: { alignSelf: 'center', height: '120@s', maxWidth: '100%', borderRadius: '6@s' },
  question: { marginTop: '22@s', textAlign: 'center' },
  more: { flexDirection: 'row', marginTop: '10@s', marginLeft: '43@s' },
  moreButton: { minWidth: '165@s', height: '36@s' },
  footer: { alignItems: 'center', marginTop: '10@s', marginBottom: '30@s' },
})
