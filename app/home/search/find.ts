/** The app-wide search. */
import './find.css'
import { askCity, tellTraveller } from '../../prayer/cities/ask'
import { ayPage } from '../../quran/ayat'
import { readNames } from '../../quran/called'
import { placeToFind } from '../../quran/findable'
import { plainHits } from '../../quran/match'
import { Q, qReady } from '../../quran/model'
import { openAyah } from '../../quran/open'
import { ONWARD } from '../../runtime/controls'
import { keepFocus } from '../../runtime/focus'
import { fold, phraseOf, tight } from '../../runtime/fold'
import { I, ic } from '../../runtime/icons'
import type { ViewKey } from '../../runtime/keys'
import { painted, whenIdle } from '../../runtime/load'
import { cur, isView, show, stack, type View, whenReleased } from '../../runtime/router'
import { type Findable, goAttr, SEC } from '../../runtime/sections'
import { toast } from '../../runtime/sheet'
import { quiet } from '../../runtime/sounding'
import { $, esc } from '../../runtime/text'
import { LOC } from '../../runtime/translation/lang'
import { DOT } from '../../runtime/translation/tables'
import { tl } from '../../runtime/translation/translate'
import { recentHTML, secIcon } from '../pins'
import { sectionsToFind } from './findable'
import { type Entry, newPart, type Part, partOf, putInOrder, readInto } from './seek'
import { SOURCES, type Towns, towns } from './sources'
import { seekWithTowns } from './towns'

let typed = ''

let ofSections: Part | undefined
/** What each of the `SOURCES` has brought, at its place in that list. */
const brought: Part[] = []

const known = () => [(ofSections ??= partOf(sectionsToFind())), ...brought.filter(Boolean)]

let townsRead: Towns | undefined

/** So many entries are read without a key having to wait for it. */
const AT_ONCE = 8

async function read(found: Findable[]) {
  const part = newPart()
  const portions = Array.from({ length: Math.ceil(found.length / AT_ONCE) }, (_, i) => async () => {
    readInto(part, found.slice(i * AT_ONCE, (i + 1) * AT_ONCE))
  })
  await whenIdle([...portions, async () => void putInOrder(part)])
  return part
}

/** Until all sources were read, whoever seeks is told that it is still being looked for. */
let looking = true

/** Enter waits so many milliseconds at most for what is still being read: the first hit may yet be another. */
const PATIENCE = 10_000
let entered = false

async function openFirst() {
  if (entered) return
  entered = true
  const [asked, since] = [typed, performance.now()]
  const isNamed = () => fold($('#findRes .row b')?.textContent ?? '') === fold(asked)
  while (looking && asked === typed && !isNamed() && performance.now() - since < PATIENCE) await painted()
  entered = false
  if (asked === typed) $<HTMLElement>('#findRes :is(.row, .findq)')?.click()
}

/** Searches again, so that what has come meanwhile joins the results. */
const again = () => whenReleased(() => run(typed))

/** One source after the other, so that typing never waits. One that can't be had is asked for at the next visit. */
async function bringSources() {
  // the first key finds the sections read, and the search at work
  hits('القرآن')
  await whenIdle([
    ...SOURCES.map((source, i) => async () => {
      if (brought[i]) return
      brought[i] = await read(await source())
      hits('القرآن')
      again()
    }),
    async () => readNames(),
    async () => {
      townsRead ??= await towns()
    },
  ])
  looking = false
  again()
  // the Quran is asked for until it can be had
  if (!Q) void qReady.then(bringSources)
}

/** All that is found. What was called by its place in the Quran comes first. */
function hits(query: string) {
  const found = seekWithTowns(known(), townsRead, query)
  const { entries } = partOf(placeToFind(query))
  if (!entries.length) return found
  const [{ group }] = entries
  const others = found.get(group) ?? []
  found.delete(group)
  return new Map([[group, [...entries, ...others]], ...found])
}

/** Where the word of a text begins that holds this place once the text is folded, which changes lengths. */
function wordAt(line: string, place: number) {
  let at = 0
  for (const word of line.split(' ')) {
    place -= fold(word).length + 1
    if (place < 0) break
    at += word.length + 1
  }
  return at
}

/** The whole words in 90 characters of the text, around the query. */
export function snip(text: string, q: string) {
  const line = text.replace(/\s+/g, ' ')
  if (line.length <= 90) return line
  const place = fold(line).indexOf(q)
  const start = Math.max(0, place < 0 ? 0 : wordAt(line, place) - 30)
  const from = start && line.indexOf(' ', start - 1) + 1
  return `${from ? '…' : ''}${line.slice(from, `${line} `.lastIndexOf(' ', start + 90))}…`
}

/** Pages that are no section, each with the section whose icon it shows. */
const HOST: Partial<Record<ViewKey, ViewKey>> = {
  adhkarCat: 'adhkar',
  mutash: 'mushaf',
  khatma: 'wird',
  moodv: 'mood',
  velmor: 'hadith',
}

const SHEETS = {
  city: (name: string) => askCity(undefined, name),
  traveller: tellTraveller,
  ayah(place: string) {
    const [surah, ayah] = place.split(':').map(Number)
    return openAyah(ayPage(surah, ayah), surah, ayah)
  },
}

const GEAR = { i: 'gear', c: 'bronze' } as const

/**
 * What the page is to light: the very element, the setting that was meant, or else what a section says of the words. One
 * that was called by its name opens at its beginning.
 */
function toLight({ view, arg, title, part, at, thing, names }: Entry, query: string) {
  if (at) return `data-at="${esc(at)}"`
  if (view === 'settings' && thing !== 'settings') return `data-hl="${esc(tl(title))}"`
  return arg || part || names.includes(tight(query)) ? '' : `data-hl="${esc(query)}"`
}

/** So many letters of an occasion leave room for the text that it belongs to. */
const SHORT = 45

function row(entry: Entry, query: string) {
  const { view, arg, title, text, when = '', sheet, part = '' } = entry
  const line = when && when.length < SHORT ? `${tl(when)}${DOT}${text}` : text
  const way = sheet
    ? `data-sheet="${sheet}" data-name="${esc(arg ?? '')}"`
    : `${goAttr(view, `${arg ?? ''} ${part}`.trim())} ${toLight(entry, query)}`
  return `<button type="button" class="row" ${way}>
    ${secIcon(SEC[HOST[view] ?? view] ?? GEAR)}
    <span class="grow"><b${sheet === 'city' ? ' data-ar' : ''}>${esc(title)}</b>${line ? `<small>${esc(snip(line, fold(query)))}</small>` : ''}</span>${ONWARD}</button>`
}

/** All that can be found, each as it stands among the results, for whoever looks in. */
export async function everyHit() {
  const all = await Promise.all([sectionsToFind(), ...SOURCES.map(source => source())])
  return all
    .flatMap(found => partOf(found).entries)
    .map(entry => ({ ...entry, row: row(entry, entry.title) }))
}

const CHIPS = ['المتشابهات', 'ادعُ لمن فقدت', 'محاسبة النفس', 'الأوسمة', 'التجويد', 'الاستخارة']

const hintHTML = () => `<p class="ref">جرّب البحث عن أقسام قلّما تجدها في تطبيق آخر:</p>
  <div class="chips">${CHIPS.map(chip => `<button type="button" class="chip" data-try>${chip}</button>`).join('')}</div>
  ${recentHTML()}`

/**
 * Three words that the Quran has are an ayah's. So are two, and words that it has only alike, if no other text here has
 * them. Whatever is called so comes first.
 */
export function isAyah(query: string, found: Entry[]) {
  const phrase = phraseOf(query)
  const count = phrase.match(/\p{L}+/gu)?.length ?? 0
  const inArabic = !/(?![\u0621-\u064A])\p{L}/u.test(phrase)
  if (!Q || !inArabic || count < 2 || found.some(({ names }) => names.includes(tight(query)))) return false
  const nowhereElse = !found.some(({ key }) => key.includes(phrase))
  if (count === 2 && !nowhereElse) return false
  const ayat = plainHits(query)
  return ayat.some(({ rank }) => rank === 1) || (count > 2 && nowhereElse && ayat.length > 0)
}

/** What each heading has, and the way on to the Quran; each is written when it is drawn. */
function resultsFor(text: string): (() => string)[] {
  const query = text.trim()
  if (fold(query).length < 2) return [hintHTML]
  const answers = hits(query)
  const found = [...answers].map(([group, entries]) => () => {
    const rows = entries.slice(0, 8).map(entry => row(entry, query))
    return `<h3>${group}</h3><div class="list">${rows.join('')}</div>`
  })
  const none = () =>
    `<p class="ref findnone">${looking ? 'ما زلنا نبحث…' : `لا توجد نتائج في الأقسام لـ«${esc(query)}».`}</p>`
  const quran =
    () => `<button type="button" class="card findq" data-findq="${esc(query)}"><span class="ico secico">${ic(I.book)}</span>
    <span class="grow"><b>ابحث عن «${esc(query)}» في القرآن</b><small>في المصحف كله</small></span>${ONWARD}</button>`
  const results = looking || !found.length ? [...found, none] : found
  return isAyah(query, [...answers.values()].flat()) ? [quran, ...results] : [...results, quran]
}

const written = (results: (() => string)[]) => results.map(write => write()).join('')

function light(found: Element) {
  found.closest('details')?.setAttribute('open', '')
  found.classList.add('found')
  // letters that come late move all that stands below them
  void document.fonts.ready.then(() => {
    // a long text is read from its beginning
    const block = found.clientHeight > innerHeight * 0.8 ? 'start' : 'center'
    found.scrollIntoView({ block, behavior: 'smooth' })
  })
  setTimeout(() => found.classList.remove('found'), 2200)
}

/** An article is brought, and drawn, after its page: whoever pressed one of its texts waits for that. */
async function lightAt(at: string, go: ViewKey) {
  for (let frames = 0; cur === go && frames < 300; frames++) {
    const found = $(at)
    if (found) return light(found)
    await painted()
  }
}

/** Lights the first text of the view that holds the query. */
function hlFind(query: string) {
  const q = fold(query.trim())
  if (q.length < 2) return
  const walk = document.createTreeWalker($('#main')!, NodeFilter.SHOW_TEXT)
  while (walk.nextNode()) {
    const { nodeValue, parentElement } = walk.currentNode
    // a name on the page has a hyphen that no line ends at
    if (fold((nodeValue ?? '').replaceAll('\u2011', '-')).includes(q))
      return light(parentElement!.closest('.card, .dz, details, .row, li') ?? parentElement!)
  }
}

/** Opens the page of a hit, and lights there what was found. */
async function lead({ go, arg, hl, at }: DOMStringMap) {
  if (!isView(go)) return
  await show(go, arg)
  if (cur !== go) return
  // a tab forgets where it was opened from, and who looks through results comes back to them
  if (!stack.length) stack.push('find')
  if (at) void lightAt(at, go)
  else if (hl) hlFind(hl)
}

let later: ReturnType<typeof setTimeout>

/** So many headings fill the window; the others follow when the typing pauses. */
const IN_VIEW = 2

/** How many were found of each kind, for whoever doesn't see them come. */
const told = (results: Element) =>
  [...results.querySelectorAll('h3')]
    .map(group => `${tl(group.textContent)}: ${group.nextElementSibling!.childElementCount}`)
    .join(' · ') ||
  (results.querySelector('.findnone')?.textContent ?? '')

function run(text: string) {
  typed = text
  const results = $('#findRes')
  if (!results) return
  const refocus = keepFocus(results)
  const all = resultsFor(text)
  // what has the focus may be any of them
  const first = results.contains(document.activeElement) ? all.length : IN_VIEW
  results.innerHTML = written(all.slice(0, first))
  refocus()
  const said = $('#findSaid')!
  clearTimeout(later)
  later = setTimeout(() => {
    results.insertAdjacentHTML('beforeend', written(all.slice(first)))
    said.textContent = told(results)
  }, 150)
}

/** The arrows go from the field through what was found, and back to it. */
function step(e: KeyboardEvent) {
  const way = { ArrowDown: 1, ArrowUp: -1 }[e.key]
  if (!way || e.isComposing) return
  const stops = [...document.querySelectorAll<HTMLElement>('#findIn, #findRes :is(.row, .findq, .chip)')]
  const next = stops[stops.indexOf(e.target as HTMLElement) + way]
  if (!next) return
  e.preventDefault()
  next.focus()
}

type Recogniser = EventTarget & { lang: string; interimResults: boolean; start: () => void }

function listen(button: HTMLElement, field: HTMLInputElement) {
  const platform = window as unknown as Record<string, (new () => Recogniser) | undefined>
  const Recognition = platform.SpeechRecognition ?? platform.webkitSpeechRecognition
  if (!Recognition) return toast('البحث بالصوت غير متاح في هذا المتصفح')
  const refused = () => toast('لم نتمكن من سماعك هنا، فاكتب بحثك')
  try {
    const recogniser = new Recognition()
    recogniser.lang = LOC.slice(0, 5)
    recogniser.interimResults = false
    recogniser.addEventListener('result', e => {
      field.value = (e as Event & { results: { transcript: string }[][] }).results[0][0].transcript
      run(field.value)
    })
    recogniser.addEventListener('error', refused)
    recogniser.addEventListener('end', () => button.classList.remove('hearing'))
    quiet()
    button.classList.add('hearing')
    toast('تكلّم الآن…')
    recogniser.start()
  } catch {
    button.classList.remove('hearing')
    refused()
  }
}

export const find: View = {
  root: 'in-find',
  title: () => 'البحث',
  render: () => `<div class="findbox">${ic(I.search)}
    <input type="search" id="findIn" aria-label="البحث" placeholder="ابحث عن قسم أو ذكر أو قصة أو آية…" autocomplete="off" enterkeyhint="search" value="${esc(typed)}">
    <button type="button" class="round" id="findMic" aria-label="ابحث بصوتك">${ic(I.mic)}</button></div>
    <p id="findSaid" class="unseen" role="status"></p>
    <div id="findRes">${written(resultsFor(typed))}</div>`,
  after() {
    const field = $<HTMLInputElement>('#findIn')!
    field.addEventListener('input', () => run(field.value))
    for (const part of [field, $('#findRes')!]) part.addEventListener('keydown', step)
    field.addEventListener('keydown', e => {
      if (e.key !== 'Enter' || e.isComposing) return
      e.preventDefault()
      void openFirst()
    })
    $('#findMic')!.addEventListener('click', () => listen($('#findMic')!, field))
    $('#findRes')!.addEventListener('click', e => {
      const target = e.target as Element
      const chip = target.closest<HTMLElement>('[data-try]')
      if (chip) {
        run((field.value = chip.textContent!))
        field.focus()
      }
      const hit = target.closest<HTMLElement>('[data-go]')
      if (hit) {
        // or the frame would open its page as well
        e.stopPropagation()
        void lead(hit.dataset)
      }
      const { sheet, name = '' } = target.closest<HTMLElement>('[data-sheet]')?.dataset ?? {}
      if (sheet) SHEETS[sheet as keyof typeof SHEETS](name)
      const query = target.closest<HTMLElement>('[data-findq]')?.dataset.findq
      if (query !== undefined) show('search', query)
    })
    setTimeout(() => field.focus(), 50)
    field.select()
    requestAnimationFrame(bringSources)
  },
}
