/** What the teaching pages are written with: cards that fold, an ayah with its place, a dua, a note. */
import './lessons.css'
import { type Ayah, quoted } from '../quran/ayat'
import { enMean, qTr } from '../quran/meaning'
import { Q, sName } from '../quran/model'
import type { Markup } from '../runtime/controls'

/** A card that opens under its title, closed at first. */
export const fold = (title: Markup, body: Markup, number = 0) => `<details class="fold">
  <summary>${number ? `<span class="num">${number}</span>` : ''}<b class="grow">${title}</b></summary>
  <div class="lesson">${body}</div></details>`

/** An ayah with its place; nothing until the Quran is there. */
export const ayahHTML = ([surah, ayah]: Ayah) =>
  Q
    ? `<div class="said"><p class="q">﴿${quoted(surah, ayah)}﴾</p>${qTr(surah, ayah)}
      <p class="ref">سورة ${sName(surah)} · الآية ${ayah}</p></div>`
    : ''

export const duaHTML = (dua: { x: string; r: string }) =>
  `<div class="card said"><p class="tx">${dua.x}</p>${enMean(dua)}<p class="ref">${dua.r}</p></div>`

/** A hadith with its source, or two, joined by " · " in the tables. */
export const proofHTML = (line: string) =>
  line ? `<p class="proof">${line.split(' · ').join('</p><p class="proof">')}</p>` : ''

/** A heading and a few sentences on a card, perhaps with their evidence. */
export const topicHTML = (title: Markup, text: Markup, hadith = '') =>
  `<div class="card topic"><h3>${title}</h3><p>${text}</p>${proofHTML(hadith)}</div>`

/** The last line of a page. */
export const noteHTML = (text: Markup) => `<p class="ref note">${text}</p>`
