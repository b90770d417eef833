/** A single word of the Mushaf: the choice between it and its ayah, and its own sheet. */

import './sheets.css'
import { LOADING, ONWARD, onPress, sheetHead } from '../../runtime/controls'
import { I, type Icon, ic } from '../../runtime/icons'
import { closeThen, openSheet } from '../../runtime/sheet'
import { $, esc, pressOnly, within } from '../../runtime/text'
import { EN, FR } from '../../runtime/translation/lang'
import { ayPage } from '../ayat'
import { sName } from '../model'
import { type WordAt, wordVoice } from '../recite'
import { ghrbLoad, OFFLINE, wordByWord, wordGharib } from '../wordmeaning'
import { wordsOf } from '../words'
import { ayahSheet, ayahTafsir, selectTyped } from './ayah'
import { keepInSight } from './beside'
import { colourRow, wdcSet, wireColours } from './colours'
import { akmSheet } from './marks'
import { RIB } from './paint'
import { AKM, wdcAll } from './records'
import { el } from './state'

/** A tap on a word of the typed page. */
export function wordTap(word: HTMLElement) {
  const [s, a] = [Number(word.dataset.s), Number(word.dataset.a)]
  selectTyped(word)
  wpick(s, a, [...el.text().querySelectorAll(`.w[data-s="${s}"][data-a="${a}"]`)].indexOf(word))
}

/** What the word's sheet will offer. */
function wordOffer(explained: boolean) {
  const [, [, first], , [, second]] = wordVoice.voices
  return explained
    ? `معناها، واستمع إليها بالتجويد بصوت ${first} أو ${second}`
    : `استمع إليها بالتجويد بصوت ${first} أو ${second}`
}

const AYAH_OFFER = 'التفسير، والاستماع من هذه الآية، ومعاني كلماتها، وصورة للمشاركة'

const choice = (id: string, icon: Icon, title: string, text: string, lines: string[]) => `
  <button type="button" class="row" id="${id}"><span class="ico">${ic(I[icon])}</span>
    <span class="grow"><b>${title}</b><span class="q" dir="rtl">${esc(text)}</span>${lines.map(line => `<small>${line}</small>`).join('')}</span>
    ${ONWARD}</button>`

/** The sheet that asks whether the word or its ayah is meant. */
export function wpick(s: number, a: number, index: number) {
  const words = wordsOf(s, a)
  if (!words.length) return ayahSheet(s, a)
  const i = within(0, index, words.length - 1)
  keepInSight(ayPage(s, a))
  const opening = words.slice(0, 4).join(' ') + (words.length > 4 ? ' …' : '')
  openSheet(
    `
    ${sheetHead('ماذا تريد أن تفتح؟')}
    <div class="list wpick">
      ${choice('wpWord', 'words', 'هذه الكلمة', words[i], [wordOffer(EN)])}
      ${choice('wpAyah', 'book', 'الآية كاملة', opening, [`سورة ${sName(s)} · الآية ${a}`, AYAH_OFFER])}
    </div>
    ${colourRow('لوّن الكلمة', wdcAll()[`${s}:${a}:${i}`])}
    <button type="button" class="btn soft wide" id="wpMark">${RIB(AKM[0][3])}<span>ضع علامة عند هذه الآية</span></button>`,
    'in-rsheet',
  )
  wireColours(colour => wdcSet(s, a, i, colour))
  onPress('#sheet', {
    '#wpWord': () => wordSheet(s, a, i),
    '#wpAyah': () => ayahSheet(s, a),
    '#wpMark': () => closeThen(() => akmSheet(s, a)),
  })
  const offer = $('#wpWord small')!
  if (!EN) void ghrbLoad().then(() => (offer.textContent = wordOffer(!!wordGharib(s, a, i))))
}

function voiceHTML() {
  const { voices, chosen } = wordVoice
  const chips = voices.map(
    ([key, label]) =>
      `<button type="button" class="chip" data-voice="${key}" aria-pressed="${key === chosen()}">${label}</button>`,
  )
  return `<button type="button" class="btn wide" id="wdPlay">${ic(I.play)}<span>استمع إلى الكلمة</span></button>
    <div class="chips voices" role="group" aria-label="صوت الكلمة">${chips.join('')}</div>
    <p class="ref" id="wdJoin" hidden></p>`
}

/** What a word means, as markup; empty when nothing explains it. */
async function meaningHTML([s, a, i]: WordAt) {
  if (!EN) return ghrbLoad().then(() => wordGharib(s, a, i))
  const list = await wordByWord(s, a)
  if (!list) return OFFLINE
  const [, meaning, sound] = list[i]
  if (!meaning) return ''
  return `<small data-ar dir="ltr">${esc(sound)}</small><b data-ar>${esc(meaning)}</b>
    ${FR ? '<small data-ar>(sens en anglais)</small>' : ''}`
}

const stepButton = (id: string, label: string, arrow: string, off: boolean) =>
  `<button type="button" class="step" id="${id}" aria-label="${label}"${off ? ' disabled' : ''}>${arrow}</button>`

/** The sheet of a word, which is heard at once if `times` are given. */
export function wordSheet(s: number, a: number, index: number, times = 0) {
  const words = wordsOf(s, a)
  if (!words.length) return ayahSheet(s, a)
  const i = within(0, index, words.length - 1)
  const at: WordAt = [s, a, i]
  keepInSight(ayPage(s, a))
  openSheet(
    `
    <div class="wdnav" dir="rtl">
      ${stepButton('wdPrev', 'الكلمة السابقة', '→', i === 0)}<b class="q">${esc(words[i])}</b>
      ${stepButton('wdNext', 'الكلمة التالية', '←', i === words.length - 1)}
    </div>
    <p class="ref wdref">سورة ${sName(s)} · الآية ${a} · الكلمة ${i + 1} من ${words.length}</p>
    ${voiceHTML()}
    <div id="wdMean">${EN ? LOADING : ''}</div>
    <div class="racts">
      <button type="button" class="btn soft" id="wdTafsir">التفسير</button>
      <button type="button" class="btn soft" id="wdAyah">خيارات الآية</button>
    </div>`,
    'in-rsheet',
  )
  document.body.classList.add('wdopen')
  onPress('#sheet', {
    '#wdPrev': () => wordSheet(s, a, i - 1),
    '#wdNext': () => wordSheet(s, a, i + 1),
    '#wdPlay': () => wordVoice.play(at, 1),
    '[data-voice]': chip => {
      wordVoice.choose(chip.dataset.voice!)
      pressOnly(chip)
      wordVoice.play(at, 1)
    },
    '#wdTafsir': () => ayahTafsir(s, a),
    '#wdAyah': () => ayahSheet(s, a),
  })
  if (times) wordVoice.play(at, times)
  else wordVoice.prepare(at)
  const box = $('#wdMean')!
  void meaningHTML(at).then(html => (box.innerHTML = html))
}
