import { ImagePH } from '@/components/ImagePH'
import { UserLevelImage } from '@/components/UserLevelImage'
import { APPROVED_PHOTO } from '@/core/AppConstants'
import { Router } from '@/navigation/Router'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { ChatStyle } from '@/theme/sheets/ChatStyle'
import { openCampaign, openEntry, toUser } from '../destinations'
import type { ChatMessage } from '../records'
import { TextWithNames } from '../TextWithNames'
import { MessageRow } from './MessageRow'

const Picture = ({ uri }: { uri?: string }) => <ImagePH source={{ uri }} style={ChatStyle.messagePicture} />

function open({ id_photo, id_campaign, from = {}, extra_data }: ChatMessage) {
  const popup = Array.isArray(extra_data) ? undefined : extra_data?.data?.popup
  if (popup?.type === APPROVED_PHOTO || popup?.photo)
    openEntry({ photo: { id: id_photo }, campaign: { id: from.id } }, popup.type === APPROVED_PHOTO)
  else if (!from.show_link_detail_campaign) Router.push('campaignsList')
  else openCampaign(id_campaign)
}

/** News about a campaign, or about one of the user's entries in it. */
export function CampaignMessage(item: ChatMessage) {
  const { message, date, from = {} } = item
  const { title, picture, is_quelvor, user_name, user, photo } = from
  const start = title ? message.indexOf(title) : -1
  // If one of the app's own accounts has created the campaign, the text starts with its name.
  const creator = is_quelvor && user_name ? message.slice(0, Math.max(0, start)).indexOf(user_name) : -1
  const names = [
    ...(creator < 0 ? [] : [{ name: user_name, isQuelvor: true, style: FontStyle.text_regular_13 }]),
    { name: title },
  ]
  return (
    <MessageRow
      picture={
        user ? <UserLevelImage uri={user.picture} level={user.level} size={scale(41)} /> : <Picture uri={picture} />
      }
      onPressPicture={toUser(user?.id)}
      date={date}
      end={user ? <Picture uri={picture} /> : photo?.thumbnail && <Picture uri={photo.thumbnail} />}
      onPress={() => open(item)}
    >
      <TextWithNames text={message.slice(Math.max(0, creator))} names={names} />
    </MessageRow>
  )
}
