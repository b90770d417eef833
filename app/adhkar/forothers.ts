/** Duas for oneself, for the living by name, for every occasion, and in the user's own words. */
import './dhikr.css'
import './people.css'
import { whenQuran } from '../quran/model'
import { ico, onPress } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { endDraft } from '../runtime/drafts'
import type { Icon } from '../runtime/icons'
import { ask } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { dayWith } from '../runtime/stored'
import { $ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { arabic } from './body'
import type { Dua } from './dua'
import { duaCard, type OwnDuas, ownCards, ownDuas, ownField, ownPresses, sourced, withName } from './duacard'
import {
  addPerson,
  entered,
  type Gender,
  nameForm,
  type Person,
  people,
  personCard,
  prayedToday,
  showOpened,
  wireName,
} from './people'
import { OTH_DUAS, OTH_INTRO, OTH_OCC, SELF_DUAS } from './texts/forothers'

type Part = {
  icon: Icon
  tint: string
  name: string
  line: string
  render: () => string
  /** The duas of the user's own that this part shows. */
  own?: OwnDuas
}

let part: Part | undefined
/** The person whose duas are written out. */
let open: number | undefined
let occasion = 'parents'

// in English the word for the man is "Male"
const woman = EN ? 'ست' : 'امرأة'

const cards = (duas: Dua[]) => duas.map(dua => duaCard(dua, { meaning: false })).join('')

const forSelf = ownDuas('myDuas')
const forAny = ownDuas('othDuas')
/** The user's own duas for a person, who is known by his name: his place changes when others come or go. */
function forPerson(i: number): OwnDuas {
  const { n } = people('forOthers')[i]
  const isHe = (one?: Person) => one?.n === n
  const at = () => (isHe(people('forOthers')[i]) ? i : people('forOthers').findIndex(isHe))
  return { read: () => people('forOthers')[at()]?.my ?? [], write: my => at() >= 0 && change(at(), { my }) }
}

function change(i: number, fields: Partial<Person>) {
  const all = people('forOthers')
  return keep('forOthers', all.with(i, { ...all[i], ...fields }))
}

const draftFor = ({ n }: Person) => `for ${n}`

function duasFor(person: Person) {
  // a placeholder is translated whole, so outside Arabic the name stays out of it
  const invitation = EN ? 'أضف دعوة من عندك' : `أضف دعوة من عندك ل${person.n.replace(/^ال/, 'ل')}`
  const written = OTH_DUAS.map(dua => sourced(arabic(withName(dua, person)), dua.r))
  return written.join('') + ownCards(person.my ?? [], 'احذف') + ownField(draftFor(person), invitation, 'أضف')
}

function card(person: Person, i: number) {
  const she = person.g === 'f'
  return personCard(person, i, {
    days: `أيام دعائك ${she ? 'لها' : 'له'}: ${person.days.length}`,
    duas: i === open ? duasFor(person) : undefined,
    woman,
    prayed: `${prayedToday(person) ? '✓ ' : ''}${she ? 'دعوت لها اليوم' : 'دعوت له اليوم'}`,
    remove: 'احذف الاسم',
  })
}

const lovedHTML = () =>
  nameForm({
    draft: 'forOthers',
    label: 'لمن تحب أن تدعو؟',
    example: 'مثلًا: أمي، أو أخي أحمد',
    woman,
    add: 'أضف',
    note: 'تُكتب الأدعية باسمه، وتضيف إليها دعواتك أنت.',
  }) + people('forOthers').map(card).join('')

function occasionsHTML() {
  const chips = OTH_OCC.map(
    ([key, name]) =>
      `<button type="button" class="chip" data-occasion="${key}" aria-pressed="${key === occasion}">${name}</button>`,
  )
  return `<div class="chips">${chips.join('')}</div>${cards(OTH_OCC.find(([key]) => key === occasion)![2])}`
}

const PARTS: Record<string, Part> = {
  self: {
    icon: 'sparkle',
    tint: 'sun',
    name: 'لنفسك',
    line: 'أدعية جامعة من السنة والقرآن',
    own: forSelf,
    render: () =>
      cards(SELF_DUAS) +
      ownCards(forSelf.read(), 'احذف') +
      ownField('myDuas', 'أضف دعوة من عندك لنفسك', 'أضف'),
  },
  love: {
    icon: 'heart',
    tint: 'rose',
    name: 'لمن تحب',
    line: 'باسمه، وتتابع أيام دعائك له',
    get own() {
      return people('forOthers')[open ?? -1] && forPerson(open!)
    },
    render: lovedHTML,
  },
  occ: {
    icon: 'hands',
    tint: 'leaf',
    name: 'أدعية لكل حال',
    line: 'للوالدين والمريض والمسافر وغيرهم',
    render: occasionsHTML,
  },
  mine: {
    icon: 'pen',
    tint: 'moon',
    name: 'دعواتي لغيري',
    line: 'دعوات تكتبها أنت',
    own: forAny,
    render: () =>
      (ownCards(forAny.read(), 'احذف') ||
        '<p class="card nothing">اكتب هنا دعواتك التي تحب أن تدعو بها لغيرك.</p>') +
      ownField('othDuas', 'اكتب دعوتك', 'أضف'),
  },
}

const tile = ([key, one]: [string, Part]) =>
  `<button type="button" class="card key t-${one.tint}" data-part="${key}" aria-pressed="${one === part}">${ico(one.icon)}<b>${one.name}</b><small>${one.line}</small></button>`

const render = () => `<p class="card tint hadith">${OTH_INTRO}</p>
  <h2 class="sec">ادعُ…</h2><div class="keygrid">${Object.entries(PARTS).map(tile).join('')}</div>
  <div id="othPart">${part?.render() ?? '<p class="nothing">اختر لمن تدعو، فتظهر لك أدعيته.</p>'}</div>`

function unfold(i: number) {
  open = i
  redraw()
}

function add() {
  const person = entered()
  if (!person.n) toast('اكتب الاسم أولًا')
  else if (addPerson('forOthers', { ...person, my: [] })) unfold(0)
}

/** Marks that he prayed for this person today; a second press takes that back. */
function prayed(i: number) {
  const person = people('forOthers')[i]
  const others = person.days.filter(day => day !== dayKey())
  if (prayedToday(person)) change(i, { days: others })
  else if (change(i, { days: [...others, dayKey()] })) toast('تقبّل الله دعاءك، ولك بمثل')
  redraw()
}

async function forget(i: number) {
  const person = people('forOthers')[i]
  if (!(await ask('حذف هذا الاسم وأدعيته؟', 'احذف'))) return
  if (!keep('forOthers', people('forOthers').toSpliced(i, 1))) return
  endDraft(draftFor(person))
  unfold(0)
}

function after() {
  whenQuran('forothers')
  wireName('forOthers')
  onPress('#main', {
    ...(part?.own && ownPresses(part.own)),
    '[data-part]': ({ dataset }) => {
      part = PARTS[dataset.part!]
      redraw()
      setTimeout(() => $('#othPart')?.scrollIntoView({ behavior: 'smooth' }), 60)
    },
    '[data-occasion]': ({ dataset }) => {
      occasion = dataset.occasion!
      redraw()
    },
    '[data-as]': ({ dataset }) => {
      change(open!, { g: dataset.as as Gender })
      redraw()
    },
    '#whoAdd': add,
    '[data-unfold]': ({ dataset }) => {
      unfold(Number(dataset.unfold))
      showOpened()
    },
    '[data-prayed]': ({ dataset }) => prayed(Number(dataset.prayed)),
    '[data-forget]': ({ dataset }) => forget(Number(dataset.forget)),
  })
}

export const forothers: View = {
  root: 'in-dhikr in-people',
  tab: 'adhkar',
  title: () => 'ادعُ لنفسك ولمن تحب',
  moment: dayWith('forOthers', 'myDuas', 'othDuas'),
  render,
  after,
}
