import { useState } from 'react'
import { Text, View } from 'react-native'
import notFound from '@/assets/server_error.webp'
import { CustomButton } from '@/components/CustomButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { FB } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Deadline } from '@/entries/Deadline'
import type { WorkflowPopupRecord } from '@/entries/records'
import type { Network } from '@/entries/sharing'
import { writeToSupport } from '@/session/support'
import type { SocialAccountInfo } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { WorkflowNotFoundContentStyle as looks } from '@/theme/sheets/WorkflowNotFoundContentStyle'
import { WorkflowPhotoStyle } from '@/theme/sheets/WorkflowPhotoStyle'
import { HelpList, type Section, Warning } from './HelpList'
import { closingHourOf, isSecondPublication, networkOf } from './publishing'
import { WorkflowStep } from './WorkflowStep'

interface Props {
  popup: WorkflowPopupRecord
  /** The user's account on the network. */
  socialInfo: SocialAccountInfo | null
  publishOnSocial: () => void
  /** Asks the service to look again. */
  verify: () => void
}

// The sections that unfold are as wide as the screen.
const spread = { style: looks.containerContent, titleStyle: looks.titleStyle }
const grey = [FontStyle.text_book_13_ls02, looks.textGray]

function PrivacyWarning({ network, username = '' }: { network: Network; username?: string }) {
  const texts =
    network === FB
      ? [Strings.label_privacy_facebook_set_on, Strings.label_error_privacy_facebook_desc]
      : [Strings.formatString(Strings.label_check_privacy_instagram, username), Strings.label_check_profile_private]
  return (
    <View style={looks.containerPrivacyInfo}>
      <Warning />
      <View style={looks.innerPrivacyInfo}>
        {texts.map((text) => (
          <Text key={text} style={FontStyle.text_book_13_ls02}>
            {text}
          </Text>
        ))}
      </View>
    </View>
  )
}

/** The buttons for a user who has published the entry, though no post was found. */
const Published = ({ verify }: { verify: () => void }) => (
  <View style={WorkflowPhotoStyle.containerButtons}>
    <CustomButton text={Strings.label_solved} onPress={verify} />
    <CustomButton type="primary-outline" text={Strings.label_receive_support} onPress={writeToSupport} />
  </View>
)

function Unpublished({
  popup,
  timer,
  isOver,
  publishOnSocial,
  verify,
}: Omit<Props, 'socialInfo'> & { timer: string; isOver: boolean }) {
  const isSecond = isSecondPublication(popup)
  return (
    <View style={looks.containerChoice}>
      {!isSecond && <Text style={[FontStyle.text_book_19, WorkflowPhotoStyle.timerStyle]}>{timer}</Text>}
      <Text style={grey}>{Strings.label_copy_description_without_editing}</Text>
      <View style={WorkflowPhotoStyle.containerButtons}>
        <CustomButton
          text={Strings.formatString(Strings.label_publish_on_social, networkOf(popup))}
          disabled={!isSecond && (isOver || !!popup.campaign.waitingTime)}
          onPress={publishOnSocial}
        />
        <CustomButton
          type="primary-outline"
          text={Strings.label_already_published}
          buttonStyle={WorkflowPhotoStyle.button}
          onPress={verify}
        />
      </View>
    </View>
  )
}

const answers = [
  { isYes: true, text: Strings.label_yes },
  { isYes: false, text: Strings.label_no },
]

/** The service hasn't found the entry's post. The user checks why, or publishes it now. */
export function WorkflowNotFoundContent({ popup, socialInfo, publishOnSocial, verify }: Props) {
  /** The user's answer; null until they choose one. */
  const [isPublished, setPublished] = useState<boolean | null>(null)
  const [openSection, setOpenSection] = useState<Section | null>(null)
  const { photo, campaign } = popup
  const network = networkOf(popup)
  if (photo.privacyError) {
    const title = network === FB ? Strings.label_check_privacy_facebook : Strings.label_error_privacy_instagram
    return (
      <WorkflowStep picture={notFound} title={Strings.formatString(title, network)} {...spread}>
        <PrivacyWarning network={network} username={socialInfo?.username} />
        <Published verify={verify} />
      </WorkflowStep>
    )
  }
  return (
    <Deadline
      to={campaign.isChallengeSocialScore ? campaign.publicationTimeEndAt : photo.endPublicationDate}
      closingHour={closingHourOf(campaign)}
      isClosed={!!campaign.waitingTime || isSecondPublication(popup)}
    >
      {(timer, isOver) => (
        <WorkflowStep picture={notFound} title={Strings.label_not_found} {...spread}>
          <Text style={grey}>{Strings.formatString(Strings.label_photo_already_published_question, network)}</Text>
          <View style={looks.containerChoices} accessibilityRole="radiogroup">
            {answers.map(({ isYes, text }) => (
              <TouchableOpacityDebounced
                key={text}
                accessibilityRole="radio"
                aria-checked={isPublished === isYes}
                style={[looks.choice, isPublished === isYes && looks.selectedChoice]}
                onPress={() => setPublished(isYes)}
              >
                <Text style={[FontStyle.text_book_16, { color: isPublished === isYes ? Colors.blue : Colors.gray4 }]}>
                  {text}
                </Text>
              </TouchableOpacityDebounced>
            ))}
          </View>
          {isPublished && (
            <View style={looks.containerChoice}>
              <HelpList
                network={network}
                socialInfo={socialInfo}
                openSection={openSection}
                onPress={(section) => setOpenSection(section === openSection ? null : section)}
              />
              <Published verify={verify} />
            </View>
          )}
          {isPublished === false && (
            <Unpublished
              popup={popup}
              timer={timer}
              isOver={isOver}
              publishOnSocial={publishOnSocial}
              verify={verify}
            />
          )}
        </WorkflowStep>
      )}
    </Deadline>
  )
}
