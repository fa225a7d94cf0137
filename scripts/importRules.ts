import { globSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'
import { root } from './tools.ts'

// What only the platform layer may use: it is what the browser and the tests have to play.
const PACKAGES_FOR_ALL = /^(react-native|react-native-(svg|gesture-handler|safe-area-context|screens))$/
const DEVICE_PACKAGE = /^(expo$|expo-|@expo\/|react-native|@react-native-(async-storage|community|firebase)\/)/
const DEVICE_PARTS =
  /\b(Platform|Dimensions|Linking|AppState|BackHandler|StatusBar|NativeModules|PermissionsAndroid|RefreshControl)\b/

const LOWER_FOLDERS = ['core', 'api', 'session', 'theme', 'store', 'components', 'navigation', 'platform', 'assets']
/** The few that hold the screens together. */
const UPPER_FILES = /^src\/(core\/App|navigation\/(Routes|modalScenes|RouterComponent))\.tsx?$/

const IMPORT = /^(?:import|export)\s+(?!type\b)([^'";]*?from\s+)?'([^']+)'|\b(?:require|import)\('([^']+)'\)/gm

/** The project's file that an import names, without its extension; null for a package. */
function target(file: string, name: string) {
  if (name.startsWith('@/')) return `src/${name.slice(2)}`
  if (name.startsWith('@service/')) return name.slice(1)
  return name.startsWith('.') ? normalize(join(dirname(file), name)).replace(/\.tsx?$/, '') : null
}

const featureOf = (path: string) => {
  const folder = path.split('/')[1] ?? ''
  return path.startsWith('src/') && !LOWER_FOLDERS.includes(folder) ? folder : null
}

/** Import cycles are the linter's. Imports of types alone are free, since nothing is left of them at run time. */
export function findForbiddenImports(
  files = globSync('{src,service,e2e}/**/*.{ts,tsx}', { cwd: root }),
  read = (file: string) => readFileSync(join(root, file), 'utf8'),
): string[] {
  const found: string[] = []
  const imports = files.flatMap((file) => {
    const text = read(file)
    return [...text.matchAll(IMPORT)].map((match) => {
      const name = match[2] ?? match[3] ?? ''
      const line = text.slice(0, match.index).split('\n').length
      return { file, line, name, what: match[1] ?? '', to: target(file, name), text }
    })
  })

  const screens = new Set(
    imports
      .filter(({ file, what, text }) => {
        if (!/\/(scenes|modalScenes)\.ts$/.test(file)) return false
        // Most are loaded when they are first opened: component: X, or load: () => import('…').
        return !what || what.match(/\w+/g)?.some((name) => new RegExp(`component:\\s*${name}\\b`).test(text))
      })
      .map(({ to }) => to),
  )

  for (const { file, line, name, what, to } of imports) {
    const say = (rule: string) => found.push(`${file}:${line} imports ${name}: ${rule}`)
    const isTest = /\.test\.tsx?$/.test(file)
    const folder = file.split('/')[1] ?? ''
    if (!file.startsWith('src/')) {
      // The scene of the widgets is bundled with the app, the journeys run in Node.
      if (to?.startsWith('src/') && !file.startsWith('e2e/widgets/')) say('service and e2e take only types from src')
    } else if (to === null) {
      if (folder === 'platform' || isTest) continue
      if (DEVICE_PACKAGE.test(name) && !PACKAGES_FOR_ALL.test(name)) say('device packages belong to src/platform')
      const part = name === 'react-native' ? DEVICE_PARTS.exec(what) : null
      if (part) say(`${part[0]} belongs to src/platform`)
    } else if (!to.startsWith('src/')) {
      if (/^(service|e2e)\//.test(to) && !(isTest && to === 'service/builders'))
        say('src never imports the local service or the journeys')
    } else if (folder === 'platform') {
      if (!to.startsWith('src/platform/')) say('src/platform imports nothing of the app')
    } else if (featureOf(to) && !featureOf(file)) {
      if (!UPPER_FILES.test(file) && !isTest) say(`src/${folder} imports no feature`)
    } else if (screens.has(to) && featureOf(to) !== featureOf(file)) {
      if (featureOf(to)) say("another feature's screen is opened by its key, through the router")
    }
  }
  return found
}
