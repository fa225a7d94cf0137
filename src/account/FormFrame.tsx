import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { RegistrationStyle } from './RegistrationStyle'

interface Props {
  /** Right under the form, which scrolls when both don't fit. */
  footer: ReactNode
  children?: ReactNode
}

/** A form and its button, as the account pages lay them out. */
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
  // Over the keyboard of a small phone the fields need this room more.
  below: { height: RegistrationStyle.footerStyle.marginBottom, minHeight: 10, flexShrink: 1000 },
})
