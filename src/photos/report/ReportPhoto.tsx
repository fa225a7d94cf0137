import { type ComponentType, createRef, Fragment, PureComponent } from 'react'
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
import { isToldAlready, showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { GlyphName } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { PhotoService, ReportPhotoService } from '../PhotosService'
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
  /** As the service knows it. */
  code: string
  text: string
  /** Leads to the page for its details. */
  button: string
  glyph?: GlyphName
  Details: ComponentType<DetailsProps>
  /** It can't be reported without. */
  needsDetails?: boolean
}

interface State {
  reason: Reason | null
  page: 'reasons' | 'details' | 'thanks'
  /** What the details' page has to say so far. */
  details: string | number | null
  isSending: boolean
  keyboardShown: boolean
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

const tell = (title: string, message: string) =>
  showMessage({
    title,
    titleColor: Colors.black,
    message,
    showConfirmButton: true,
    confirmText: Strings.label_ok,
  })

function tellRefusal(failure: unknown) {
  if (failure instanceof ApiError && failure.status === 400)
    tell(Strings.label_already_reported, Strings.message_report_once)
  else if (!isToldAlready(failure)) showError(Strings.message_general_error)
}

/** Asks why a photo is reported, and reports it. */
export class ReportPhoto extends PureComponent<ReportPhotoParams & SceneProps, State> {
  state: State = { reason: null, page: 'reasons', details: null, isSending: false, keyboardShown: false }
  private reasons = reasonsOf(this.props.campaign)
  private sheet = createRef<SheetHandle>()
  private unsubscribe: (() => void) | null = null

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(
      () => this.setState({ keyboardShown: true }),
      () => this.setState({ keyboardShown: false }),
    )
  }

  componentWillUnmount() {
    this.unsubscribe?.()
  }

  private get canReport() {
    const { reason, page, details } = this.state
    return page === 'details' ? details !== null : !!reason && !reason.needsDetails
  }

  private choose = (reason: Reason) => this.setState({ reason: reason === this.state.reason ? null : reason })

  private openDetails = () => this.setState({ page: 'details', details: null })

  private backToReasons = () => this.setState({ page: 'reasons', reason: null, details: null })

  private changeDetails = (details: State['details']) => this.setState({ details })

  private close = () => this.sheet.current?.close()

  private report = async () => {
    const { photo } = this.props
    const { reason, details, isSending } = this.state
    if (!reason || !this.canReport || isSending) return
    this.setState({ isSending: true })
    const reply = await ReportPhotoService.reportPhoto(photo.id, reason.code, details).catch(tellRefusal)
    this.setState({ isSending: false })
    if (!reply) return
    const { isReportable, isDelete } = recordOf<ReportReply>(reply.data, { isReportable: flagOf, isDelete: flagOf })
    if (isReportable === false) {
      const message = isDelete ? Strings.message_after_report_managed : Strings.message_report_managed
      return tell(Strings.label_photo_not_reportable, message)
    }
    GlobalState.updatePhoto(PhotoService.toggleHasReported(photo))
    this.setState({ page: 'thanks' })
  }

  private renderReasons() {
    const { picture, ...photo } = this.props.photo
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
        {this.reasons.map((reason) => (
          <Fragment key={reason.code}>
            <ReportPhotoItem
              text={reason.text}
              checked={reason === this.state.reason}
              onPress={() => this.choose(reason)}
            />
            {reason === this.state.reason && (
              <View style={styles.more}>
                <CustomButton
                  type="outline-blue"
                  text={reason.button}
                  showIcon={!!reason.glyph}
                  iconName={reason.glyph}
                  iconSize={scale(12)}
                  buttonStyle={styles.moreButton}
                  onPress={this.openDetails}
                />
              </View>
            )}
          </Fragment>
        ))}
      </>
    )
  }

  private renderBody() {
    const { page, reason } = this.state
    if (page === 'thanks') return <ReportPhotoReportedBody />
    if (page === 'reasons' || !reason) return this.renderReasons()
    const { photo, campaign } = this.props
    return (
      <reason.Details photo={photo} rules={campaign.rules ?? []} onChange={this.changeDetails} onSubmit={this.report} />
    )
  }

  private renderButton() {
    if (this.state.page === 'thanks') return <CustomButton text={Strings.label_back_to_photos} onPress={this.close} />
    return (
      <CustomButton
        type="red-button"
        text={Strings.label_report}
        disabled={!this.canReport}
        disabledStyle={CustomButtonStyle.redButtonDisabled}
        loading={this.state.isSending}
        onPress={this.report}
      />
    )
  }

  render() {
    const { page, reason, keyboardShown } = this.state
    const body = this.renderBody()
    return (
      <Sheet ref={this.sheet} scene={this.props.scene} title={Strings.label_reporting}>
        {page === 'details' && (
          <View style={styles.back}>
            <RippleButton name="back" size={scale(25)} onPress={this.backToReasons} />
          </View>
        )}
        {page === 'details' && reason?.Details === ReportPhotoUserBody ? (
          <View style={[styles.body, styles.content]}>{body}</View> // scrolls its hits itself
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
        {!keyboardShown && <View style={styles.footer}>{this.renderButton()}</View>}
      </Sheet>
    )
  }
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
