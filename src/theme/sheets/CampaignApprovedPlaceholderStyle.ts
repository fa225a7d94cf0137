import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

const box = { backgroundColor: Colors.white_o3 }

export const CampaignApprovedPlaceholderStyle = ScaledSheet.create({
  textTitlePlaceholder: { ...box, width: '50%', height: '25@s', marginBottom: '20@s' },
  imagePlaceholder: { ...box, width: '120@s', height: '80@s', marginBottom: '20@s', borderRadius: '5@s' },
  textDescPlaceholder: { ...box, width: '65%', height: '40@s', marginBottom: '30@s' },
  cardPlaceholder: { ...box, width: '94%', height: '200@s', marginBottom: '10@s', borderRadius: '10@s' },
})
