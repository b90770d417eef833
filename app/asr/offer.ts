/** The two sheets that offer the model: the choice before the first listening, and the offer that comes by itself. */
import './offer.css'
import { ico, onPress, row } from '../runtime/controls'
import { ic } from '../runtime/icons'
import { cur, redraw } from '../runtime/router'
import { closeSheet, NO_ROOM, openSheet, sheetOpen, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber } from '../runtime/stored'
import { $ } from '../runtime/text'
import { ASR_REMOTE, fetchModel } from './download'
import { asrHave } from './engine'

const downloader = (label: string) => `<div id="asrLoad" hidden>
    <span class="progress"><i></i></span><p class="ref" role="status"></p></div>
  <button type="button" class="btn wide" id="asrGet">${label}</button>`

/**
 * Wires the download of the open sheet; `other` is its other answer, hidden meanwhile. The download outlives the
 * sheet: `done` is told whether that is still there.
 */
function wireDownload(other: HTMLElement, done: (stillOpen: boolean) => void) {
  const [button, box] = [$<HTMLButtonElement>('#asrGet')!, $('#asrLoad')!]
  const [bar, line] = [$('#asrLoad i')!, $('#asrLoad p')!]
  const working = (now: boolean) => {
    button.disabled = other.hidden = now
    bar.parentElement!.hidden = !now
    box.hidden = false
  }
  let shown = -1
  const progress = (part: number) => {
    const percent = Math.round(100 * part)
    bar.style.width = `${100 * part}%`
    if (percent !== shown) line.textContent = `جاري التحميل… ${(shown = percent)}٪`
  }
  button.addEventListener('click', async () => {
    shown = -1
    working(true)
    progress(0)
    try {
      await fetchModel(progress)
    } catch (error) {
      working(false)
      const full = (error as Error | null)?.name === 'QuotaExceededError'
      line.textContent = full ? NO_ROOM : 'تعذّر التحميل، تأكد من اتصالك بالإنترنت ثم حاول مرة أخرى'
      button.textContent = 'حاول مرة أخرى'
      return button.checkVisibility() ? button.focus() : toast(line.textContent)
    }
    store.set('hzEngine', 'model')
    done(button.checkVisibility())
  })
}

/**
 * Asks how to listen while the model is missing. True once it has been downloaded; without an address, false at once.
 */
export async function asrAsk() {
  if (!ASR_REMOTE) return false
  openSheet(
    `<h2>كيف تحب أن تسمّع؟</h2>
    <div class="card way best">
      ${row({ icon: 'sparkle', title: 'تسميع دقيق', end: '<span class="badge">موصى به</span>' })}
      <p>نموذج مدرَّب على تلاوة القرآن، يتابعك كلمة كلمة بدقة أعلى، ويعمل دون إنترنت. يُحمَّل مرة واحدة (حوالي 45 ميجا)، ويُفضّل على شبكة واي فاي.</p>
      ${downloader('حمّل وابدأ')}</div>
    <div class="card way" id="asrQuick"${window.desk ? ' style="display: none"' : ''}>${row({ icon: 'wave', tint: 'moon', title: 'تسميع سريع' })}
      <p>يبدأ الآن بالتعرّف على الصوت في جوالك دون تحميل، وقد يفوته أو يتأخر في بعض الكلمات.</p>
      <button type="button" class="btn soft wide" id="asrNow">ابدأ الآن</button></div>`,
    'in-asr',
  )
  const { promise, resolve } = Promise.withResolvers<boolean>()
  // closed, or filled with something else
  const dismissal = new MutationObserver(() => resolve(false))
  dismissal.observe($('#sheet')!, { childList: true, attributeFilter: ['hidden'] })
  onPress('#sheet', {
    '#asrNow': () => {
      store.set('hzEngine', 'system')
      closeSheet()
    },
  })
  wireDownload($('#asrQuick')!, stillOpen => {
    resolve(true)
    toast('تم تحميل نموذج التسميع')
    if (stillOpen) closeSheet()
  })
  return promise.finally(() => dismissal.disconnect())
}

/** Whether the model is missing and could be downloaded. */
export const asrOffered = async () => !!ASR_REMOTE && !(await asrHave())

export const NO_MODEL = 'نموذج التسميع غير موجود على هذا الجهاز'

/** Whether anything can listen here, now or after a download. */
export const asrCan = async () => !window.desk || !!ASR_REMOTE || (await asrHave())

let asrPromoSeen = false

/** Offers the model: by itself once in a run, until it has been put off three times. */
export async function asrPromo(force = false) {
  const wanted = () => force || (!asrPromoSeen && storedNumber('asrPromoN') < 3 && !sheetOpen())
  if (!wanted() || !(await asrOffered()) || cur !== 'hifz' || !wanted()) return
  asrPromoSeen = true
  openSheet(
    `<div class="offer">${ico('sparkle')}<h2>جرّب التسميع الدقيق</h2>
      <p>نموذج مدرَّب على تلاوة القرآن، يسمعك كلمة كلمة كأن معك شيخًا يصحّح لك.</p></div>
    <div class="list">
      ${row({ icon: 'check', tint: 'leaf', title: 'أدق بكثير', line: 'يلتقط الكلمة الخطأ والكلمة التي تخطّيتها' })}
      ${row({ icon: 'wave', tint: 'moon', title: 'يفهم التلاوة', line: 'يتابعك بالتجويد وبالقراءة العادية' })}
      <div class="row"><span class="ico t-sun">${ic('@offline')}</span>
        <span class="grow"><b>يعمل دون إنترنت</b><small>يُحمَّل مرة واحدة ويبقى على جوالك</small></span></div></div>
    ${downloader(`${ic('@download')}<span>حمّله الآن (حوالي ٤٥ ميجا)</span>`)}
    <button type="button" class="link center" id="asrLater">فيما بعد</button>
    <small class="ref center">يُفضّل التحميل على شبكة واي فاي</small>`,
    'in-asr',
  )
  onPress('#sheet', {
    '#asrLater': () => {
      store.set('asrPromoN', storedNumber('asrPromoN') + 1)
      closeSheet()
    },
  })
  wireDownload($('#asrLater')!, stillOpen => {
    if (stillOpen) redraw('hifz')
    toast('تم تحميل التسميع الدقيق، اضغط الميكروفون وابدأ')
  })
}
