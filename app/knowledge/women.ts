/** The women's section, and the page of the days of excuse. */
import './women.css'
import { retime } from '../prayer/clock'
import { turnExcuse, udhrCard, udhrDay } from '../prayer/excuse'
import { forgetLifted } from '../prayer/missed'
import { Q, whenQuran } from '../quran/model'
import { onPress, rowButton } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import type { ViewKey } from '../runtime/keys'
import { udhr } from '../runtime/profile'
import { redraw, type View } from '../runtime/router'
import { SEC } from '../runtime/sections'
import { toast } from '../runtime/sheet'
import { ayahHTML, fold, noteHTML, proofHTML, topicHTML } from './lessons'
import { UDHR_TEXTS, WOMEN, WOMEN_DUAS } from './texts/women'

/** What stays open to her in the days of excuse. */
const UDHR_DO: [section: ViewKey, line: string][] = [
  ['adhkar', 'أذكار الصباح والمساء والنوم'],
  ['duas', 'الدعاء في كل وقت'],
  ['tasbih', 'التسبيح والتهليل والاستغفار'],
  ['reciters', 'الاستماع إلى القرآن وتدبّره'],
  ['tafsirv', 'قراءة التفسير ومعاني الآيات'],
  ['names99', 'التعرّف إلى أسماء الله الحسنى'],
  ['seerah', 'السيرة النبوية وقصص الأنبياء'],
  ['muhasaba', 'محاسبة النفس والعمل الصالح'],
]

const ASK = 'وللمسائل الخاصة يُسأل أهل العلم.'

export const women: View = {
  root: 'in-lessons',
  title: () => 'للمرأة المسلمة',
  moment: () => String(udhrDay()),
  render() {
    const topics = WOMEN.map(([title, explanation, hadith, ayah]) =>
      fold(title, `<p>${explanation}</p>${ayah ? ayahHTML(ayah) : ''}${proofHTML(hadith)}`),
    )
    const duas = Q ? WOMEN_DUAS.map(ayah => `<div class="card">${ayahHTML(ayah)}</div>`) : []
    return `${udhrCard()}
      <p class="lead">أحكام وآداب وقدوات خاصة بالمرأة المسلمة، ولكل منها دليله من القرآن والسنة الصحيحة.</p>
      <div class="folds">${topics.join('')}</div><h2 class="sec">أدعية</h2>${duas.join('')}${noteHTML(ASK)}`
  },
  after: () => whenQuran('women'),
}

function heroHTML() {
  const day = udhrDay()
  const what = `<span>حين تبدئينه يتوقف التطبيق عن تذكيرك بالصلاة، ويقترح عليكِ ما يناسب هذه الأيام.</span>
    <span>ويبقى صوت الأذان، حتى لا تفوتكِ أول صلاة بعدها.</span>`
  return `<div class="card tint t-rose excuse">
    <small>${day ? `اليوم ${day} من أيام عذرك` : 'وضع خاص بكِ'}</small>
    <h2>${day ? 'عبادتكِ لا تتوقف' : 'رفيقتكِ في أيام العذر'}</h2>${proofHTML(UDHR_TEXTS.comfort)}
    <button type="button" class="btn" id="udhrTurn" ${day ? 'data-ends' : ''}>${day ? 'طهرتُ، والحمد لله' : 'بدأت أيام عذري'}</button>
    <p class="ref">${day ? '' : what} <span>يُحفظ هذا على جهازك وحده، ولا يراه أحد غيرك.</span></p></div>`
}

function stillOpen([key, line]: (typeof UDHR_DO)[number]) {
  const section = SEC[key]
  return section
    ? rowButton({ icon: section.i, tint: section.c, title: section.n, line }, { 'data-go': key })
    : ''
}

function turnMode() {
  const ends = !!udhr()
  if (!turnExcuse()) return
  forgetLifted()
  // the desktop program hears at once what it is to call
  retime()
  toast(ends ? 'تقبّل الله منكِ، ولا تنسي الغسل' : 'أعانكِ الله، وتقبّل منكِ')
  redraw('udhr')
}

export const excused: View = {
  root: 'in-lessons in-excused',
  title: () => 'أيام العذر',
  moment: dayKey,
  render: () => `${heroHTML()}
    <h2 class="sec">ما يُرفع عنكِ</h2>
    <div class="card topic"><p>${UDHR_TEXTS.lifted}</p>${proofHTML(UDHR_TEXTS.liftedProof)}</div>
    <h2 class="sec">وعبادتكِ مستمرة</h2><div class="list">${UDHR_DO.map(stillOpen).join('')}</div>
    ${proofHTML(UDHR_TEXTS.onHajj)}
    ${topicHTML('قراءة القرآن ومسّ المصحف', UDHR_TEXTS.reciting)}${topicHTML('عند الطهر', UDHR_TEXTS.whenPure.join('</p><p>'))}
    ${noteHTML(ASK)}`,
  after: () => onPress('#main', { '#udhrTurn': turnMode }),
}
