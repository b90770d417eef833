import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, inject, test } from 'vitest'
import { check } from '../tools/texts/check'
import { foreignLeft, scanViews } from '../tools/texts/views'
import { open } from './open'

test('every text of the app has its translations, once and in form', async () => {
  const faults = Object.entries(await check()).flatMap(([kind, found]) =>
    found.map(({ file, text, note = '' }) => `${kind}: ${file} ${text} ${note}`.trim()),
  )
  expect(faults).toEqual([])
})

test.each(['en', 'bn'])('in %s no view shows the language beneath', { timeout: 300_000 }, async lang => {
  const browser = (await open()).context().browser()!
  expect(await scanViews(browser, inject('url'), lang)).toEqual([])
})

/** Puts markup on the page as a view would, and tells what became of it before the next paint. */
const shown = (page: Page, markup: string) =>
  page.evaluate(async html => {
    const { VIEWS, show } = window.__S!
    VIEWS.words = { title: () => '', render: () => html }
    show('words')
    await null
    return document.querySelector('#main section')!.innerHTML
  }, markup)

test('English: texts, lines and labels, but nothing that is the user’s or sacred', async () => {
  const page = await open({ lang: 'en' })
  const cases: [arabic: string, english: string][] = [
    ['<b> الصلاة </b>', '<b> Prayer </b>'],
    ['<i>سورة الكهف · الآية 10</i>', '<i>Surah Al\u2011Kahf · Ayah 10</i>'],
    ['<i>الفجر · العشاء</i>', '<i>Fajr · Isha</i>'],
    ['<i>12 ذو الحجة 1447 هـ</i>', '<i>12 Dhul\u2011Hijjah 1447 AH</i>'],
    ['<button title="رجوع">افتحي ‹</button>', '<button title="Back">Open ›</button>'],
    ['<i>نص لا يعرفه أحد ‹</i>', '<i>نص لا يعرفه أحد ›</i>'],
    ['<i>الفجر · كلمة مجهولة</i>', '<i>الفجر · كلمة مجهولة</i>'],
    ['<i data-ar="">سورة الكهف</i>', '<i data-ar="">سورة الكهف</i>'],
    ['<p class="tx">الحمد لله</p>', '<p class="tx" lang="ar">الحمد لله</p>'],
    [
      '<textarea placeholder="الصلاة">سورة الكهف</textarea>',
      '<textarea placeholder="Prayer">سورة الكهف</textarea>',
    ],
  ]
  for (const [arabic, english] of cases) await expect.poll(() => shown(page, arabic)).toBe(english)
  const live = await page.evaluate(async () => {
    const text = document.querySelector('#main section')!
    text.textContent = 'سورة الكهف'
    await null
    const before = text.textContent
    text.firstChild!.nodeValue = 'بعد 5:03'
    await null
    return [
      before,
      text.textContent,
      document.documentElement.dir,
      document.querySelector('#barSet')!.ariaLabel,
    ]
  })
  expect(live).toEqual(['Surah Al\u2011Kahf', 'in 5:03', 'ltr', 'Settings'])
})

test('quoted Quran text gets its font', async () => {
  const page = await open({ lang: 'ar' })
  const { pages } = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))
  const ayah = pages[0][1][4].replace(/\s\S+$/, '')
  expect(await shown(page, `<p>قال تعالى ﴿${ayah}﴾ وقال</p>`)).toBe(
    `<p>قال تعالى <span class="qv">﴿${ayah}﴾</span> وقال</p>`,
  )
  expect(await shown(page, `<p>قال تعالى: ${ayah} صدق</p>`)).toBe(
    `<p>قال تعالى: <span class="qi">${ayah}</span> صدق</p>`,
  )
})

test.each([
  ['ar', []],
  ['en', ['rules-en', 'words-en']],
  ['fr', ['rules-en', 'words-en', 'words-fr']],
])('%s fetches its own tables and no others', async (lang, tables) => {
  const page = await open({ lang })
  const asked: string[] = []
  page.on('request', request => asked.push(...(/(?:rules|words)-\w\w(?=-)/.exec(request.url()) ?? [])))
  await page.goto(inject('url'))
  await page.waitForSelector('body[data-v]')
  expect(asked.sort()).toEqual(tables)
})

test('without its tables the app still opens', async () => {
  const page = await open({ lang: 'fr', errors: /A table of translations is missing/ })
  await page.route(/words-fr|lines-/, route => route.abort())
  await page.goto(inject('url'))
  await page.waitForSelector('body[data-v]')
  expect(await page.textContent('[data-tab=prayer]')).toBe('Prayer')
})

test('no frame shows Arabic or light colours while the tables and the Quran are on their way', async () => {
  const page = await open({ lang: 'en', look: 'dark' })
  const gates = [/words-en/, /quran\.json/].map(file => {
    let pass = () => {}
    const passed = new Promise<void>(done => (pass = done))
    return { pass, set: page.route(file, route => passed.then(() => route.continue())) }
  })
  await Promise.all(gates.map(gate => gate.set))
  await page.addInitScript(`window.left = ${foreignLeft}`)
  await page.addInitScript(() => {
    const { left } = window as unknown as { left: typeof foreignLeft }
    const seen: string[] = []
    Object.assign(window, { seen })
    const frame = () => {
      const dark = document.documentElement.matches('.dark')
      const painted = document.body.checkVisibility({ visibilityProperty: true })
      const state = `${dark ? 'dark' : 'light'} ${painted ? (left()[0] ?? 'English') : 'blank'}`
      if (seen.at(-1) !== state) seen.push(state)
      requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
  })
  const seen = () => page.evaluate(() => (window as unknown as { seen: string[] }).seen)
  await page.goto(`${inject('url')}?dictdebug`, { waitUntil: 'commit' })
  await expect.poll(seen).toEqual(['dark blank'])
  gates[0].pass()
  await expect.poll(seen).toEqual(['dark blank', 'dark English'])
  gates[1].pass()
  await page.getByText('Fatihah').first().waitFor()
  expect(await seen()).toEqual(['dark blank', 'dark English'])
})

test.each([
  ['fr', 'ltr', 'Ouvrir ›', 'نص ›', 'Sourate Al\u2011Kahf · 5&nbsp;%'],
  ['ur', 'rtl', 'Ouvrir ‹', 'نص ‹', 'سورت الكهف · 5%'],
] as const)(
  '%s is laid over the English, and is English where it has no text',
  async (lang, dir, ...texts) => {
    const page = await open({ lang, debug: true })
    await page.evaluate(code => {
      const { EN_D, L2D } = window.__D!
      Object.assign(EN_D, { 'تجربة ‹': 'Try ›', 'تجربة ثانية': 'Only English' })
      Object.assign(L2D[code]!, { 'Try ›': 'Ouvrir ›', Written: 'Écrit' })
    }, lang)
    const markup = (label: string, all: string[]) =>
      `<p title="${label}">${all.map(text => `<i>${text}</i>`).join('')}<b data-ar="">Written</b></p>`
    await expect
      .poll(() =>
        shown(page, markup('Written', ['تجربة ‹', 'نص ‹', 'سورة الكهف · 5٪', 'تجربة ثانية', 'Written'])),
      )
      .toBe(markup('Écrit', [...texts, 'Only English', 'Écrit']))
    const root = await page.evaluate(() => {
      const { lang, dir, classList } = document.documentElement
      return [lang, dir, classList.contains('en')]
    })
    expect(root).toEqual([lang, dir, dir === 'ltr'])
  },
)

test('an Urdu label keeps its words, though Arabic has them too, also when its element moves', async () => {
  const page = await open({ lang: 'ur', debug: true })
  await page.evaluate(() => {
    const { EN_D, L2D } = window.__D!
    Object.assign(EN_D, { لاحقًا: 'Later', فجر: 'Dawn' })
    Object.assign(L2D.ur!, { Later: 'بعد میں', Fajr: 'فجر', Dawn: 'صبح' })
    // the view itself may yet be drawn anew
    document.body.insertAdjacentHTML(
      'beforeend',
      '<button id="late" title="لاحقًا"></button><button id="dawn" title="الفجر"></button>',
    )
  })
  const titles = () =>
    page.evaluate(() => ['late', 'dawn'].map(id => document.querySelector<HTMLElement>(`#${id}`)!.title))
  await expect.poll(titles).toEqual(['بعد میں', 'فجر'])
  await page.evaluate(() => document.body.prepend(document.querySelector('#dawn')!))
  await page.evaluate(() => new Promise(requestAnimationFrame))
  expect(await titles()).toEqual(['بعد میں', 'فجر'])
})

/** The faces that the browser draws this text with, in this weight. */
async function facesOf(page: Page, text: string, weight: number) {
  await page.evaluate(
    ([words, bold]) => {
      document.querySelector('#said')?.remove()
      const said = `<p id="said" style="font-weight: ${bold}">${words}</p>`
      document.body.insertAdjacentHTML('beforeend', said)
    },
    [text, weight],
  )
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('DOM.enable')
  await devtools.send('CSS.enable')
  const { root } = await devtools.send('DOM.getDocument')
  const { nodeId } = await devtools.send('DOM.querySelector', { nodeId: root.nodeId, selector: '#said' })
  const { fonts } = await devtools.send('CSS.getPlatformFontsForNode', { nodeId })
  return fonts.map(font => `${font.familyName}${font.isCustomFont ? '' : ' of the system'}`)
}

test.each([
  ['tr', 'ĞİŞ', 'IBM Plex Sans'],
  ['bn', 'নামাজ', 'Noto Sans Bengali'],
])('%s is drawn in letters that come with the app, in every weight', async (lang, text, face) => {
  const page = await open({ lang })
  // While a face is still being read, the text is drawn in none at all.
  for (const weight of [400, 500, 600, 700])
    await expect.poll(() => facesOf(page, text, weight)).toEqual([expect.stringContaining(face)])
})

test.each([
  ['en', false, false],
  ['tr', true, false],
  ['bn', false, true],
])('%s fetches its own letters, and none of another’s', async (lang, ...own) => {
  const page = await open({ lang })
  const loaded = (range: string) =>
    page.evaluate(letters => [...document.fonts].some(face => face.unicodeRange.includes(letters)), range)
  expect([await loaded('U+300-36F'), await loaded('U+980-9FE')]).toEqual(own)
})

test('the cleaner takes its sentences out of notes, and out of nothing else', async () => {
  const page = await open({ lang: 'en' })
  const honest = 'Text reviewed by scholars.'
  await shown(
    page,
    `<p class="note">One. The full app will do more. Two.</p><p class="note">A prototype.</p>
    <p>${honest}</p><p class="note" data-ar>${honest}</p>`,
  )
  await expect
    .poll(() => page.locator('#main p:visible').allTextContents())
    .toEqual(['One. Two.', honest, honest])
  expect(await page.locator('#main p[hidden]').count()).toBe(1)
})
