import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const TabFilterStyle = ScaledSheet.create({
  mainContainer: { flex: 1, backgroundColor: Colors.white },
  // As wide as its content, so that the red dot is just right of the title.
  container: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
  icon: { marginRight: '3@s' },
  image: { width: '15@s', height: '15@s', marginRight: '5@s' },
  containerTitle: { alignItems: 'center' },
  title: { textAlign: 'center' },
  line: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '1@s' },
  redCircleStyle: {
    position: 'absolute',
    top: '10@s',
    right: '-10@s',
    width: '5@s',
    height: '5@s',
    borderRadius: '2.5@s',
    backgroundColor: Colors.red,
  },
})
