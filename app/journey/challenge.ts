/** A race in good between two friends. A code carries its terms; each device measures only its own user. */
import './challenge.css'
import { appName } from '../runtime/brand'
import { cardHead, onPress, progressBar, segment } from '../runtime/controls'
import { dayKey, isDayKey, noonOf } from '../runtime/days'
import { DOWNLOADS, SITE } from '../runtime/hosts'
import { I, ic } from '../runtime/icons'
import { secondHalf } from '../runtime/presses'
import { ask } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { dayWith, storedList } from '../runtime/stored'
import { $, pressOnly } from '../runtime/text'
import { TT } from '../runtime/translation/lang'
import { enTx, tl } from '../runtime/translation/translate'
import './figures.css'
import { send } from './send'
import { allFive } from './streaks'
import { counted, daysFrom, dhikrDaysOn, pagesOn } from './sums'

/** The kinds of challenge, with the lengths in days that each offers. */
const CT = {
  k: { name: 'ختمة القرآن', days: [7, 15, 30, 60] },
  p: { name: 'الصلوات الخمس', days: [7, 30, 40] },
  z: { name: 'ذكر الله كل يوم', days: [7, 30, 40] },
}

type Kind = keyof typeof CT
/** A challenge's code, and what that says: kind, days, and the key of the first day. */
type Challenge = { c: string; t: Kind; n: number; st: string }

const CODE = /ZQ([KPZ])(\d{1,3})-(\d{4})(\d\d)(\d\d)-[0-9A-Z]{3}(?![0-9A-Z])/

/** A new code. Its last three signs tell it from another of the same terms. */
export function chMake(kind: Kind, days: number, start: string) {
  const tag = Math.floor(Math.random() * 36 ** 3)
    .toString(36)
    .padStart(3, '0')
  return `ZQ${kind}${days}-${start.replaceAll('-', '')}-${tag}`.toUpperCase()
}

/** The challenge of a text that is one code and nothing else, in whatever case and with whatever blanks. */
export function chParse(text: string): Challenge | null {
  const c = text.toUpperCase().replace(/\s/g, '')
  const [code, kind, days, ...date] = CODE.exec(c) ?? []
  if (code !== c || +days < 1 || +days > 365) return null
  return { c, t: kind.toLowerCase() as Kind, n: +days, st: date.join('-') }
}

/** The user's challenges, newest first. */
const challenges = () =>
  storedList('chal').flatMap(kept => chParse(String((kept as Challenge | null)?.c)) ?? [])

/** The keys of a challenge's days up to today; none when it is still to come, or begins on no day of the calendar. */
const chDays = ({ st, n }: Challenge) =>
  isDayKey(st) ? daysFrom(noonOf(st), n).filter(day => noonOf(day) <= noonOf(dayKey())) : []

/** On day `day`, `v` out of `of` are done, counted in the unit `u`. */
export function chProg(challenge: Challenge) {
  const days = chDays(challenge)
  const day = days.length
  if (challenge.t === 'k') return { day, v: Math.min(604, pagesOn(days)), of: 604, u: 'صفحة' }
  return {
    day,
    v: challenge.t === 'p' ? days.filter(allFive).length : dhikrDaysOn(days),
    of: challenge.n,
    u: 'يوم',
  }
}

/** A challenge's kind and length in words. */
const chTitle = ({ t, n }: Challenge) =>
  t === 'k' ? `ختمة القرآن · في ${n} يومًا` : `${CT[t].name} · ${n} يومًا`

/** What goes to the friend: the progress, an invitation, and the code (data-ar: each language has its own words). */
export function chMsg(challenge: Challenge) {
  const { day, v, of, u } = chProg(challenge)
  const [title, address] = [chTitle(challenge), SITE || DOWNLOADS]
  const [khatma, view] = [challenge.t === 'k', tl('تحدّي مع صاحبك')]
  const words = TT({
    ar: `تحدّي «${title}» في تطبيق ${appName}: أنا في اليوم ${day} من ${challenge.n}، وأنجزت ${v} ${u} من ${of}.
انضم إليّ: حمّل التطبيق${address && ` من ${address}`} وافتح «تحدّي مع صاحبك» وأدخل الرمز:`,
    en: `Challenge «${enTx(title)}» on Zarqen: I am on day ${day} of ${challenge.n}, with ${v} of ${of} ${khatma ? 'pages' : 'days'} done.
Join me: get the app${address && ` at ${address}`}, open «Challenge a friend» and enter the code:`,
    fr: `Défi «${tl(title)}» sur Zarqen : j’en suis au jour ${day} sur ${challenge.n}, avec ${khatma ? counted(v, 'page', 'pages') : counted(v, 'jour', 'jours')} sur ${of}.
Rejoignez-moi : téléchargez l’application${address && ` sur ${address}`}, ouvrez «${view}» et saisissez le code :`,
    id: `Tantangan «${tl(title)}» di Zarqen: saya di hari ke-${day} dari ${challenge.n}, sudah ${v} dari ${of} ${khatma ? 'halaman' : 'hari'}.
Ikutlah: unduh aplikasinya${address && ` di ${address}`}, buka «${view}», lalu masukkan kode:`,
    tr: `Zarqen’de «${tl(title)}» yarışı: ${challenge.n} günün ${day}. günündeyim, ${of} ${khatma ? 'sayfadan' : 'günden'} ${v} tamam.
Siz de katılın: uygulamayı${address && ` ${address} adresinden`} indirin, «${view}» bölümünü açıp kodu girin:`,
    ur: `${tl(appName)} پر چیلنج «${tl(title)}»: میں ${challenge.n} میں سے دن ${day} پر ہوں، ${of} میں سے ${v} ${khatma ? 'صفحات' : 'دن'} مکمل۔
میرے ساتھ شامل ہوں: ایپ${address && ` ${address} سے`} ڈاؤن لوڈ کریں، «${view}» کھولیں اور کوڈ درج کریں:`,
    bn: `${tl(appName)}-এ চ্যালেঞ্জ «${tl(title)}»: আমি ${challenge.n} দিনের ${day} নম্বর দিনে, ${of} ${khatma ? 'পৃষ্ঠার' : 'দিনের'} মধ্যে ${v} শেষ।
আমার সঙ্গে যোগ দিন: অ্যাপটি${address && ` ${address} থেকে`} নামান, «${view}» খুলে কোডটি লিখুন:`,
  })
  return `${words}\n${challenge.c}`
}

/** Hands the message to the platform, or copies it. */
const chSend = (challenge: Challenge) => send(chMsg(challenge), 'نُسخ الرمز، أرسله لصاحبك')

/** The terms of the next challenge, for as long as the app runs. */
const choice: Pick<Challenge, 't' | 'n'> = { t: 'k', n: 30 }

function chooseKind(kind: Kind) {
  choice.t = kind
  if (!CT[kind].days.includes(choice.n)) choice.n = CT[kind].days[1]
  redraw('challenge')
}

const without = (code: string) => challenges().filter(({ c }) => c !== code)

function save(list: Challenge[]) {
  const kept = keep('chal', list)
  if (kept) redraw('challenge')
  return kept
}

function begin() {
  // a second press would begin another
  secondHalf()
  const challenge = chParse(chMake(choice.t, choice.n, dayKey()))!
  if (save([challenge, ...without(challenge.c)])) void chSend(challenge)
}

function join(text: string) {
  const challenge = chParse(text)
  if (!challenge) toast('الرمز غير صحيح، تأكد منه')
  else if (challenges().some(({ c }) => c === challenge.c)) toast('هذا التحدّي عندك بالفعل')
  else {
    const field = $<HTMLInputElement>('#chCode')!
    field.value = ''
    if (save([challenge, ...challenges()])) toast('انضممت إلى التحدّي، بالتوفيق')
    else field.value = text
  }
}

async function end(code: string) {
  if (await ask('إنهاء هذا التحدّي؟', 'إنهاء')) save(without(code))
}

/** The field takes the code alone: of a whole message that is pasted, only the code goes in. */
function pasteCode(this: HTMLInputElement, e: ClipboardEvent) {
  const [code] = CODE.exec(e.clipboardData?.getData('text') ?? '') ?? []
  if (!code) return
  e.preventDefault()
  this.value = code
}

function card(challenge: Challenge) {
  const { day, v, of, u } = chProg(challenge)
  const { c, n } = challenge
  return `<div class="card race ${v >= of ? 't-leaf' : ''}">
    <header><b>${chTitle(challenge)}</b>${v >= of ? '<span class="badge t-leaf">تمّ بحمد الله</span>' : ''}</header>
    ${progressBar(v, of)}<p>اليوم ${day} من ${n} · ${u === 'صفحة' ? `${v} صفحة من ${of}` : `${v} يوم من ${of}`}</p><p class="ref">الرمز: ${c}</p>
    <div class="actions"><button type="button" class="btn soft" data-send="${c}">${ic(I.share)}شارك تقدّمي</button>
      <button type="button" class="link" data-end="${c}">إنهاء</button></div></div>`
}

function newCard() {
  const kinds = Object.entries(CT).map(([kind, { name }]) => [kind, name] as const)
  const lengths = CT[choice.t].days.map(n => [n, `${n} يومًا`] as const)
  return `<div class="card">${cardHead('تحدٍّ جديد')}${segment('kind', choice.t, kinds)}${segment('days', choice.n, lengths)}
    <button type="button" class="btn wide" id="chBegin">ابدأ التحدّي وأرسل الرمز</button></div>`
}

const joinCard = () => `<form class="card" id="chJoin">${cardHead('عندك رمز من صاحبك؟')}<div class="writing">
  <input class="field" id="chCode" data-draft="challenge" dir="ltr" autocomplete="off" spellcheck="false" placeholder="ZQK30-20261115-AB1" aria-label="رمز التحدّي">
  <button class="btn soft wide">انضم إلى التحدّي</button></div></form>`

export const challenge: View = {
  root: 'in-figures in-challenge',
  title: () => 'تحدّي مع صاحبك',
  moment: dayWith('chal'),
  render: () =>
    `<p class="lead">ادعُ صاحبك إلى تحدٍّ في الطاعة: كلٌّ منكما يتابع تقدّمه في جواله، وتتشاركان التقدّم لتشجّعا بعضكما. بلا حساب وبلا إنترنت.</p>
    ${challenges().map(card).join('')}${newCard()}${joinCard()}`,
  after() {
    onPress('#main', {
      '[data-send]': ({ dataset }) => chSend(chParse(dataset.send!)!),
      '[data-end]': ({ dataset }) => end(dataset.end!),
      '[data-kind]': ({ dataset }) => chooseKind(dataset.kind as Kind),
      '[data-days]': button => {
        choice.n = Number(button.dataset.days)
        pressOnly(button)
      },
      '#chBegin': begin,
    })
    const field = $<HTMLInputElement>('#chCode')!
    field.addEventListener('paste', pasteCode)
    $('#chJoin')!.addEventListener('submit', e => {
      e.preventDefault()
      join(field.value)
    })
  },
}
