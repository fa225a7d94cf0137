import { memo } from 'react'
import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { StatSize } from '@/theme/sizes'

export const ProfileCampaignsDetailPlaceholder = memo(() => (
  <View>
    <PlaceholderAnimated style={styles.header} />
    {[1, 2, 3, 4, 5].map((place) => (
      <View key={place} style={styles.row}>
        <View style={styles.pictureSide}>
          <PlaceholderAnimated style={styles.picture} />
        </View>
        <View style={styles.textSide}>
          <PlaceholderAnimated style={styles.text} />
        </View>
      </View>
    ))}
  </View>
))

const box = { backgroundColor: Colors.gray6, borderRadius: '5@s' } as const

const styles = ScaledSheet.create({
  header: { ...box, width: '100%', height: '50@s' },
  row: { flexDirection: 'row', height: StatSize },
  pictureSide: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { ...box, width: '80%', height: '80%' },
  textSide: { flex: 2, justifyContent: 'center' },
  text: { ...box, width: '95%', height: '40%' },
})
