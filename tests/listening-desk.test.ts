/** The players as the small window steers them, through the desktop program and its rules for the outside. */
import { expect, test } from 'vitest'
import { openDesk, soon } from './desk'
import { outside } from './outside'
import { audible, overhear, services } from './services'

test('the small window steers the whole Quran, the radio and the ayat; the adhan pauses all but the first', async () => {
  const world = services({ ayahSeconds: 100 })
  // as in truth, not every service lets a page fetch from it
  world.fault = (_, __, response) => response.removeHeader('access-control-allow-origin')
  const store = { lang: 'en', akS: 112, akT: 25, deskVol: 0.8, lpTip: true }
  const { desk, app, mini, clickTray, timeOf, leapTo, until } = await openDesk({
    store,
    system: await outside(world.answer),
  })
  await app.run(overhear)
  await clickTray()

  const afterPoll = <T>(look: () => Promise<T>) => soon(() => desk.advance(1000).then(look))
  const hears = (...sources: string[]) =>
    afterPoll(() => app.run(audible)).toEqual(sources.map(one => expect.stringContaining(one)))
  const shows = (title: string) => afterPoll(() => mini.text('#player.on .what')).toContain(title)
  const press = (act: string) => mini.press(`[data-play=${act}]`)
  const set = (control: string, value: string) =>
    mini.run(
      ([control, value]) => {
        const field = Object.assign(document.querySelector<HTMLInputElement>(`#player ${control}`)!, {
          value,
        })
        for (const event of ['input', 'change']) field.dispatchEvent(new Event(event, { bubbles: true }))
      },
      [control, value],
    )
  const inApp = async (...buttons: string[]) => {
    for (const button of buttons) {
      await afterPoll(() => app.run(button => !!document.querySelector(button), button)).toBe(true)
      await app.press(button)
    }
  }

  await afterPoll(() =>
    mini.run(async () => JSON.stringify(await window.desk!.invoke('mini:media', 'state'))),
  ).toContain('الناس')
  await press('quran')
  await hears('khalil_al_husary/murattal/112.mp3#t=25')
  await shows('سورة الإخلاصمحمود خليل الحصري')
  await app.run(() => (window.played[0].currentTime = 39.9))
  await shows('سورة الفلق')
  await set('[data-play=rec]', 'abkar')
  await hears('idrees-abkar/r1/113.mp3')
  await set('[data-play=surah]', '109')
  await press('toggle')
  await hears()
  await press('prev')
  await hears('idrees-abkar/r1/108.mp3')
  expect(await app.run(() => window.played[0].volume)).toBe(0.8)
  await set('[type=range]', '0.4')
  await press('stop')

  await afterPoll(() => mini.text('[data-play=radio]')).toBeTruthy()
  await press('radio')
  await hears('stream.radiojar.com/8s5u5tpdtwzuv')
  await shows('من القاهرة')
  await set('[data-play=station]', '2')
  await hears('blob')
  await shows('المسجد الحرام')
  expect(await app.run(() => window.played.map(one => one.volume))).toEqual([0.4, 0.4])
  await press('stop')

  await inApp('[data-tab=mushaf]', '#mOpen', '#tListen', '[data-kind=word]', '[data-word="1"]', '#lsGo')
  await soon(() => app.run(() => window.cuts.length)).toBe(1)
  await inApp('#tListen', '[data-kind=page]', '#lsGo')
  await shows('تلاوة من المصحف')
  await soon(async () => world.asked).toContain('everyayah.com/data/Husary_128kbps/001003.mp3')
  await press('next')
  await afterPoll(() => app.text('#plTitle')).toBe('Surah Al\u2011Fatihah · Ayah 2')

  const lastSurah = () => mini.run(() => window.desk!.invoke('mini:media', { a: 'surah', s: 200 }))
  const call = async (prayer: 'dhuhr' | 'asr') => {
    await leapTo(timeOf(prayer) - 10_000)
    await until(timeOf(prayer) + 10_000)
  }
  await lastSurah()
  await hears('idrees-abkar/r1/114.mp3')
  await inApp('#plPlay')
  // from memory, if its copy had come in time
  const hearsAyah = () => afterPoll(() => app.run(audible)).toEqual([expect.stringMatching(/^blob|Husary/)])
  await hearsAyah()
  await shows('تلاوة من المصحف')
  await call('dhuhr')
  await hears()
  await press('toggle')
  await hearsAyah()
  expect(await app.text('#plTitle')).toBe('Surah Al\u2011Fatihah · Ayah 2')
  await lastSurah()
  await hears('idrees-abkar/r1/114.mp3')
  await call('asr')
  await hears('idrees-abkar/r1/114.mp3')
})
