/** A verse a day to reflect on, with room for the user's own thought. */
import { dayKey, now, yearDay } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { redraw, show, VIEWS, type View } from '../runtime/router'
import { sharing } from '../runtime/sharing'
import { keep, toast } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'
import { $, esc } from '../runtime/text'
import { LANG, type Lang } from '../runtime/translation/lang'
import { ayahText, ayPage } from './ayat'
import { ayahRange, numbered } from './item'
import { SAHIH } from './meaning'
import { Q, sName, whenQuran } from './model'
import { addToNote } from './notes'

export type Run = [surah: number, first: number, last?: number]
type Texts = Partial<Record<Lang, string>>
/** The ayat, the reflection, a question for the reader, and a step to take. */
export type Reflection = { a: Run; r?: Texts; q?: Texts; s?: Texts }

export const inLanguage = (texts?: Texts) => texts?.[LANG] || texts?.en || texts?.ar || ''

const lists = new Map<string, Promise<unknown[] | null>>()

/** A data file that holds a list, kept once it has come. A failure is forgotten: the next call asks again. */
export function loadList<T>(file: string) {
  let load = lists.get(file)
  if (!load) {
    load = fetch(file)
      .then(answer => (answer.ok ? answer.json() : null))
      .catch(() => null)
      .then(list => {
        if (Array.isArray(list) && list.length) return list
        lists.delete(file)
        return null
      })
    lists.set(file, load)
  }
  return load as Promise<T[] | null>
}

/** Today's place in a list of this length: the same on every device, one further at local midnight. */
export const dayIndex = (length: number, date = now()) =>
  (yearDay(date) + 1 + date.getFullYear() * 366) % length

let reflections: Reflection[] = []

/** Nothing where the list is not shipped. The view, and so its section, exists only once the list has come. */
export async function todaysReflection(): Promise<Reflection | undefined> {
  const list = await loadList<Reflection>('tadabbur.json')
  if (!list) return undefined
  reflections = list
  VIEWS.tadabbur = tadabbur
  return list[dayIndex(list.length)]
}

function reference([surah, first, last = first]: Run) {
  return last > first
    ? `سورة ${sName(surah)} · الآيات ${first}-${last}`
    : `سورة ${sName(surah)} · الآية ${first}`
}

function ayat([surah, first, last]: Run) {
  const range = ayahRange(first, last)
  const meaning = range.flatMap(ayah => SAHIH?.[`${surah}:${ayah}`] || []).join(' ')
  return `<p class="q">${range.map(ayah => numbered(ayahText(surah, ayah), ayah)).join(' ')}</p>
    ${meaning && `<p class="enmean" dir="auto" data-ar>${esc(meaning)}</p>`}`
}

/** The reflections that the user wrote, by day. */
const tdbDone = () => storedRecord('tdbDone')

/** The entry on screen: what is written under it belongs to it, also when midnight has passed meanwhile. */
let shown: Reflection

function render() {
  shown = reflections[dayIndex(reflections.length)]
  const written = tdbDone()[dayKey()]
  const part = (heading: string, texts?: Texts) =>
    `<h3>${heading}</h3><p dir="auto" data-ar>${esc(inLanguage(texts))}</p>`
  const verse = Q
    ? `${ayat(shown.a)}<p class="ref">${reference(shown.a)}</p>`
    : '<p class="ref">جاري التحميل…</p>'
  return `<div class="card tdb"><header><b>آية اليوم</b>${verse}</header>
      ${part('تدبّر', shown.r)}${part('سؤال لك', shown.q)}${part('خطوة اليوم', shown.s)}</div>
    <div class="card writing"><label for="tdbText"><b>اكتب تدبّرك</b></label>
      <textarea class="field" id="tdbText" placeholder="ما الذي لفت نظرك في هذه الآية؟">${typeof written === 'string' ? esc(written) : ''}</textarea>
      <button type="button" class="btn wide" id="tdbSave">احفظ في «تدبّراتي»</button></div>
    <div class="two"><button type="button" class="btn soft" data-open="${ayPage(shown.a[0], shown.a[1])}">اقرأ في المصحف</button>
      ${sharing.shareText ? `<button type="button" class="btn soft" id="tdbShare">${ic(I.share)} شارك الآية</button>` : ''}</div>`
}

function save() {
  const text = $<HTMLTextAreaElement>('#tdbText')!.value.trim()
  if (!text) return
  const [surah, ayah] = shown.a
  const saved =
    addToNote(ayPage(surah, ayah), `﴿${sName(surah)} ${ayah}﴾ ${text}`) &&
    keep('tdbDone', { ...tdbDone(), [dayKey()]: text })
  if (saved) toast('حُفظ في «تدبّراتي»')
}

const tadabbur: View = {
  title: () => 'آية وتدبّر',
  render,
  after() {
    if (!whenQuran('tadabbur')) return
    $('#tdbSave')!.addEventListener('click', save)
    $('#tdbShare')?.addEventListener('click', () =>
      sharing.shareText?.($('.tdb .q')!.textContent, reference(shown.a), true),
    )
  },
}

export async function start() {
  if (!(await todaysReflection())) return
  if (location.hash === '#tadabbur') show('tadabbur')
  else redraw('library')
}
