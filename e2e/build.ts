import { globSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs'
import { join } from 'node:path'
import { exportForBrowser } from '../scripts/build.ts'
import { root } from '../scripts/tools.ts'

export const BUILD = join(root, 'dist-e2e')

const SOURCES = [
  'src/**/*',
  'e2e/widgets/*',
  'public/**/*',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  'package-lock.json',
]
const changedAt = (file: string) => statSync(join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0

/** Builds the app with the phone simulator, unless the last build is newer than everything it is made of. */
export default async function build() {
  const built = changedAt('dist-e2e/index.html')
  if (built && globSync(SOURCES, { cwd: root }).every((file) => changedAt(file) < built)) return
  const start = new Date()
  // Another run may be reading the last build: it is replaced in one go.
  const next = `dist-e2e-${process.pid}`
  const { ok, output } = await exportForBrowser(next, { EXPO_PUBLIC_PHONE_SIMULATOR: '1' })
  if (!ok) throw new Error(`The app doesn't build:\n${output}`)
  // What was changed during the build isn't in it for sure.
  utimesSync(join(root, next, 'index.html'), start, start)
  rmSync(BUILD, { recursive: true, force: true })
  renameSync(join(root, next), BUILD)
}
