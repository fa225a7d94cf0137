// This script runs first after cloning, perhaps with an old Node and without any packages, so it uses only Node's own
// modules. It installs missing packages, then runs the named script with the project's own Node.
import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { constants } from 'node:os'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const node = join(root, 'node_modules/node/bin/node')

/** Returns whether node_modules has the versions of package-lock.json. */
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
  // If npm is set to skip install scripts, the project's Node lacks its program.
  if (done.status === 0 && !existsSync(node)) spawnSync('npm', ['rebuild', 'node'], options)
  if (done.status === 0 && existsSync(node)) return
  console.error('The packages could not be installed; npm says above why.')
  process.exit(1)
}

if (!isInstalled()) install()

const [name, ...rest] = process.argv.slice(2)
// Scripts import some files of `src`, where only the bundler knows that files are modules: hide Node's warning about
// it.
const quiet = '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'
const child = spawn(node, [quiet, join(root, `scripts/${name}.ts`), ...rest], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, PATH: join(root, 'node_modules/.bin') + delimiter + process.env.PATH },
})
// Ctrl-C also reaches the child process. This one waits until the child has ended.
process.on('SIGINT', () => {})
process.on('SIGTERM', () => child.kill('SIGTERM'))
child.on('exit', (code, signal) => process.exit(code ?? 128 + (constants.signals[signal] ?? 0)))
