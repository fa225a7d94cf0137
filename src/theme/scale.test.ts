type Scale = typeof import('./scale')

/** The module reads the window once, when it is loaded. */
const windowOf = (width: number, height: number): Scale => {
  const metrics = { width, height, scale: 3, fontScale: 1 }
  jest.resetModules()
  require('react-native').Dimensions.set({ window: metrics, screen: metrics })
  return require('./scale')
}

test.each([
  [360, 640],
  [640, 360],
])('sizes follow the sides of a window of %i × %i, however the phone is held', (width, height) => {
  const { ScaledSheet } = windowOf(width, height)
  const { sizes, kept } = ScaledSheet.create({
    sizes: {
      width: '10@s',
      height: '10@vs',
      padding: '10@ms',
      margin: '10@ms0.3',
      top: '-4@s',
      shadowOffset: { width: 0, height: '1.75@s' },
    },
    kept: { width: '1.125@s', height: '50%', shadowRadius: 2, color: '#000' },
  })
  expect(sizes.width).toBeCloseTo(10.2857, 4)
  expect(sizes.height).toBeCloseTo(9.4118, 4)
  expect(sizes.padding).toBeCloseTo(10.1429, 4)
  expect(sizes.margin).toBeCloseTo(10.0857, 4)
  expect(sizes.top).toBeCloseTo(-4.1143, 4)
  expect(sizes.shadowOffset?.height).toBeCloseTo(1.8, 4)
  expect(kept).toEqual({ width: '1.125@s', height: '50%', shadowRadius: 2, color: '#000' })
})
