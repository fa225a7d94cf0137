import { Figtree_300Light } from '@expo-google-fonts/figtree/300Light'
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular'
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium'
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold'
import { fonts } from '@/platform/fonts'

/** Begins before the first view is drawn. A phone doesn't redraw texts, so there the first text waits for it. */
export const fontsLoaded = fonts
  .load({
    icomoon: require('@/assets/icons/icomoon.ttf'),
    'Geomanist-Book': Figtree_400Regular,
    'Geomanist-Medium': Figtree_500Medium,
    Geomanist: Figtree_400Regular,
    'Geomanist-Bold': Figtree_700Bold,
    'Geomanist-Light': Figtree_300Light,
  })
  .catch(() => {}) // the system's typeface stays
