import { Text } from 'react-native'
import time from '@/assets/server_time.webp'
import { Strings } from '@/core/Strings'
import { FontStyle } from '@/theme/FontStyle'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { WorkflowStep } from './WorkflowStep'

/** The service looks for the entry's post on its network. */
export const WorkflowSearchingContent = () => (
  <WorkflowStep picture={time} title={Strings.label_photo_verification}>
    <Text style={[FontStyle.text_book_13_ls02, looks.textGray]}>{Strings.label_searching_photo}</Text>
  </WorkflowStep>
)
