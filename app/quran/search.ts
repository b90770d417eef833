/** Searching the Quran in a view of its own. */

import type { View } from '../runtime/router'
import { goAttr } from '../runtime/sections'
import { nOf } from '../runtime/text'
import { readNames } from './called'
import { form, hintHTML, hitsOf, LOADING, NOTHING, paint, partCard, parts, surahCard } from './hits'
import { plainHits, prepare } from './match'
import { nameShown, Q, qReady } from './model'
import { openAyah } from './open'

const VIEW_HINT = 'البحث في المصحف كله، ولا يلزم كتابة التشكيل.'

/** `sought` is a query handed over by the app-wide search. A later showing has none. */
function after(sought = '') {
  const { box, info, list } = parts('qFind')

  function run() {
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const typed = box.value
    const found = hitsOf(typed, plainHits)
    const hits = found ?? []
    const inIndex = (surah: number) => goAttr('mushaf', nameShown(surah))
    const named = [...partCard(typed), ...surahCard(typed, () => 'فهرس السور', inIndex)]
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > 40) info.textContent = `وجدنا ${count}، وهذه أول 40 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}`
    else if (!found) info.textContent = VIEW_HINT
    else info.innerHTML = named.length ? '' : hintHTML(NOTHING, typed)
    paint(list, named, hits, 40, () => (info.textContent = `وجدنا ${count}`))
  }

  box.value = sought
  box.addEventListener('input', run)
  list.addEventListener('click', e => {
    const row = (e.target as Element).closest<HTMLElement>('[data-row]')?.dataset.row
    if (!row) return
    const [surah, ayah, page] = Q!.search[+row]
    void openAyah(page, surah, ayah)
  })
  box.focus()
  readNames()
  if (sought) run()
  if (Q) prepare()
  else void qReady.then(run)
}

export const search: View = {
  root: 'in-hits',
  title: () => 'البحث في القرآن',
  tab: 'mushaf',
  render: () => form('qFind', 'اكتب كلمة، مثلاً: الصبر', VIEW_HINT),
  after,
}
