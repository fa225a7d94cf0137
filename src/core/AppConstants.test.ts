import * as AppConstants from './AppConstants'

const { outerRef, refreshSceneAfterNotification, routeRefs, setFullHeight, setRefreshOnEnterScene, WindowWidth } =
  AppConstants

test('the photos of a match fit the lowest height that was measured', () => {
  setFullHeight(WindowWidth * 3)
  expect(AppConstants.matchImageHeight).toBeCloseTo((WindowWidth * 16) / 9 / 2)
  setFullHeight(WindowWidth)
  setFullHeight(WindowWidth * 2)
  expect(AppConstants.matchImageHeight).toBeCloseTo(WindowWidth / 2)
  expect(AppConstants.fullHeight).toBe(WindowWidth * 2)
})

test('a change of one notification category also refreshes the list of all, and only a wish does', () => {
  const { chat } = refreshSceneAfterNotification
  setRefreshOnEnterScene('chat', false, { category: 1 })
  expect(chat).toEqual({ 1: { value: false, data: { category: 1 } } })
  setRefreshOnEnterScene('chat', true, { category: 1 })
  expect(chat.All).toEqual({ value: true, data: { category: 'All' } })
})

test('a screen that is gone is no longer called, and the one below it is again', () => {
  const [below, above] = [{}, {}]
  const leaveBelow = outerRef('otherProfile-1', below)
  const leaveAbove = outerRef('otherProfile-1', above)
  expect(routeRefs['otherProfile-1']).toBe(above)
  leaveAbove()
  expect(routeRefs['otherProfile-1']).toBe(below)
  leaveBelow()
  expect(routeRefs['otherProfile-1']).toBeUndefined()
})
