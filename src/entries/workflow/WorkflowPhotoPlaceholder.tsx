import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { WorkflowPhotoPlaceholderStyle as looks } from '@/theme/sheets/WorkflowPhotoPlaceholderStyle'

export const WorkflowPhotoPlaceholder = () => (
  <View style={looks.mainContainer}>
    <PlaceholderAnimated style={looks.imagePlaceholder} />
    <PlaceholderAnimated style={looks.textPlaceholder} />
    <PlaceholderAnimated style={looks.bodyPlaceholder} />
  </View>
)
