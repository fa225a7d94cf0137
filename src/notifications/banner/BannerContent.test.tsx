import { render, screen } from '@testing-library/react-native'
import { BannerContent } from './BannerContent'

test.each([
  ['all', '<p>One</p><p>Two<br>Three</p><ul><li>four<li><b>five</b></ul>', 'One\nTwo\nThree\n• four\n• five'],
  ['more than there is room for', '<p>1</p><p>2</p><p>3</p><p>4</p><p>5</p><p>6</p>', '1\n2\n3\n4\n5…'],
  ['more in one paragraph', '1<br>2<br>3<br>4<br>5<br>6', '1\n2\n3\n4\n5…'],
])('short lines in a banner: %s', async (_, message, text) => {
  await render(<BannerContent template="communication_text" message={message} />)
  expect(screen.getByText(text, { normalizer: (read) => read })).toBeTruthy()
})
