/** The way back to the page last read, and the daily reminder of one's portion. */

import { hlSura } from '../listening/players'
import { Q, sName } from '../quran/model'
import { goLastRead } from '../quran/open'
import { lastRead, readingName } from '../quran/positions'
import { thumb } from '../runtime/art'
import { sheetHead } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { goBtn } from '../runtime/sections'
import { closeSheet, openSheet, toast } from '../runtime/sheet'
import { $ } from '../runtime/text'
import { clockTime, myRem, type Reminder, saveRem, WHERE_SHOWN, WIRD } from './reminders'

const wirdRem = () => myRem().find(r => r.id === WIRD)

/** The reading that was last read in, where it isn't the khatma: on one computer it may be somebody else's. */
export function whoseReading() {
  const { k } = lastRead()
  const name = k === 'khatma' ? '' : readingName(k)
  return name && ` · <span>${name}</span>`
}

const hListenLine = () =>
  hlSura() ? `يُتلى الآن: سورة ${sName(hlSura())}` : `<span>صفحة ${lastRead().p}</span>${whoseReading()}`

/** The card tells which surah is being recited. */
export function hListenPaint() {
  const card = $('#hListen')
  if (!card) return
  card.classList.toggle('on', !!hlSura())
  $('#hlLine')!.innerHTML = hListenLine()
}

function hListenHTML() {
  const { p } = lastRead()
  const surah = Q?.pages[p - 1]?.[0][0]
  return `<div class="qrow hlisten${hlSura() ? ' on' : ''}" id="hListen"><button type="button" class="qopen">${thumb('home-quran')}
    <span class="grow"><small>أكمل القراءة</small><b>${surah ? `سورة ${sName(surah)}` : 'المصحف'}</b><small id="hlLine">${hListenLine()}</small></span></button>
    <button type="button" class="round ${wirdRem()?.on ? 'on' : ''}" id="hlBell" aria-label="ذكّرني بوردي">${ic(I.bell)}</button></div>`
}

const radioCard = () =>
  goBtn(
    'radio',
    `${thumb('np-radio')}<span class="grow"><small>استمع الآن</small>
         <b>إذاعة القرآن الكريم</b><small>تعمل وأنت خارج التطبيق</small></span><span class="live" role="img" aria-label="بث مباشر"></span>`,
    'qrow hradio',
  )

export const readingHTML = () => `<div class="hduo">${hListenHTML()}${radioCard()}</div>`

export function readingWire() {
  $('#hListen')!.addEventListener('click', e =>
    (e.target as Element).closest('#hlBell') ? wirdSheet() : goLastRead(),
  )
}

function wirdSheet() {
  const kept = wirdRem()
  openSheet(`${sheetHead('ذكّرني بوردي')}
    <p class="ref">يصلك تنبيه كل يوم في الوقت اللي تختاره، عشان ما يفوتكش وردك من القرآن.</p>
    <p class="ref">${WHERE_SHOWN}</p>
    <div class="writing"><label for="wirdH">الوقت</label>
    <input class="field" type="time" id="wirdH" value="${kept?.h ?? '21:00'}">
    <button type="button" class="btn wide" id="wirdSet">${kept?.on ? 'احفظ الوقت' : 'ذكّرني كل يوم'}</button>
    ${kept?.on ? '<button type="button" class="link center" id="wirdOff">أوقف التذكير</button>' : ''}</div>`)
  const save = (wird: Reminder[], note: string) => {
    if (!saveRem([...myRem().filter(r => r.id !== WIRD), ...wird])) return
    closeSheet()
    toast(note)
    $('#hlBell')?.classList.toggle('on', wird.length > 0)
  }
  $('#wirdSet')!.addEventListener('click', () => {
    const h = $<HTMLInputElement>('#wirdH')!.value
    if (h)
      save(
        [{ id: WIRD, t: 'حان وقت وردك من القرآن', h, on: true }],
        `سيذكّرك التطبيق بوردك كل يوم الساعة ${clockTime(h)}`,
      )
  })
  $('#wirdOff')?.addEventListener('click', () => save([], 'أُوقف تذكير الورد'))
}
