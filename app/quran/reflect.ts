/** A verse a day to reflect on, with room for the user's own thought. */
import './reflect.css'
import { LOADING } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { endDraft } from '../runtime/drafts'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { sharing } from '../runtime/sharing'
import { keep, toast } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'
import { $, esc } from '../runtime/text'
import { ayPage, pageAttr } from './ayat'
import { nameShown, Q, whenQuran } from './model'
import { addToNote } from './notes'
import { inLanguage, loadReflections, type Reflection, type Texts, todaysReflection } from './reflections'
import { runHTML, runReference } from './run'

/** The reflections that the user wrote, by day. */
const tdbDone = () => storedRecord('tdbDone')

/**
 * The entry on screen, and its day: what is written under it belongs to it, also when midnight has passed meanwhile.
 */
let shown: Reflection
let day = ''

function isWriting() {
  const field = $<HTMLTextAreaElement>('.in-tadabbur #tdbText')
  return !!field && field.value !== field.defaultValue
}

function render() {
  shown = todaysReflection()!
  day = dayKey()
  const written = tdbDone()[day]
  const part = (heading: string, texts?: Texts) =>
    `<h3>${heading}</h3><p dir="auto" data-ar>${esc(inLanguage(texts))}</p>`
  const verse = Q ? `${runHTML(shown.a)}<p class="ref">${runReference(shown.a)}</p>` : LOADING
  return `<div class="card tdb"><header><b>آية اليوم</b>${verse}</header>
      ${part('تدبّر', shown.r)}${part('سؤال لك', shown.q)}${part('خطوة اليوم', shown.s)}</div>
    <div class="card writing"><label for="tdbText"><b>اكتب تدبّرك</b></label>
      <textarea class="field" id="tdbText" data-draft="tdb ${day}" placeholder="ما الذي لفت نظرك في هذه الآية؟">${typeof written === 'string' ? esc(written) : ''}</textarea>
      <button type="button" class="btn wide" id="tdbSave">احفظ في «تدبّراتي»</button></div>
    <div class="two"><button type="button" class="btn soft" ${pageAttr(shown.a[0], shown.a[1])}>اقرأ في المصحف</button>
      <button type="button" class="btn soft" id="tdbShare">${ic(I.share)} شارك الآية</button></div>`
}

function save() {
  const field = $<HTMLTextAreaElement>('#tdbText')!
  const text = field.value.trim()
  if (!text) return
  const [surah, ayah] = shown.a
  const saved =
    addToNote(ayPage(surah, ayah), `﴿${nameShown(surah)} ${ayah}﴾ ${text}`) &&
    keep('tdbDone', { ...tdbDone(), [day]: text })
  if (!saved) return
  endDraft(field.dataset.draft!)
  toast('حُفظ في «تدبّراتي»')
}

const tadabbur: View = {
  root: 'in-tadabbur',
  title: () => 'آية وتدبّر',
  moment: () => (isWriting() ? day : dayKey()),
  render,
  after() {
    if (!whenQuran('tadabbur')) return
    $('#tdbSave')!.addEventListener('click', save)
    $('#tdbShare')?.addEventListener('click', () =>
      sharing.shareText($('.tdb .q')!.textContent, runReference(shown.a), true),
    )
  },
}

/** The view, once its list has come. */
export async function reflectView() {
  if (!(await loadReflections())) throw new Error('tadabbur.json is missing')
  return tadabbur
}
