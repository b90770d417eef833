/** The buttons of a card: its passage recited, its star, its picture. */
import { recital } from '../listening/recital'
import { stateSign } from '../listening/transport'
import { ADHKAR_RECITER, RECITERS } from '../listening/voices'
import type { Ayah } from '../quran/ayat'
import { type Favourite, isFav, picturePassage, starIco, toggleFav } from '../quran/favs'
import { ayahRange, ayatPlace } from '../quran/item'
import { Q } from '../quran/model'
import type { Markup } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { sharing } from '../runtime/sharing'
import { toast } from '../runtime/sheet'
import { $$ } from '../runtime/text'
import { ADHKAR, type CategoryId, type Entry } from './adhkar'
import { spanOf } from './body'
import { adCat } from './deck'

/** The surahs and ayat that are offered to be heard. */
const QAUDIO = new Set(['1', '32', '67', '109', '112', '113', '114', '2:255', '2:285', '2:286'])

export function canListen(entry: Entry) {
  if ('x' in entry) return false
  if ('sura' in entry) return QAUDIO.has(String(entry.sura))
  return ayahRange(entry.qa, entry.qb).every(ayah => QAUDIO.has(`${entry.qs}:${ayah}`))
}

const voice = recital(paintListen, 'تعذّر تشغيل الصوت')
/** The entry that was recited last. */
let recited = -1

function paintListen() {
  for (const button of $$('[data-listen]')) {
    const on = Number(button.dataset.listen) === recited && voice.sounds()
    button.ariaPressed = String(on)
    button.innerHTML = stateSign(on, voice.waits())
  }
}

export const dzHush = voice.stop
/** Whether a recited passage is paused; and what makes it go on. */
export const dzHeld = () => voice.on() && !voice.sounds()
export const dzGoOn = voice.resume

/** Recites the passage at this index of the open group. `after` is told whether it was heard to its end. */
export function dzPlay(i: number, after?: (whole: boolean) => void) {
  const entry = ADHKAR[adCat].l[i]
  const span = 'x' in entry ? undefined : spanOf(entry)
  if (!span) return
  const [surah, first, last] = span
  const ayat = ayahRange(first, last).map((ayah): Ayah => [surah, ayah])
  recited = i
  voice.play(ayat, ADHKAR_RECITER, ADHKAR[adCat].n, after)
  toast(`بصوت الشيخ ${RECITERS[ADHKAR_RECITER].n}`)
}

function listenTo(i: number) {
  if (voice.sounds()) voice.pause()
  else if (voice.on() && i === recited) voice.resume()
  else dzPlay(i)
}

const favId = (group: CategoryId, i: number) => `dz:${group}:${i}`

/** An entry as the favourites keep it. */
function dzItem(group: CategoryId, i: number): Favourite | undefined {
  const entry = ADHKAR[group].l[i]
  const id = favId(group, i)
  if ('x' in entry) return { id, k: 'dhikr', t: entry.x, r: entry.r }
  const span = Q && spanOf(entry)
  if (!span) return undefined
  // the entry's own line names who tells of reciting it
  const [s, a, b] = span
  return { id, k: 'ayah', s, a, b, r: ayatPlace(s, a, b) }
}

const action = (name: string, i: number, label: string, icon: Markup, pressed?: boolean) =>
  `<button type="button" class="round" data-${name}="${i}" aria-label="${label}" title="${label}"${pressed === undefined ? '' : ` aria-pressed="${pressed}"`}>${icon}</button>`

/** The buttons of the card at this index of the open group. */
export function actionsHTML(i: number) {
  const starred = isFav(favId(adCat, i))
  const on = i === recited && voice.sounds()
  return `<span class="dzacts">${canListen(ADHKAR[adCat].l[i]) ? action('listen', i, 'استمع', stateSign(on, on && voice.waits()), on) : ''}
    ${action('fav', i, 'مفضلة', starIco(starred), starred)}${action('picture', i, 'صمّم صورة', ic(I.share))}</span>`
}

/** A press on one of them. */
export function pressAction(button: HTMLElement, i: number) {
  if ('listen' in button.dataset) return listenTo(i)
  const item = dzItem(adCat, i)
  if (!item) return
  if ('picture' in button.dataset)
    return item.k === 'ayah' ? picturePassage(item) : sharing.shareText(item.t, item.r, false)
  const starred = toggleFav(item)
  button.ariaPressed = String(starred)
  button.innerHTML = starIco(starred)
}
