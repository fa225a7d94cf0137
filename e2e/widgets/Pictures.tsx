import { ScrollView, View } from 'react-native'
import swipeUp from '@/assets/swipe-up.webp'
import { ImagePH } from '@/components/ImagePH'
import { ImageRounded } from '@/components/ImageRounded'
import { Placeholder } from '@/components/Placeholder'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { ShadowHeader } from '@/components/ShadowHeader'
import { ShadowOnTopView } from '@/components/ShadowOnTopView'
import { UserLevelImage } from '@/components/UserLevelImage'
import { BaseUrl } from '@/core/AppConstants'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import { Section } from './Section'
import type { PageProps } from './Widgets'

const photo = `${BaseUrl}photos/boats.webp`

export const Pictures = ({ onEvent }: PageProps) => (
  <ScrollView>
    <Section title="remote, without address, round" row>
      <ImagePH source={{ uri: photo }} style={styles.photo} onLoadEnd={() => onEvent('loaded')} />
      <ImagePH source={{ uri: 'undefined' }} style={styles.photo} />
      <ImageRounded uri={photo} size={scale(60)} />
    </Section>
    <Section title="levels" row>
      {[0, 1, 2, 3, 4].map((level) => (
        <UserLevelImage key={level} uri={photo} size={scale(35)} level={level} />
      ))}
    </Section>
    <Section title="without rim, without badge, in a card, on a profile" row>
      <UserLevelImage uri={photo} size={scale(35)} level={0} noBorder />
      <UserLevelImage uri={photo} size={scale(35)} level={3} noImage borderColor={Colors.blue} />
      <UserLevelImage uri={photo} size={scale(25)} level={2} sizeCard />
      <UserLevelImage uri={photo} size={scale(80)} level={3} sizeLevel={scale(40)} />
    </Section>
    <Section title="skeleton, spinner" row>
      <PlaceholderAnimated style={styles.skeleton} />
      <Spinner />
      <Spinner size="small" color={Colors.gray3} />
    </Section>
    <Section title="nothing here">
      <View style={styles.empty}>
        <Placeholder text="No results found" />
      </View>
      <View style={styles.empty}>
        <Placeholder
          text="This post has been deleted by its author, and so have the comments"
          imageSource={swipeUp}
          hasButton
          buttonText="Reload"
          buttonCallback={() => onEvent('reload')}
        />
      </View>
    </Section>
    <Section title="shadows">
      <View style={styles.shadows}>
        <ShadowHeader style={styles.under} />
        <ShadowOnTopView />
      </View>
    </Section>
  </ScrollView>
)

const styles = ScaledSheet.create({
  photo: { width: '90@s', height: '60@s' },
  skeleton: { width: '150@s', height: '20@s', borderRadius: '10@s', backgroundColor: Colors.gray6 },
  empty: { height: '180@s', marginBottom: '10@s' },
  shadows: { height: '30@s', marginTop: '5@s', backgroundColor: Colors.white },
  under: { top: 'auto', bottom: 0 },
})
