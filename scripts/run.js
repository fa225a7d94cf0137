// The first thing that runs after cloning: it may meet an old Node and no packages at all, so it uses only what Node
// itself brings. It installs what is missing and goes on with the named script under the project's own Node.
import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { constants } from 'node:os'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const node = join(root, 'node_modules/node/bin/node')

/** Whether node_modules holds the versions that package-lock.json names. */
function isInstalled() {
  try {
    const read = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages
    const wanted = read('package-lock.json')
    const present = read('node_modules/.package-lock.json')
    return (
      existsSync(node) &&
      Object.entries(wanted).every(
        ([path, { version, optional }]) =>
          path === '' || present[path]?.version === version || (optional && !present[path]),
      )
    )
  } catch {
    return false
  }
}

function install() {
  console.log('Installing packages: a few minutes at the first time …')
  const shell = process.platform === 'win32'
  const options = { cwd: root, stdio: 'inherit', shell }
  const done = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], options)
  // An npm that holds back install scripts leaves the project's Node without its program.
  if (done.status === 0 && !existsSync(node)) spawnSync('npm', ['rebuild', 'node'], options)
  if (done.status === 0 && existsSync(node)) return
  console.error('The packages could not be installed; npm says above why.')
  process.exit(1)
}

if (!isInstalled()) install()

const [name, ...rest] = process.argv.slice(2)
// What scripts share with the app lies in `src`, where only the bundler knows that the files are modules.
const quiet = '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'
const child = spawn(node, [quiet, join(root, `scripts/${name}.ts`), ...rest], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, PATH: join(root, 'node_modules/.bin') + delimiter + process.env.PATH },
})
// Ctrl-C reaches the child as well; it ends first.
process.on('SIGINT', () => {})
process.on('SIGTERM', () => child.kill('SIGTERM'))
child.on('exit', (code, signal) => process.exit(code ?? 128 + (constants.signals[signal] ?? 0)))
