/** The sheet that tells what to recite, how it is read, and who listens. */
import './options.css'
import { asrHave, hzEngine } from '../asr/engine'
import { asrAsk, asrOffered, asrPromo, NO_MODEL } from '../asr/offer'
import { RANGES } from '../quran/ayat'
import { Q } from '../quran/model'
import { onPress, rowButton, segment, sheetHead } from '../runtime/controls'
import { cur, refresh } from '../runtime/router'
import { closeSheet, keep, openSheet, toast } from '../runtime/sheet'
import { $ } from '../runtime/text'
import { choose, hzGoPage } from './covered'
import { type Choice, HZ, isList } from './passage'
import { hzFail } from './session'

const MODES = [
  ['plain', 'قراءة عادية', 'نتابع الكلمات فقط، سواء قرأت بالتجويد أو بدونه.'],
  [
    'tajweed',
    'قراءة بالتجويد',
    'نسجّل قراءتك لتستمع إليها عند كل كلمة، ونعرض أحكام التجويد في كلماتك لتراجعها.',
  ],
] as const

const ENGINES = [
  ['model', 'تسميع دقيق', 'نموذج مدرَّب على تلاوة القرآن، يتابعك كلمة كلمة بدقة أعلى، ويعمل دون إنترنت.'],
  ['system', 'تسميع سريع', 'التعرّف على الصوت في جوالك دون تحميل، وقد يفوته أو يتأخر في بعض الكلمات.'],
] as const

type Option = readonly [value: string | number, name: string | number]

/** A select. With none of its options chosen it stands empty. */
function select(id: string, label: string, chosen: string | number, options: readonly Option[]) {
  const none = options.some(([value]) => value === chosen) ? '' : '<option hidden selected></option>'
  const all = options.map(
    ([value, name]) => `<option value="${value}"${value === chosen ? ' selected' : ''}>${name}</option>`,
  )
  return `<select class="field" id="${id}" aria-label="${label}">${none}${all.join('')}</select>`
}

const upTo = (last: number, name: (n: number) => string | number) =>
  Array.from({ length: last }, (_, i): Option => [i + 1, name(i + 1)])

const oneOf = (key: string, chosen: string, choices: typeof MODES | typeof ENGINES) =>
  `${segment(key, chosen, choices)}<p class="ref">${choices.find(([value]) => value === chosen)![2]}</p>`

function hzSetHTML() {
  const { surahs, pages } = Q!
  const pageList = upTo(pages.length, p => `صفحة ${p}`)
  const surahList = surahs.map(([s, name]): Option => [s, `${s}. سورة ${name}`])
  const ranges = RANGES.filter(([kind]) => kind !== 'all')
  const saved = { icon: 'wave', title: 'تسميعاتي', line: 'تسميعاتك السابقة بصوتك وأخطائك' } as const
  return `${sheetHead('إعدادات التسميع')}<div id="hzOffer"></div>
    <h3>ماذا تسمّع</h3>${select('hzPg', 'الصفحة', HZ.pg, pageList)}
    <p class="ref or">أو اختر السورة والآية</p>${select('hzS', 'السورة', HZ.s, surahList)}
    <div class="two">
      <label><span class="ref">من الآية</span>${select('hzA', 'من الآية', HZ.a, upTo(surahs[HZ.s - 1][2], String))}</label>
      <label><span class="ref">المدى</span>${select('hzR', 'المدى', HZ.r, ranges)}</label></div>
    <h3>طريقة القراءة</h3>${oneOf('reading', HZ.mode, MODES)}
    ${window.desk ? '' : `<h3>طريقة الاستماع</h3>${oneOf('engine', hzEngine(), ENGINES)}`}
    <p class="ref lacks" id="hzNoModel" hidden>${NO_MODEL}</p>
    <div class="list">${rowButton(saved, { 'data-go': 'hzSessions' })}</div>`
}

/** Stores a choice. The screen begins anew under the sheet. */
function change(key: string, value?: string) {
  if (cur !== 'hifz' || !keep(key, value)) return
  refresh('hifz')
  const { scrollTop } = $('#sheet')!
  hzSetSheet()
  $('#sheet')!.scrollTop = scrollTop
}

async function chooseEngine(engine?: string) {
  if (engine === 'model' && !(await asrHave())) {
    if (!(await asrOffered())) return toast(NO_MODEL)
    if (HZ.on) hzFail('توقّف التسميع')
    if (!(await asrAsk())) return
  }
  change('hzEngine', engine)
}

/** Shows the way to the model while it is missing, or a word that there is none. */
async function tellOfModel() {
  const [offer, lacks] = [$('#hzOffer')!, $('#hzNoModel')!]
  if (await asrHave()) return
  if (!(await asrOffered())) return void (lacks.hidden = false)
  const card = {
    icon: 'sparkle',
    title: 'جرّب التسميع الدقيق',
    line: 'أدق بكثير، ويعمل دون إنترنت. اضغط لتحميله',
  } as const
  offer.innerHTML = `<div class="list">${rowButton(card, {})}</div>`
  onPress(offer, {
    button: () => {
      closeSheet()
      void asrPromo(true)
    },
  })
}

export function hzSetSheet() {
  openSheet(hzSetHTML(), 'in-hzoptions')
  const { s, a } = HZ
  const r = isList(HZ.r) ? 'surah' : HZ.r
  const changes: Record<string, (value: string) => void> = {
    '#hzPg': page => hzGoPage(+page, 'page'),
    '#hzS': surah => choose({ s: +surah, a: 1, r }),
    '#hzA': ayah => choose({ s, a: +ayah, r }),
    '#hzR': range => choose({ s, a, r: range as Choice['r'] }),
  }
  for (const [id, changed] of Object.entries(changes)) {
    const field = $<HTMLSelectElement>(id)!
    field.addEventListener('change', () => changed(field.value))
  }
  onPress('#sheet', {
    '[data-reading]': button => change('hzMode', button.dataset.reading),
    '[data-engine]': button => chooseEngine(button.dataset.engine),
  })
  void tellOfModel()
}
