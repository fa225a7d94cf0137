import { memo } from 'react'
import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { glyphByName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SocialScoreEntryRecord } from '../records'
import { openNetworkScore } from './openNetworkScore'
import { ProgressCircle } from './ProgressCircle'

interface Props {
  entry: SocialScoreEntryRecord
  userId: number
  ownProfile: boolean
}

/** The score on one network; grey if it isn't linked. */
export const SocialScoreBadge = memo(({ entry, userId, ownProfile }: Props) => {
  const { socialName, isLinked, value, colors, progress, source, socialIconName } = entry
  const badge = (
    <>
      {isLinked ? (
        <View style={styles.disc}>
          <ProgressCircle
            size={scale(44)}
            strokeWidth={scale(4)}
            colors={colors}
            progress={progress}
            start={0}
            end={2}
            style={styles.ring}
          />
          <Text style={FontStyle.text_medium_14}>{value}</Text>
        </View>
      ) : (
        <View style={[styles.disc, styles.grey]}>
          {source ? (
            <RemoteImage source={{ uri: source }} resizeMode="contain" style={styles.picture} />
          ) : (
            <Icon name={glyphByName(socialIconName)} size={scale(20)} color={Colors.white} />
          )}
        </View>
      )}
      <Text style={[FontStyle.text_book_11, styles.name, { color: isLinked ? Colors.gray11 : Colors.gray3 }]}>
        {socialName.toUpperCase()}
      </Text>
    </>
  )
  if (!ownProfile) return <View style={styles.badge}>{badge}</View>
  return (
    <TouchableOpacityDebounced
      activeOpacity={0.2}
      accessibilityLabel={
        isLinked ? `${socialName} ${value}` : Strings.formatString(Strings.label_connect_social, socialName)
      }
      style={styles.badge}
      onPress={() => (isLinked ? openNetworkScore(userId, entry) : Router.push('accountSection'))}
    >
      {badge}
    </TouchableOpacityDebounced>
  )
})

const styles = ScaledSheet.create({
  badge: { alignItems: 'center' },
  disc: { width: '44@s', height: '44@s', borderRadius: '22@s', alignItems: 'center', justifyContent: 'center' },
  grey: { backgroundColor: Colors.gray6 },
  ring: { position: 'absolute', top: 0, left: 0 },
  picture: { width: '20@s', height: '20@s' },
  name: { marginTop: '8@s' },
})
