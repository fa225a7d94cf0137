import { spawnSync } from 'node:child_process'
import { accessSync, constants, existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from '@playwright/test'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

function isProgram(path: string) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/** The browser for the journeys: the program in the variable CHROMIUM, or else the first one found on this machine. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => NAMES.map((name) => join(folder, name)))
  return [...onPath, ...PLACES, chromium.executablePath()].find(isProgram)
}

const isDebian = () => existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'))

/** Finds a Chromium or installs one. If neither works, it prints what to do and ends the process. */
export function provideChromium(): string {
  const found = findChromium()
  if (found && isProgram(found)) return found
  if (found) {
    console.error(`CHROMIUM names ${found}, which is no program.`)
    process.exit(1)
  }
  console.log('Installing a Chromium for the browser tests …')
  const call = (command: string, args: string[]) =>
    spawnSync(command, args, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
      .status === 0
  if (isDebian()) {
    const isRoot = process.getuid?.() === 0
    // Without a terminal nobody can type sudo's password: with -n it fails instead of waiting.
    const prefix = isRoot ? [] : process.stdin.isTTY ? ['sudo'] : ['sudo', '-n']
    const apt = (...args: string[]) => {
      const [command = '', ...rest] = [...prefix, 'apt-get', ...args]
      return call(command, rest)
    }
    if (apt('update', '-q')) apt('install', '-q', '-y', '--no-install-recommends', 'chromium', 'fonts-liberation')
  }
  if (!findChromium()) call('playwright', ['install', 'chromium'])
  const installed = findChromium()
  if (installed) return installed
  console.error('No Chromium could be installed. Install one, or name its program in the variable CHROMIUM.')
  process.exit(1)
}
