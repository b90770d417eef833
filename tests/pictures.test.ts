/** Share pictures, wallpapers, certificates and the garden: what is drawn, and how it leaves the app. */
import { buffer } from 'node:stream/consumers'
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { hold, kept, open } from './open'
import { reading, showing, until, wordsOn } from './reading'

/**
 * All in canvas pixels: `left` and `right` come from the measured width, and `y` is the line's
 * height as given to `fillText`.
 */
type Written = { text: string; dir: string; ink: string; left: number; right: number; y: number }

/** From now on, what is written on a canvas is noted. The answer gives what stands on the last one of this height. */
async function listen(page: Page) {
  // The map stays in the page, since canvases cannot be carried out of it. A reload would drop
  // both the map and the changed `fillText`, so `listen` is called once the page is open.
  const notes = await page.evaluateHandle(() => {
    const all = new Map<HTMLCanvasElement, Written[]>()
    const { fillText } = CanvasRenderingContext2D.prototype
    CanvasRenderingContext2D.prototype.fillText = function (text, x, y, most) {
      const half = this.measureText(text).width / 2
      const line = {
        text,
        dir: this.direction,
        ink: String(this.fillStyle),
        left: x - half,
        right: x + half,
        y,
      }
      all.set(this.canvas, [...(all.get(this.canvas) ?? []), line])
      // The real method still draws, so pictures come out as they would without the listening.
      fillText.call(this, text, x, y, most)
    }
    return all
  })
  // The map keeps canvases in the order in which they were first written on, so the last match is
  // the newest. Height tells the kinds apart: 1350 here by default, 1920 for `snap`, 2532 for a
  // wallpaper, 800 for a certificate. With no match the list is empty and a poll goes on.
  return (height = 1350) =>
    notes.evaluate((all, h) => [...all].findLast(([canvas]) => canvas.height === h)?.[1] ?? [], height)
}
const words = async (lines: Promise<Written[]>) => (await lines).map(line => line.text).join(' ')

/** Presses the button, and gives the picture that is saved. */
async function keep(page: Page, button: string) {
  // Waiting and pressing start together, or a quick download could be over before anyone listens.
  const [download] = await Promise.all([page.waitForEvent('download'), page.click(button)])
  return { name: download.suggestedFilename(), picture: await buffer(await download.createReadStream()) }
}

/** The same, and tells the file's name, kind and size. */
async function saved(page: Page, button: string) {
  const { name, picture } = await keep(page, button)
  const { format, width, height } = await sharp(picture).metadata()
  return `${name} ${format} ${width}×${height}`
}

/** How much ink there is at the two ends of a line. */
const ends = ({ left, right, y }: Written, picture: Buffer) =>
  Promise.all(
    [left, right - 50].map(async x => {
      // With `left` 140, `right` 940 and `y` 500, the two patches begin at 140 and 890, and reach
      // from 460 to 510.
      const end = { left: Math.round(x), top: Math.round(y) - 40, width: 50, height: 50 }
      // The patch becomes a picture of its own first, because sharp's `stats` measures its input
      // and ignores pending steps such as `extract`.
      const cut = await sharp(picture).extract(end).greyscale().toBuffer()
      // An even ground gives a spread near 0; strokes of ink raise it.
      return (await sharp(cut).stats()).channels[0].stdev
    }),
  )

/** The brightness of a shown picture's middle, from 0 to 255. */
async function brightness(page: Page, picture: string) {
  const source = await page.getAttribute(`${picture}[src^="data:"]`, 'src')
  // A data address has its base64 after the comma.
  const bytes = Buffer.from(source!.split(',')[1], 'base64')
  // Shrunk to 3×3 in grey, the picture is nine bytes, and index 4 is the middle one.
  return (await sharp(bytes).resize(3, 3, { fit: 'fill' }).greyscale().raw().toBuffer())[4]
}

test('from either of two pages: ten long ayat stay whole on the picture, which is saved in the chosen size', async () => {
  const page = await reading(47)
  await showing(page, 47, 48)
  const written = await listen(page)
  const design = async (p: number) => {
    // The event is sent directly, so a button need not be in view or uncovered to be pressed.
    for (const button of ['#tMoreB', '#rtShare', `[data-which="${p}"]`])
      await page.dispatchEvent(button, 'click')
  }
  await design(48)
  await until(() => words(written())).toMatch(/^﴿.*﴾ سورة البقرة · الآية 282$/)
  expect(await page.isDisabled('#shLess')).toBe(true)
  // From ayah 282, four more reach 286, the last of the surah, so this limit comes at five ayat,
  // well before ten.
  for (let i = 0; i < 4; i++) await page.click('#shMore')
  expect(await page.isDisabled('#shMore'), 'at the end of the surah').toBe(true)
  await page.keyboard.press('Escape')

  await design(47)
  // One ayah and nine more make ten: 275 to 284.
  for (let i = 0; i < 9; i++) await page.click('#shMore')
  expect(await page.isDisabled('#shMore'), 'at ten ayat').toBe(true)
  await until(() => words(written())).toMatch(/٢٧٥ .*٢٨٢ .*٢٨٤﴾ سورة البقرة · الآيات 275–284$/)
  const lines = await written()
  expect(lines.map(line => line.text).join()).not.toContain('۞')
  // The lines that break the margins are listed, so a failure shows them: each must lie between 40
  // and 1040 across and have its `y` between 270 and 1000.
  expect(lines.filter(({ left, right, y }) => left < 40 || right > 1040 || y < 270 || y > 1000)).toEqual([])

  await page.click('[data-fmt="snap"]')
  await until(() =>
    page.$eval('#shImg', (img: HTMLImageElement) => img.naturalHeight > img.naturalWidth),
  ).toBe(true)
  expect(await saved(page, '#shKeep')).toBe('ayah-2-275-284-snap.png png 1080×1920')
  expect(await page.textContent('#toast')).toContain('ayah-2-275-284-snap.png')
  await page.keyboard.press('Escape')

  const { x, y } = (await wordsOn(page, 47)).findLast(word => word.ayah === '2:276')!
  await page.mouse.dblclick(x, y)
  await page.click('#ayShare')
  // The picture is looked for at 1920, as the size chosen for the earlier design also holds for
  // this one.
  await until(() => words(written(1920))).toMatch(/الآية 276$/)
})

test('each line of an ayah is on the saved picture from end to end', async () => {
  const page = await open({ store: { cardTh: 0, favs: [{ id: 'a', k: 'ayah', s: 2, a: 255, b: 257 }] } })
  const written = await listen(page)
  await page.evaluate(() => window.__S!.show('favs'))
  await page.click('[data-picture]')
  await page.waitForSelector('#shImg[src^="data:"]')
  const { picture } = await keep(page, '#shKeep')
  // The weaker of the two ends counts, so a line cut off on one side alone fails.
  for (const line of await written())
    expect(Math.min(...(await ends(line, picture))), line.text).toBeGreaterThan(10)
})

test('the ink follows the ground, the last design chosen wins, and a missing picture leaves a readable one', async () => {
  const page = await open({ store: { cardTh: 99 }, at: '2026-03-03T10:00:00Z' })
  await page.waitForSelector('[data-dsh]')
  // or a busy machine could outlast the wait for a picture
  await page.clock.pauseAt('2026-03-03T10:05:00Z')
  const written = await listen(page)
  await page.route('**/sp-16.jpg', route => route.abort())
  // This file is held and not refused, so that its design can come late, after another has been
  // chosen.
  const night = await hold(page, 'sp-19.jpg')
  await page.click('[data-dsh]')
  expect(await page.getAttribute('.swatches [aria-pressed="true"]', 'data-th')).toBe('25')
  const ink = () => until(async () => (await written())[0]?.ink)
  await ink().toBe('#2a1f3d')
  await page.click('[data-th="18"]')
  await ink().toBe('#f7f6f2')

  // The second choice follows while the first may still be waiting for its picture.
  await page.click('[data-th="24"]')
  await page.click('[data-th="21"]')
  // Above 200 of 255 means a light ground.
  await until(() => brightness(page, '#shImg')).toBeGreaterThan(200)
  await night()
  // Light ink on the newest canvas shows that the late design has been drawn after all. Only now
  // does it mean something that the shown picture is still bright and that 21 is kept.
  await ink().toBe('#f7f6f2')
  expect([(await brightness(page, '#shImg')) > 200, await kept(page, 'cardTh')]).toEqual([true, 21])
})

test('every «design an image» opens the designer, and an English hadith runs from the left', async () => {
  const favs = [{ id: 'dz:sabah:1', k: 'ayah', s: 112, a: 1, b: 4, r: 'رواه أبو داود والترمذي' }]
  const hzSess = [{ id: 'a', at: Date.now(), s: 1, a: 1, ls: 1, la: 7, n: 29, i: 29, st: { s: 1, a: 1 } }]
  const page = await open({ lang: 'en', store: { favs, hzSess, dailyTab2: 'h', hdTab: 'm' } })
  // Listening once is enough for every row, since `show` changes the view without loading the page
  // again.
  const written = await listen(page)
  const ENTRIES = [
    ['today', '[data-dsh="hd"]', 'of the hadith', 'ltr', /^«[A-Z].*» [A-Z]/],
    ['favs', '[data-picture]', 'of the ayah', 'rtl', /^﴿.*١ .*٤﴾ Surah Al-Ikhlas · Ayat 1–4$/],
    ['hadith', '[data-picture]', 'to share', 'ltr', /^«[A-Z].*» [A-Z]/],
    ['tadabbur', '#tdbShare', 'of the ayah', 'rtl', /^﴿.*[٠-٩]﴾ Surah /],
    ['stats', '#stShare', 'Your week', 'ltr', /^My week/],
    ['harvest', '#hvShare', 'harvest', 'ltr', /^My \d+ AH/],
    ['hzSession', '#hzsShare', 'report', 'ltr', /Al-Fatihah.*Ayat 1–7/],
  ] as const
  for (const [view, button, title, dir, text] of ENTRIES) {
    // The `'a'` is the id of the session in the store, which `hzSession` is opened with.
    await page.evaluate(key => window.__S!.show(key, 'a'), view)
    await page.click(button)
    // Neighbouring rows have different patterns, so this wait does not end on the picture of the
    // row before. The title and the directions are read only after it.
    await until(() => words(written())).toMatch(text)
    expect(await page.textContent('#sheet .sheethead b')).toContain(title)
    // The first line runs as its own text does, while the last runs from the left in each row: an
    // Arabic ayah has its English source below it.
    expect([(await written())[0].dir, (await written()).at(-1)!.dir], view).toEqual([dir, 'ltr'])
  }
})

test('a wallpaper is shared where the platform can; a refusal saves it instead, and a change of mind does neither', async () => {
  const page = await open({ view: 'wallpapers' })
  const written = await listen(page)
  await page.waitForSelector('.walls img[src^="data:"]')
  const shareEnds = (how: string) =>
    page.evaluate(name => {
      navigator.canShare = () => true
      navigator.share = async data => {
        // The title is set before the error is thrown, so a refused attempt can be seen from the
        // test too.
        document.title = `${name} ${data!.files![0].name} ${data!.files![0].type}`
        if (name) throw new DOMException('', name)
      }
    }, how)
  const downloads: unknown[] = []
  // Gathered from the start, so that the empty list further down proves that neither the cancelled
  // nor the finished sharing saved a file.
  page.on('download', download => downloads.push(download))
  await page.click('[data-wall="11"]')
  await until(() => words(written(2532))).toMatch(/^﴿قُلۡ .*﴾ سورة الإخلاص$/)

  await shareEnds('AbortError')
  await page.click('#wallKeep')
  await until(() => page.title()).toContain('AbortError')
  // `AbortError` is what `share` gives when the user closes it, so the page keeps quiet.
  expect(await page.isHidden('#toast')).toBe(true)
  await shareEnds('')
  await page.click('#wallKeep')
  await until(() => page.textContent('#toast')).toBe('تمت مشاركة الصورة')
  // Wallpapers count from 0 on the page and from 1 in file names: 11 becomes 12, and 6 below
  // becomes 7.
  expect([await page.title(), downloads]).toEqual(['zarqen-wallpaper-12.jpg image/jpeg', []])

  await page.keyboard.press('Escape')
  await page.click('[data-plain="true"]')
  await page.click('[data-wall="6"]')
  await shareEnds('NotAllowedError')
  expect(await saved(page, '#wallKeep')).toBe('zarqen-wallpaper-7.jpg jpeg 1170×2532')
  // Only canvases with writing are noted. The plain wallpaper adds none, so the newest of this
  // height is still the earlier one.
  expect(await words(written(2532)), 'nothing was written since').toContain('الإخلاص')
})

test('a week of prayers is celebrated after the prayer screen, and becomes a certificate in the typed name', async () => {
  const five = { fajr: true, dhuhr: true, asr: true, maghrib: true, isha: true }
  // Days 1 to 7 of March are complete, and the page opens on the 8th.
  const week = Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map(day => [`prayed:2026-03-0${day}`, five]))
  const store = {
    ...week,
    earnedInit: true,
    earned: { khatma: '2026-01-01' },
    myKh: { c: 1 },
    missAsk: false,
  }
  const page = await open({ view: 'prayer', at: '2026-03-08T01:00:00Z', look: 'light', store })
  const written = await listen(page)
  await page.click('.cheercard >> text=اعرض الشهادة')
  await until(() => words(written(800))).toMatch(
    /اسمك هنا تقديرًا للمحافظة على الصلوات الخمس أسبوعًا.* رمضان 1447/,
  )
  // The same seven days count towards the badge of 30, which is not yet earned and so answers with
  // a note.
  expect(await page.textContent('[data-badge="7"]')).toContain('7 من 30')
  await page.click('[data-badge="7"]')
  expect(await page.textContent('#toast')).toBe('لم تحصل عليها بعد: الصلوات الخمس 30 يومًا متتالية')

  await page.fill('#certName', ' عبد الرحمن')
  // This badge takes its date from `earned` in the store: 2026-01-01 falls in Rajab 1447.
  await page.click('[data-badge="5"]')
  await until(() => words(written(800))).toMatch(/عبـــد الرحمن تقديرًا لـختم القرآن.* رجب 1447/)
  await page.route('**/cert-tpl-violet.jpg', route => route.abort())
  await page.click('[data-tpl="tpl-violet"]')
  // The template's picture was refused, so a value below 110 shows that a dark ground stands in
  // its place.
  await until(() => brightness(page, '#certImg')).toBeLessThan(110)
  expect(await saved(page, '#certKeep')).toBe('zarqen-certificate.png png 1200×800')
  // The name is kept as typed, with its leading space and without the stretch that the certificate
  // draws into it.
  expect([await kept(page, 'certName'), await kept(page, 'certTpl')]).toEqual([' عبد الرحمن', 'tpl-violet'])
})

test('the garden is the same at every opening, stops at 600 palms, and follows the look', async () => {
  // One press short of the target: 32 and 1 make 33, which sets the count back to 0 and plants
  // palm 600.
  const tz = { i: 6, target: 33, count: 32, rounds: 2 }
  const page = await open({ view: 'garden', look: 'light', store: { palms: 599, tz } })
  const picture = () => page.$eval('#garden', (canvas: HTMLCanvasElement) => canvas.toDataURL())
  const before = await picture()
  await page.click('#gardenGo')
  const full = await picture()
  // The pictures are compared before `expect` sees them, so a failure prints true or false and not
  // two long data addresses.
  expect([full === before, await kept(page, 'tz')]).toEqual([false, { ...tz, count: 0 }])
  // Enter presses the button that still has the focus. The number goes on to 601 although the
  // drawing stops at 600.
  await page.keyboard.press('Enter')
  expect([await page.textContent('#gardenN'), await kept(page, 'dzTotal')]).toEqual(['601', 2])
  await page.reload()
  await page.waitForSelector('#garden')
  // The reload keeps the store, as `open` fills only an empty one. The garden is thus drawn from
  // 601 palms and must equal the picture taken at 600.
  expect((await picture()) === full).toBe(true)
  await page.click('#barNight')
  expect((await picture()) === full).toBe(false)
  expect(await page.$eval('#garden', canvas => canvas.clientHeight)).toBe(300)
})
