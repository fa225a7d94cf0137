import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { serveFolder } from '../scripts/staticServer.ts'
import { type RunningService, startService } from '../service/server.ts'
import { BUILD } from './build.ts'

interface OpenOptions {
  /**
   * The signed-in user's e-mail address; null for a guest who has seen the tour. Without it, the app starts for the
   * first time.
   */
  user?: string | null
  /** Parameters for the page's address: { os: 'ios' } and others for the phone simulator, or another `service`. */
  phone?: Record<string, string>
  /** The phone's time when the app starts; without it, the real one. */
  time?: Date | string
}

/** The app in a browser. The test controls its clock: `page.clock.runFor(60_000)` lets a minute pass at once. */
export class AppInBrowser {
  private page: Page
  private address: string
  private service: RunningService

  constructor(page: Page, address: string, service: RunningService) {
    this.page = page
    this.address = address
    this.service = service
  }

  async open({ user, phone = {}, time }: OpenOptions = {}) {
    await this.page.clock.install({ time })
    if (user !== undefined) {
      const account = user && this.service.world.accountOfEmail(user)
      const session = account && { internal_token: this.service.world.openSession(account), user_id: account.id }
      await this.store('userData', JSON.stringify({ ...session, onBoardingVersion: 0 }))
    }
    const query = new URLSearchParams({ service: this.service.url, ...phone })
    await this.page.goto(`${this.address}?${query}`)
  }

  /**
   * Opens any scene, as the app's own screens do. Waits until the splash screen has gone, since it would catch the
   * touches.
   */
  async openScene(key: string, params?: object) {
    await expect(this.page.locator('#splash')).toHaveCount(0)
    await this.page.evaluate(([name, given]) => window.openScene?.(name, given), [key, params] as const)
  }

  /** Signs in a guest, as a user does. */
  async signIn(email: string) {
    const logIn = this.page.getByRole('button', { name: 'Log in', exact: true })
    await this.page.getByTestId('tab-userProfile').click()
    await expect(this.page.getByRole('dialog')).toBeVisible()
    await this.page.clock.runFor(2000)
    await logIn.click()
    await this.page.clock.runFor(3000)
    await this.page.getByLabel('Email').fill(email)
    await this.page.getByLabel('Password', { exact: true }).fill('Demo123!')
    await logIn.click()
  }

  /**
   * Presses a push message's banner. The banner leaves after two seconds, so the page's clock is paused until the
   * press.
   */
  async pressBanner(send: () => void, press: (banner: Locator) => Promise<void> = (banner) => banner.click()) {
    const { clock } = this.page
    await clock.pauseAt(await this.page.evaluate(() => Date.now() + 1000))
    send()
    const banner = this.page.getByRole('alert')
    await banner.waitFor({ state: 'attached' })
    await clock.runFor(1200)
    await press(banner)
    await clock.resume()
  }

  /** Signs out in the settings menu. */
  async signOut() {
    const exit = this.page.getByRole('button', { name: 'Exit', exact: true })
    await this.openScene('menu')
    await press(exit)
    await press(exit.last())
    await this.isSignedOut()
  }

  isSignedOut = () => expect.poll(() => this.stored('userData')).toBe('{"onBoardingVersion":0}')

  /** Moves a finger over the screen. It rests at the end, so that the content doesn't go on scrolling. */
  async swipe([fromX, fromY]: [x: number, y: number], [toX, toY]: [x: number, y: number]) {
    const touch = await this.page.context().newCDPSession(this.page)
    // The content follows one touch event late, so the last two are almost the same.
    for (const way of [0, 0.1, 0.4, 0.7, 0.99, 1]) {
      const touchPoints = [{ x: fromX + way * (toX - fromX), y: fromY + way * (toY - fromY) }]
      await touch.send('Input.dispatchTouchEvent', { type: way ? 'touchMove' : 'touchStart', touchPoints })
      await this.waitForFrames(way < 1 ? 1 : 100)
    }
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await touch.detach()
  }

  /** Waits until the browser has rendered frames for at least `duration` milliseconds. */
  private waitForFrames = (duration: number) =>
    this.page.evaluate(async (time) => void (await document.body.animate(null, time).finished), duration)

  /** The value that the app has stored under the key; null if there is none. */
  stored = (key: string) => this.page.evaluate((name) => localStorage.getItem(name), key)

  /** Stores a value before the app is opened. */
  store = (key: string, value: string) =>
    this.page.addInitScript(
      ([name = '', text = '']) => localStorage.getItem(name) ?? localStorage.setItem(name, text),
      [key, value],
    )
}

/**
 * Presses like a user, who first looks at the screen. A button ignores a second press within half a second, and a press
 * misses an element that is still sliding in.
 */
export async function press(target: Locator) {
  await target.waitFor()
  await target.page().clock.runFor(500)
  await target.click()
}

/** Closes a popup by a tap beside it. */
export async function tapBeside(popup: Locator) {
  await popup.waitFor()
  await popup.page().mouse.click(5, 5)
  await expect(popup).toHaveCount(0)
}

/**
 * Waits until the pages in the middle of the screen can be swiped sideways. They can't while the pages inside them are
 * moving.
 */
export const pagesAtRest = (page: Page) =>
  page.waitForFunction(() => {
    let pages = document.elementFromPoint(innerWidth / 2, innerHeight / 2)
    while (pages && getComputedStyle(pages).scrollSnapType !== 'x mandatory') pages = pages.parentElement
    return pages && getComputedStyle(pages).overflowX === 'auto'
  })

/** Scrolls the list in the middle of the screen until the check passes. */
export async function scrollUntil(page: Page, check: () => void | Promise<void>, step = 1000) {
  await page.mouse.move(175, 400)
  await expect(async () => {
    await page.mouse.wheel(0, step)
    await page.clock.runFor(100)
    await check()
  }).toPass()
}

/** A popup that is still growing: it has less than nine tenths of its size. */
const GROWING = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((tenth) => `[style*="scale(0.${tenth}"] [role=dialog]`).join()

interface Fixtures {
  app: AppInBrowser
  /**
   * The local service, with a new demo world for each test. It records requests, and can replace or hold back answers.
   */
  service: RunningService
}

interface WorkerFixtures {
  site: string
  workerService: RunningService
}

export const test = base.extend<Fixtures, WorkerFixtures>({
  site: [
    // biome-ignore lint/correctness/noEmptyPattern: the test runner reads the fixtures' names from it
    async ({}, use) => {
      const server = await serveFolder(BUILD)
      await use(server.url)
      server.close()
    },
    { scope: 'worker' },
  ],
  workerService: [
    // biome-ignore lint/correctness/noEmptyPattern: as above
    async ({}, use) => {
      const service = await startService()
      await use(service)
      await service.close()
    },
    { scope: 'worker' },
  ],
  service: async ({ workerService }, use) => {
    workerService.reset()
    await use(workerService)
  },
  app: async ({ page, site, service }, use) => {
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message))
    page.on('console', (message) => {
      // The browser logs every refused request as an error. The tests check how the app handles refusals.
      if (message.type() === 'error' && !message.text().startsWith('Failed to load resource'))
        errors.push(message.text())
    })
    // Waits until a popup has stopped growing: before that, a press would miss its buttons.
    await page.addLocatorHandler(page.locator(GROWING).first(), async () => {})
    await use(new AppInBrowser(page, site, service))
    expect(errors, 'errors in the browser').toEqual([])
  },
})

export { expect }
