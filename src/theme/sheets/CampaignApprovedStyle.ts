import { PaddingFromTop } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, WindowHeight } from '../scale'

const centred = { alignItems: 'center', justifyContent: 'center' } as const
const box = {
  ...centred,
  height: '80@s',
  borderRadius: '15@s',
  overflow: 'hidden',
  backgroundColor: Colors.white_o5,
} as const
const share = { height: '100%', justifyContent: 'center' } as const

export const CampaignApprovedStyle = ScaledSheet.create({
  panel: { alignItems: 'center', minHeight: WindowHeight + PaddingFromTop, paddingVertical: '60@s' },
  textWhite: { textAlign: 'center', color: Colors.white },
  textSecondary: { textAlign: 'center', color: Colors.white_o2 },
  row: { flexDirection: 'row', ...centred, gap: '5@s' },

  header: { alignItems: 'center', marginBottom: '20@s', paddingHorizontal: '30@s' },
  picture: {
    height: '80@s',
    marginVertical: '18@s',
    borderWidth: 0.5,
    borderRadius: '5@s',
    borderColor: Colors.white,
  },
  profile: {
    marginTop: '30@s',
    paddingVertical: '17@s',
    paddingHorizontal: '35@s',
    borderRadius: '30@s',
    backgroundColor: Colors.white,
  },
  profileText: { color: Colors.blue },

  card: {
    alignItems: 'center',
    width: '94%',
    marginVertical: '5@s',
    padding: '20@s',
    borderRadius: '10@s',
    backgroundColor: Colors.white_o6,
  },
  containerBlockResult: { flexDirection: 'row', gap: '10@s', marginTop: '15@s' },
  containerFirstBlockResult: { marginTop: '20@s' },
  containerVariation: { ...box, flexDirection: 'row', gap: '5@s', width: '170@s' },
  containerNewValue: { ...box, width: '80@s' },
  containerStars: { ...box, width: '125@s', paddingHorizontal: '5@s' },
  containerNewLevel: { ...box, flexDirection: 'row', width: '260@s' },
  shortSideNextLevel: {
    ...share,
    alignItems: 'center',
    width: '100@s',
    borderRightWidth: 0.5,
    borderColor: Colors.white_o3,
  },
  longSideNextLevel: { ...share, flex: 1, paddingHorizontal: '10@s' },
  longSideLevel: { ...share, flex: 70, paddingLeft: '23@s' },
  shortSideLevel: { ...share, alignItems: 'center', flex: 30 },
  leftPaddingLevel: { paddingLeft: '23@s' },
  leftAligned: { textAlign: 'left' },
})
