import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableHighlightDebounced } from '@/components/TouchableHighlightDebounced'
import { Strings } from '@/core/Strings'
import type { Network } from '@/entries/sharing'
import type { SocialAccountInfo } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { WorkflowNotFoundContentStyle as looks } from '@/theme/sheets/WorkflowNotFoundContentStyle'

export type Section = 'profile' | 'caption'

interface Props {
  network: Network
  /** The user's account on the network. */
  socialInfo: SocialAccountInfo | null
  openSection: Section | null
  onPress: (section: Section) => void
}

export const Warning = () => (
  <View style={looks.containerExclamationIcon}>
    <Icon name="exclamation-point" size={scale(20)} color={Colors.red} />
  </View>
)

function HelpSection({
  title,
  isOpen,
  ...props
}: {
  title: string
  isOpen: boolean
  onPress(): void
  children: ReactNode
}) {
  const arrow = { transform: [{ rotate: isOpen ? '0deg' : '180deg' }] }
  return (
    <>
      <TouchableHighlightDebounced underlayColor={Colors.white} aria-expanded={isOpen} onPress={props.onPress}>
        <View style={looks.containerAccordionTitle}>
          <Warning />
          <Text style={[FontStyle.text_book_13_ls02, looks.innerAccordionTitle]}>{title}</Text>
          <View style={looks.containerArrowIcon}>
            <Icon name="up" size={scale(17)} color={Colors.gray3} style={arrow} />
          </View>
        </View>
      </TouchableHighlightDebounced>
      {isOpen && <View style={looks.containerAccordionContent}>{props.children}</View>}
    </>
  )
}

/** The most common reasons why a post isn't found. Each one unfolds to show advice. */
export const HelpList = ({ network, socialInfo, openSection, onPress }: Props) => (
  <View style={looks.containerAccordions}>
    <HelpSection
      title={Strings.formatString(Strings.label_check_social_profile, network)}
      isOpen={openSection === 'profile'}
      onPress={() => onPress('profile')}
    >
      {!!socialInfo && (
        <>
          <Text style={FontStyle.text_book_12}>{Strings.label_current_publication_profile}</Text>
          <View style={looks.containerSocialInfo}>
            <ImageRounded uri={socialInfo.avatar} size={scale(24)} />
            <Text style={FontStyle.text_book_12}>{socialInfo.username}</Text>
          </View>
        </>
      )}
    </HelpSection>
    <HelpSection
      title={Strings.formatString(Strings.label_check_photo_description, network)}
      isOpen={openSection === 'caption'}
      onPress={() => onPress('caption')}
    >
      <Text style={FontStyle.text_book_12}>
        {Strings.formatString(Strings.label_click_to_copy_text, network)}{' '}
        <Icon name="copy" size={scale(13)} color={Colors.black} />
      </Text>
    </HelpSection>
  </View>
)
