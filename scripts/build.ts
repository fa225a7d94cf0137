import { run } from './tools.ts'

/** Writes a browser build. The bundler takes the settings from the variables EXPO_PUBLIC_… */
export const exportForBrowser = (folder: string, env: Record<string, string> = {}) =>
  run('expo', ['export', '-p', 'web', '--output-dir', folder], { EXPO_NO_TELEMETRY: '1', ...env })

if (import.meta.main) {
  const { ok, output, seconds } = await exportForBrowser('dist')
  console.log(ok ? `The browser build lies in dist/ (${seconds} s).` : output)
  process.exitCode = ok ? 0 : 1
}
