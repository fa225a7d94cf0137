declare module '*.webp' {
  import type { ImageRequireSource } from 'react-native'

  const picture: ImageRequireSource
  export default picture
}

declare module '*.jpg' {
  import type { ImageRequireSource } from 'react-native'

  const picture: ImageRequireSource
  export default picture
}
