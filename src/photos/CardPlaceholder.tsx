import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { DashboardStyle as styles } from '@/theme/sheets/DashboardStyle'

/** Pulsing grey shapes, shown while a photo card loads. */
export function CardPlaceholder() {
  return (
    <>
      <View style={styles.containerPlaceholderHeader}>
        <View style={styles.containerPlaceholderUserInfo}>
          <PlaceholderAnimated style={styles.placeholderAvatar} />
          <View style={styles.placeholderHeader}>
            <PlaceholderAnimated style={styles.placeholderInfo} />
          </View>
        </View>
        <View style={styles.containerPlaceholderFollow}>
          <PlaceholderAnimated style={styles.placeholderFollow} />
        </View>
      </View>
      <View style={styles.placeholderDescription}>
        <PlaceholderAnimated style={styles.placeholderDescriptionText} />
      </View>
      <PlaceholderAnimated style={styles.placeholderImage} />
    </>
  )
}
