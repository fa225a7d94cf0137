import { findForbiddenImports } from './importRules'

const files: Record<string, string> = {
  'src/posts/scenes.ts':
    "import { PostDetail } from './PostDetail'\n[{ component: PostDetail }, { load: () => import('@/posts/Forum') }]",
  'src/posts/PostDetail.tsx': "import { Post } from '@/posts/Post'",
  'src/posts/Forum.tsx': '',
  'src/posts/Post.tsx': "import { Wallet } from '@/economy/Wallet'",
  'src/economy/Wallet.ts': '',
}
const problemsOf = (file: string, text: string) => {
  const all = { ...files, [file]: text }
  return findForbiddenImports(Object.keys(all), (name) => all[name as keyof typeof all] ?? '')
}

test.each([
  ['src/platform/clock.ts', "import { DateUtils } from '@/core/DateUtils'"],
  ['src/navigation/openers.ts', "import {\n  Post,\n} from '@/posts/Post'"],
  ['src/session/session.ts', "import { store } from '@/store/store'"],
  ['src/posts/PostMenu.tsx', "import { Routes } from '@/app/Routes'"],
  ['src/photos/Photo.tsx', "import { PostDetail } from '@/posts/PostDetail'"],
  ['src/photos/Photo.tsx', "const screen = () => import('../posts/PostDetail')"],
  ['src/photos/Photo.tsx', "import { Forum } from '@/posts/Forum'"],
  ['src/photos/Photo.tsx', "import { Api, refusalOf } from '@/api/Api'"],
  ['src/photos/Photo.tsx', "import * as Location from 'expo-location'"],
  ['src/photos/Photo.tsx', "import { Platform, View } from 'react-native'"],
  ['src/photos/Photo.tsx', "import { aPhoto } from '@service/builders'"],
  ['service/server.ts', "import { settings } from '../src/core/buildSettings.ts'"],
])('%s may not: %s', (file, text) => {
  expect(problemsOf(file, text)).toHaveLength(1)
})

test('two features that import each other are found at both ends', () => {
  expect(problemsOf('src/economy/Prize.tsx', "import { Post } from '@/posts/Post'")).toHaveLength(2)
})

test.each([
  ['src/photos/Photo.tsx', "import { Post } from '@/posts/Post'\nimport { View } from 'react-native'"],
  ['src/navigation/openers.ts', "import type { Post } from '@/posts/Post'"],
  ['src/app/Routes.ts', "import { Post } from '@/posts/Post'"],
  ['src/app/App.tsx', "import { Api } from '@/api/Api'"],
  ['src/photos/PhotoService.ts', "import { Api } from '@/api/Api'"],
  ['src/photos/Photo.tsx', "import { ApiError, type ApiResponse } from '@/api/Api'"],
  ['src/platform/clock.ts', "import * as Location from 'expo-location'\nimport { signal } from './signal'"],
  ['src/photos/Photo.test.tsx', "import { aPhoto } from '@service/builders'"],
  ['service/server.ts', "import type { Post } from '../src/posts/Post.tsx'"],
])('%s may: %s', (file, text) => {
  expect(problemsOf(file, text)).toEqual([])
})
