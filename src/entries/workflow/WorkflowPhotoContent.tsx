import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'

interface Props {
  /** Shown below the content. */
  buttons?: CustomButtonProps[]
  children?: ReactNode
}

export const WorkflowPhotoContent = ({ buttons, children }: Props) => (
  <View style={looks.fullSize}>
    {children}
    {!!buttons && (
      <View style={looks.containerFooter}>
        {buttons.map((button) => (
          <CustomButton key={button.text} {...button} />
        ))}
      </View>
    )}
  </View>
)
