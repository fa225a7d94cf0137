import { globSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'
import { root } from './tools.ts'

const PACKAGES_FOR_ALL = /^(react-native|react-native-(svg|gesture-handler|safe-area-context|screens))$/

// Only `src/platform` may import these: browser and tests replace them.
const DEVICE_PACKAGE = /^(expo$|expo-|@expo\/|react-native|@react-native-(async-storage|community|firebase)\/)/
const DEVICE_PARTS =
  /\b(Platform|Dimensions|Linking|AppState|BackHandler|StatusBar|NativeModules|PermissionsAndroid|RefreshControl)\b/

/**
 * The layers of `src`, lowest first: a folder imports only from layers before its own. A folder that isn't listed is a
 * feature.
 */
const LAYERS = [
  'assets',
  'platform',
  'theme',
  'core',
  'api',
  'navigation',
  'session',
  'store',
  'components',
  'features',
  'app',
]
const FEATURES = LAYERS.indexOf('features')

/** Only these pairs of features may import each other. */
const NEIGHBOURS = ['campaign-detail campaigns', 'campaigns photos', 'campaigns social-score', 'photos profiles']

/** Only these files call the service; all others use them. */
const CALLERS = /^src\/(api|session|store|app)\/|Service\.ts$/

const IMPORT = /^(?:import|export)\s+(?!type\b)([^'";]*?from\s+)?'([^']+)'|\b(?:require|import)\('([^']+)'\)/gm

/** The imported file of the project, without its extension; null for a package. */
function target(file: string, name: string) {
  if (name.startsWith('@/')) return `src/${name.slice(2)}`
  if (name.startsWith('@service/')) return name.slice(1)
  return name.startsWith('.') ? normalize(join(dirname(file), name)).replace(/\.tsx?$/, '') : null
}

const folderOf = (path: string) => (path.startsWith('src/') ? (path.split('/')[1] ?? '') : '')

function layerOf(folder: string) {
  const layer = LAYERS.indexOf(folder)
  return layer < 0 ? FEATURES : layer
}

/** The linter finds import cycles. Type imports are always allowed, since nothing is left of them at run time. */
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
        // Scenes name their screen as `component: X`. Most load it when it is first opened: `load: () => import('…')`.
        return !what || what.match(/\w+/g)?.some((name) => new RegExp(`component:\\s*${name}\\b`).test(text))
      })
      .map(({ to }) => to),
  )

  const isTest = (file: string) => /\.test\.tsx?$/.test(file)
  const isImporting = (from: string, to: string) =>
    imports.some((one) => !isTest(one.file) && folderOf(one.file) === from && folderOf(one.to ?? '') === to)

  /** Returns why files of the folder `from` may not import `path`, a file of the folder `to`; null if they may. */
  function ruleAgainst(from: string, to: string, path: string) {
    if (layerOf(to) > layerOf(from)) return `src/${from} lies below src/${to}`
    if (layerOf(to) < FEATURES || layerOf(from) > FEATURES) return null
    if (screens.has(path)) return "another feature's screen is opened by its key, through the router"
    if (NEIGHBOURS.includes([from, to].sort().join(' ')) || !isImporting(to, from)) return null
    return `src/${to} imports src/${from}, too: one of them has to do without the other`
  }

  for (const { file, line, name, what, to } of imports) {
    const say = (rule: string) => found.push(`${file}:${line} imports ${name}: ${rule}`)
    const folder = folderOf(file)
    if (!folder) {
      // The journeys run in Node; only the scene of the widgets is bundled with the app.
      if (to?.startsWith('src/') && !file.startsWith('e2e/widgets/')) say('service and e2e take only types from src')
    } else if (to === null) {
      if (folder === 'platform' || isTest(file)) continue
      if (DEVICE_PACKAGE.test(name) && !PACKAGES_FOR_ALL.test(name)) say('device packages belong to src/platform')
      const part = name === 'react-native' ? DEVICE_PARTS.exec(what) : null
      if (part) say(`${part[0]} belongs to src/platform`)
    } else if (to.startsWith('src/')) {
      if (isTest(file)) continue
      const rule = folderOf(to) !== folder && ruleAgainst(folder, folderOf(to), to)
      if (rule) say(rule)
      if (to === 'src/api/Api' && /(?<!type )\bApi\b/.test(what) && !CALLERS.test(file))
        say('Api is called by services, api, session and store')
    } else if (/^(service|e2e)\//.test(to) && !(isTest(file) && to === 'service/builders'))
      say('src never imports the local service or the journeys')
  }
  return found
}
