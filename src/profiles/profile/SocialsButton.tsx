/*
 * Shows the icons of a user's linked social accounts as a single button, which opens a modal sheet
 * with one row for each account. Accounts without a link are left out of both, and if none is left
 * there is no button at all. The button hands its accounts and the name to the sheet through the
 * router, and a row then opens its link.
 */
import { Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { UserProfileStyle as looks } from '@/theme/sheets/UserProfileStyle'
import type { SocialLinkRecord } from '../records'

interface Props {
  socials: SocialLinkRecord[]
  /** The name of the accounts' owner; absent for the user's own accounts. */
  name?: string
}

type Linked = SocialLinkRecord & { link: string }

/**
 * A type guard, so that after filtering `link` is known to be a string. An empty link counts as
 * missing, just like null or undefined.
 */
const isLinked = (social: SocialLinkRecord): social is Linked => !!social.link

/**
 * Filters the accounts itself, because it receives the full list. The link is also the React key
 * of a row, so two accounts must not share one.
 */
const Sheet = ({ socials, name }: Props) => (
  <View style={looks.socialMenuContainer}>
    <View style={looks.socialMenuSpacer} />
    <Text accessibilityRole="header" style={[FontStyle.text_medium_14, looks.socialMenuTitle]}>
      {name === undefined
        ? Strings.label_social_profiles_own_menu_title
        : Strings.formatString(Strings.label_social_profiles_menu_title, name)}
    </Text>
    {socials.filter(isLinked).map(({ type, link, icon, username }) => (
      <TouchableOpacityDebounced
        key={link}
        accessibilityRole="link"
        style={looks.socialMenuListItem}
        onPress={() => openUrl(link, type, true)}
      >
        <ImagePH source={{ uri: icon }} style={looks.socialMenuListItemIcon} />
        <Text numberOfLines={1} style={[FontStyle.text_book_14, looks.socialMenuListItemLabel]}>
          {username}
        </Text>
      </TouchableOpacityDebounced>
    ))}
  </View>
)

/** Opens a list of links to a user's accounts on social networks. */
export function SocialsButton({ socials, name }: Props) {
  const linked = socials.filter(isLinked)
  // Without this, a profile with no linked accounts would get an empty button that can still be
  // pressed.
  if (!linked.length) return null
  const open = () =>
    Router.push('modalCustom', {
      template: 'CUSTOM_TEMPLATE',
      noHeader: true,
      displayButton: false,
      closeOnPressOutside: true,
      isEdgeToEdge: true,
      height: scale(92 + 55 * socials.length),
      mainContainerStyle: { backgroundColor: Colors.totalBlack_o1 },
      // Captures the accounts and the name of the render in which the button was pressed. An open
      // sheet keeps showing these.
      customContent: () => <Sheet socials={socials} name={name} />,
    })
  // The icons carry no text, so a screen reader gets the types of the accounts, joined as in "a,
  // b". A single icon is both first and last, so it gets the style of the last one too.
  return (
    <TouchableOpacityDebounced
      accessibilityLabel={linked.map(({ type }) => type).join(', ')}
      style={[looks.socialsButton, linked.length === 1 && looks.socialsButtonOne]}
      onPress={open}
    >
      {linked.map(({ link, icon }, index) => (
        <ImagePH
          key={link}
          source={{ uri: icon }}
          style={[looks.socialsButtonIcon, index === linked.length - 1 && looks.socialsButtonIconLast]}
        />
      ))}
    </TouchableOpacityDebounced>
  )
}
