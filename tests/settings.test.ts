import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open } from './open'
import { unfold } from './settings'

const AT = '2026-03-03T10:00:00Z'
const READING = 'القراءة والتاريخ'
const SOUNDS = ['صوت الأذان', 'التنبيهات', 'صوت التذكيرات']

const values = (page: Page, selector: string, attribute: string) =>
  page.$$eval(selector, (all, name) => all.map(one => one.getAttribute(name)), attribute)

test('groups stay open and the page stays in place through a redraw, in English too', async () => {
  const page = await open({ view: 'settings', lang: 'en', at: AT, width: 400, store: { setOpen: ['ملفك'] } })
  await unfold(page, READING)
  await page.locator('[data-key=hijriAdj]').evaluate(seg => seg.scrollIntoView({ block: 'center' }))
  const top = await page.evaluate(() => scrollY)
  expect(top).toBeGreaterThan(300)
  expect(await page.innerText('#main')).toContain('Ramadan 14')
  await page.click('[data-key=hijriAdj] [data-value="-1"]')
  expect(await page.innerText('#main')).toContain('Ramadan 13')
  expect(await page.evaluate(() => scrollY)).toBe(top)
  expect(await values(page, '.setgroup[open]', 'data-title')).toEqual(['ملفك', READING])
  await page.click('[data-title="ملفك"] > summary')
  await expect.poll(() => kept(page, 'setOpen')).toEqual([READING])
})

test('elderly mode enlarges the page and sets the reading size, on and off', async () => {
  const page = await open({ view: 'settings', width: 400, store: { setOpen: [READING] } })
  const sizes = () =>
    page.evaluate(() => [
      getComputedStyle(document.querySelector('#main')!).zoom,
      document.documentElement.style.getPropertyValue('--rs'),
      document.querySelector<HTMLElement>('[data-key=rs] [aria-pressed=true]')!.dataset.value,
    ])
  await page.click('#setBig')
  expect(await sizes()).toEqual(['1.14', '1.3', '1.3'])
  await page.click('[data-key=rs] [data-value="1.15"]')
  await page.reload()
  await page.waitForSelector('#setBig')
  expect(await sizes()).toEqual(['1.14', '1.15', '1.15'])
  await page.click('#setBig')
  expect(await sizes()).toEqual(['1', '1', '1'])
})

test('the reading size holds for the lessons and the favourites as for the hadith', async () => {
  const favs = [{ id: 'hd:1', k: 'hadith', t: 'الدين النصيحة', r: 'رواه مسلم' }]
  const page = await open({ store: { hdTab: 'm', favs } })
  const grows = ([view, text]: string[]) =>
    page.evaluate(
      async ([view, text]) => {
        await window.__S!.show(view)
        const sizes = [1, 1.3].map(size => {
          document.documentElement.style.setProperty('--rs', String(size))
          return Number.parseFloat(getComputedStyle(document.querySelector(`#main ${text}`)!).fontSize)
        })
        return sizes[1] / sizes[0]
      },
      [view, text],
    )
  for (const text of [
    ['hadith', '.hadith'],
    ['favs', '.fav p'],
    ['tajweed', '.lesson > p'],
    ['women', '.lesson > p'],
    ['learnsalah', '.lesson li'],
    ['udhr', '.topic > p'],
  ])
    expect([text, (await grows(text)).toFixed(2)]).toEqual([text, '1.30'])
})

test('the choices of adhan, notifications and wake-up are stored', async () => {
  const page = await open({ view: 'settings', store: { setOpen: SOUNDS, nSound: 'gone' } })
  await page.route('**/audio/wake/*', route => route.fulfill({ body: silence() }))
  await page.reload()
  await page.click('[name=adhan][value=skeld]')
  expect(await kept(page, 'adhan')).toBe('skeld')

  await page.click('#adhModes summary')
  await page.click('[data-entry=jumuah] [data-way=off]')
  expect(await page.innerText('#adhModes small')).toBe('اخترت لـ 1 صلاة')
  await page.click('[data-entry=fajr] [data-way=notify]')
  expect(await page.innerText('#adhModes small')).toBe('اخترت لـ 2 صلوات')
  expect(await kept(page, 'adhMode')).toEqual({ jumuah: 'off', fajr: 'notify' })

  await page.click('[data-notif=qiyam]')
  const on = ['adhkar', 'prayer', 'qiyam', 'smart', 'friday', 'tadabbur']
  expect(await values(page, '[data-notif][aria-checked=true]', 'data-notif')).toEqual(on)
  expect(Object.keys(await kept(page, 'notifs'))).toHaveLength(12)

  expect(await page.inputValue('[name=nSound]:checked')).toBe('dove')
  await page.click('[data-key=fajrWake] [data-value="30"]')
  await page.click('[name=wakeSnd][value=rooster]')
  await page.click('[data-key=fajrWake] [data-value="0"]')
  expect(await page.isVisible('[name=wakeSnd]')).toBe(false)
  expect(await kept(page, 'wakeSnd')).toBe('rooster')
  expect(await kept(page, 'setOpen')).toEqual(SOUNDS)
})

test('what only a phone acts on says so, and a sound without its file is not offered', async () => {
  const store = { setOpen: SOUNDS, nSound: 'robin', fajrWake: 30, wakeSnd: 'voice' }
  const page = await open({ view: 'settings', store })
  await page.route('**/audio/wake/*', route =>
    route.fulfill(/dove|rooster/.test(route.request().url()) ? { body: silence() } : { status: 404 }),
  )
  await page.reload()
  const offered = () => values(page, '.pick:visible :is([name=nSound], [name=wakeSnd])', 'value')
  await expect.poll(offered).toEqual(['off', 'dove', 'system', 'rooster'])
  expect(await page.inputValue('[name=nSound]:checked')).toBe('off')
  expect([await kept(page, 'nSound'), await kept(page, 'wakeSnd')]).toEqual(['robin', 'voice'])

  const acting = () => values(page, '.row:not(:has(.phone)) > [data-notif]', 'data-notif')
  expect(await acting()).toEqual(['prayer', 'smart'])
  for (const row of ['#adhModes summary', '.row:has([data-key=fajrWake])'])
    expect(await page.isVisible(`${row} .phone`), row).toBe(true)
  await page.evaluate(() => Object.assign(window, { desk: { send() {} } }).__S!.show('settings'))
  expect(await acting()).toEqual(['smart'])
})

/** A minute of silence, as a wave file of 8,000 one-byte samples a second. */
function silence() {
  const file = Buffer.alloc(44 + 480_000, 128)
  file.write('RIFF....WAVEfmt ')
  for (const [i, field] of [16, 0x1_0001, 8000, 8000, 0x8_0001].entries())
    file.writeUInt32LE(field, 16 + 4 * i)
  file.write('data', 36)
  file.writeUInt32LE(file.length - 8, 4)
  file.writeUInt32LE(file.length - 44, 40)
  return file
}

test('a preview plays, stops and makes way; one without its recording says so', async () => {
  const page = await open({ view: 'settings', lang: 'en', at: AT, store: { setOpen: SOUNDS } })
  await page.route('**/audio/**', route =>
    route.fulfill(
      /lumar/.test(route.request().url())
        ? { status: 404 }
        : { body: /robin/.test(route.request().url()) ? 'damaged' : silence() },
    ),
  )
  await page.reload()
  const FAILED = expect.stringMatching(/play the audio/)
  const steps: [press: string, playing: string[], note?: unknown][] = [
    ['[data-sound=skeld]', ['skeld']],
    ['[name=adhan][value=tovrin]', ['skeld']],
    ['[data-sound=haram]', ['haram']],
    ['[data-sound=haram]', []],
    ['[data-sound=haram]', ['haram']],
    ['[data-sound=lumar]', [], FAILED],
    ['[name=nSound][value=dove]', ['tone_dove']],
    ['[data-sound=tone_dove]', []],
    ['[data-sound=tone_robin]', [], FAILED],
  ]
  for (const [press, playing, note = ''] of steps) {
    await page.evaluate(() => document.querySelector('#toast')!.replaceChildren())
    await page.click(press)
    const state = async () => [
      await values(page, '[data-sound][aria-pressed=true]', 'data-sound'),
      await page.textContent('#toast'),
    ]
    await expect.poll(state, { message: press }).toEqual([playing, note])
  }
  expect([await kept(page, 'adhan'), await kept(page, 'nSound')]).toEqual(['tovrin', 'dove'])
})

test.each([
  // Riyadh: Fajr is at 4:56, Asr at 15:27
  ['01:00', 'Fajr', 'wsky-isha', 0, false],
  ['04:00', 'Fajr', 'wsky-fajr', 0, false],
  ['13:00', 'Asr', 'wsky-asr', 3, true],
  ['22:00', 'Fajr', 'wsky-isha', 0, false],
])('the widget at %s waits for %s under %s', async (time, next, sky, past, progress) => {
  const page = await open({
    view: 'widget',
    lang: 'en',
    at: `2026-03-03T${time}+03:00`,
    timezoneId: 'Asia/Riyadh',
  })
  expect(await page.innerText('.wmid b')).toBe(next)
  expect(await page.innerText('.wtab .on .wn')).toBe(next)
  expect(await page.getAttribute('.wbig', 'style')).toContain(sky)
  expect(await page.locator('.wtab .past').count()).toBe(past)
  expect(await page.locator('.warc polyline').count()).toBe(progress ? 2 : 1)
  const left = await page.innerText('.wcd b')
  await expect.poll(() => page.innerText('.wcd b')).not.toBe(left)
})

test('in Arabic the widget draws its short names out, and none past the widest', async () => {
  const page = await open({ view: 'widget', at: AT })
  await page.evaluate(() => document.fonts.ready)
  const names = await page.$$eval('.wn', all =>
    all.map(name => ({
      stretched: name.textContent.includes('ـ'),
      width: name.getBoundingClientRect().width,
    })),
  )
  const widest = (stretched: boolean) =>
    Math.max(...names.filter(n => n.stretched === stretched).map(n => n.width))
  expect(names[0].stretched).toBe(true)
  expect(widest(true)).toBeLessThanOrEqual(widest(false) + 0.5)
})
