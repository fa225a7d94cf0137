import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StrictMode } from 'react'
import { Text } from 'react-native'
import { useLoaded } from './useLoaded'

const answers: { give(text: string): void; refuse(): void }[] = []
const ask = () =>
  new Promise<string>((resolve, reject) => answers.push({ give: resolve, refuse: () => reject(new Error('offline')) }))

const onFailure = jest.fn()

function Rule() {
  const { value, isLoading, failure, load } = useLoaded(ask, () => onFailure)
  return <Text onPress={() => void load()}>{`${value} ${isLoading} ${!!failure}`}</Text>
}

test('only the latest answer counts, and a failure keeps the last value', async () => {
  await render(<Rule />, { wrapper: StrictMode })
  expect(answers).toHaveLength(1)
  const reload = () => fireEvent.press(screen.getByText(/./))
  await reload()
  await act(async () => answers[1]?.give('new'))
  await act(async () => answers[0]?.give('late'))
  expect(screen.getByText('new false false')).toBeTruthy()
  await reload()
  await reload()
  await act(async () => answers[2]?.refuse())
  expect(onFailure).not.toHaveBeenCalled()
  await act(async () => answers[3]?.refuse())
  expect(onFailure).toHaveBeenCalledTimes(1)
  expect(screen.getByText('new false true')).toBeTruthy()
})
