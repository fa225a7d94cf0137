import { ScrollView, Text } from 'react-native'
import swipeUp from '@/assets/swipe-up.webp'
import { CustomButton } from '@/components/CustomButton'
import type { ActionSheetMenuOptions } from '@/components/overlays/ActionSheetMenu'
import type { ImageFullScreenOptions } from '@/components/overlays/ImageFullScreen'
import type { ModalCustomOptions } from '@/components/overlays/ModalCustom'
import type { ModalNoLongerDisplayOptions } from '@/components/overlays/ModalNoLongerDisplay'
import type { MultipleChoiceModalOptions } from '@/components/overlays/MultipleChoiceModal'
import type { TourOptions } from '@/components/overlays/Tour'
import { BaseUrl } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { type MessageOptions, showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import {
  animationHideImageZoom,
  openFavourites,
  openRemovedPhoto,
  openSavedDraft,
  openTopBanner,
  setImageZoom,
} from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { WindowWidth } from '@/theme/scale'
import { Section } from './Section'
import type { PageProps } from './Widgets'

const photo = `${BaseUrl}photos/boats.webp`
const long = 'The campaign has ended, and your photo is still waiting for its approval. '
const elementList = [
  { label: 'Spam', value: 1 },
  { label: 'Not about this campaign', value: 2 },
  { label: 'None of these', value: 3, unSelectAll: true },
]

function overlays(onEvent: PageProps['onEvent']): Record<string, Record<string, () => void>> {
  const answer = (value: unknown) => onEvent(`answer ${JSON.stringify(value)}`)
  const message = (options: MessageOptions) => () =>
    showMessage({
      onConfirm: ({ value }) => onEvent(`confirmed ${value}`),
      onCancel: () => onEvent('cancelled'),
      ...options,
    })
  const sheet = (options: ModalCustomOptions) => () =>
    Router.push('modalCustom', { title: 'Choose', elementList, onConfirmButton: answer, ...options })
  const both = { showConfirmButton: true, showCancelButton: true }
  const checkboxItems = [
    { text: 'Yes', value: 1 },
    { text: 'No', value: 2 },
    { text: 'Someone else’s', value: 3 },
  ]
  return {
    'message popup': {
      message: message({ title: 'Attention', message: 'A short notice.' }),
      question: message({ title: 'Attention', message: long, ...both }),
      success: message({ type: 'success', title: 'Done', message: 'It is published.', showConfirmButton: true }),
      picture: message({ title: 'Photo', message: long, image: photo, ...both }),
      'with reasons': message({
        title: 'Photo',
        message: 'Is it yours?',
        checkboxItems,
        valuesNotShowMore: [2],
        ...both,
      }),
      'long message': message({ title: 'Rules', message: long.repeat(30), ...both }),
      'popup over popup': message({
        title: 'First',
        message: 'Its button opens the next.',
        showConfirmButton: true,
        onConfirm: message({ title: 'Second', message: 'Over the same screen.', ...both }),
      }),
    },
    'other popups': {
      "don't show again": () =>
        Router.push('modalNoLongerDisplay', {
          title: 'Before you start',
          message: long,
          imageSource: swipeUp,
          checkBoxAction: (state) => onEvent(`ticked ${state}`),
          ...both,
        } satisfies ModalNoLongerDisplayOptions),
      tour: () =>
        Router.push('tour', {
          asyncStorageKey: 'notShowMatchTour',
          steps: [
            { title: 'Swipe up', text: 'to see the next photo', image: swipeUp },
            { title: 'Vote', text: long },
          ],
        } satisfies TourOptions),
    },
    sheets: {
      menu: () =>
        Router.push('actionsheetmenu', {
          blocks: [
            [
              { type: 2, name: 'Share', icon: 'share', callback: () => onEvent('share') },
              { type: 2, name: 'Report', iconColor: 'red', callback: () => onEvent('report') },
              { type: 2, name: 'Not now', disabled: true },
            ],
            [{ type: 1, name: 'Cancel' }],
          ],
        } satisfies ActionSheetMenuOptions),
      upgrades: () =>
        Router.push('actionsheetmenu', {
          blocks: [
            [
              {
                type: 0,
                name: 'One more photo',
                picture: photo,
                value: 20,
                percentage: 0.4,
                callback: () => onEvent('bought'),
              },
              { type: 0, name: 'A reserved place', picture: photo, value: 150, percentage: 0 },
            ],
          ],
        } satisfies ActionSheetMenuOptions),
      text: sheet({ template: 'TEXT_INPUT', title: 'Your name' }),
      city: sheet({ template: 'TEXT_INPUT', title: 'Your city', citySearch: true }),
      radio: sheet({ template: 'RADIO_INPUT', checkedRadio: 1 }),
      checkboxes: sheet({ template: 'CHECKBOX_INPUT' }),
      own: sheet({
        template: 'CUSTOM_TEMPLATE',
        height: 300,
        closeOnPressOutside: true,
        customContent: () => <Text>Own content</Text>,
      }),
      reasons: () =>
        Router.push('multipleChoiceModal', {
          template: 'multiple_report_comment',
          buttons: [{ text: 'Report', onPress: answer }],
        } satisfies MultipleChoiceModalOptions),
    },
    banners: {
      'removed photo': () => store.dispatch(openRemovedPhoto()),
      'saved draft': () => store.dispatch(openSavedDraft(Strings.label_saved_draft)),
      favourite: () => store.dispatch(openFavourites(Strings.label_added_to_favourites, true)),
      'no favourite': () => store.dispatch(openFavourites(Strings.label_removed_to_favourites, false)),
      notifications: () =>
        store.dispatch(
          openTopBanner(Strings.label_result_activated_post_notification, 'generic', 'unmute', Colors.black),
        ),
    },
    'whole screen': {
      photo: () => Router.push('imageFullScreen', { url: photo } satisfies ImageFullScreenOptions),
      'city search': () => Router.push('citySearch', { onSelected: answer }),
      'web page': () => openUrl(`${BaseUrl}support`, 'A page'),
      zoom: () => {
        const data = {
          width: WindowWidth,
          height: 200,
          source: photo,
          imageX: 0,
          imageY: 100,
          dx: 0,
          dy: 0,
          newScale: 1.5,
        }
        store.dispatch(setImageZoom(data))
        setTimeout(() => store.dispatch(animationHideImageZoom()), 1000)
      },
    },
  }
}

export const Overlays = ({ onEvent }: PageProps) => (
  <ScrollView>
    {Object.entries(overlays(onEvent)).map(([title, group]) => (
      <Section key={title} title={title} row>
        {Object.entries(group).map(([name, open]) => (
          <CustomButton key={name} type="outline-gray" text={name} onPress={open} />
        ))}
      </Section>
    ))}
  </ScrollView>
)
