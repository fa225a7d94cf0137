import { readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { exportForBrowser, exportForPhones } from './build.ts'
import { check } from './check.ts'
import { provideChromium } from './chromium.ts'
import { type Count, run, runAll } from './tools.ts'

const CHROMIUM = provideChromium()
const journeys: Count = { passed: 0, failed: 0 }

async function runJourneys() {
  const report = join(tmpdir(), `journeys-${process.pid}.json`)
  const outcome = await run('playwright', ['test', '--reporter=line,json'], {
    CHROMIUM,
    PLAYWRIGHT_JSON_OUTPUT_NAME: report,
  })
  try {
    const { stats, errors } = JSON.parse(readFileSync(report, 'utf8'))
    journeys.passed = stats.expected + stats.flaky
    journeys.failed = stats.unexpected + errors.length
  } catch {
    journeys.failed = 1
  }
  rmSync(report, { force: true })
  return outcome
}

const { ok: isSound, tests } = await check()
const isBuilt = await runAll({
  'browser build': () => exportForBrowser('dist'),
  // These take a minute and seldom fail when the browser build works.
  ...(process.env.CI && { 'Android and iOS bundles': () => exportForPhones('dist-phones') }),
})
const isWorking = await runAll({ journeys: runJourneys })

console.log(`${tests.passed + journeys.passed} passed, ${tests.failed + journeys.failed} failed`)
process.exitCode = isSound && isBuilt && isWorking ? 0 : 1
