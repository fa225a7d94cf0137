import { View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { CommonStyle } from '@/theme/CommonStyle'
import { ScaledSheet } from '@/theme/scale'
import type { UserProfileRecord } from '../records'

/** Opens the settings menu. A red dot shows that one of its sections has news. */
export const MenuButton = ({ sectionNotifications }: Pick<UserProfileRecord, 'sectionNotifications'>) => (
  <View>
    <GlyphButton
      name="menu"
      label={Strings.label_settings}
      onPress={() => Router.push('menu', { sectionNotifications })}
    />
    {Object.values(sectionNotifications).includes(true) && <View style={[CommonStyle.redCircle, styles.news]} />}
  </View>
)

const styles = ScaledSheet.create({
  news: { position: 'absolute', top: 0, right: '-3@s', margin: 0, pointerEvents: 'none' },
})
