/** The thirty juz as tiles, and the pages of one in a sheet: for the user's own khatma and for a family's. */
import './juz.css'
import { ayahRange as span } from '../quran/item'
import { mkJuzRange } from '../quran/khatma'
import { openReader, openReading } from '../quran/open'
import { type Markup, onPress, own, sheetHead } from '../runtime/controls'
import { refresh } from '../runtime/router'
import { closeSheet, openSheet } from '../runtime/sheet'
import { $ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { JUZ_N } from '../runtime/translation/suras'

export const juzPages = (juz: number) => span(...mkJuzRange(juz))

/** `tile` tells of each juz whether it is done, and what stands under its number. */
export function juzTiles(tile: (juz: number) => { done: boolean; below: Markup }) {
  const tiles = span(1, 30).map(juz => {
    const { done, below } = tile(juz)
    return `<button type="button" class="card ${done ? 'done' : ''}" data-juz="${juz}"><b>${juz}</b>${below}</button>`
  })
  return `<div class="juztiles" role="group" aria-label="أجزاء القرآن">${tiles.join('')}</div>`
}

/** The marks of one juz, wherever they are kept. */
type Marks = {
  /** who reads it, in a family's khatma */
  who?: string
  read: () => Record<number, 1>
  markPage: (page: number, on: boolean) => void
  markAll: (on: boolean) => void
}

/**
 * The pages of a juz, to mark one by one or all at once. The screen beneath follows. When the mark of a whole juz is taken
 * back, those stay that had been read before it.
 */
export function mkJuzSheet(juz: number, marks: Marks, before: number[] = []) {
  const pages = juzPages(juz)
  const read = marks.read()
  const left = pages.filter(page => !read[page])
  const family = marks.who !== undefined
  const toggle = (page: number) =>
    `<button type="button" data-page="${page}" aria-pressed="${!!read[page]}">${page}</button>`
  openSheet(
    `${sheetHead(`الجزء ${EN ? juz : JUZ_N[juz - 1]}`)}
    <p class="sub">${marks.who ? `${own(marks.who)} · ` : ''}<span>صفحات ${pages[0]} – ${pages.at(-1)} · قرأت ${pages.length - left.length} من ${pages.length}</span></p>
    <div class="juzpages">${pages.map(toggle).join('')}</div>
    <div class="two"><button type="button" class="btn" id="juzAll" ${left.length ? '' : 'data-clears'}>${left.length ? 'علّم الجزء كله' : 'ألغِ العلامات'}</button>
      <button type="button" class="btn soft" id="juzOpen">افتح في المصحف</button></div>`,
    'in-juz',
  )
  const changed = (had?: number[]) => {
    const { scrollTop } = $('#sheet')!
    refresh()
    mkJuzSheet(juz, marks, had)
    $('#sheet')!.scrollTop = scrollTop
  }
  onPress('#sheet', {
    '[data-page]': ({ dataset }) => {
      const page = Number(dataset.page)
      marks.markPage(page, !read[page])
      changed()
    },
    '#juzAll': () => {
      marks.markAll(left.length > 0)
      if (left.length) return changed(pages.filter(page => read[page]))
      for (const page of before) marks.markPage(page, true)
      changed()
    },
    '#juzOpen': () => {
      closeSheet()
      void (family ? openReader(pages[0]) : openReading('khatma', left[0] ?? pages[0]))
    },
  })
}
