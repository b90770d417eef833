/** The screens that count: the week, khushu, both khatmas, challenges and favourites. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { kept, open, type Start } from './open'

/**
 * 4 March 2026 is a Wednesday, and in the week's table, which runs from Saturday 28 February, it
 * is the fifth cell, index 4. The expected rows depend on that: moving the day shifts the stored
 * dates, the cell that holds today and the place where empty cells begin.
 */
const DAY = '2026-03-04'
const FIVE = { fajr: true, dhuhr: true, asr: true, maghrib: true, isha: true }
/**
 * Used as a name and as a hadith's text. Were a screen to parse it as markup, an element with
 * data-ran would stand in the page, so a count of zero for [data-ran] shows that it was written
 * out as text.
 */
const MARKUP = '<img data-ran src=x>'

/** A Wednesday between Dhuhr and Asr in Riyadh, with nothing that comes up by itself. */
const visit = (view: string, store: Start['store'] = {}, more: Start = {}) =>
  open({
    view,
    at: `${DAY}T10:30:00Z`,
    timezoneId: 'Asia/Riyadh',
    permissions: ['clipboard-read', 'clipboard-write'],
    store: { missAsk: false, ...store },
    ...more,
  })

const show = (page: Page, view: string) => page.evaluate(key => window.__S!.show(key), view)
const texts = (page: Page, selector: string) => page.locator(selector).allTextContents()
/**
 * The poll repeats until the toast holds the note, so it also serves as a wait: what is read after
 * it, such as the clipboard, is read once the app has said that it is done.
 */
const told = (page: Page, note: string) => expect.poll(() => page.textContent('#toast')).toContain(note)
const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText())

test('the week: a made-up prayer, a habit and the week’s dhikr reach the table, and the week becomes a picture', async () => {
  const page = await visit('muhasaba', {
    'prayed:2026-02-28': FIVE,
    'prayed:2026-02-25': FIVE,
    'prayed:2026-02-18': FIVE,
    'missed:2026-03-02': { asr: true },
    qada: { 2: 2 },
    khStart: Date.parse('2026-02-17T00:00+03:00'),
  })
  const line = (name: string) => texts(page, `tr:has(th:text-is("${name}")) td`)
  // 10:30 UTC is 13:30 in Riyadh. Dhuhr is therefore due today and shows a dot at index 4, while
  // Asr in the next row is still empty there. The cross at index 2 of Asr is Monday 2 March, from
  // the stored missed prayer.
  expect(await line('الظهر')).toEqual(['✓', '·', '·', '·', '·', '', ''])
  expect(await line('العصر')).toEqual(['✓', '·', '✗', '·', '', '', ''])
  expect(await texts(page, 'th.best, .report .badge')).toEqual(['السبت', '🏆 أفضل أسبوع', '9%'])

  await page.click('button.lost')
  await page.click('#madeUp')
  // One press has two effects that must agree: Monday's cross turns into the made-up sign, and the
  // debt under key 2, the Asr, falls from 2 to 1.
  expect([(await line('العصر'))[2], await kept(page, 'qada')]).toEqual(['ق', { 2: 1 }])
  await page.click('[data-habit="4"]')
  expect((await line('محاسبة النفس'))[4]).toBe('1/8')

  await show(page, 'khushu')
  await page.click('#khPast summary')
  await expect
    .poll(() => texts(page, '.dhikr .badge'))
    .toEqual(['بعد الرفع من الركوع', 'في السجود', 'في الركوع'])
  await page.click('#khSay')
  await page.click('.cheer.in .btn')
  // The first cheer has to be gone before the second press. Otherwise the count of zero below
  // could fail on the old one, and would say nothing of whether a press later the same day raises
  // another.
  await page.waitForSelector('.cheer', { state: 'detached' })
  await page.click('#khSay')
  expect([await page.locator('.cheer').count(), await kept(page, 'khSaid')]).toEqual([0, { [DAY]: 1 }])
  await page.click('[data-switch="khOptRev"]')
  expect(await page.locator('.dhikr .badge').count()).toBe(3)
  await page.click('[data-prayer="witr"] [data-state="f"]')
  await page.click('[data-prayer="fajr"] [data-state="p"]')
  await page.click('[data-switch="missAsk"]')
  expect(await kept(page, 'missAsk')).toBe(true)
  await page.click('[data-switch="missAsk"]')
  await page.click('#main [data-go="muhasaba"]')
  // The two answers given above, for witr and for fajr, make the 2 in Wednesday's cell. The poll
  // gives the week time to be drawn after the link was pressed.
  await expect.poll(() => line('المراجعة في السنن')).toEqual(['', '', '', '', '2', '', ''])

  await show(page, 'stats')
  // Spreading a string gives its characters, so this is a list of eight figures, four for the week
  // ('6', '1', '0', '0') and four for the month ('0', '0', '0', '1'). A figure of two digits could
  // not be written this way.
  expect(await texts(page, '#stWeek .figure b, #stMonth .figure b')).toEqual([...'6100', ...'0001'])
  await page.click('#stShare')
  await expect.poll(() => page.textContent('#sheet')).toContain('رحلتك هذا الأسبوع')
})

test('the list of habits begins anew at midnight, and what is recited at night is that night’s until Fajr', async () => {
  const page = await visit('muhasaba', { khOptRev: true }, { at: `${DAY}T23:59:30+03:00` })
  const head = () => page.textContent('.habits .cardhead')
  await page.click('[data-habit="0"]')
  expect(await head()).toBe('اليومالأربعاء · 1 من 8')
  // From 23:59:30 a minute leads to 00:00:30 on Thursday without a reload, so the open screen has
  // to notice the new day itself. Wednesday's habit stays under its own date, as the store shows
  // next.
  await page.clock.runFor(60_000)
  await expect.poll(head).toBe('اليومالخميس · 0 من 8')
  expect(await kept(page, `habits:${DAY}`)).toEqual({ 0: true })
  await show(page, 'khushu')
  await page.click('[data-prayer="witr"] [data-state="f"]')
  // It is past midnight here, yet the answer for witr goes under Wednesday's key. The habits have
  // moved to Thursday by then, so the two lists must not share one idea of today.
  expect(await kept(page, `khRev:${DAY}`)).toEqual({ witr: 'f' })
})

test('far west of his city its date counts, and without a city that of the device', async () => {
  const today = async (city2: number | null) => {
    // 03:00 UTC on the 4th is 19:00 on Tuesday the 3rd in Los Angeles. With a city chosen the
    // heading must say Wednesday, and with none it follows the device and says Tuesday. These
    // values replace those of visit, which spreads them last.
    const west = { at: `${DAY}T03:00:00Z`, timezoneId: 'America/Los_Angeles' }
    const page = await visit('muhasaba', { city2 }, west)
    return page.textContent('.habits .cardhead')
  }
  expect([await today(5), await today(null)]).toEqual(['اليومالأربعاء · 0 من 8', 'اليومالثلاثاء · 0 من 8'])
})

test('my khatma: a plan gives today its portion, which the reader, the juz sheet and one press work off', async () => {
  // Spreading an array into an object makes its indexes the keys: { 0: 100, 1: 100, … 29: 100 }.
  // With the five prayers it leaves reading as the goal still open, so goodDays can stay null
  // until pages have been read.
  const adhkar = { ...Array(30).fill(100) }
  const page = await visit('wird', {
    [`prayed:${DAY}`]: FIVE,
    [`dz:${DAY}:sabah`]: adhkar,
    wirdPages: 1,
    myKh: { r: { 1: 1 }, migrated: 1 },
    mTab: 'r',
  })
  await page.fill('#mkTime', '06:15')
  await page.click('#mkOn')
  // 151 days is what four pages a day come to: 604 / 4 = 151, and the 603 pages left after the
  // stored one round up to the same. By the juz, one a day, it becomes 30.
  expect(await page.textContent('.pace')).toContain('151 يومًا')
  await page.click('[data-unit="juz"]')
  expect(await page.textContent('.pace')).toMatch(/جزء واحد.*30 يومًا/s)
  await page.click('#mkSave')
  expect((await kept(page, 'myKh')).p).toMatchObject({ u: 'juz', n: 1, t: '06:15', on: false, set: 1 })

  await page.click('[data-juz="1"]')
  await page.click('[data-page="2"]')
  // Page 1 came from the store and page 2 was pressed just now, which makes 2 of the 21 pages of
  // juz 1. The count behind the sheet must follow at once, to 2 of 604.
  expect(await page.textContent('#sheet .sub')).toContain('قرأت 2 من 21')
  expect(await page.textContent('.sofar .figure b')).toBe('2 / 604')
  // the tile that opened the sheet was drawn anew under it
  await page.keyboard.press('Escape')
  expect(await page.evaluate(() => (document.activeElement as HTMLElement).dataset.juz)).toBe('1')

  await show(page, 'today')
  // Page 2 was ticked today, so it still belongs to today's portion, which runs from 2 and not
  // from 3. Page 1 was read before the plan and stays out. The reader, in contrast, opens at the
  // first unread page, 3.
  expect([await page.textContent('#mkHome .ref'), await kept(page, 'goodDays')]).toEqual([
    'من صفحة 2 إلى 21',
    null,
  ])
  await page.click('[data-mkread]')
  await expect.poll(() => page.textContent('#rPage')).toBe('3 · 4')
  // Pages count as read after a while on screen. Twelve seconds on the fake clock are enough for
  // pages 3 and 4, which brings the khatma to the 4 pages that the loop below returns to.
  await page.clock.runFor(12_000)
  await page.keyboard.press('Escape')
  // the pages just read were the day's third goal
  await expect.poll(() => kept(page, 'goodDays')).toEqual([DAY])
  // the note of a badge comes after it
  await page.clock.runFor(2000)
  // a slip on the small button has a way back
  for (const pages of [4, 21]) {
    await page.click('[data-mkdone]')
    await page.waitForSelector('#mkHome', { state: 'detached' })
    expect(Object.keys((await kept(page, 'myKh')).r)).toHaveLength(21)
    // In the first round the portion is marked, 21 pages, and the toast's button takes it back to
    // the 4 read before, not to none. In the second round nothing is undone, so the 21 remain for
    // the steps after the loop.
    if (pages === 4) await page.click('#toast button')
    expect(Object.keys((await kept(page, 'myKh')).r)).toHaveLength(pages)
  }

  await show(page, 'mushaf')
  await page.click('#main [data-go="mykh"]:has-text("1 / 30")')
  await page.waitForSelector('#mkToday .over')
  await page.click('[data-juz="1"].done')
  await page.click('#juzAll')
  // On a finished juz the same button clears it. Pages 1 to 21 were all that had been read, so the
  // whole record ends up empty.
  expect((await kept(page, 'myKh')).r).toEqual({})
})

test('a finished khatma gives way to a new one, with the same plan, whose own amount the editor offers', async () => {
  // Pages 1 to 581 are read, which leaves just juz 30, pages 582 to 604. Finishing that juz
  // therefore finishes the khatma, and #mkAnew can be pressed.
  const r = Object.fromEntries(Array.from({ length: 581 }, (_, i) => [i + 1, 1]))
  const page = await visit('mykh', { myKh: { r, p: { u: 'page', n: 3, set: 1 } } }, { lang: 'en' })
  await page.click('[data-juz="30"]')
  await page.click('#juzAll')
  await told(page, 'You finished juz 30')
  await page.keyboard.press('Escape')
  await page.click('#mkAnew')
  expect(await texts(page, '.sofar > p, .sofar .figure b, #mkToday p')).toEqual([
    expect.stringContaining('1 time before'),
    '0 / 604',
    'Page 1 to 3',
  ])
  await page.click('#mkEdit')
  await page.click('[data-amount="10"]')
  // The plan's own amount, 3, must stay among the choices even after 10 has been pressed, so that
  // one can go back to it.
  expect(await texts(page, '[data-amount]')).toEqual(['1', '2', '3', '4', '5', '10', '20'])
})

test('a family’s khatma and a challenge travel between two devices', async () => {
  const [first, second] = await Promise.all([visit('mykh'), visit('khatma', {}, { lang: 'en' })])
  const finish = async (page: Page, juz: number) => {
    await page.click(`[data-juz="${juz}"]`)
    await page.click('#juzAll')
    await page.keyboard.press('Escape')
  }
  const message = async (page: Page, button: string, note: string) => {
    await page.click(button)
    // The clipboard is read after the toast has confirmed the copy. Read at once, it could still
    // hold the message before, and the other device would be given an old code.
    await told(page, note)
    return copied(page)
  }
  const paste = async (text: string, page = first) => {
    await page.click('#famPaste')
    await page.fill('#famPasted', text)
    await page.click('#famUpdate')
  }
  const shareOut = async () => {
    await first.fill('#famName', MARKUP)
    // The empty line and the spaces around the second name are there on purpose. They must not
    // count as a person: three names share 30 juz, hence the 10 for each that the second device
    // shows.
    await first.fill('#famPeople', `أحمد\n\n ${MARKUP} \nمريم`)
  }
  await first.click('[data-go="khatma"]')
  await shareOut()
  // The khatma has not begun yet, and #famBegin is pressed after the reload without filling the
  // form again. So the typed name and people have to outlast a reload.
  await first.reload()
  await first.waitForSelector('body[data-v]')
  await first.evaluate(() => void window.__S!.show('khatma'))
  await first.click('#famBegin')
  await finish(first, 1)
  await second.fill('#famCode', await message(first, '#famCopy', 'نُسخ الرمز'))
  await second.click('#famJoin')
  await told(second, `You joined «${MARKUP}»`)
  expect(await kept(second, 'famKhatma')).toEqual(await kept(first, 'famKhatma'))
  expect(await texts(second, '.people .end')).toEqual(['1 of 10 juz', '0 of 10 juz', '0 of 10 juz'])

  await finish(second, 2)
  await finish(first, 4)
  const answer = await message(second, '#famCopy', 'The code is copied')
  const before = await kept(first, 'famKhatma')
  // Without its last 20 characters the code must be refused as a whole. The comparison with the
  // copy taken before shows that nothing of it was merged.
  await paste(answer.slice(0, -20))
  await told(first, 'الرمز غير صحيح')
  expect(await kept(first, 'famKhatma')).toEqual(before)
  await paste(answer)
  // The answer was made from juz 1 and 2, while the first device had meanwhile finished 4. Adding
  // a code is a union, {1, 4} with {1, 2}, so neither side's progress is lost.
  expect(await texts(first, '[data-juz].done b')).toEqual(['1', '2', '4'])
  await first.click('[data-juz="2"]')
  expect(
    await first.locator('[data-page][aria-pressed="false"]').count(),
    'pages of a juz done by others',
  ).toBe(0)
  await first.keyboard.press('Escape')
  const other = JSON.stringify({ ...before, n: 'ختمة الأصحاب' })
  // A code made by hand: the prefix and the stored khatma as JSON in base64. Buffer writes the
  // Arabic name as UTF-8, and the app must read it so. The name differs from the running khatma's,
  // so the app has to ask before replacing it.
  await paste(`ZN1.${Buffer.from(other).toString('base64')}`)
  await first.click('.question [value="no"]')
  expect(await texts(first, '[data-juz].done b'), 'another khatma would take its place').toHaveLength(3)
  expect(await kept(first, 'myKh')).toBeNull()
  for (const page of [first, second]) expect(await page.locator('[data-ran]').count()).toBe(0)

  await first.click('#famAnew')
  await first.click('.question [value="yes"]')
  await shareOut()
  await first.click('#famBegin')
  // This code belongs to the khatma that was just replaced, with the same name and the same
  // people. The app must ask here too instead of merging it, or juz 1 and 2 would appear as done
  // in the new one.
  await paste(answer)
  await first.click('.question [value="no"]')
  expect(await texts(first, '[data-juz].done b'), 'the khatma before had the same name').toEqual([])
  await paste(await message(first, '#famCopy', 'نُسخ الرمز'), second)
  await second.click('.question [value="yes"]')
  await told(second, 'You joined')
  const begun = await kept(first, 'famKhatma')
  expect(await kept(second, 'famKhatma')).toEqual(begun)
  // who joined by a code that doesn't tell when it was shared out is in it all the same
  await second.evaluate(
    text => localStorage.setItem('app4:famKhatma', text),
    JSON.stringify({ ...begun, at: undefined }),
  )
  await second.reload()
  await second.waitForSelector('body[data-v]')
  await show(second, 'khatma')
  await finish(first, 9)
  await paste(await message(first, '#famCopy', 'نُسخ الرمز'), second)
  await told(second, 'Their progress was added')
  expect(await kept(second, 'famKhatma')).toEqual(await kept(first, 'famKhatma'))

  // With a clipboard that refuses, the message has to be offered in a field instead, with the code
  // on a line of its own so that it can be copied by hand.
  await first.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject()))
  await first.click('#famCopy')
  expect(await first.inputValue('#famMessage')).toContain('\nZN1.')
  await first.keyboard.press('Escape')

  await Promise.all([show(first, 'challenge'), show(second, 'challenge')])
  await second.click('[data-days="60"]')
  await second.click('[data-kind="p"]')
  const invitation = await message(second, '#chBegin', 'send it to your friend')
  // 60 days were chosen first and the kind after that, and the invitation says 30: choosing a kind
  // sets the length anew. With the two presses the other way round this text would differ.
  expect(invitation).toMatch(/^Challenge «The five prayers · 30 days» on Zarqen: I am on day 1 of 30/)
  const join = async (text: string, note: string) => {
    await first.locator('#chCode').evaluate((field, pasted) => {
      const clipboardData = new DataTransfer()
      clipboardData.setData('text', pasted)
      // A paste event sent by a script inserts nothing by itself, so the field's own handler has
      // to take the text from clipboardData. What it gets is the whole invitation, from which the
      // code must be found.
      field.dispatchEvent(new ClipboardEvent('paste', { clipboardData }))
    }, text)
    await first.press('#chCode', 'Enter')
    await told(first, note)
  }
  await join(invitation.slice(0, -1), 'الرمز غير صحيح، تأكد منه')
  await join(invitation, 'انضممت إلى التحدّي')
  await join(invitation, 'عندك بالفعل')
  expect(await kept(first, 'chal')).toEqual(await kept(second, 'chal'))
  await first.click('[data-end]')
  await first.click('.question [value="yes"]')
  await expect.poll(() => kept(first, 'chal')).toEqual([])
})

test('favourites are grouped, filtered, pictured and removed', async () => {
  const page = await visit('favs', {
    favs: [
      { id: 'dz:nawm:0', k: 'ayah', s: 112, a: 1, b: 4, r: 'رواه البخاري' },
      { id: 'hd:1', k: 'hadith', t: `«Religion is sincere advice.» ${MARKUP}`, r: 'رواه مسلم' },
    ],
  })
  // The store holds just the surah and the range, so the words have to come from the Quran, and
  // the poll waits for them. The pattern asks for 18 + 1 = 19 pieces: the 15 words of the four
  // ayat and their 4 numbers.
  await expect.poll(() => texts(page, '.fav .q')).toEqual([expect.stringMatching(/^﴿(\S+\s){18}\S+﴾$/)])
  expect(await texts(page, '.fav .ref, .fav .ayno')).toEqual([
    ...['١', '٢', '٣', '٤', 'سورة الإخلاص · الآيات 1–4'],
    'رواه مسلم',
  ])
  expect(await page.getAttribute('[data-fav="hd:1"] p', 'dir')).toBe('ltr')
  await page.click('.fav [data-picture]')
  await expect.poll(() => page.textContent('#sheet')).toContain('صمّم صورة للآية')
  await page.keyboard.press('Escape')

  await page.click('[data-fav="hd:1"] [data-group]')
  await page.click('[data-into="dua"]')
  await page.click('[data-filter="dua"]')
  expect(await texts(page, '.fav .chip')).toEqual(['للدعاء'])
  await page.click('[data-unstar]')
  expect(await texts(page, '#main .chip')).toEqual(['＋ ضعها في مجموعة'])
  await page.click('[data-group]')
  // By now the sheet for the other favourite is open. Undoing must bring the removed one back into
  // its group, and must leave that sheet standing, which the next two checks look at.
  await page.keyboard.press('Control+z')
  expect(await texts(page, '.fav .chip'), 'it is in its group again').toEqual(['للدعاء'])
  expect(await page.isVisible('[data-into="dua"]'), 'under the sheet that has come since').toBe(true)
  await page.keyboard.press('Escape')
  await page.click('[data-unstar]')
  await page.click('[data-unstar]')
  await page.waitForSelector('.nothing img')
})
