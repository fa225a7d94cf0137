import type { ReactNode } from 'react'
import { Text } from 'react-native'
import type { RuleRecord } from '@/campaigns/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { PhotoRecord } from '../records'

/** The props of each page for a reason's details. */
export interface DetailsProps {
  photo: PhotoRecord
  rules: RuleRecord[]
  /** Called with the details to send, or with null while something is missing. */
  onChange: (details: string | number | null) => void
  onSubmit: () => void
}

/** A page for a reason's details, with its title. */
export const ReportPhotoBody = ({ title, children }: { title: string; children?: ReactNode }) => (
  <>
    <Text style={[FontStyle.text_medium_16, styles.title]}>{title}</Text>
    {children}
  </>
)

const styles = ScaledSheet.create({
  title: { marginVertical: '20@s', textAlign: 'center', color: Colors.gray1 },
})
