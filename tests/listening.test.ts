/** Listening in the page, with real sound files from a server on loopback under the services' own names. */
import type { Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { kept, open, type Start } from './open'
import { proxied } from './outside'
import { covers, jump, liesOn, showing, until, wordsOn } from './reading'
import { AYAH, audible, type Fault, json, overhear, pressKey, services, sound, wordsOf } from './services'
import { silentMp3 } from './sound'

const NET_FAIL = 'تعذّر تحميل التلاوة، تأكد من اتصالك بالإنترنت'
const MISSING = 'هذه التلاوة غير متوفّرة الآن بصوت هذا القارئ'
const WAITING = 'بانتظار الاتصال بالإنترنت…'
const HUSARY = 'download.quranicaudio.com/qdc/khalil_al_husary/murattal'

/** The page's clock runs, and a test can move it on past the waits between tries. */
async function listening(start: Start, options: Parameters<typeof services>[0] = {}, fault?: Fault) {
  const world = Object.assign(services(options), { fault })
  const store = { lpTip: true, ...start.store }
  const page = await open({
    at: '2026-03-05T08:00:00Z',
    view: 'mushaf',
    ...start,
    store,
    ...(await proxied(world.answer)),
  })
  await page.addInitScript(overhear)
  await page.evaluate(overhear)
  return { page, world }
}

async function inReader(p: number, ...rest: Parameters<typeof listening>) {
  const { page, world } = await listening(...rest)
  await page.waitForSelector('#mIdx [data-open]')
  await jump(page, p)
  return { page, world }
}

const hears = (page: Page, ...sources: string[]) => until(() => page.evaluate(audible)).toEqual(sources)
const says = (page: Page, selector: string, text: string) =>
  until(() => page.textContent(selector)).toBe(text)
const isOn = (page: Page, button: string) => page.$eval(button, key => key.matches('.on'))
const press = async (page: Page, ...buttons: string[]) => {
  for (const button of buttons) await page.click(button)
}

/** Lets the time pass, a second at a time, until the note comes. */
const endsIn = (page: Page, note: string) =>
  expect
    .poll(() => page.clock.runFor(1000).then(() => page.textContent('#toast')), {
      timeout: 60_000,
      interval: 40,
    })
    .toBe(note)

describe('ayah by ayah', () => {
  test('from an ayah across the end of its page, with repeats: each is fetched once, ahead, and the page follows', async () => {
    // long enough for a busy machine to turn the page before the ayah ends
    const { page, world } = await inReader(3, { width: 400 }, { ayahSeconds: 1 })
    await press(page, '#tListen', '[data-kind=custom]')
    await page.fill('#lsA0', '16')
    await page.click('[data-end="1"] [data-by="1"]')
    expect(await page.textContent('#lsSum')).toBe('من البقرة 16 إلى البقرة 17 · 2 آية')
    await press(page, '#lsRepeats', '[data-rep="2"]', '[data-all="2"]')
    expect(await page.textContent('#lsRepeats .grow')).toBe('كل آية مرتين، المدى مرتين')
    expect(await page.textContent('#lsSum')).toBe(
      'من البقرة 16 إلى البقرة 17 · 2 آية · كل آية مرتين، المدى مرتين',
    )
    await page.evaluate(() => {
      const { play } = HTMLMediaElement.prototype
      HTMLMediaElement.prototype.play = function () {
        // an element tells of its pause just before its end: by then the page has turned
        this.onpause = () => {
          const told = ['#plTitle', '#plSub', '#pimgNo'].map(id => document.querySelector(id)!.textContent)
          document.body.dataset.heard += `|${told
            .join(' ')
            .match(/\d+(?! من)|\d+ من/g)!
            .join(' ')}`
        }
        return play.call(this)
      }
    })
    await page.click('#lsGo')
    await says(page, '#toast', 'انتهت التلاوة')
    const heard = (await page.getAttribute('body', 'data-heard'))!.split('|').slice(1)
    expect([...new Set(heard)]).toEqual(
      [1, 2].flatMap(pass =>
        [16, 17].flatMap(ayah => [1, 2].map(time => `${ayah} ${time} من 2 ${pass} من 2 ${ayah - 13}`)),
      ),
    )
    expect(world.asked.filter(address => address.endsWith('002017.mp3'))).toHaveLength(1)
    expect([await page.isVisible('#player'), await page.locator('.arec').count()]).toEqual([false, 0])
    expect(await kept(page, 'lsCu')).toEqual([23, 24])
  })

  test('on the typed page too, the ayah that sounds is lit', async () => {
    const { page } = await inReader(3, { store: { rdZoom: 1.35 } }, { ayahSeconds: 100 })
    await press(page, '#mp .ae[data-a="7"]', '#ayPlay')
    await liesOn(page, '.arec', '[data-a="7"]')
    await page.click('#plNext')
    await liesOn(page, '.arec', '[data-a="8"]')
  })

  test('a surah that is heard elsewhere leaves the reading its place', async () => {
    const { page } = await listening({ store: { positions: { hifz: 50 } } }, { ayahSeconds: 100 })
    await press(page, '[data-pos=hifz]')
    await showing(page, 49, 50)
    await press(page, '#tListen', '[data-kind=custom]')
    for (const end of [1, 0]) await page.selectOption(`#lsS${end}`, '67')
    await press(page, '#lsGo')
    await showing(page, 561, 562)
    await page.clock.runFor(13_000)
    expect(await kept(page, 'positions')).toEqual({ hifz: 50 })
  })

  test('the meaning that lies open goes with the page that the recitation turns', async () => {
    const { page } = await inReader(3, { store: { spread: false } }, { ayahSeconds: 100 })
    await press(page, '#tListen', '[data-kind=surah]', '#lsStart', '[data-from="23"]', '#lsGo', '#tTafsirB')
    await says(page, '#sheet .sheethead b', 'التفسير · صفحة 3')
    await pressKey(page, 'nexttrack')
    await says(page, '#sheet .sheethead b', 'التفسير · صفحة 4')
  })

  test('of two pages the meaning covers the one that isn’t recited', async () => {
    const { page } = await inReader(3, { width: 1500 }, { ayahSeconds: 100 })
    const isOver = (picture: string) => () =>
      page.evaluate(name => {
        const [sheet, its] = ['#sheet', name].map(one => document.querySelector(one)!.getBoundingClientRect())
        return sheet.left < its.right && its.left < sheet.right
      }, picture)
    await press(page, '#tListen', '[data-kind=surah]', '#lsStart', '[data-from="23"]', '#lsGo', '#tTafsirB')
    await until(isOver('#pageImg2')).toBe(true)
    await pressKey(page, 'nexttrack')
    await until(isOver('#pageImg2')).toBe(false)
  })

  test("the reader's buttons, the bar, the player's sheet and the media keys all steer the one playlist", async () => {
    const { page } = await inReader(3, {}, { ayahSeconds: 100 })
    const at = (ayah: number) => says(page, '#plTitle', `سورة البقرة · الآية ${ayah}`)
    await showing(page, 3, 4)
    await press(page, '#tMoreB', '#rtSleep')
    await says(page, '#toast', 'شغّل الاستماع أولًا، ثم اختر مؤقّت النوم من المشغّل')
    // of two facing pages the left one can be had, and the light goes there without a turn
    await press(page, '#rtLoop', '[data-which="4"]')
    await hears(page, 'everyayah.com/data/Husary_128kbps/002017.mp3')
    await says(page, '#plSub', 'محمود خليل الحصري · تكرار المدى دائمًا')
    await page.click('#plNext')
    await covers(page, '.arec', 4, '2:18')

    await press(page, '#plBack')
    expect(await page.isVisible('#player')).toBe(false)
    await press(page, '#tListen', '#plInfo', '[data-dot="7"]', '#pfNext', '[data-rate="1.25"]')
    await at(24)
    await press(page, '#recBtn', 'summary:has-text("الكويت")', '[open] [data-rec=afasy]')
    await hears(page, 'everyayah.com/data/Alafasy_128kbps/002024.mp3')
    expect(await page.evaluate(() => window.played[0].playbackRate)).toBe(1.25)
    expect(await page.evaluate(() => navigator.mediaSession.metadata!.artist)).toBe('مشاري العفاسي')
    await page.click('#pfRange')
    expect(await page.textContent('#lsSum')).toBe('من البقرة 24 إلى البقرة 24 · 1 آية · المدى دائمًا')
    await press(page, '[data-page="3"]', '#lsGo')
    await at(6)

    await pressKey(page, 'nexttrack')
    await at(7)
    await pressKey(page, 'pause')
    await hears(page)
    expect(await isOn(page, '#plPlay')).toBe(false)
    const { x, y } = (await wordsOn(page, 3)).find(word => word.ayah === '2:10')!
    await page.mouse.dblclick(x, y)
    await press(page, '#wpAyah', '#ayPlay')
    await hears(page, 'everyayah.com/data/Alafasy_128kbps/002010.mp3')
    await press(page, '#rMore', '#rReciter', '#recBack')
    expect(await page.textContent('#rReciter small')).toBe('مشاري العفاسي')
    await press(page, '#sheet [data-close]', '#rClose')
    await hears(page)
  })

  test('a refused file is tried again, then from the mirror; whatever goes wrong ends in the note, and has stopped', async () => {
    const { page, world } = await inReader(3, { store: { lsRange: 'one', lsRep: 0 } }, { ayahSeconds: 5 })
    const faults: Record<string, Fault> = {
      refused: (_, __, response) => response.writeHead(403).end(),
      'a page': (_, __, response) =>
        response.writeHead(200, { 'content-type': 'text/html' }).end('<p>Sign in'),
      stalled: () => true,
      'round in a circle': (address, _, response) =>
        response.writeHead(302, { location: `https://${address}` }).end(),
      'no connection': (_, request) => request.socket.destroy(),
      missing: (address, _, response) =>
        address.endsWith('002006.mp3') ? response.writeHead(404).end() : undefined,
    }
    await page.click('#tListen')
    for (const [name, fault] of Object.entries(faults)) {
      Object.assign(world, { fault, asked: [] })
      await page.click(name === 'refused' ? '#lsGo' : '#plPlay')
      await endsIn(page, name === 'missing' ? MISSING : NET_FAIL)
      expect(world.asked, name).toContain('mirrors.quranicaudio.com/everyayah/Husary_128kbps/002006.mp3')
      expect([await isOn(page, '#plPlay'), await page.evaluate(audible)], name).toEqual([false, []])
      await page.$eval('#toast', note => (note.textContent = ''))
    }
    world.fault = (address, ...rest) =>
      address.startsWith('everyayah') ? faults.refused(address, ...rest) : undefined
    await page.click('#plPlay')
    await until(() => page.clock.runFor(500).then(() => page.evaluate(audible))).toEqual([
      'mirrors.quranicaudio.com/everyayah/Husary_128kbps/002006.mp3',
    ])
  })

  test('offline in the middle, what was fetched ahead still plays; then the note, and once there is a line it goes on from there', async () => {
    const { page, world } = await inReader(3, {}, { ayahSeconds: 100 })
    await press(page, '#tListen')
    const fetched = ['002007', '002008'].map(file =>
      page.waitForEvent('requestfinished', one => one.url().includes(file)),
    )
    await page.click('#lsGo')
    await Promise.all(fetched)
    world.fault = (_, request) => request.socket.destroy()
    await page.click('#plNext')
    await hears(page, 'blob')
    await page.evaluate(() => (window.played.find(one => !one.paused)!.currentTime = 99.9))
    await says(page, '#plTitle', 'سورة البقرة · الآية 8')
    await hears(page, 'blob')
    await page.click('#plNext')
    await endsIn(page, NET_FAIL)
    await says(page, '#plSub', WAITING)
    world.fault = undefined
    await until(() => page.clock.runFor(500).then(() => page.evaluate(audible))).toEqual([
      expect.stringMatching(/002009.mp3$/),
    ])
    await page.press('#plStop', 'Enter')
    expect(await page.evaluate(() => document.activeElement!.id)).toBe('tListen')
  })
})

describe('the whole Quran', () => {
  const seek = (page: Page, second: number) => page.fill('#akBar', String(second))

  test('across the end of a surah with the words lit, on today and the Mushaf tab, and from there after a restart', async () => {
    const { page } = await listening({ store: { akS: 112 } })
    await page.click('#mListen:has-text("كمّل من سورة الإخلاص · محمود خليل الحصري")')
    await press(page, '#akPlay')
    await hears(page, `${HUSARY}/112.mp3`)
    await seek(page, 35)
    await hears(page, `${HUSARY}/113.mp3`)
    await says(page, '#akName', 'سورة الفلق')
    expect(await page.textContent('.akprog')).toContain('سمعت 1 سورة من 114')

    await page.click('[data-tab=today]')
    await says(page, '#hlLine', 'يُتلى الآن: سورة الفلق')
    await press(page, '[data-tab=mushaf]', '#mListen', '#akPlay')
    await seek(page, 25)
    await says(page, '#akAy .on', wordsOf(113, 3)[2])
    await page.reload()
    await press(page, '#mListen')
    await says(page, '#akAy .akref span', 'الآية 3 من 5')
    expect([await page.textContent('#akAt'), await page.isDisabled('#akBar')]).toEqual(['0:25', true])
    await page.click('#akPlay')
    await hears(page, `${HUSARY}/113.mp3#t=25`)
    expect(await page.evaluate(() => window.played[0].played.start(0))).toBeCloseTo(25, 0)
    // by the recording's own running, and in the same element
    const words = await page.$('#akAy .q')
    await page.waitForSelector('#akAy .q > .on:nth-child(n + 4)')
    expect(await words!.evaluate(text => text.isConnected)).toBe(true)
    const minutes = () => page.clock.runFor(2000).then(() => page.textContent('.akprog'))
    await until(minutes).toContain('استمعت اليوم 1 دقيقة')
  })

  test('in two tabs, the one where it begins is heard', async () => {
    const { page } = await listening({ view: 'audiokhatma', store: { akS: 2 } })
    const other = await page.context().newPage()
    await other.addInitScript(overhear)
    await other.goto(page.url())
    for (const [here, there] of [
      [page, other],
      [other, page],
    ]) {
      await here.click('#akPlay:below(#akAy .q)')
      await hears(here, `${HUSARY}/2.mp3`)
      await hears(there)
    }
  })

  test('timings that are empty, too short, late or of another riwayah never light an ayah', async () => {
    let late = () => {}
    const fault: Fault = (address, request, response) => {
      if (request.url!.includes('chapter=113')) return json(response, { audio_files: [] })
      if (request.url!.includes('surah=113'))
        return json(response, [{ ayah: 1, start_time: 0, end_time: AYAH }])
      if (address.includes('/reciters/9/')) return (late = () => services().answer(request, response))
    }
    const { page, world } = await listening({ view: 'audiokhatma', store: { akS: 113 } }, {}, fault)
    const choose = async (name: string, key: string) => {
      await page.click('#akRec')
      await page.fill('#recFind', name)
      await page.click(`[open] [data-rec=${key}]`)
    }
    const NONE = 'لا تظهر الآيات مع هذه التلاوة الآن'
    await says(page, '#akAy', NONE)
    await choose('القطامي', 'qatami')
    await until(async () => world.asked).toContain('www.mp3quran.net/api/v3/ayat_timing')
    await says(page, '#akAy', NONE)
    await page.click('#akNext')
    await says(page, '#akAy .akref span', 'الآية 1 من 6')
    await choose('المنشاوي', 'minshawi')
    await until(async () => world.asked.at(-1)).toContain('/reciters/9/')
    await choose('المغرب', 'qazabri')
    const answered = page.waitForEvent('requestfinished')
    late()
    await answered
    await page.click('#akPlay')
    await hears(page, 'cdn.mp3quran.net/audio/omar-kazabri/r1/114.mp3')
    expect(await page.textContent('#akAy')).toContain('هذه التلاوة برواية ورش عن نافع')
  })

  test('a file that fails is asked again at its second, twice; one that is cut is not counted as heard, and not left', async () => {
    const { page, world } = await listening({ view: 'audiokhatma', store: { akS: 112, akT: 12 } })
    let refusals = 2
    world.fault = (address, _, response) =>
      address.endsWith('.mp3') && refusals-- > 0 ? response.writeHead(503).end() : undefined
    await page.click('#akPlay:below(#akAy .q)')
    await until(() => page.clock.runFor(500).then(() => page.evaluate(audible))).toEqual([
      `${HUSARY}/112.mp3#t=12`,
    ])

    world.fault = (address, request, response) =>
      address.endsWith('.mp3') ? (sound(request, response, 50, 60_000) ?? true) : undefined
    await page.click('#akNext')
    await endsIn(page, NET_FAIL)
    expect([await isOn(page, '#akPlay'), await kept(page, 'akS'), await kept(page, 'akHeard')]).toEqual([
      true,
      113,
      null,
    ])
    await says(page, '#akPg', WAITING)
  })

  test('a surah is found in the list; some of its ayat are handed to the reader in the same voice, and it pauses', async () => {
    const store = { akRec: 'shatri', dlFull: { 'shatri:103': 9 } }
    const { page } = await listening({ view: 'audiokhatma', store }, { ayahSeconds: 100 })
    await press(page, '#akFind:below(#akAy .q)', '[data-filter=kept]')
    expect(await page.textContent('#akRows')).toContain('تحفظ السور على هاتفك')
    await page.selectOption('#akJuz', 'j30')
    expect(await page.locator('#akRows .row').count()).toBe(37)
    await page.fill('#akQuery', '١٠٣')
    await press(page, '#akRows [data-star]', '#akRows [data-surah="103"]')
    await hears(page, 'download.quranicaudio.com/qdc/abu_bakr_shatri/murattal/103.mp3')
    expect(await page.textContent('#akLove')).toBe('في المفضلة')
    await press(page, '#akMem', '[data-for=akFrom][data-by="1"]')
    expect(await page.textContent('#akSum')).toBe('من الآية 2 إلى الآية 3 · آيتان · كل آية 3 مرات')
    await page.click('#akBegin')
    // an ayah that comes again is fetched ahead too, and its copy may be there first
    await hears(page, expect.stringMatching(/^blob$|Shaatree_128kbps\/103002.mp3$/))
    await showing(page, 601, 602)
  })
})

test('a tone that is tried out in the settings is heard alone, and the recitation goes on after it', async () => {
  const store = { akS: 2, setOpen: ['صوت التذكيرات'] }
  const { page } = await listening({ view: 'audiokhatma', store })
  await page.route('**/audio/wake/**', route => route.fulfill({ body: silentMp3(2) }))
  await page.click('#akPlay:below(#akAy .q)')
  await hears(page, `${HUSARY}/2.mp3`)
  await page.click('#barSet')
  await page.click('[name=nSound][value=dove]')
  await hears(page, `${new URL(page.url()).origin}/audio/wake/tone_dove.mp3`)
  await hears(page, `${HUSARY}/2.mp3`)
})

test('a page that an update has left behind goes on sounding', async () => {
  const { page } = await listening({ view: 'audiokhatma', store: { akS: 2 }, errors: /Not loaded/ })
  await page.click('#akPlay:below(#akAy .q)')
  await hears(page, `${HUSARY}/2.mp3`)
  await page.route(/(settings|index)-[\w-]+\.js$/, route => route.fulfill({ status: 404 }))
  await page.click('#barSet')
  await says(page, '#toast', 'حُدّث التطبيق: أوقف الصوت ثم حاول مرة أخرى')
  await hears(page, `${HUSARY}/2.mp3`)
})

test('the radio: MP3 behind a redirect and HLS; it takes turns with the whole Quran, and gives up after three tries', async () => {
  const { page, world } = await listening({ view: 'audiokhatma', store: { akS: 112 } })
  await page.click('#akPlay:below(#akAy .q)')
  await hears(page, `${HUSARY}/112.mp3`)
  await press(page, '[data-tab=today]', '.hradio', '[data-station="0"]')
  await hears(page, 'stream.radiojar.com/8s5u5tpdtwzuv')
  expect(world.asked).toContain('n07.radiojar.com/8s5u5tpdtwzuv')
  const library = page.waitForRequest('**/hls-*.js')
  await pressKey(page, 'previoustrack')
  await hears(page, 'blob')
  await library
  expect(await isOn(page, '[data-station="3"]')).toBe(true)
  await pressKey(page, 'pause')
  await hears(page)
  await page.click('[data-station="3"]')
  await hears(page, 'blob')

  Object.assign(world, {
    asked: [],
    fault: ((_, __, response) => response.writeHead(404).end()) satisfies Fault,
  })
  for (const [station, path] of [
    [1, '0tpy1h0kxtzuv'],
    [2, 'quran/playlist.m3u8'],
  ] as const) {
    await page.click(`[data-station="${station}"]`)
    await endsIn(page, 'تعذّر تشغيل البث الآن، حاول بعد قليل')
    expect(world.asked.filter(address => address.endsWith(path))).toHaveLength(4)
    expect([await page.locator('.station.on').count(), await page.evaluate(audible)]).toEqual([0, []])
    await page.$eval('#toast', note => (note.textContent = ''))
  }
})

test('a word: cut from its ayah with the neighbour it runs into, or alone from the file that the service names', async () => {
  const { page, world } = await inReader(1, { store: { lsRange: 'word', lsRep: 2 } })
  await press(page, '#tListen', '[data-from="5"]', '[data-word="3"]', '#lsGo')
  await until(() => page.evaluate(() => window.cuts)).toEqual(Array(2).fill([260, 220]))
  expect(await page.isVisible('#wdJoin')).toBe(false)
  await page.keyboard.press('Escape')
  await press(page, '#tListen', '#lsGo')
  await says(page, '#wdJoin', 'تُقرأ مع الكلمة التي بعدها لأنها متصلة بها في التلاوة')
  expect(await page.evaluate(() => window.cuts[2])).toEqual([0, 280])
  await press(page, '#wdNext', '[data-voice=plain]')
  await until(() => page.evaluate(() => window.played.map(one => one.ended && one.src))).toEqual([
    'https://audio.qurancdn.com/wbw/file3.mp3',
  ])

  world.fault = (_, __, response) => response.writeHead(500).end()
  await page.click('[data-voice=minshawi]')
  await says(page, '#toast', 'تعذّر صوت القارئ لهذه الكلمة، فاستمع إليها بلا تجويد')
  await press(page, '#wdNext', '[data-voice=plain]')
  await says(page, '#toast', 'تحتاج إلى اتصال بالإنترنت لسماع الكلمة')
  expect(await page.isEnabled('#wdPlay')).toBe(true)
})

test('the reciters: one is chosen in the list, a favourite leads the picker, and Morocco is no prayer', async () => {
  const { page } = await listening({ view: 'reciters', lang: 'en' })
  await page.fill('#rcFind', 'yemen')
  await page.click('#main [data-rec]:visible')
  await press(page, '[data-tab=mushaf]', '[data-mtab=l]')
  expect(await page.textContent('[data-mpanel=l] .ref')).toBe('Current reciter: Fares Abbad')
  await press(
    page,
    '#mListen',
    '#akRec:below(#akAy .q)',
    'summary:has-text("Morocco")',
    '[open] [data-star=kouchi]',
  )
  const groups = await page.locator('#recList summary b').allTextContents()
  expect([groups[0], ...groups.slice(-3)]).toEqual(['Favourites', 'Morocco', 'Algeria', 'Libya'])
  expect(await page.textContent('#recList')).not.toMatch(/Maghrib|Algiers|[\u0600-\u06FF]/)
  expect(await kept(page, 'recFav')).toEqual(['kouchi'])
})
