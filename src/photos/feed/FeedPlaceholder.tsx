import { Fragment } from 'react'
import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { DashboardStyle as styles } from '@/theme/sheets/DashboardStyle'
import { FeedSeparator } from '../FeedSeparator'

/** Cards to come. */
export const FeedPlaceholder = () =>
  [0, 1, 2].map((place) => (
    <Fragment key={place}>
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
      <FeedSeparator />
    </Fragment>
  ))
