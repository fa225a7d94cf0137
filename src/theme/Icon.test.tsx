import { render, screen } from '@testing-library/react-native'
import glyphs from '@/assets/icons/glyphs.json'
import { glyphByName, Icon } from './Icon'

test('icons keep their fixed code points', () => {
  const first = ['v-circle', 'x-circle', 'chat-line', 'chat', 'profile-line', 'profile', 'shop-line', 'shop'] as const
  const later = [
    'social-power',
    'edit-circle',
    'home-line',
    'home',
    'notification-line',
    'notification',
    'skip',
  ] as const
  expect(first.map((name) => glyphs[name] - 0xe900)).toEqual([0, 1, 2, 3, 4, 5, 6, 7])
  expect(later.map((name) => glyphs[name] - 0xe994)).toEqual([0, 1, 2, 3, 4, 5, 6])
})

test.each([undefined, null, '', 'no-such-glyph', 'toString'])(
  'an icon name %p from the service shows nothing',
  async (name) => {
    await render(<Icon name={glyphByName(name)} testID="icon" />)
    expect(screen.getByTestId('icon', { includeHiddenElements: true })).toHaveTextContent('')
  },
)
