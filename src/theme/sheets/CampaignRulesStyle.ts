import { PaddingFromTop } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

const centred = { alignItems: 'center', justifyContent: 'center' } as const
const round = { width: '18@s', height: '18@s', marginRight: '10@s', borderRadius: '9@s', ...centred } as const

export const CampaignRulesStyle = ScaledSheet.create({
  fullWidth: { width: '100%' },
  flexDirRow: { flexDirection: 'row' },
  marginBlock: { marginVertical: '10@s' },
  whiteText: { color: Colors.white },

  headerContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: PaddingFromTop,
    backgroundColor: Colors.gray7,
  },
  headerMainContainerBack: { flex: 0.3, alignItems: 'flex-start' },
  headerContainerTitle: { flex: 0.4, ...centred },
  headerMainContainerParticipate: { flex: 0.3, alignItems: 'flex-end' },
  headerText: { textAlign: 'center' },
  participationButtonStyle: {
    width: '100@s',
    height: '32@s',
    borderRadius: '16@s',
    ...centred,
    backgroundColor: Colors.blue,
  },

  storiesContainerStyle: { paddingVertical: '15@s', backgroundColor: Colors.gray7 },
  ruleCardStyle: { width: '75@s', height: '140@s', marginRight: '8@s', borderRadius: '6@s', overflow: 'hidden' },

  bodyContainerStyle: { padding: '16@s', backgroundColor: Colors.white },
  titleStyle: { marginBottom: '10@s' },
  ruleContainerStyle: { flexDirection: 'row', alignItems: 'center', paddingVertical: '8@s' },
  roundStyle: round,
  positiveRoundStyle: { ...round, backgroundColor: Colors.green2 },
  negativeRoundStyle: { ...round, backgroundColor: Colors.red3 },

  footerContainerStyle: { padding: '16@s', backgroundColor: Colors.gray7 },
  titleGeneralRules: { marginBottom: '5@s' },
  containerGeneralRules: { flexDirection: 'row', alignItems: 'center' },
  generalRulesContainerText: { flex: 1 },
  generalRulesContainerButton: { marginLeft: '12@s' },
  generalRulesGradientButton: {
    paddingVertical: '8@s',
    paddingHorizontal: '15@s',
    borderWidth: 1,
    borderColor: Colors.blue,
    borderRadius: '30@s',
  },
  generalRulesButtonText: { textAlign: 'center', color: Colors.blue },
})
