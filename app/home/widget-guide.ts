/** How the phone's widgets are added, step by step. */
import { fmt0 } from '../prayer/clock'
import { ART2 } from '../runtime/art'
import { now } from '../runtime/days'

/** The time as a phone's status bar writes it. */
const shortT = (date: Date) => fmt0(date).replace(/\s?(ص|م|AM|PM)$/, '')

const place = (
  title: string,
  picture: string,
  text: string,
  steps: string[],
) => `<h2 class="sec">${title}</h2>
  <div class="card wguide">${picture}<div><p>${text}</p>
    <ol>${steps.map(step => `<li>${step}</li>`).join('')}</ol></div></div>`

const onHome = (picture: string, steps: string[]) =>
  place(
    'على الشاشة الرئيسية',
    picture,
    'مواقيت اليوم والصلاة القادمة بعدّ تنازلي، وويدجت «ذكر» تضغطه فتذكر الله دون أن تفتح التطبيق، ويُحسب ما تقوله في مجموع أذكارك.',
    steps,
  )

const shot = (name: string, label: string) =>
  `<div class="wshot" role="img" aria-label="${label}" style="background-image:url(${ART2(name)})"></div>`

const apps = (count: number) => '<i></i>'.repeat(count)

const phone = (
  widget: string,
) => `<div class="wphone" aria-hidden="true" style="background-image:url(${ART2('wq-d01')})">
  <time data-ar>${shortT(now())}</time>${apps(4)}${widget}
  <div class="wdhikr"><b>33</b><span data-ar lang="ar">سبحان الله</span></div>${apps(4)}<div class="wdock">${apps(4)}</div></div>`

const apple = () =>
  onHome(shot('wg-home', 'ويدجت المواقيت على الشاشة الرئيسية'), [
    'اضغط مطولًا على مكان فارغ في الشاشة الرئيسية حتى تهتز الأيقونات.',
    'اضغط «تعديل» في الأعلى، ثم «إضافة أداة».',
    'ابحث عن «زرقين»، واسحب لتختار: المواقيت بثلاثة أحجام، أو «ذكر».',
    'اضغط «إضافة أداة»، ثم «تم».',
  ]) +
  place(
    'على شاشة القفل',
    shot('wg-lock', 'الصلاة القادمة والذكر على شاشة القفل'),
    'تراها كلما نظرت إلى جوالك: الصلاة القادمة ووقتها، والذكر بضغطة واحدة.',
    [
      'افتح القفل بوجهك أو بصمتك، ثم اضغط مطولًا على شاشة القفل.',
      'اضغط «تخصيص»، ثم اختر «شاشة القفل».',
      'اضغط المكان الذي تحت الساعة أو السطر الذي فوقها.',
      'ابحث عن «زرقين»، واختر «الصلاة القادمة» أو «ذكر»، ثم اضغط «تم».',
    ],
  ) +
  place(
    'في مركز التحكم',
    '',
    'زر «تسبيحة» يعرض عليه الذكر الذي تقوله الآن وعدد ما قلته اليوم، وكل ضغطة عليه ذكر واحد، من مركز التحكم أو من زر الإجراء (iOS 18 وأحدث).',
    [
      'افتح مركز التحكم بالسحب من أعلى يمين الشاشة.',
      'اضغط مطولًا على مكان فارغ، ثم «إضافة عنصر تحكم».',
      'ابحث عن «زرقين» واختر «تسبيحة».',
    ],
  )

const android = (widget: string) =>
  onHome(phone(widget), [
    'اضغط مطولًا على مكان فارغ في الشاشة الرئيسية.',
    'اختر «الأدوات» (Widgets).',
    'ابحث عن «زرقين»، واسحب «مواقيت الصلاة» أو «ذكر» إلى مكانها.',
    'اضغط عليها مطولًا واسحب أطرافها لتغيير حجمها.',
  ])

/** Whoever has a Mac is taken to have an iPhone. `widget` is the markup that the drawn phone shows. */
export const wGuide = (widget: string) =>
  /iPhone|iPad|Macintosh/.test(navigator.userAgent) ? apple() : android(widget)
