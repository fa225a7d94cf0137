import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'

export const accountScenes: SceneRoute[] = [
  { key: 'resetPassword', ...standardBar, title: Strings.label_forgot_your_password, borderBottom: true },
  // The wizard puts its own press under the back glyph.
  { key: 'registration', ...standardBar, leftAction: { icon: 'back' }, titleCustomStyle: FontStyle.text_medium_17 },
  { key: 'changePassword', ...standardBar, title: Strings.title_set_password, borderBottom: true },
  { key: 'phoneNumber', ...standardBar, title: Strings.placeholder_phone, borderBottom: true },
  { key: 'instagramLogin' },
  { key: 'registrationPrompt' },
  { key: 'boarding' },
]
