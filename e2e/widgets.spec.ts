import { expect, pagesAtRest, press, test } from './fixtures.ts'

test('a list is pulled down to refresh, and only from its top', async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('widgets', { page: 'list' })
  await expect(page.getByText('Row 1, refreshed 0 times')).toBeVisible()

  const touch = await page.context().newCDPSession(page)
  const finger = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 150, y }] })
  const drag = async (from: number, to: number) => {
    await finger('touchStart', from)
    for (const part of [0.25, 0.5, 0.75, 1]) await finger('touchMove', from + (to - from) * part)
    await finger('touchEnd')
  }

  await drag(200, 260) // not far enough
  await drag(200, 500)
  await expect(page.getByRole('progressbar')).toBeVisible()
  await page.clock.runFor(1000)
  await expect(page.getByText('Row 1, refreshed 1 times')).toBeVisible()

  await page.getByTestId('rows').evaluate((list) => Object.assign(list, { scrollTop: 400 }))
  await expect(page.getByText('Pinned header')).toBeVisible()
  await drag(200, 500)
  await page.clock.runFor(1000)
  await expect(page.getByText('refreshed 2 times')).toHaveCount(0)
})

test('pages inside pages are turned one at a time, by finger, mouse and wheel', async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('widgets', { page: 'pages' })
  await expect(page.getByRole('button', { name: '2.1' })).toBeVisible()
  const event = page.getByTestId('told')

  await page.screenshot() // only elements that have been rendered react to touches
  await app.swipe([175, 600], [180, 130])
  await expect(event).toHaveText('column 2, page 2')
  await pagesAtRest(page)
  await app.swipe([330, 300], [80, 310])
  await expect(event).toHaveText('column 3')

  const drag = async (x: number, y: number) => {
    await page.mouse.move(175, 350)
    await page.mouse.down()
    await page.mouse.move(175 + x, 350 + y, { steps: 5 })
    await page.mouse.up()
  }
  await drag(-10, -200)
  await expect(event).toHaveText('column 3, page 2')
  await pagesAtRest(page)
  await drag(100, 10)
  await expect(event).toHaveText('column 2')

  await page.mouse.wheel(0, 100)
  await expect(event).toHaveText('column 2, page 3') // it stayed on its second page
})

test('pages that another scene covers while they move have reached the next one afterwards', async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('searchView') // the first time, the scene below stays visible while this one loads
  await expect(page.getByRole('textbox', { name: 'Search' })).toBeVisible()
  await app.openScene('widgets', { page: 'pages' })
  const event = page.getByTestId('told')
  const swipes = [
    { way: [0, -400], from: '2.1', to: '2.2', told: 'column 2, page 2' },
    { way: [-240, 0], from: '2.2', to: '3.1', told: 'column 3' },
  ] as const
  for (const { way, from, to, told } of swipes) {
    await expect(page.getByRole('button', { name: from })).toBeInViewport({ ratio: 1 })
    await page.screenshot() // only elements that have been rendered react to touches
    await pagesAtRest(page)
    await page.evaluate(() => {
      const cover = () => window.openScene?.('searchView')
      const wait = () => document.addEventListener('scroll', cover, { capture: true, once: true })
      document.addEventListener('touchend', wait, { capture: true, once: true })
    })
    await app.swipe([300, 550], [300 + way[0], 550 + way[1]])
    await expect(event).toBeHidden()
    await page.clock.runFor(1000)
    await page.evaluate(() => window.phone?.back())
    await expect(event).toHaveText(told)
    await expect(page.getByRole('button', { name: to })).toBeInViewport({ ratio: 1 })
  }
  await pagesAtRest(page)
})

test('pages that are left while they still move after a drag keep no animation running', async ({ app, page }) => {
  await app.open({ user: null, time: '2026-03-02T10:00:00' })
  await app.openScene('widgets', { page: 'pages' })
  const first = page.getByRole('button', { name: '2.1' })
  await expect(first).toBeVisible()
  await page.clock.pauseAt('2026-03-02T11:00:00')
  await page.mouse.move(300, 350)
  await page.mouse.down()
  await page.mouse.move(150, 350, { steps: 5 })
  await page.mouse.up()
  await page.evaluate(() => window.phone?.back())
  await expect(first).toHaveCount(0)

  const frames = await page.evaluateHandle(() => {
    const frames = { count: 0 }
    const request = window.requestAnimationFrame
    window.requestAnimationFrame = (callback) => {
      frames.count++
      return request(callback)
    }
    return frames
  })
  await page.clock.runFor(2000)
  expect((await frames.jsonValue()).count).toBeLessThan(50)
})

test('on an iPhone a date counts once it is confirmed, and a changed one after a warning', async ({ app, page }) => {
  await app.open({ user: null, phone: { os: 'ios' }, time: '2026-03-02T10:00:00' })
  await app.openScene('widgets', { page: 'fields' })
  const event = page.getByTestId('told')
  const turnTo = async (field: string, date: string) => {
    await page.clock.runFor(500) // a field ignores a second tap before that
    await page.getByTestId(field).click()
    await page.getByLabel('date', { exact: true }).fill(date)
  }
  await turnTo('date', '1990-05-04')
  await page.getByText('Cancel').click()
  await expect(event).toHaveText('')
  await turnTo('date', '1990-05-04')
  await page.getByText('Confirm').click()
  await expect(event).toHaveText('date 05/04/1990')

  await turnTo('date-edit', '1991-05-04')
  await page.getByText('Confirm').click()
  await page.getByRole('dialog').getByText('Cancel').click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(event).toHaveText('date 05/04/1990')
})

test("on Android the dialog's own button takes the date, when it may be changed", async ({ app, page }) => {
  await app.open({ user: null, time: '2026-03-02T10:00:00' })
  await app.openScene('widgets', { page: 'fields' })
  await page.getByTestId('date-edit').click()
  const picker = page.getByLabel('date', { exact: true })
  await expect(picker).toHaveCSS('font-family', /^"?Geomanist/)
  await picker.fill('1991-05-04')
  await picker.focus()
  await page.keyboard.type('03042099')
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByTestId('told')).toHaveText('') // refused, and so were the incomplete years while typing
  await picker.fill('1991-05-04')
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByTestId('told')).toHaveText('date 05/04/1991')

  await page.getByTestId('date-early').click()
  await expect(page.getByRole('dialog')).toContainText('wait 3 days')
})

test('links in users’ texts open only allowed addresses', async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('widgets', { page: 'texts' })
  await expect(page.getByRole('link', { name: 'This link' })).toHaveCount(0)
  await page.getByRole('link', { name: 'Ada' }).click()
  await expect(page.getByTestId('told')).toHaveText('https://example.com/a')
  await page.getByRole('link', { name: 'competition' }).click()
  await expect(page.getByText('Competition Rank')).toBeVisible()
})

test("a field's cross clears it, with mouse and touch", async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('searchView')
  const field = page.getByRole('textbox', { name: 'Search' })
  const cross = page.getByRole('button', { name: 'Clear' })
  await field.fill('one')
  await cross.click()
  await expect(field).toHaveValue('')
  await page.clock.runFor(500) // the button ignores a second press before that
  await field.fill('two')
  await cross.tap()
  await expect(field).toHaveValue('')
  await expect(field).toBeFocused()
})

test('the Tab key stays inside a popup', async ({ app, page }) => {
  await app.open({ user: null })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('message', { title: 'Sure?', showConfirmButton: true, showCancelButton: true })
  const popup = page.getByRole('dialog')
  await expect(popup).toBeVisible()
  for (const name of ['Cancel', 'Confirm', 'Cancel']) {
    await page.keyboard.press('Tab')
    await expect(popup.getByRole('button', { name })).toBeFocused()
  }
  await page.keyboard.press('Shift+Tab')
  await expect(popup.getByRole('button', { name: 'Confirm' })).toBeFocused()
})

test('a sheet higher than a turned phone can still be answered', async ({ app, page }) => {
  await app.open({ user: null })
  const elementList = ['One', 'Two', 'Three'].map((label) => ({ label, value: label }))
  await app.openScene('modalCustom', { template: 'RADIO_INPUT', height: 500, elementList })
  await page.setViewportSize({ width: 680, height: 350 })
  await press(page.getByText('Three'))
  await page.getByText('Confirm').click()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('the last result of a search can be chosen above the keyboard', async ({ app, page, service }) => {
  const names = Array.from({ length: 20 }, (_, index) => `match ${index + 1}`)
  const cities = {
    hits: names.map((name) => ({ objectID: name, locale_names: [name], country: 'Italy', admin_level: 8 })),
  }
  const users = names.map((title, index) => ({ id: index + 1, title }))
  const stolen = async () => {
    await press(page.getByText('It has been stolen from another user'))
    await press(page.getByRole('button', { name: 'Select a user' }))
  }
  await app.open({ user: 'demo@example.com' })
  await page.evaluate(() => Object.assign(window.phone?.answers ?? {}, { 'keyboard.height': 300 }))

  for (const [key, parameters, path, data, openSearch] of [
    ['modalCustom', { template: 'TEXT_INPUT', citySearch: true }, '/api/v5/searchPlaces', cities],
    ['citySearch', {}, '/api/v5/searchPlaces', cities],
    ['reportPhoto', { photo: service.world.photos[0], campaign: {} }, '/api/feed/search', users, stolen],
  ] as const) {
    service.replaceNext('GET', path, { body: { success: true, data } })
    await app.openScene(key, parameters)
    await openSearch?.()
    await page.getByRole('textbox').last().fill('match')
    await page.clock.runFor(1000)
    const last = page.getByText('match 20').last()
    await expect(async () => {
      await last.scrollIntoViewIfNeeded()
      const { y = 0, height = 0 } = (await last.boundingBox()) ?? {}
      expect(y + height).toBeLessThanOrEqual(680 - 300)
    }).toPass()
    await page.goBack()
    await expect(last).toBeHidden()
  }
})

test.describe('on a desktop', () => {
  test.use({ viewport: { width: 1000, height: 800 }, hasTouch: false })

  test('a row of cards is dragged with the mouse, which opens none', async ({ app, page }) => {
    await app.open({ user: null })
    const frame = page.frameLocator('iframe')
    const second = frame.getByText('The Colour Red')
    const first = frame.getByText('Golden Hour, No Filter').first()
    await first.scrollIntoViewIfNeeded()
    const box = await first.boundingBox()
    if (!box) throw new Error('The first card is not there.')
    await page.mouse.move(box.x + 150, box.y)
    await page.mouse.down()
    await page.mouse.move(box.x - 50, box.y, { steps: 5 })
    await page.waitForTimeout(100) // a row that is released while moving would go on scrolling
    await page.mouse.up()
    await expect.poll(async () => (await second.boundingBox())?.x).toBeCloseTo(box.x, -1)
    await expect(frame.getByText('Fresh challenges')).toBeVisible()
  })
})
