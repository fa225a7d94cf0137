import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

const row = { flexDirection: 'row', alignItems: 'center' } as const

export const WorkflowNotFoundContentStyle = ScaledSheet.create({
  containerContent: { paddingHorizontal: 0 },
  titleStyle: { marginHorizontal: '30@s' },
  textGray: { marginHorizontal: '30@s', textAlign: 'center', color: Colors.gray2 },

  containerChoices: { ...row, justifyContent: 'center', marginTop: '30@s' },
  choice: { paddingVertical: '7@s', paddingHorizontal: '20@s', borderRadius: '30@s' },
  selectedChoice: { backgroundColor: Colors.gray7 },
  containerChoice: { alignItems: 'center', marginTop: '35@s' },

  containerAccordions: { width: WindowWidth },
  containerAccordionTitle: { ...row, paddingVertical: '7@s', paddingHorizontal: '10@s' },
  containerExclamationIcon: { flex: 1, alignItems: 'center' },
  innerAccordionTitle: { flex: 11 },
  containerArrowIcon: { flex: 2, alignItems: 'center' },
  containerAccordionContent: {
    minHeight: '70@s',
    justifyContent: 'center',
    paddingVertical: '5@s',
    paddingLeft: '34@s',
    paddingRight: '16@s',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.gray6,
    backgroundColor: Colors.gray8,
  },
  containerSocialInfo: { ...row, gap: '8@s', marginTop: '5@s' },
  containerPrivacyInfo: { ...row, width: '100%', marginTop: '15@s', paddingHorizontal: '10@s' },
  innerPrivacyInfo: { flex: 11, gap: '5@s' },
})
