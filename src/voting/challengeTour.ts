import swipeUp from '@/assets/swipe-up.webp'
import vote from '@/assets/Vote.webp'
import { ActualVideoRef } from '@/core/AppConstants'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { UserDataStorage } from '@/session/UserDataStorage'

/** Explains version 2 of the challenges to a signed-in user, once. */
export function checkAndOpenChallenge2Tour() {
  if (UserDataStorage.getData()?.notShowChallenge2Tour || !isLoggedIn()) return
  const gallery = Router.currentOpening
  // Waits until the gallery has opened.
  setTimeout(() => {
    if (Router.currentOpening !== gallery) return // the next gallery will show it
    ActualVideoRef?.simplePlay(false)
    Router.push('tour', {
      asyncStorageKey: 'notShowChallenge2Tour',
      steps: [
        { title: Strings.title_challenge2_tour_1, text: Strings.text_challenge2_tour_1, image: swipeUp },
        { title: Strings.title_challenge2_tour_2, text: Strings.text_challenge2_tour_2, image: vote },
      ],
    })
  }, 600)
}
