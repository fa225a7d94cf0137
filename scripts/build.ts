import { type Outcome, run } from './tools.ts'

const bundle = (platforms: string[], folder: string, env: Record<string, string>): Promise<Outcome> =>
  run('expo', ['export', ...platforms.flatMap((platform) => ['-p', platform]), '--output-dir', folder], {
    EXPO_NO_TELEMETRY: '1',
    ...env,
  })

/** Writes a browser build. The bundler takes the settings from the variables EXPO_PUBLIC_… */
export const exportForBrowser = (folder: string, env: Record<string, string> = {}) => bundle(['web'], folder, env)

/** Bundles for phones without building their native halves. */
export const exportForPhones = (folder: string) => bundle(['android', 'ios'], folder, {})

if (import.meta.main) {
  const { ok, output, seconds } = await exportForBrowser('dist')
  console.log(ok ? `The browser build lies in dist/ (${seconds} s).` : output)
  process.exitCode = ok ? 0 : 1
}
