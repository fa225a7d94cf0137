import { readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { findForbiddenImports } from './importRules.ts'
import { type Count, type Outcome, run, runAll } from './tools.ts'

/** Checks format, lint, import rules and types, and runs the tests that need no browser. */
export async function check(): Promise<{ ok: boolean; tests: Count }> {
  const tests: Count = { passed: 0, failed: 0 }
  const report = join(tmpdir(), `unit-tests-${process.pid}.json`)

  const unitTests = async (): Promise<Outcome> => {
    const outcome = await run('jest', ['--json', `--outputFile=${report}`, '--silent'])
    try {
      const result = JSON.parse(readFileSync(report, 'utf8'))
      tests.passed = result.numPassedTests
      // A test file that can't be loaded reports no tests: count it as one failure.
      tests.failed = result.numFailedTests + result.numRuntimeErrorTestSuites
    } catch {
      tests.failed = 1
    }
    rmSync(report, { force: true })
    return { ...outcome, output: outcome.output.replace(/^PASS .*\n/gm, '') }
  }

  const ok = await runAll({
    'format, lint, import cycles': () => run('biome', ['check', '--error-on-warnings', '--max-diagnostics=50']),
    'import rules': async () => {
      const found = findForbiddenImports()
      return { ok: !found.length, output: found.join('\n'), seconds: '0' }
    },
    types: () => run('tsc', ['--noEmit']),
    'unit tests': unitTests,
  })
  return { ok, tests }
}

if (import.meta.main) {
  const { ok, tests } = await check()
  console.log(`${tests.passed} passed, ${tests.failed} failed`)
  process.exitCode = ok ? 0 : 1
}
