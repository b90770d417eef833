/** The people whom the user prays for by name, the departed and the living. Their look is in people.css. */
import { type Markup, onPress, own, segment } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { fold } from '../runtime/fold'
import { keep } from '../runtime/sheet'
import { storedList } from '../runtime/stored'
import { $, pressOnly } from '../runtime/text'
import { onlyTexts } from './duacard'

export type Gender = 'm' | 'f'

/** The name, the days on which they were prayed for, and for the living the user's own duas. */
export type Person = { n: string; g: Gender; days: string[]; my?: string[] }

type Key = 'loved' | 'forOthers'

/** Newest first. */
export const people = (key: Key): Person[] =>
  (storedList(key) as (Partial<Person> | null)[]).flatMap(one =>
    typeof one?.n === 'string'
      ? {
          n: one.n,
          g: one.g === 'f' ? 'f' : 'm',
          days: onlyTexts(one.days),
          my: one.my ? onlyTexts(one.my) : undefined,
        }
      : [],
  )

export const prayedToday = ({ days }: Person) => days.includes(dayKey())

/** What people call the women closest to them, in each language (data-ar). */
const HERS = [
  'ام|امي|ماما|والدتي|والدة|الوالدة|الحاجة|جدتي|جدة|اختي|اخت|زوجتي|زوجة|ابنتي|ابنة|بنتي|بنت|عمتي|خالتي',
  'mother|mum|mummy|mom|mama|ammi|ummi|wife|sister|daughter|grandmother|grandma|nan|aunt|auntie',
  'mère|maman|femme|épouse|sœur|fille|grand-mère|tante',
  'ibu|ibuku|bunda|umi|istri|istriku|saudariku|kakak perempuan|adik perempuan|anak perempuan|putriku|nenek|bibi',
  'annem|hanımım|ablam|kız kardeşim|kızım|anneannem|babaannem|teyzem|halam',
  'ماں|والدہ|بیوی|اہلیہ|بہن|بیٹی|نانی|دادی|خالہ|پھوپھی',
  'মা|আম্মা|আম্মু|স্ত্রী|বোন|মেয়ে|নানী|দাদী|খালা|ফুফু',
]
const HER = RegExp(fold(`^((my|ma|میری|আমার) ([^ ]+ )?)?(${HERS.join('|')})( |$)`))

/** A name that begins with such a word is a woman's: "my late mother" as well. */
export const genderOf = (name: string): Gender => (HER.test(fold(name.trim())) ? 'f' : 'm')

/** The gender that was pressed for the name being written. */
const pressed: Partial<Record<Key, Gender>> = {}

const genders = (key: string, gender: Gender, woman: Markup) =>
  segment(key, gender, [
    ['m', 'رجل'],
    ['f', woman],
  ])

type Form = { draft: Key; label: Markup; example: Markup; woman: Markup; add: Markup; note?: Markup }

/** The card on which a name is entered. */
export const nameForm = ({ draft, label, example, woman, add, note }: Form) =>
  `<div class="card writing naming"><label for="whoName">${label}</label>
    <input class="field" id="whoName" data-draft="${draft}" autocomplete="off" spellcheck="false" placeholder="${example}">
    ${genders('gender', pressed[draft] ?? 'm', woman)}
    <button type="button" class="btn" id="whoAdd">${add}</button>${note ? `<p class="ref">${note}</p>` : ''}</div>`

/** The person on that card; the name may be empty. */
export const entered = (): Person => ({
  n: $<HTMLInputElement>('#whoName')!.value.trim(),
  g: $('[data-gender="f"]')!.ariaPressed === 'true' ? 'f' : 'm',
  days: [],
})

/** Puts the person on that card before the others, and tells whether they were kept. */
export function addPerson(key: Key, person: Person) {
  if (!keep(key, [person, ...people(key)])) return false
  $<HTMLInputElement>('#whoName')!.value = ''
  delete pressed[key]
  return true
}

export function wireName(key: Key) {
  const name = $<HTMLInputElement>('#whoName')
  if (!name) return
  const press = (gender: Gender) => pressOnly($(`[data-gender="${gender}"]`)!)
  name.addEventListener('keydown', e => e.key === 'Enter' && !e.isComposing && $('#whoAdd')!.click())
  name.addEventListener('input', () => press(pressed[key] ?? genderOf(name.value)))
  onPress('#main', {
    '[data-gender]': ({ dataset }) => press((pressed[key] = dataset.gender as Gender)),
  })
}

type Card = { days: Markup; duas?: Markup; woman: Markup; prayed: Markup; remove: Markup }

/** A person's card: with `duas` it is open, without them it offers to be. */
export function personCard(person: Person, i: number, { days, duas, woman, prayed, remove }: Card) {
  const unfold = `<button type="button" class="link" data-unfold="${i}">${person.g === 'f' ? 'اعرض الأدعية باسمها ‹' : 'اعرض الأدعية باسمه ‹'}</button>`
  return `<section class="card someone ${duas ? 'open' : ''}">
    <header><h3>${own(person.n)}</h3><span class="badge">${days}</span></header>${duas ? genders('as', person.g, woman) + duas : unfold}
    <div class="deeds"><button type="button" class="btn ${prayedToday(person) ? 'soft t-leaf' : ''}" data-prayed="${i}">${prayed}</button>
      <button type="button" class="link drop" data-forget="${i}">${remove}</button></div></section>`
}

/** The card that folded may have been long: the one that opened is read from its beginning. */
export const showOpened = () => requestAnimationFrame(() => $('.someone.open')?.scrollIntoView())
