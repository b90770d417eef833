/** The duas: one for the day, and their groups. */
import './dhikr.css'
import './duas.css'
import { whenQuran } from '../quran/model'
import { caption, ico, onPress } from '../runtime/controls'
import { DAY, now, utcDay } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { redraw, type View } from '../runtime/router'
import { dayWith } from '../runtime/stored'
import { entryBody, tintOf } from './body'
import { duaCard, ownCards, ownDuas, ownField, ownPresses } from './duacard'
import { centreRail } from './rail'
import { DCAT_I, DUAS, type DuaGroupId } from './texts/duas'

const GROUPS = Object.keys(DUAS) as DuaGroupId[]

/** The open group; none on the front page. */
let duaCat: DuaGroupId | undefined
/** Whether a link has led straight into the group: a step back then leaves the duas. */
let led = false

const mine = ownDuas('myDuas')

/** A short dua: the same for all who have the same date. */
export function duaOfTheDay(date = now()) {
  const pool = [...DUAS.jawami.l, ...DUAS.sunnah.l]
    .filter(dua => 'x' in dua)
    .filter(({ x }) => x.length <= 120)
  return pool.at((utcDay(date) / DAY) % pool.length)!
}

const badge = (id: DuaGroupId) => ico(DCAT_I[id][0], tintOf(DCAT_I[id][1]))

const tile = (id: DuaGroupId) =>
  `<button type="button" class="row card ${id === 'mine' ? 'mine' : ''}" data-group="${id}">${badge(id)}${caption(DUAS[id].n)}
    <span class="end">${id === 'mine' ? mine.read().length || '+' : DUAS[id].l.length}</span></button>`

function frontPage() {
  const dua = duaOfTheDay()
  return `<div class="card tint daily"><b>${ic(I.sparkle)} دعاء اليوم</b>${entryBody(dua)}<span class="ref">${dua.r}</span></div>
    <h2 class="sec">أقسام الأدعية</h2><div class="groups">${GROUPS.map(tile).join('')}</div>`
}

const myDuasHTML = () =>
  (ownCards(mine.read(), 'امسح') || '<p class="card nothing">لم تضف دعوات بعد. اكتب دعوتك في الأسفل.</p>') +
  ownField('myDuas', 'اكتب دعوتك هنا', 'احفظ', 'دعوة جديدة')

function groupPage(open: DuaGroupId) {
  const { n, l } = DUAS[open]
  const chips = GROUPS.map(
    id =>
      `<button type="button" class="chip" data-group="${id}" aria-pressed="${id === open}">${DUAS[id].n}</button>`,
  )
  const line = open === 'mine' ? 'دعوات كتبتها بنفسك' : `${l.length} · من القرآن والسنة الصحيحة`
  return `<div class="chips rail"><button type="button" class="chip" data-group="">${ic(I.list)} أقسام الأدعية</button>${chips.join('')}</div>
    <div class="row head">${badge(open)}${caption(n, line)}</div>
    ${open === 'mine' ? myDuasHTML() : l.map((dua, i) => duaCard(dua, { number: i + 1 })).join('')}`
}

function openGroup(id?: string) {
  duaCat = GROUPS.find(one => one === id)
  led = false
  scrollTo(0, 0)
  redraw()
}

/** Every link to the duas leads to their front page, but for one that names a group. */
function start() {
  const link = (e: Event) => (e.target as Element).closest('[data-go="duas"]')
  document.addEventListener('click', e => link(e) && (duaCat = undefined), true)
}

export const duas: View = {
  root: 'in-dhikr in-duas',
  tab: 'adhkar',
  title: () => 'الأدعية',
  moment: dayWith('myDuas'),
  start,
  render(group?: string) {
    const asked = GROUPS.find(id => id === group)
    if (asked) [duaCat, led] = [asked, true]
    return duaCat ? groupPage(duaCat) : frontPage()
  },
  after() {
    onPress('#main', { '[data-group]': ({ dataset }) => openGroup(dataset.group), ...ownPresses(mine) })
    centreRail()
    if (duaCat && duaCat !== 'mine') whenQuran('duas')
  },
  back() {
    if (!duaCat || led) return false
    openGroup()
    return true
  },
}
