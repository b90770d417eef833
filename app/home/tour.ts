/** A short tour over the first screen: one place lit at a time. */
import './tour.css'
import { show } from '../runtime/router'
import { store } from '../runtime/store'
import { $ } from '../runtime/text'
import { enEl } from '../runtime/translation/watch'
import { dmOpen } from './message'

/** Place, title, text. */
const TOUR = [
  ['.mprayer', 'الصلاة القادمة', 'وقت الصلاة القادمة وما بقي عليها. اضغط عليها لترى مواقيت اليوم كلها.'],
  ['.moments', 'ما يناسب وقتك', 'أذكار هذه الساعة وما يناسب يومك، تتغير وحدها مع الوقت.'],
  ['.tab[data-tab="mushaf"]', 'المصحف', 'المصحف بصفحاته الأصلية، مع التفسير والاستماع، ويحفظ موضع قراءتك.'],
  ['.tab[data-tab="adhkar"]', 'الأذكار', 'أذكار الصباح والمساء والنوم، ذكرًا ذكرًا بعدّاد، والأدعية والمسبحة.'],
  [
    '.tab[data-tab="library"]',
    'كل الأقسام',
    'قصص الأنبياء، والمواسم، والتجويد، وأقسام كثيرة غيرها في ست مجموعات.',
  ],
  ['#barSet', 'الإعدادات', 'مدينتك، واللغة، وحجم الخط، والأذان والتنبيهات.'],
]

let layer: HTMLElement | undefined
let at = 0

/** While a layer covers the page, neither the wheel nor the keyboard reaches it. */
export function holdPage(held: boolean) {
  document.body.classList.toggle('still', held)
  $('.app')!.inert = held
}

export function startTour(force = false) {
  if (layer || (!force && store.get('tourDone', false))) return
  show('today')
  at = 0
  layer = document.createElement('div')
  layer.className = 'tour'
  layer.innerHTML =
    '<div class="tourhole"></div><div class="tourtip" role="dialog" aria-labelledby="tourTitle" aria-live="polite" hidden></div>'
  layer.addEventListener('click', e => {
    const target = e.target as Element
    if (target.closest('.tourskip')) end()
    else if (target.closest('.tournext')) {
      at++
      draw()
    }
  })
  document.body.append(layer)
  holdPage(true)
  addEventListener('resize', follow)
  addEventListener('keydown', leave)
  setTimeout(draw, 400)
}

/** The tabs move to their rail only after the window has told of its new size. */
const follow = () => requestAnimationFrame(draw)

function leave(e: KeyboardEvent) {
  if (e.key === 'Escape') end()
}

function end() {
  layer?.remove()
  layer = undefined
  holdPage(false)
  $('#main')!.focus({ preventScroll: true })
  scrollTo(0, 0)
  removeEventListener('resize', follow)
  removeEventListener('keydown', leave)
  store.set('tourDone', true)
  void dmOpen()
}

/** The place of the next stop that can be seen. */
function target() {
  for (; at < TOUR.length; at++) {
    const found = $(TOUR[at][0])
    if (found?.offsetHeight) return found
  }
  return undefined
}

function draw() {
  if (!layer) return
  const place = target()
  if (!place) return end()
  // in the middle of a low window it would leave the words no room on either side
  place.style.scrollMarginTop = '80px'
  place.scrollIntoView({ block: innerHeight < 720 ? 'start' : 'center', behavior: 'instant' })
  const box = place.getBoundingClientRect()
  const hole = layer.querySelector<HTMLElement>('.tourhole')!
  Object.assign(hole.style, {
    top: `${box.top - 8}px`,
    left: `${box.left - 8}px`,
    width: `${box.width + 16}px`,
    height: `${box.height + 16}px`,
  })
  const [, title, text] = TOUR[at]
  const last = at === TOUR.length - 1
  const tip = layer.querySelector<HTMLElement>('.tourtip')!
  tip.hidden = false
  tip.innerHTML = `<small>الخطوة ${at + 1} من ${TOUR.length}</small><b id="tourTitle">${title}</b><p>${text}</p>
    <div><button type="button" class="link tourskip" ${last ? 'hidden' : ''}>تخطَّ</button>
    <button type="button" class="btn tournext">${last ? 'ابدأ' : 'التالي'}</button></div>`
  enEl(tip)
  stand(tip, place)
  $('.tournext')!.focus({ preventScroll: true })
}

/** Puts the words beside a tab of the rail, else under or over the place; in a narrow window in the middle. */
function stand(tip: HTMLElement, place: HTMLElement) {
  const box = place.getBoundingClientRect()
  const { offsetWidth: width, offsetHeight: height } = tip
  const { clientWidth } = document.documentElement
  let left = place.closest('.desk') ? box.left + (box.width - width) / 2 : (clientWidth - width) / 2
  let top =
    box.top + box.height / 2 < innerHeight / 2
      ? Math.min(innerHeight - Math.max(220, height + 16), box.bottom + 22)
      : Math.min(innerHeight - 16, box.top - 22) - height
  if (place.closest('.desk .tabs')) {
    left = box.left < clientWidth / 2 ? box.right + 22 : box.left - 22 - width
    top = Math.min(innerHeight - 16 - height, box.top + (box.height - height) / 2)
  }
  tip.style.left = `${Math.max(16, Math.min(clientWidth - 16 - width, left))}px`
  tip.style.top = `${Math.max(16, top)}px`
}
