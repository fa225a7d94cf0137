import type { ExpoConfig } from 'expo/config'

const config: ExpoConfig = {
  name: 'Quelvor',
  slug: 'quelvor',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
}

export default config
