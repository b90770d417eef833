/** Verses and duas for how one feels. */
import './dhikr.css'
import './feelings.css'
import { pageAttr } from '../quran/ayat'
import { Q, whenQuran } from '../quran/model'
import { inLanguage, type Run, type Texts } from '../quran/reflections'
import { runHTML, runReference } from '../quran/run'
import { LOADING } from '../runtime/controls'
import { loadList } from '../runtime/load'
import type { View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { arabic } from './body'
import { sourced } from './duacard'

/** A dua or a hadith: its Arabic, its meaning and its source. */
type Saying = { ar: string; m?: Texts; src: Texts }
export type Feeling = { k: string; label: Texts; word: Texts; ayat: Run[]; duas: Saying[]; hadith?: Saying }

let feelings: Feeling[] = []
/** The key of the feeling that was shown last. */
let last: string | undefined

/** The file has its own translations. */
const told = (texts: Texts) => `<span dir="auto" data-ar>${esc(inLanguage(texts))}</span>`

const ayahCard = (run: Run) =>
  `<div class="card dua">${runHTML(run)}<footer><span class="ref">${runReference(run)}</span>
    <button type="button" class="link" ${pageAttr(run[0], run[1])}>اقرأ في المصحف</button></footer></div>`

const sayingCard = ({ ar, m, src }: Saying) =>
  sourced(arabic(esc(ar)) + (EN && m ? `<span class="enmean">${told(m)}</span>` : ''), told(src))

function feelingHTML(key = last) {
  last = key
  const feeling = feelings.find(({ k }) => k === key)
  if (!feeling) return listHTML()
  const { label, word, ayat, duas, hadith } = feeling
  return `<div class="card tint comfort"><h2>${told(label)}</h2><p>${told(word)}</p></div>
    <h2 class="sec">من القرآن</h2>${Q ? ayat.map(ayahCard).join('') : LOADING}
    <h2 class="sec">من دعاء النبي ﷺ</h2>${duas.map(sayingCard).join('')}
    ${hadith ? `<h2 class="sec">من السنة</h2>${sayingCard(hadith)}` : ''}`
}

const TINTS = ['accent', 'moon', 'rose', 'leaf', 'sun']

const tile = ({ k, label }: Feeling, i: number) =>
  goBtn('moodv', told(label), `card key t-${TINTS[i % TINTS.length]}`, k)

const listHTML = () => `<p class="lead">بماذا تشعر الآن؟ اختر حالتك، وستجد آيات وأدعية تواسيك وتعينك.</p>
  <div class="feelings">${feelings.map(tile).join('')}</div>`

const both: Omit<View, 'render'> = { root: 'in-dhikr in-feelings', title: () => 'لحالتك الآن' }

const VIEWS = {
  mood: { ...both, render: listHTML },
  moodv: { ...both, render: feelingHTML, after: () => whenQuran('moodv') },
}

/** The list or one feeling, once their file has come. */
export async function feelingsView(key: keyof typeof VIEWS): Promise<View> {
  const list = await loadList<Feeling>('mood.json')
  if (!list) throw new Error('mood.json is missing')
  feelings = list
  return VIEWS[key]
}
