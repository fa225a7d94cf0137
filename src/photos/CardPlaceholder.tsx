import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { DashboardStyle as styles } from '@/theme/sheets/DashboardStyle'

/** Grey shapes in place of a photo's card. They pulse, unless the card comes in a moment: then they are lighter to draw. */
export function CardPlaceholder({ isStill }: { isStill?: boolean }) {
  const Box = isStill ? View : PlaceholderAnimated
  return (
    <>
      <View style={styles.containerPlaceholderHeader}>
        <View style={styles.containerPlaceholderUserInfo}>
          <Box style={styles.placeholderAvatar} />
          <View style={styles.placeholderHeader}>
            <Box style={styles.placeholderInfo} />
          </View>
        </View>
        <View style={styles.containerPlaceholderFollow}>
          <Box style={styles.placeholderFollow} />
        </View>
      </View>
      <View style={styles.placeholderDescription}>
        <Box style={styles.placeholderDescriptionText} />
      </View>
      <Box style={styles.placeholderImage} />
    </>
  )
}
