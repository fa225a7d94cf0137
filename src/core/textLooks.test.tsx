import { render, screen } from '@testing-library/react-native'
import { nl2br, renderBoldMatchText } from './textLooks'

test('line breaks that the service writes out become real ones', () => expect(nl2br('a\\nb\\nc')).toBe('a\nb\nc'))

test('each phrase is bold where it first occurs behind the one before', async () => {
  const bold = { fontWeight: 'bold' } as const
  await render(renderBoldMatchText('one two one three two', ['one', 'two'], {}, bold))
  expect(screen.getByText('one two one three two')).toBeTruthy()
  expect(screen.getByText('one')).toHaveStyle(bold)
  expect(screen.getByText('two')).toHaveStyle(bold)
  await render(renderBoldMatchText('one two', ['three', 'two'], {}, bold))
  expect(screen.getByText('one two')).not.toHaveStyle(bold)
})
