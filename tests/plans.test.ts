/** Plans, review, weak spots, the quiz and the child's page, through their screens. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open, type Start } from './open'
import { silentMp3 } from './sound'

/** A Thursday. */
const TODAY = '2026-03-05'
const visit = (start: Start) => open({ at: `${TODAY}T10:00Z`, timezoneId: 'UTC', ...start })

async function press(page: Page, ...controls: string[]) {
  for (const control of controls) await page.click(control)
}
const says = (page: Page, place: string) =>
  expect.poll(async () => (await page.locator(place).allInnerTexts()).join(' ').replace(/\s+/g, ' '))
const shows = (page: Page, view: string) => page.waitForSelector(`body[data-v="${view}"]`)

/** Closes the celebration, and tells what it said. */
async function cheered(page: Page) {
  const text = await page.innerText('.cheer.in .cheercard')
  await page.click('.cheer .btn')
  await page.waitForSelector('.cheer', { state: 'detached' })
  return text
}

test('a plan is made, worked through, changed and deleted, and the Mushaf tab follows it', async () => {
  const page = await visit({ view: 'mushaf', lang: 'en', store: { hzEngine: 'system' } })
  await press(page, '[data-go=plans]', '[data-arg=h]')
  await page.click('[data-quick="5"]')
  await says(page, '.summary').toContain(', 2032, God willing')
  await page.selectOption('#plTs', '1')
  await page.selectOption('#plFs', '78')
  expect(await page.inputValue('#plTs'), 'a plan for one surah stays one').toBe('78')
  await page.selectOption('#plFa', '9')
  await page.selectOption('#plTa', '3')
  await says(page, '#main').toContain('The first ayah comes after the last')
  expect(await page.locator('#plSave').count()).toBe(0)
  await page.selectOption('#plTa', '14')
  await says(page, '.summary').toContain(
    '2 days · ends Saturday, March 7, God willing You will memorise Surah An\u2011Naba 9–14, 3 ayat 6 days a week.',
  )
  await page.dblclick('#plSave')
  expect(await cheered(page)).toContain('your memorisation plan has begun')
  expect(await kept(page, 'plans')).toHaveLength(1)

  await press(page, '#plOpen', '#plDone')
  expect(await cheered(page)).toContain('skilled in the Quran')
  await says(page, '.upcoming').toContain('Next portion · Sat, Mar 7 Surah An\u2011Naba · Ayat 12–14')
  expect(await kept(page, `hpLog:${TODAY}`)).toEqual({ n: 3 })
  await press(page, 'summary', '[data-day="0"]', '#plUndo')
  expect(await kept(page, `hpLog:${TODAY}`)).toEqual({ n: 0 })

  await press(page, '[data-go=planNew]', '[data-amount="2"]', '#plSave')
  await says(page, '.plan').toContain('0 of 3 days')
  await page.click('#barBack')
  await shows(page, 'plans')
  await page.click('#barBack')
  await says(page, '[data-mpanel=h] .list').toContain('Today’s portion: Surah An\u2011Naba · Ayat 9–10')

  await press(page, '[data-go=plans]', '.plan', '#plOpen', '#plRecite')
  const [{ id }] = await kept(page, 'plans')
  expect(await kept(page, 'hz')).toMatchObject({ s: 78, a: 9, r: 'plan', plan: { id, d: 0 } })
  await shows(page, 'hifz')
  await page.goBack()
  await press(page, '#plDelete', '.question [value=yes]')
  await says(page, '#main').toContain('No plans yet')
})

test('a portion stands in the letters of whoever reads no Arabic, where all of it is known', async () => {
  const plan = { t: 'h', fa: 1, ts: 114, ta: 6, u: 'a', v: 3, wd: 7, start: 1, done: {}, pos0: 0, cycle: 1 }
  const plans = [
    { ...plan, id: 'a', fs: 112 },
    { ...plan, id: 'b', fs: 92 },
  ]
  const page = await visit({ view: 'plans', lang: 'tr', store: { plans } })
  await page.click('.plan >> nth=0')
  await says(page, '.upcoming .aloud').toBe("1 Kul hüvallâhu ehad 2 Allâhu's-samed 3 Lem yelid ve lem yûled")
  await page.click('#barBack')
  await page.click('.plan >> nth=1')
  await says(page, '.upcoming b').toContain('Leyl')
  expect(await page.locator('.upcoming .aloud').count()).toBe(0)
})

test('the single plan is set up, and its day is done', async () => {
  const page = await visit({ view: 'hplan' })
  await press(
    page,
    '[data-quick="1"]',
    '[data-choice=a3]',
    '[data-choice="7"]',
    '[data-choice=d20]',
    '#hpStart',
  )
  await cheered(page)
  await page.click('#hpNew')
  await cheered(page)
  await says(page, '#main').toContain('ورد الغد: سورة الملك · الآيات 4–6')
  await page.click('#hpReview')
  await cheered(page)
  await page.focus('[data-tap]')
  for (let n = 0; n < 20; n++) await page.keyboard.press('Enter')
  expect(await cheered(page)).toContain('رواه الترمذي')
  await press(page, '[data-tap]', '#hpEdit', '[data-choice="30"]', '#hpStart')
  expect(await kept(page, `hpT:${TODAY}`)).toEqual({ n: 20 })
  expect(await kept(page, `hpLog:${TODAY}`)).toEqual({ n: 3, f: [67, 1], l: [67, 3], r: 1, t: 1 })
  expect(await kept(page, 'hplan')).toMatchObject({ from: 67, to: 77, days: 7, cycle: 30, pos: 3 })
  await cheered(page)
  // a range that doesn't begin with them would take them away
  await press(page, '#hpEdit', '[data-quick="0"]', '#hpStart', '.question [value=no]')
  expect(await kept(page, 'hplan')).toMatchObject({ from: 67, pos: 3 })
  await press(page, '#hpStart', '.question [value=yes]')
  await expect.poll(() => kept(page, 'hplan')).toMatchObject({ from: 114, pos: 0 })
})

test('today calls to the review that is due, and a double click answers for one surah only', async () => {
  const due = { lvl: 0, next: '2026-03-01' }
  // the adhkar of the hour come first until they are said
  const said = ['sabah', 'masa', 'nawm', 'salah'].map(group => [
    `dz:${TODAY}:${group}`,
    { ...Array(30).fill(100) },
  ])
  const since = { dzSalah: Date.parse('2027-01-01'), dzNawm: Date.parse('2027-01-01') }
  const page = await visit({
    store: { hifzRev: { 18: due, 67: due }, ...Object.fromEntries(said), ...since },
  })
  await page.click('.nowcard:has-text("لديك سورتان للمراجعة اليوم")')
  await page.dblclick('[data-reviewed="18"]')
  await says(page, '#toast').toBe('أحسنت، المراجعة القادمة بعد 3 أيام')
  await page.click('[data-forgot="67"]')
  await page.selectOption('#revSurah', '36')
  await press(page, '#revAdd', '[data-drop="67"]', '[data-drop="18"]', '#toast button')
  await says(page, '.due').toContain('لا مراجعة اليوم')
  expect(await kept(page, 'hifzRev')).toEqual({
    18: { lvl: 1, next: '2026-03-08' },
    36: { lvl: 0, next: '2026-03-06' },
  })
})

test('a weak spot leads to its twins, and they to one recitation', async () => {
  const spot = (days: number) => ({ e: 2, c: 0, iv: 1, due: Date.parse(TODAY) + days * 86_400_000 })
  const hzWk = { a: { '27:30': spot(0), '2:5': spot(2) } }
  const page = await visit({ view: 'mushaf', store: { hzWk, hzSess: [{ id: 's1' }, { id: 's2' }] } })
  await says(page, '.mtiles .card:has(.badge)').toBe('تسميعاتي 2 مواضع ضعفي 1')
  await page.click('[data-go=hzWeak]')
  await says(page, '[data-ayah="2,5"]').toContain('تراجعها بعد يومين')
  await press(page, '[data-ayah="27,30"]', '#wkTwins')
  await says(page, '#sheet').toContain('المشترك: «بسم الله الرحمن الرحيم»')
  await page.click('#mtGo')
  await shows(page, 'hifz')
  expect(String((await kept(page, 'hz')).l)).toBe('1,1,27,30')
})

test('similar ayat that could not be had are asked for again, and shown when they have come', async () => {
  const page = await visit({ view: 'mushaf', store: { hz: { s: 1 } } })
  await page.route('**/hzmutash.json', route => route.abort(), { times: 1 })
  await page.click('[data-go=mutash]')
  await says(page, '#main').toContain('جاري التحميل')
  await press(page, '[data-ayah="1,1"]', '#sheet [data-open]')
  await page.waitForSelector('#reader')
})

const withTafsir = (page: Page, json?: object) =>
  page.route('**/tafsir-muyassar.json', route => route.fulfill(json ? { json } : { status: 404 }))

test.each([
  ['with the tafsir', { '103:1': 'شرح السورة', '108:1': 'شرح السورة' }],
  ['without it', undefined],
])('the quiz reaches its result %s, and the day keeps its best score', async (_, tafsir) => {
  const listed = { lvl: 0, next: TODAY }
  const store = { hifzRev: { 103: listed, 108: listed }, [`hpLog:${TODAY}`]: { q: 9 } }
  const page = await visit({ view: 'mushaf', store })
  await withTafsir(page, tafsir)
  await page.click('[data-go=hquiz]')
  await page.waitForSelector('.qtext')
  let [asked, right] = [0, 0]
  for (; await page.isVisible('.opts'); asked++) {
    await page.click('.opt')
    right += Number(await page.isHidden('.opt.wrong'))
    await page.keyboard.press('Enter')
  }
  if (tafsir) {
    await page.click('text=اقرأ معناها في التفسير الميسر')
    await says(page, '.meaning').toBe('شرح السورة')
  }
  await page.click('text=النتيجة')
  await says(page, '.qend').toContain(`أجبت عن ${right} من ${asked}`)
  expect(await page.locator('.cheer').count()).toBe(Number(right >= asked - 1))
  expect(await kept(page, `hpLog:${TODAY}`)).toEqual({ q: 9 })
})

test('a child hears a surah through, which enters the review; opened again the page begins at its first ayah', async () => {
  const page = await visit({ view: 'mushaf', lang: 'en' })
  const heard: string[] = []
  await page.route('https://everyayah.com/**', route => {
    heard.push(route.request().url().split('/').slice(-2).join('/'))
    return route.fulfill({ body: silentMp3(0.1), contentType: 'audio/mpeg' })
  })
  await press(page, '[data-go=teachq]', '[data-voice=muallim]', '[data-surah="108"]', '#teachWhole')
  await expect.poll(() => kept(page, 'hifzRev')).toEqual({ 108: { lvl: 0, next: '2026-03-06' } })
  expect([...new Set(heard)].sort()).toEqual([1, 2, 3].map(ayah => `Husary_Muallim_128kbps/10800${ayah}.mp3`))

  await press(page, '[data-repeat="0"]', '[data-ayah="2"]', '[data-meaning="2"]')
  await says(page, '#sheet').toContain('So pray to your Lord')
  expect(await page.getAttribute('[data-ayah="2"]', 'aria-current')).toBe('true')
  await page.keyboard.press('Escape')
  await press(page, '[data-tab=prayer]', '[data-tab=mushaf]', '[data-go=teachq]', '#teachStart')
  expect(await page.getAttribute('[data-ayah="1"]', 'aria-current')).toBe('true')
  await page.click('#barBack')
  await shows(page, 'mushaf')
  await page.evaluate(() => {
    HTMLMediaElement.prototype.play = () => {
      console.error('played after leaving')
      return Promise.resolve()
    }
  })
  await page.clock.runFor(3000)
})
