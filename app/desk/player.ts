/** The small window's player: it shows what the app plays, and passes the buttons on. */
import type { PlayerCommand, PlayerLists, PlayerState } from '../../bridge/messages'
import { keepFocus } from '../runtime/focus'
import { ic } from '../runtime/icons'
import { $, $$, esc } from '../runtime/text'

const STEPS = {
  radio: ['المحطة السابقة', 'المحطة التالية'],
  quran: ['السورة السابقة', 'السورة التالية'],
  ayah: ['الآية السابقة', 'الآية التالية'],
}

type Kind = keyof typeof STEPS
type Option = [value: string | number, name: string]

let media: PlayerState | null = null
let lists: PlayerLists | null = null
let form = ''
let chosen = ''

const command = (ask: PlayerCommand) => void window.desk!.invoke('mini:media', ask)

const button = (act: string, icon: string, title = '') =>
  `<button type="button" class="round" data-play="${act}" title="${title}" aria-label="${title}">${ic(`@${icon}`)}</button>`

const IDLE = `<div class="idle"><span>استمع</span>
  <button type="button" data-play="quran">القرآن</button><button type="button" data-play="radio">الإذاعة</button></div>`

const active = (kind: Kind) => `
  <div class="what"><i class="meter"><i></i><i></i><i></i></i><span><b></b><small></small></span>${button('stop', 'stop', 'إيقاف')}</div>
  ${kind === 'quran' ? '<div class="along"><i></i></div>' : ''}
  <div class="keys">${button('prev', 'prev', STEPS[kind][0])}${button('toggle', 'play')}${button('next', 'next', STEPS[kind][1])}
    <input type="range" min="0" max="1" step="0.05" title="الصوت" aria-label="الصوت"></div>
  <div class="lists"></div>`

const options = (list: Option[], now: string | number) =>
  list
    .map(
      ([value, name]) =>
        `<option value="${esc(value)}"${value === now ? ' selected' : ''}>${esc(name)}</option>`,
    )
    .join('')

const select = (act: string, title: string, inner: string) =>
  `<select data-play="${act}" title="${title}" aria-label="${title}">${inner}</select>`

function reciters({ rec, fav }: PlayerState, { recs, lands }: PlayerLists) {
  const byKey = new Map(recs.map(([key, name]) => [key, name]))
  const favourites = fav.flatMap((key): Option[] => (byKey.has(key) ? [[key, byKey.get(key)!]] : []))
  const countries = new Set([...lands, ...recs.map(([, , land]) => land)])
  const groups: [string, Option[]][] = [
    ['المفضّلون', favourites],
    ...[...countries].map((land): [string, Option[]] => [
      land,
      recs.filter(one => one[2] === land).map(([key, name]) => [key, name]),
    ]),
  ]
  // A favourite stands in two groups: the first one is marked.
  const marked = favourites.some(([key]) => key === rec) ? 0 : -1
  return groups
    .filter(([, list]) => list.length)
    .map(([name, list], i) => {
      const now = marked === -1 || i === marked ? rec : ''
      return `<optgroup label="${esc(name)}">${options(list, now)}</optgroup>`
    })
    .join('')
}

function selectors(state: PlayerState, lists: PlayerLists) {
  if (state.k === 'radio') {
    const stations = lists.stations.map((name, i): Option => [i, name])
    return select('station', 'المحطة', options(stations, state.st))
  }
  if (state.k !== 'quran') return ''
  const surahs = lists.surahs.map((name, i): Option => [i + 1, `${i + 1}. ${name}`])
  return (
    select('surah', 'السورة', options(surahs, state.sur)) + select('rec', 'القارئ', reciters(state, lists))
  )
}

function paint() {
  const player = $('#player')!
  const kind = media?.k ?? null
  if (form !== String(kind)) {
    form = String(kind)
    chosen = ''
    const hadFocus = player.contains(document.activeElement)
    player.innerHTML = kind ? active(kind) : IDLE
    if (hadFocus) $('#player :is([data-play=toggle], [data-play=quran])')!.focus()
  }
  if (!media || !kind) return
  player.classList.toggle('on', media.on)
  $('#player .what b')!.textContent = media.t
  $('#player .what small')!.textContent = media.s
  const toggle = $('#player [data-play=toggle]')!
  toggle.innerHTML = ic(media.on ? '@pause' : '@play')
  toggle.title = toggle.ariaLabel = media.on ? 'إيقاف مؤقت' : 'تشغيل'
  toggle.classList.toggle('on', media.on)
  for (const step of $$<HTMLButtonElement>('#player :is([data-play=prev], [data-play=next])'))
    step.disabled = !!media.alone
  const along = $('#player .along i')
  const { pos = 0, dur = 0 } = media
  if (along) along.style.width = `${dur ? Math.min(100, (pos / dur) * 100) : 0}%`
  const volume = $<HTMLInputElement>('#player [type=range]')!
  if (!volume.matches(':active')) volume.value = String(media.vol)
  volume.ariaValueText = `${Math.round(100 * Number(volume.value))}%`
  const now = JSON.stringify([media.k, media.rec, media.st, media.sur, media.fav, lists?.surahs.length])
  if (!lists || chosen === now) return
  chosen = now
  const choices = $('#player .lists')!
  // on Windows each arrow key in a closed list already chooses
  const refocus = keepFocus(choices)
  choices.innerHTML = selectors(media, lists)
  refocus()
}

export function showPlayer(state: PlayerState | null, known = lists) {
  media = state
  lists = known
  paint()
}

function choose(act: string, value: string) {
  if (act === 'rec') command({ a: 'rec', k: value })
  if (act === 'surah') command({ a: 'surah', s: Number(value) })
  if (act === 'station') command({ a: 'station', i: Number(value) })
}

export function startPlayer() {
  const player = $('#player')!
  player.addEventListener('click', event => {
    const act = (event.target as Element).closest<HTMLElement>('button')?.dataset.play
    if (act) command({ a: act } as PlayerCommand)
  })
  player.addEventListener('input', event => {
    const input = event.target as HTMLInputElement
    if (input.type === 'range') command({ a: 'vol', v: Number(input.value) })
  })
  player.addEventListener('change', event => {
    const list = event.target as HTMLSelectElement
    if (list.dataset.play) choose(list.dataset.play, list.value)
  })
  paint()
}
