import { Colors } from './Colors'
import { shadeColor } from './shadeColor'

test.each([
  ['#000000', 0.5, '#808080'],
  ['#ffffff', -1, '#000000'],
  ['rgb(255,0,0)', -0.5, 'rgb(128,0,0)'],
  [Colors.blue, 0, 'rgb(0,127,255)'],
])('%s shaded by %f is %s', (color, fraction, shaded) => expect(shadeColor(color, fraction)).toBe(shaded))
