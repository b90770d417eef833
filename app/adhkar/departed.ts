/** Duas for those whom the user has lost, by name. */
import './dhikr.css'
import './people.css'
import { DEAD_EN } from '../layers/en/tables/duas'
import { Q, whenQuran } from '../quran/model'
import { onPress } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { takeOut } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { dayWith, storedNumber } from '../runtime/stored'
import { EN } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import { arabic } from './body'
import { duaCard, sourced, withName } from './duacard'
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
import { DEAD_DUAS, DEAD_GENERAL, SADAQA_IDEAS } from './texts/departed'

const duasFor = (person: Person) =>
  DEAD_DUAS.map((dua, j) => {
    const { m, f } = DEAD_EN[j]
    const meaning = EN
      ? `<span class="enmean" data-ar>${withName({ m: tl(m), f: tl(f) }, person)}</span>`
      : ''
    return sourced(arabic(withName(dua, person)) + meaning, dua.r)
  }).join('')

function card(person: Person, i: number) {
  const she = person.g === 'f'
  return personCard(person, i, {
    days: `أيام الدعاء ${she ? 'لها' : 'له'}: ${person.days.length}`,
    duas: i === storedNumber('lovedOpen') ? duasFor(person) : undefined,
    woman: 'ست',
    prayed: `${she ? 'دعوت لها اليوم' : 'دعوت له اليوم'}${prayedToday(person) ? ' ✓' : ''}`,
    remove: 'امسح',
  })
}

const render = () =>
  `<p class="card tint intro">يصل ثواب الدعاء والصدقة إلى الميت بإجماع العلماء. أضف اسم من تحب، فتُكتب الأدعية باسمه، ويذكّرك التطبيق كل يوم بالدعاء له.</p>
  ${nameForm({ draft: 'loved', label: 'الاسم كما تحب أن تدعو له به', example: 'مثلاً: جدي أحمد', woman: 'ست', add: 'ضيف' })}
  ${people('loved').map(card).join('')}
  <h2 class="sec">أدعية لكل الأموات</h2>${Q ? DEAD_GENERAL.map(dua => duaCard(dua)).join('') : ''}
  <h2 class="sec">أفكار لصدقة جارية عنهم</h2>
  <ul class="list ideas">${SADAQA_IDEAS.map(idea => `<li class="row">${ic(I.heart)}${idea}</li>`).join('')}</ul>`

function unfold(i: number) {
  store.set('lovedOpen', i)
  redraw()
}

function add() {
  const person = entered()
  if (person.n && addPerson('loved', person)) unfold(0)
}

function prayed(i: number) {
  const all = people('loved')
  if (!prayedToday(all[i])) all[i].days.push(dayKey())
  if (keep('loved', all)) toast(all[i].g === 'f' ? 'تقبّل الله منك ورحمها' : 'تقبّل الله منك ورحمه')
  redraw()
}

function forget(i: number) {
  const departed = () => people('loved')
  takeOut('حُذف الاسم', i, departed, all => keep('loved', all))
}

export const loved: View = {
  root: 'in-dhikr in-people',
  tab: 'adhkar',
  title: () => 'ادعُ لمن فقدت',
  moment: dayWith('loved'),
  render,
  after() {
    whenQuran('loved')
    wireName('loved')
    onPress('#main', {
      '[data-as]': ({ dataset }) => {
        const all = people('loved')
        all[storedNumber('lovedOpen')].g = dataset.as as Gender
        keep('loved', all)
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
  },
}
