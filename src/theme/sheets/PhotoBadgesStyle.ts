import { Colors } from '../Colors'
import { ScaledSheet, scale, WindowWidth } from '../scale'

/** The badges that a photo has won, over its corner. */
export const PhotoBadgesStyle = ScaledSheet.create({
  badgesContainer: { position: 'absolute', top: '5@s', right: '5@s', zIndex: 10, flexDirection: 'row', gap: '5@s' },
  badges: { flexDirection: 'row', gap: '5@s' },
  icon2x: { width: '34@s', height: '17@s' },
  badgesInfoContainer: {
    position: 'absolute',
    right: 0,
    flexDirection: 'row',
    maxWidth: WindowWidth - scale(10),
    paddingVertical: '7@s',
    paddingRight: '10@s',
    borderRadius: '7@s',
    backgroundColor: Colors.white,
  },
  innerBadgeInfo: { flexShrink: 1, marginLeft: '10@s' },
})
