import swipeUp from '@/assets/swipe-up.webp'
import vote from '@/assets/Vote.webp'
import { ActualVideoRef } from '@/core/AppConstants'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { UserDataStorage } from '@/session/UserDataStorage'

/** Shows a signed-in user once how the second generation of challenges works. */
export function checkAndOpenChallenge2Tour() {
  if (UserDataStorage.getData()?.notShowChallenge2Tour || !isLoggedIn()) return
  const gallery = Router.currentOpening
  // The gallery comes to rest first.
  setTimeout(() => {
    if (Router.currentOpening !== gallery) return // the next one will show it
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
