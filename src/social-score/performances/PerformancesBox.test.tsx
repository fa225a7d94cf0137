import { act, render, screen } from '@testing-library/react-native'
import { NativeModules } from 'react-native'
import { PerformancesBox } from './PerformancesBox'

// A cached picture: it has loaded before the effects of the components around it run.
jest.mock('expo-image', () => {
  const { useLayoutEffect, useRef } = require('react') as typeof import('react')
  return {
    Image({ onLoadEnd }: { onLoadEnd?: () => void }) {
      const hasLoaded = useRef(false)
      useLayoutEffect(() => {
        if (!hasLoaded.current) onLoadEnd?.()
        hasLoaded.current = true
      })
      return null
    },
  }
})

type End = (result: { finished: boolean; value: number }) => void

test('the lock over a new result opens, however fast its picture loads', async () => {
  jest.useFakeTimers()
  // Phones tell the scripts a value at the end of its animation.
  const { startAnimatingNode } = NativeModules.NativeAnimatedModule
  startAnimatingNode.mockImplementation((...[, , { toValue }, end]: [number, number, { toValue: number }, End]) =>
    setTimeout(end, 300, { finished: true, value: toValue }),
  )
  const data = { value: 7, label: 'photos', text: 'Approved', locked: false, animated: true }
  const { rerender } = await render(<PerformancesBox loading data={data} />)
  await rerender(<PerformancesBox loading={false} data={data} />)
  const content = () => screen.getByText('Approved').parent
  expect(content()).toHaveStyle({ opacity: 0 })
  await act(async () => jest.advanceTimersByTime(3000))
  expect(content()).toHaveStyle({ opacity: 1 })
  jest.useRealTimers()
})
