/** The tafsir read straight through, one ayah at a time. */
import './tafsir-view.css'
import { LOADING } from '../runtime/controls'
import type { View } from '../runtime/router'
import { store } from '../runtime/store'
import { $, within } from '../runtime/text'
import { ayahText, gAy, gIdx, LAST } from './ayat'
import { nameShown, Q, sName, whenQuran } from './model'
import { loadTafsir } from './tafsir'
import { explained, tafKey, tafsirChoice, tafsirSource, tafsirText } from './tafsir-choice'

/** A stored number, held between 1 and this. */
const kept = (key: string, most: number) => within(1, Math.trunc(Number(store.get(key, 1))) || 1, most)

function render() {
  const chosen = kept('tvS', 114)
  const options = (Q?.surahs ?? []).map(
    ([n]) => `<option value="${n}" ${n === chosen ? 'selected' : ''}>${n}. ${nameShown(n)}</option>`,
  )
  return `<div class="card writing"><label for="tvSura">السورة</label><select class="field" id="tvSura" data-ar>${options.join('')}</select>
      <div class="tafchoice" id="tvChoice"></div></div>
    <div class="tvsteps"><button type="button" class="btn soft" id="tvPrev"><span dir="ltr">›</span> الآية السابقة</button>
      <span class="ref" id="tvAt" role="status"></span>
      <button type="button" class="btn soft" id="tvNext">الآية التالية <span>‹</span></button></div>
    <div class="card tafitem" id="tvOut">${LOADING}</div>
    <p class="ref" id="tvSource"></p>
    <p class="ref">يمكنك أيضًا فتح التفسير من داخل المصحف: اضغط مطوّلًا على أي آية، أو اضغط «التفسير» لتفسير الصفحة كلها.</p>`
}

function after() {
  if (!whenQuran('tafsirv')) return
  const select = $<HTMLSelectElement>('#tvSura')!
  const [previous, next] = [$<HTMLButtonElement>('#tvPrev')!, $<HTMLButtonElement>('#tvNext')!]
  const [position, out, source] = [$('#tvAt')!, $('#tvOut')!, $('#tvSource')!]
  const count = (surah: number) => Q!.surahs[surah - 1][2]
  /** The running number of the ayah on show. */
  let n = gIdx(+select.value, kept('tvA', count(+select.value)))

  async function fill() {
    const key = tafKey
    const tafsir = await loadTafsir(key)
    if (key !== tafKey) return
    const [surah, ayah] = gAy(n)
    const { at, text } = explained(tafsir ?? {}, surah, ayah)
    const reference = `سورة ${sName(surah)} · الآية ${ayah}`
    out.innerHTML = `<p class="q">﴿${ayahText(surah, ayah)}﴾</p>
      <p class="ref">${at === ayah ? reference : `${reference} · مفسّرة مع الآية ${at}`}</p>
      ${tafsir ? tafsirText(text) : '<p>تعذّر تحميل التفسير</p>'}`
  }

  function place() {
    const [surah, ayah] = gAy(n)
    store.set('tvS', surah)
    store.set('tvA', ayah)
    select.value = String(surah)
    position.textContent = `الآية ${ayah} من ${count(surah)}`
    previous.disabled = n === 1
    next.disabled = n === LAST
  }

  function go(to: number) {
    n = to
    place()
    void fill()
  }

  previous.addEventListener('click', () => go(n - 1))
  next.addEventListener('click', () => go(n + 1))
  select.addEventListener('change', () => go(gIdx(+select.value, 1)))
  place()
  void tafsirChoice($('#tvChoice')!, () => {
    void tafsirSource(source)
    void fill()
  })
}

export const tafsirv: View = { root: 'in-tafsir in-tafsirv', title: () => 'التفسير', render, after }
