/** The forms that the screens of plans, review and weak spots share. */
import './forms.css'
import { asrCan, NO_MODEL } from '../asr/offer'
import { gfmt } from '../prayer/hijri'
import { type Ayah, ayahText, ayLabel } from '../quran/ayat'
import { ended, letters } from '../quran/item'
import { Q, sName } from '../quran/model'
import { ART2 } from '../runtime/art'
import { caption, type Markup, onPress } from '../runtime/controls'
import { now, utcDay } from '../runtime/days'
import { ask } from '../runtime/question'
import { $, esc } from '../runtime/text'
import { LOC } from '../runtime/translation/lang'

const withYear = () =>
  new Intl.DateTimeFormat(LOC, {
    weekday: 'long',
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'UTC',
  })

/** The day on which a plan ends. Plans can run for years, and then it has its year. */
export const endDay = (date: Date) =>
  date.getFullYear() === now().getFullYear() ? gfmt(date) : withYear().format(utcDay(date))

/** Whether a plan's new terms are meant though ayat that were done have no place in them. */
export const sureToLose = () => ask('هذا التعديل يمحو من الخطة آيات أتممتها.', 'احفظ التعديل')

export const banner = (picture: string) =>
  `<div class="hzbanner" style="background-image:url(${ART2(picture)})" aria-hidden="true"></div>`

export const picture = (name: string) => `<img class="hzpicture" src="${ART2(name)}" alt="">`

/**
 * A card that tells why there is nothing to show, and what to do about it. Its sign is an icon, or a picture where
 * the card is the whole screen.
 */
export const nothingCard = (sign: Markup, title: Markup, line: Markup = '', action: Markup = '') =>
  `<div class="card nothing">${sign}<b>${title}</b>${line && `<p>${line}</p>`}${action}</div>`

/** Where nothing can listen, the empty card says so in place of its way to a recitation. */
export async function offerRecital() {
  const button = $('.nothing [data-go="hifz"]')
  if (button && !(await asrCan())) button.outerHTML = `<p class="ref">${NO_MODEL}</p>`
}

/** A numbered question of a setup. */
export const step = (n: number, question: Markup, answers: Markup) =>
  `<div class="card asking"><h3><span class="num">${n}</span>${question}</h3>${answers}</div>`

const select = (id: string, label: string, chosen: number, names: string[]) =>
  `<select class="field" id="${id}" aria-label="${label}">${names
    .map((name, i) => `<option value="${i + 1}" ${i + 1 === chosen ? 'selected' : ''}>${name}</option>`)
    .join('')}</select>`

/** A select of all surahs; empty until the Quran is there. */
export const surahSelect = (id: string, label: string, chosen: number, name = sName) =>
  select(id, label, chosen, Q?.surahs.map(([surah]) => `${surah}. ${name(surah)}`) ?? [])

export const ayahSelect = (id: string, chosen: number, surah: number) =>
  select(
    id,
    'الآية',
    chosen,
    Array.from({ length: Q!.surahs[surah - 1][2] }, (_, i) => String(i + 1)),
  )

/** A select under its name. */
export const labelled = (name: string, control: Markup) => `<label><small>${name}</small>${control}</label>`

/** What the selects do with the chosen number, by their id. Those that are not drawn are passed over. */
export function onSelect(actions: Record<string, (chosen: number) => void>) {
  for (const [id, act] of Object.entries(actions)) {
    const field = $<HTMLSelectElement>(`#${id}`)
    field?.addEventListener('change', () => act(Number(field.value)))
  }
}

/** Whole surahs from one to the other, chosen by one press. */
export type Quick = [name: string, from: number, to: number]

export function quickChips(choices: Quick[], isChosen: (from: number, to: number) => boolean) {
  const chips = choices.map(
    ([name, from, to], i) =>
      `<button type="button" class="chip" data-quick="${i}" aria-pressed="${isChosen(from, to)}">${name}</button>`,
  )
  return `<div class="chips">${chips.join('')}</div>`
}

/**
 * The first ayat of a list as one paragraph, each with its number; a new surah begins a new line. Under it they stand in
 * the reader's own letters.
 */
export function hpQ(list: Ayah[], most = 40) {
  const first = list.slice(0, most)
  const ayat = first.map(([surah, ayah], i) => {
    const newSurah = i > 0 && list[i - 1][0] !== surah
    return `${newSurah ? '<br>' : ''}${ended(ayahText(surah, ayah), ayah)}`
  })
  return `<p class="q portion" dir="rtl">${ayat.join(' ')}${list.length > most ? '\u00A0…' : ''}</p>${letters(first)}`
}

/** An ayah in a list: its name, what is said of it, and its first words. */
export function ayahRow(ayah: Ayah, length: number, end: Markup) {
  const words = ayahText(...ayah).split(' ')
  return `<button type="button" class="row ayahrow" data-ayah="${ayah}">${caption(ayLabel(ayah))}${end}
    <span class="q" dir="rtl">${esc(words.slice(0, length).join(' '))}${words.length > length ? '\u00A0…' : ''}</span></button>`
}

export const onAyahRow = (open: (surah: number, ayah: number) => unknown) =>
  onPress('#main', { '.ayahrow': ({ dataset }) => open(...(dataset.ayah!.split(',').map(Number) as Ayah)) })
