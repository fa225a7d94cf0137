import { globSync, readFileSync, rmSync } from 'node:fs'
import { cpus } from 'node:os'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { gzipSync } from 'node:zlib'
import { type CDPSession, chromium, type Page } from '@playwright/test'
import { aPhoto } from '../service/builders.ts'
import { startService } from '../service/server.ts'
import { inLanguage } from '../service/world/texts.ts'
import { exportForBrowser } from './build.ts'
import { provideChromium } from './chromium.ts'
import { serveFolder } from './staticServer.ts'
import { root } from './tools.ts'

// Measures the browser build with the local service and prints the results. This isn't a test: it never fails.
//   npm run bench -- 7      (each figure is the median of 7 runs)

const FOLDER = 'dist-bench'
const VIEWPORT = { width: 350, height: 680 }
const SCREENS = 20
const SCREENS_PER_SECOND = 4
/** How many pages, of ten entries each, are loaded before the memory is measured. */
const PAGES = 75
const FRAME = 1000 / 60
const runs = Number(process.argv[2] ?? 5)

const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN

/** Runs in the page before its scripts: saves the time at which the text has been painted. */
function watchFor(text: string) {
  requestAnimationFrame(function look() {
    if (!document.getElementById('root')?.textContent?.includes(text)) return void requestAnimationFrame(look)
    const painted = new MessageChannel() // the message arrives after this frame has been painted
    painted.port1.onmessage = () => Object.assign(window, { textAt: performance.now() })
    painted.port2.postMessage(0)
  })
}

/** Runs in the page: records its frames and, every 250 ms, whether a part of the screen is blank. */
function watchScrolling() {
  const frames: number[] = []
  const samples: boolean[] = []
  const middleOf = innerWidth / 2
  /**
   * True for a large element without text or picture: a grey placeholder, or a part of the list that isn't rendered
   * yet.
   */
  const isBare = (y: number) => {
    let element = document.elementFromPoint(middleOf, y)
    while (element?.parentElement && element.clientHeight < 100) element = element.parentElement
    if (!element || element.tagName === 'IMG') return false
    return element.clientHeight > innerHeight || !(element.textContent || element.querySelector('img'))
  }
  let last = 0
  requestAnimationFrame(function note(at) {
    frames.push(at)
    if (at - last >= 250) {
      last = at
      // Blank over 60 pixels: the gap between two cards is smaller.
      samples.push([0.3, 0.5, 0.7].some((part) => [-30, 0, 30].every((aside) => isBare(innerHeight * part + aside))))
    }
    requestAnimationFrame(note)
  })
  Object.assign(window, { frames, samples })
}

/** Scrolls at a steady speed without waiting for the page, like a finger. Both results are shares from 0 to 1. */
async function scroll(page: Page): Promise<{ lostFrames: number; blankShare: number }> {
  await page.mouse.move(VIEWPORT.width / 2, VIEWPORT.height / 2)
  await page.evaluate(watchScrolling)
  const sent: Promise<void>[] = []
  const start = Date.now()
  for (let last = start; last < start + (SCREENS / SCREENS_PER_SECOND) * 1000; ) {
    await wait(FRAME)
    const now = Date.now()
    sent.push(page.mouse.wheel(0, ((now - last) / 1000) * SCREENS_PER_SECOND * VIEWPORT.height))
    last = now
  }
  await Promise.all(sent)
  const { frames, samples } = await page.evaluate(() => {
    const { frames, samples } = window as unknown as { frames: number[]; samples: boolean[] }
    return { frames, samples }
  })
  const due = Math.round(((frames.at(-1) ?? 0) - (frames[0] ?? 0)) / FRAME)
  return {
    lostFrames: Math.max(0, 1 - (frames.length - 1) / due),
    blankShare: samples.filter(Boolean).length / samples.length,
  }
}

async function memory(page: Page, devTools: CDPSession) {
  await devTools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devTools.send('Runtime.getHeapUsage')
  const elements = await page.evaluate(() => document.getElementsByTagName('*').length)
  return { heap: usedSize / 1e6, elements }
}

const service = await startService()
const { world } = service
world.addCampaigns(1000)
// The wall shows only two thirds of the photos.
while (world.photos.length < PAGES * 15) world.photos.push(...world.photos.map(({ id, ...photo }) => aPhoto(photo)))
// Enough rows for the whole scroll; the list of all campaigns comes first.
const rows = world.feed.sections.toReversed()
world.feed.sections = Array.from(
  { length: 64 },
  (_, index) => ({ ...rows[index % rows.length], id: index + 1 }) as never,
)
const title = inLanguage(world.campaign(world.feed.headerCampaign)?.title ?? '', 'en')

const { ok, output } = await exportForBrowser(FOLDER, { EXPO_PUBLIC_SERVICE_URL: service.url })
if (!ok) throw new Error(output)
const site = await serveFolder(join(root, FOLDER))
const sizeOf = (file: string) => gzipSync(readFileSync(join(root, FOLDER, file))).length / 1000
const scripts = globSync('**/*.js', { cwd: join(root, FOLDER) })

const demo = world.accountOfEmail('demo@example.com')
const guest = { onBoardingVersion: 0 }
const member = demo && { ...guest, user_id: demo.id, internal_token: world.openSession(demo) }

/** A new browser each time, so that nothing is cached. */
async function open(slower: number, session: object = guest) {
  const browser = await chromium.launch({ executablePath: provideChromium() })
  const page = await browser.newPage({ viewport: VIEWPORT, deviceScaleFactor: 1 })
  const loaded: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('.js')) loaded.push(request.url().replace(site.url, ''))
  })
  // Opens a small file first, so that the browser's own start isn't measured.
  await page.goto(`${site.url}icon.svg`)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slower })
  await page.addInitScript((stored) => localStorage.setItem('userData', stored), JSON.stringify(session))
  await page.addInitScript(watchFor, title)
  await page.goto(site.url)
  await page.waitForFunction(() => 'textAt' in window)
  const needed = [...loaded] // later the idle app preloads more scripts
  const first = await page.evaluate(() => (window as unknown as { textAt: number }).textAt)
  await page.waitForLoadState('networkidle')
  return { browser, page, devTools, needed, first }
}

/** Opens the longest list: the photos of everybody whom the user follows. */
async function openWall(slower: number) {
  const app = await open(slower, member ?? guest)
  await app.page.getByTestId('tab-dashboard').click()
  await app.page.getByTestId('feed').waitFor()
  await app.page.waitForLoadState('networkidle')
  return app
}

const sum = (files: string[]) => `${files.reduce((total, file) => total + sizeOf(file), 0).toFixed(0)} KB`
const figures: Record<string, string> = { 'all scripts, gzipped': sum(scripts) }

for (const slower of [1, 4]) {
  const first: number[] = []
  const lists = { 'explore tab': [], 'list of campaigns': [], wall: [] } as Record<
    string,
    Awaited<ReturnType<typeof scroll>>[]
  >
  for (let run = 0; run < runs; run++) {
    const app = await open(slower)
    first.push(app.first)
    figures['scripts of the first screen, gzipped'] = sum(app.needed)
    await app.page.getByRole('button', { name: 'All campaigns' }).first().click()
    await app.page.getByRole('button', { name: 'Back', exact: true }).waitFor()
    await app.page.waitForLoadState('networkidle')
    lists['list of campaigns']?.push(await scroll(app.page))
    await app.page.getByRole('button', { name: 'Back', exact: true }).click()
    await app.page.getByRole('button', { name: 'Back', exact: true }).waitFor({ state: 'detached' })
    lists['explore tab']?.push(await scroll(app.page))
    await app.browser.close()
    const { browser, page } = await openWall(slower)
    lists.wall?.push(await scroll(page))
    await browser.close()
  }
  const where = slower === 1 ? '' : `, processor ${slower} times slower`
  const share = (values: number[]) => `${(middle(values) * 100).toFixed(1)} %`
  figures[`first campaign's title${where}`] = `${middle(first).toFixed(0)} ms`
  for (const [list, scrolls] of Object.entries(lists)) {
    figures[`frames lost, ${list}${where}`] = share(scrolls.map(({ lostFrames }) => lostFrames))
    figures[`blank cards in view, ${list}${where}`] = share(scrolls.map(({ blankShare }) => blankShare))
  }
}

async function measureMemory({ browser, page, devTools }: Awaited<ReturnType<typeof open>>, list: string) {
  const measured = async () => {
    const { heap, elements } = await memory(page, devTools)
    return `${heap.toFixed(1)} MB, ${elements} elements`
  }
  const lastPage = () => Number(service.requests.findLast(({ query }) => query.page)?.query.page)
  figures[`memory at the top of ${list}`] = await measured()
  await page.mouse.move(VIEWPORT.width / 2, VIEWPORT.height / 2)
  while (lastPage() < PAGES) {
    await page.mouse.wheel(0, VIEWPORT.height * 4)
    await wait(FRAME)
  }
  await page.waitForLoadState('networkidle')
  figures[`memory after ${PAGES} pages of ${list}`] = await measured()
  await browser.close()
}

const campaigns = await open(1)
await campaigns.page.getByRole('button', { name: 'All campaigns' }).first().click()
await campaigns.page.getByRole('button', { name: 'Back', exact: true }).waitFor()
await campaigns.page.waitForLoadState('networkidle')
await measureMemory(campaigns, 'all campaigns')
await measureMemory(await openWall(1), 'the wall')

site.close()
await service.close()
rmSync(join(root, FOLDER), { recursive: true, force: true })
console.log(`Medians of ${runs} runs on ${cpus().length} processors:`)
for (const [name, value] of Object.entries(figures)) console.log(`${name.padEnd(74)}${value}`)
