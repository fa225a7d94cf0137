import { Animated } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { ShadowHeader } from '@/components/ShadowHeader'
import { Column, ContainerRow } from '@/components/typography'
import { Strings } from '@/core/Strings'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { baseNavbarHeight, PaddingFromTop } from '@/theme/sizes'

interface Props {
  title: string
  /** 0: white icons on the picture below; 1: black icons on a white bar. */
  opacity: Animated.Value
  hasShadow: boolean
  onCreate?: () => void
  onWizard?: () => void
  onSearch: () => void
}

const GAP = scale(5)
const scrim = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.26)', 'rgba(0, 0, 0, 0.5)']

const between = (opacity: Animated.Value, from: string, to: string) =>
  opacity.interpolate({ inputRange: [0, 1], outputRange: [from, to] })

/** The explore tab's bar, above its content. */
export function FeedBar({ title, opacity, hasShadow, onCreate, onWizard, onSearch }: Props) {
  const color = between(opacity, Colors.white, Colors.black)
  return (
    <>
      <Gradient
        colors={scrim}
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0.6 }}
        pointerEvents="box-none"
        style={styles.scrim}
      >
        <Animated.View style={[styles.bar, { backgroundColor: between(opacity, Colors.transparent, Colors.white) }]}>
          <ContainerRow deletePadding>
            <Column length={1} first style={styles.left}>
              {onCreate && (
                <GlyphButton
                  name="cards"
                  hitSlop={GAP}
                  label={Strings.title_campaign_creation}
                  color={color}
                  onPress={onCreate}
                />
              )}
              {onWizard && (
                <GlyphButton
                  name="picture-line"
                  hitSlop={GAP}
                  label={Strings.label_wizard}
                  color={color}
                  onPress={onWizard}
                />
              )}
            </Column>
            <Column length={4} style={styles.middle}>
              <Animated.Text accessibilityRole="header" style={[FontStyle.text_medium_19, { color }]}>
                {title}
              </Animated.Text>
            </Column>
            <Column length={1} last style={styles.right}>
              <GlyphButton name="magnify" color={color} onPress={onSearch} />
            </Column>
          </ContainerRow>
        </Animated.View>
      </Gradient>
      <ShadowHeader style={[styles.shadow, { opacity: hasShadow ? 1 : 0 }]} />
    </>
  )
}

const styles = ScaledSheet.create({
  scrim: { position: 'absolute', top: 0, left: 0, right: 0, height: PaddingFromTop + scale(50), zIndex: 10 },
  bar: { height: baseNavbarHeight, justifyContent: 'flex-end', padding: 16 },
  left: { flexDirection: 'row', alignItems: 'flex-end', gap: GAP },
  middle: { alignItems: 'center', justifyContent: 'flex-end' },
  right: { alignItems: 'flex-end', justifyContent: 'flex-end' },
  shadow: { zIndex: 10 },
})
