import { cpSync, globSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { textLanguage } from '../src/core/texts/textLanguage.ts'
import { type Outcome, root, run } from './tools.ts'

const bundle = (platforms: string[], folder: string, env: Record<string, string>): Promise<Outcome> =>
  run('expo', ['export', ...platforms.flatMap((platform) => ['-p', platform]), '--output-dir', folder], {
    EXPO_NO_TELEMETRY: '1',
    ...env,
  })

/** Preloads the texts in the user's language and the font, together with the scripts that need them. */
function preload(folder: string) {
  const page = join(root, folder, 'index.html')
  const find = (pattern: string) => globSync(pattern, { cwd: join(root, folder) }).map((file) => `/${file}`)
  const texts = Object.fromEntries(['en', 'it', 'es'].map((name) => [name, find(`_expo/**/${name}-*.js`)[0]]))
  // Links in the HTML would also load in a wide window, whose page only shows the app in a frame. This script doesn't
  // run there.
  const script = `<script>
      const preload = (href, kind) =>
        document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', href, ...kind }))
      preload(${JSON.stringify(texts)}[(${textLanguage})(navigator.languages)], { as: 'script' })
      for (const href of ${JSON.stringify(find('assets/**/*.ttf'))}) preload(href, { as: 'font', crossOrigin: '' })
    </script>`
  writeFileSync(
    page,
    readFileSync(page, 'utf8').replace('</body>', () => `${script}</body>`),
  )
}

/** Copies FFmpeg, which cuts videos, into the build. The app loads it when it is first needed. */
function addFFmpeg(folder: string) {
  for (const name of ['ffmpeg', 'core'])
    cpSync(join(root, `node_modules/@ffmpeg/${name}/dist/umd`), join(root, folder, 'ffmpeg'), {
      recursive: true,
      filter: (file) => !file.endsWith('.map'),
    })
}

/** Writes a browser build. The bundler reads its settings from the variables EXPO_PUBLIC_… */
export async function exportForBrowser(folder: string, env: Record<string, string> = {}) {
  const outcome = await bundle(['web'], folder, env)
  if (outcome.ok) {
    preload(folder)
    addFFmpeg(folder)
  }
  return outcome
}

/** Bundles the JavaScript for phones, without building the native parts. */
export const exportForPhones = (folder: string) => bundle(['android', 'ios'], folder, {})

if (import.meta.main) {
  const { ok, output, seconds } = await exportForBrowser('dist')
  console.log(ok ? `The browser build lies in dist/ (${seconds} s).` : output)
  process.exitCode = ok ? 0 : 1
}
