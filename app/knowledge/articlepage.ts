/** A story, or the whole Seerah, as one long page. Each `<section>` is a place that can be kept and gone to. */
import { Q, sName } from '../quran/model'
import { type Markup, ONWARD } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { esc } from '../runtime/text'
import { styMin } from './scenes'
import { SEERAH_LINE, SR_ORD, seerahCounts, seerahSources, seerahTitle } from './seerahcover'
import { bkImg, prName, SEAL, sheetBg, styChBg, styCov, styS, styX, withQ } from './stories'
import { PR_LES, PROPHETS, type Story } from './texts/prophets'
import { SEERAH, type SeerahPart } from './texts/seerah'

const LESSONS = 'العبرة والدروس'
const TO_TOP = '<button type="button" class="link center" data-top>إلى أعلى الصفحة</button>'

const kicker = (text: Markup) => `<p class="kicker">${text}</p>`

const cover = (picture: string, inside: Markup) =>
  `<header class="cover"><img src="${picture}" alt=""><div>${inside}</div></header>`

const section = (title: string, inside: Markup, kind = '') =>
  `<section class="${kind}" data-title="${esc(title)}" tabindex="-1">${inside}</section>`

/** A picture, the heading under it, and the text. */
const chapter = (picture: string, above: Markup, heading: Markup, paragraphs: Markup[]) =>
  `<div class="plate" style="${picture}"></div>${kicker(above)}${heading}
  <div class="prose">${paragraphs.map(text => `<p dir="auto">${text}</p>`).join('')}</div>`

function contents(heading: string, entries: Markup[]) {
  const rows = entries.map(
    (entry, k) =>
      `<li><button type="button" data-section="${k}"><i>${k + 1}</i><span>${entry}</span></button></li>`,
  )
  return rows.length ? `<nav class="contents"><h2>${heading}</h2><ol>${rows.join('')}</ol></nav>` : ''
}

function storyCover(i: number, chapters: number) {
  const minutes = styMin(i)
  const length = [chapters && `${chapters} فصول`, minutes && `نحو ${minutes} دقيقة قراءة`].filter(Boolean)
  return cover(
    styCov(i),
    `${kicker(`${i + 1} من 25`)}<h1>${prName(i)}</h1><p class="line">${styS(i)}</p>
    <p class="length">${length.join(' · ')}</p>`,
  )
}

function factsHTML(facts: Story['facts'] = []) {
  const pairs = facts.map(([label, value]) => `<div><dt>${esc(label)}</dt><dd>${esc(value)}</dd></div>`)
  return pairs.length ? `<dl class="facts">${pairs.join('')}</dl>` : ''
}

function lessonsHTML(i: number) {
  const lessons = styX(i)?.lessons?.map(lesson => `<li>${esc(lesson)}</li>`)
  return lessons?.length
    ? `<div class="lessons"><h3>${LESSONS}</h3><ol class="prose" dir="auto">${lessons.join('')}</ol></div>`
    : `<p class="lessons prose"><b>العبرة</b> <span>${PR_LES[i]}</span></p>`
}

/** The card that leads on: to the next story, and from the last one to the Seerah. */
function onwardHTML(i: number) {
  const [to, picture, above, name, line] =
    i === SEAL
      ? ['data-seerah', bkImg('sr'), 'ثم السيرة كاملة', 'السيرة النبوية', SEERAH_LINE]
      : [`data-story="${i + 1}"`, styCov(i + 1), 'القصة التالية', prName(i + 1), styS(i + 1)]
  return `<button type="button" class="onward" ${to}><img src="${picture}" alt="" loading="lazy">
    <span class="grow"><small>${above}</small><b>${name}</b><small>${line}</small></span>${ONWARD}</button>`
}

function storyEnd(i: number) {
  const surah = PROPHETS[i][1]
  const read = `<button type="button" class="btn soft" data-surah="${surah}">${ic(I.book)}
    <span>${Q ? `اقرأ في سورة ${sName(surah)}` : 'اقرأ في سورة'}</span></button>`
  return `<span class="seal">${ic('<path d="m5.5 12.8 4.2 4.2 8.8-9.4"/>')}</span>
    <h2>أتممت قصة ${prName(i)}</h2>${lessonsHTML(i)}
    <div class="deeds">${i === SEAL ? '' : read}
      <button type="button" class="btn soft" data-quiz>${ic(I.game)}<span>اختبر معلوماتك</span></button></div>
    ${onwardHTML(i)}${TO_TOP}`
}

/** The page of a prophet's story. While its file is away, the short story stands in. */
export function artPrHTML(i: number) {
  const story = styX(i)
  const chapters = story?.chapters ?? []
  const sections = chapters.map(({ t, p }, k, { length: n }) =>
    section(t, chapter(styChBg(i, k, n), `الفصل ${k + 1} من ${n}`, `<h2>${esc(t)}</h2>`, p.map(withQ))),
  )
  return `${storyCover(i, chapters.length)}<div class="leaf">
    <p class="prose intro" dir="auto">${withQ(story ? (story.intro ?? '') : PROPHETS[i][2])}</p>
    ${factsHTML(story?.facts)}
    ${contents(
      'فصول القصة',
      chapters.map(({ t }) => esc(t)),
    )}
    ${sections.join('') || section('القصة', '', 'blank')}${section(LESSONS, storyEnd(i), 'closing')}</div>`
}

function partHTML({ g: title, l: stations }: SeerahPart, g: number) {
  const told = stations.map(
    ([when, name, text], k) =>
      `<div class="station">${chapter(sheetBg(`sr${g}`, k, stations.length), when, `<h3>${name}</h3>`, [esc(text)])}</div>`,
  )
  return section(
    title,
    `<header class="part"><img src="${bkImg('srg', g)}" alt="" loading="lazy">
      <div>${kicker(SR_ORD[g] ?? '')}<h2>${title}</h2><p class="length">${stations.length} محطة</p></div></header>
    ${told.join('')}`,
  )
}

/** The page of the whole Seerah. */
export function artSrHTML() {
  const title = `<h1>${seerahTitle()}</h1><p class="line">${SEERAH_LINE}</p><p class="length">${seerahCounts()}</p>`
  const parts = SEERAH.map(({ g, l }) => `<span>${g}</span> <small>· <span>${l.length} محطة</span></small>`)
  return `${cover(bkImg('sr'), title)}<div class="leaf">${contents('أبواب السيرة', parts)}
    ${SEERAH.map(partHTML).join('')}
    <footer class="closing"><h2>اللهم صلِّ وسلم على نبينا محمد</h2>${seerahSources()}${TO_TOP}</footer></div>`
}
