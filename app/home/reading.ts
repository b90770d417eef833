/** The way back to the page last read, and the daily reminder of one's portion. */

import { Q, sName } from '../quran/model'
import { lastRead } from '../quran/positions'
import { goLastRead } from '../quran/reader/reader'
import { ART2 } from '../runtime/art'
import { I, ic } from '../runtime/icons'
import { redraw, VIEWS } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { closeSheet, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $ } from '../runtime/text'
import { myRem } from './reminders'

const WIRD = 'wird'
const wirdRem = () => myRem().find(r => r.id === WIRD)

const surahOf = (p: number) => Q?.pages[p - 1]?.[0][0]

function readCard() {
  const { p } = lastRead()
  const surah = surahOf(p)
  return `<div class="qrow" id="hListen" role="button" tabindex="0" aria-label="أكمل القراءة">
    <span class="thumb" style="background-image:url(${ART2('home-quran')})"></span>
    <span class="grow"><small>أكمل القراءة</small><b>${surah ? `سورة ${sName(surah)}` : 'المصحف'}</b><small>صفحة ${p}</small></span>
    <button type="button" class="round ${wirdRem()?.on ? 'on' : ''}" id="hlBell" aria-label="ذكّرني بوردي">${ic(I.bell)}</button></div>`
}

const radioCard = () =>
  VIEWS.radio
    ? goBtn(
        'radio',
        `<span class="thumb" style="background-image:url(${ART2('np-radio')})"></span><span class="grow"><small>استمع الآن</small>
         <b>إذاعة القرآن الكريم</b><small>تعمل وأنت خارج التطبيق</small></span><span class="live" role="img" aria-label="بث مباشر"></span>`,
        'qrow station hradio',
      )
    : ''

export const readingHTML = () => `<div class="hduo">${readCard()}${radioCard()}</div>`

export function readingWire() {
  const card = $('#hListen')!
  card.addEventListener('click', e => {
    if ((e.target as Element).closest('#hlBell')) wirdSheet()
    else goLastRead()
  })
  card.addEventListener('keydown', e => {
    if (e.target !== card || (e.key !== 'Enter' && e.key !== ' ')) return
    e.preventDefault()
    goLastRead()
  })
}

function wirdSheet() {
  const kept = wirdRem()
  openSheet(`<div class="sheethead"><b>ذكّرني بوردي</b><button type="button" class="link" data-close>إغلاق</button></div>
    <p class="ref">يصلك تنبيه كل يوم في الوقت اللي تختاره، عشان ما يفوتكش وردك من القرآن.</p>
    <label>الوقت<input class="field" type="time" id="wirdH" value="${kept?.h ?? '21:00'}"></label>
    <button type="button" class="btn wide" id="wirdSet">${kept?.on ? 'احفظ الوقت' : 'ذكّرني كل يوم'}</button>
    ${kept?.on ? '<button type="button" class="link center" id="wirdOff">أوقف التذكير</button>' : ''}`)
  const others = () => myRem().filter(r => r.id !== WIRD)
  const done = (note: string) => {
    closeSheet()
    toast(note)
    redraw('today')
  }
  $('#wirdSet')!.addEventListener('click', () => {
    const h = $<HTMLInputElement>('#wirdH')!.value
    if (!h || !store.set('myRem', [...others(), { id: WIRD, t: 'حان وقت وردك من القرآن', h, on: true }]))
      return
    done(`سيذكّرك التطبيق بوردك كل يوم الساعة ${h}`)
  })
  $('#wirdOff')?.addEventListener('click', () => {
    store.set('myRem', others())
    done('أُوقف تذكير الورد')
  })
}
