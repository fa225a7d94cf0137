import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { ModalAuthenticationStyle } from '@/theme/sheets/ModalAuthenticationStyle'

interface Props {
  question: string
  answer: string
  onPress: () => void
  children?: ReactNode
}

/** Switches to the other card of the sign-in sheet. */
export const SheetFooter = ({ question, answer, onPress, children }: Props) => (
  <View style={ModalAuthenticationStyle.footerContainer}>
    <Text style={[FontStyle.text_book_13, ModalAuthenticationStyle.footerText]}>{question}</Text>
    <View style={styles.answer}>
      <CustomButton
        type="outline-blue"
        text={answer}
        buttonStyle={ModalAuthenticationStyle.footerButton}
        onPress={onPress}
      />
    </View>
    {children}
  </View>
)

const styles = ScaledSheet.create({ answer: { marginTop: '10@s' } })
