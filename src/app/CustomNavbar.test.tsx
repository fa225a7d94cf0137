import { aScene } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { CustomNavbar } from './CustomNavbar'

const scene = aScene()

test('a title of 24 characters may take two lines, a shorter one takes one', async () => {
  const lines = (title: string) => screen.getByText(title).props.numberOfLines
  const [short, long] = ['Twenty-three characters', 'Twenty-four characters..']
  const { rerender } = await render(<CustomNavbar scene={scene} title={short} />)
  expect([short?.length, lines(short)]).toEqual([23, 1])
  await rerender(<CustomNavbar scene={scene} title={long} />)
  expect([long?.length, lines(long)]).toEqual([24, 2])
})

test('a screen enables the text button of its bar', async () => {
  const save = jest.fn()
  const bar = (disabledButton: boolean) => (
    <CustomNavbar scene={scene} rightAction={[{ iconText: 'Save', disabledButton, action: save }]} />
  )
  const { rerender } = await render(bar(true))
  await fireEvent.press(screen.getByText('Save'))
  expect(save).not.toHaveBeenCalled()
  await rerender(bar(false))
  await fireEvent.press(screen.getByText('Save'))
  expect(save).toHaveBeenCalledTimes(1)
})

test('parameters that are null leave the bar empty', async () => {
  await render(<CustomNavbar scene={scene} title={null as never} rightAction={null} />)
  expect(screen.queryAllByRole('button')).toEqual([])
})
