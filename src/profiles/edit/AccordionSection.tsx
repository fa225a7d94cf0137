import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { Badge } from '@/components/Badge'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { AccountSectionStyle as looks } from '@/theme/sheets/AccountSectionStyle'

interface Props {
  title: string
  helpText?: string
  isComplete: boolean
  /** Shows a "new" badge until the section is complete. */
  isNew?: boolean
  isOpen: boolean
  onPress: () => void
  children: ReactNode
}

/** A section of a form that unfolds below its title. */
export const AccordionSection = ({ title, helpText, isComplete, isNew, isOpen, onPress, children }: Props) => (
  <View style={looks.containerBorderBottom}>
    <TouchableOpacityDebounced style={styles.header} aria-expanded={isOpen} onPress={onPress}>
      <View style={styles.texts}>
        <View style={looks.containerFlexDirectionRow}>
          <Text style={[FontStyle.text_medium_14, styles.title]}>{title}</Text>
          {isComplete && (
            <Badge size="rounded" backgroundColor={Colors.green2} style={styles.badge}>
              <Icon name="check" size={scale(9)} color={Colors.white} />
            </Badge>
          )}
          {isNew && !isComplete && (
            <Badge size="small" backgroundColor={Colors.orange4} style={styles.badge}>
              <Text style={[FontStyle.text_regular_10, styles.news]}>{Strings.title_news.toUpperCase()}</Text>
            </Badge>
          )}
        </View>
        {!!helpText && <Text style={[FontStyle.text_regular_12, looks.containerTextHelp]}>{helpText}</Text>}
      </View>
      <Icon name="up" size={scale(18)} color={Colors.gray3} style={!isOpen && styles.down} />
    </TouchableOpacityDebounced>
    <View style={isOpen ? styles.content : styles.closed}>{children}</View>
  </View>
)

const styles = ScaledSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: '12@s', paddingVertical: '16@s' },
  texts: { flex: 1, gap: '4@s' },
  title: { flexShrink: 1 },
  badge: { alignSelf: 'center', marginLeft: '8@s' },
  news: { color: Colors.white },
  down: { transform: [{ rotate: '180deg' }] },
  content: { paddingBottom: '20@s' },
  closed: { display: 'none' },
})
