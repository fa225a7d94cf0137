import { useEffect, useRef } from 'react'
import { CustomTextInput, type CustomTextInputHandle } from '@/components/CustomTextInput'
import { SceneHeader } from '@/components/SceneHeader'
import { useTimeouts } from '@/core/useTimeouts'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CustomNavbarStyle } from '@/theme/sheets/CustomNavbarStyle'

interface Props {
  placeholder?: string
  text: string
  loading: boolean
  onChangeText: (text: string) => void
  onBack: () => void
}

/** The search field and the back button of a search screen. The keyboard opens by itself. */
export function SearchHeader({ placeholder, text, loading, onChangeText, onBack }: Props) {
  const field = useRef<CustomTextInputHandle>(null)
  const after = useTimeouts()
  useEffect(() => {
    after(() => field.current?.handleFocus(), 100) // the scene is still sliding in
  }, [after])
  return (
    <SceneHeader onBack={onBack} style={CustomNavbarStyle.borderBottom}>
      <CustomTextInput
        ref={field}
        placeholder={placeholder}
        hasClearButton
        loading={loading}
        onChangeText={onChangeText}
        style={styles.field}
        inputStyle={[FontStyle.text_regular_14_lh20, styles.input]}
      >
        {text}
      </CustomTextInput>
    </SceneHeader>
  )
}

const styles = ScaledSheet.create({
  // The two margins align the field with its clear button, and both with the middle of the bar.
  field: { flex: 1, marginTop: '-22.5@s' },
  input: { height: '25@s', marginTop: '22.5@s', paddingHorizontal: '10@s', borderWidth: 0 },
})
