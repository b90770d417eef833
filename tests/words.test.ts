import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { check } from '../tools/texts/check'
import { open } from './open'

test('every text of the app has its English, once and in form', async () => {
  const { report } = await check()
  const faults = Object.entries(report).flatMap(([kind, found]) =>
    found.map(({ file, text, note = '' }) => `${kind}: ${file} ${text} ${note}`.trim()),
  )
  expect(faults).toEqual([])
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
    ['<i>سورة الكهف · الآية 10</i>', '<i>Surah Al-Kahf · Ayah 10</i>'],
    ['<i>الفجر · العشاء</i>', '<i>Fajr · Isha</i>'],
    ['<i>12 ذو الحجة 1447 هـ</i>', '<i>12 Dhul-Hijjah 1447 AH</i>'],
    ['<button title="رجوع">افتحي ‹</button>', '<button title="Back">Open ›</button>'],
    ['<i>نص لا يعرفه أحد ‹</i>', '<i>نص لا يعرفه أحد ›</i>'],
    ['<i>الفجر · كلمة مجهولة</i>', '<i>الفجر · كلمة مجهولة</i>'],
    ['<i data-ar="">سورة الكهف</i>', '<i data-ar="">سورة الكهف</i>'],
    ['<p class="tx">الحمد لله</p>', '<p class="tx">الحمد لله</p>'],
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
  expect(live).toEqual(['Surah Al-Kahf', 'in 5:03', 'ltr', 'Settings'])
})

test('Arabic fetches no translation; quoted Quran text gets its font in every language', async () => {
  const page = await open({ lang: 'ar' })
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  await page.goto(page.url().replace('dictdebug', ''))
  await page.waitForSelector('body[data-v]')
  expect(asked.filter(url => /words-|lines-/.test(url))).toEqual([])

  const { pages } = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))
  const ayah = pages[0][1][4].replace(/\s\S+$/, '')
  expect(await shown(page, `<p>قال تعالى ﴿${ayah}﴾ وقال</p>`)).toBe(
    `<p>قال تعالى <span class="qv">﴿${ayah}﴾</span> وقال</p>`,
  )
  expect(await shown(page, `<p>قال تعالى: ${ayah} صدق</p>`)).toBe(
    `<p>قال تعالى: <span class="qi">${ayah}</span> صدق</p>`,
  )
})
