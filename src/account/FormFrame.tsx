import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { RegistrationStyle } from './RegistrationStyle'

interface Props {
  /** Shown directly below the form. The form scrolls if both don't fit. */
  footer: ReactNode
  children?: ReactNode
}

/** The layout of the account pages: a form with its button below. */
export const FormFrame = ({ footer, children }: Props) => (
  <View style={RegistrationStyle.contentContainerStyle}>
    <ScrollView
      style={RegistrationStyle.containerStyle}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      {children}
    </ScrollView>
    <View style={[RegistrationStyle.footerStyle, styles.footer]}>{footer}</View>
    <View style={styles.below} />
  </View>
)

const styles = StyleSheet.create({
  content: { paddingBottom: 30 },
  footer: { marginBottom: 0 },
  // Shrinks first: when the keyboard of a small phone is open, the fields need the room.
  below: { height: RegistrationStyle.footerStyle.marginBottom, minHeight: 10, flexShrink: 1000 },
})
