/** The certificates and badges, and the form that makes a certificate of an earned one. */
import './badges-view.css'
import { hijri } from '../prayer/clock'
import { ART2 } from '../runtime/art'
import { onPress, progressBar, rowButton } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { pname } from '../runtime/profile'
import type { View } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, esc, pressOnly } from '../runtime/text'
import { RTL } from '../runtime/translation/lang'
import { BADGES, type Badge, certCheck, earnedOn, isEarned, type Runs, runs } from './badges'
import { keepPicture, preview } from './canvas'
import { CERT_TPL, certTpl, drawCert } from './certificate'

function earnedLine(badge: Badge) {
  const day = earnedOn(badge)
  const date = day ? hijri(day).replace(/* data-ar */ /^.*?، /, '') : ''
  return `<span class="when"><span>حصلت عليها</span> <bdi data-ar>${date}</bdi></span>`
}

function progress({ goal, now }: Badge, days: Runs) {
  if (!goal || !now) return ''
  const count = Math.min(goal, now(days))
  return `<span class="far">${progressBar(count, goal)}
    <span>${count} من ${goal}</span></span>`
}

const certificateRow = (badge: Badge, won: boolean, days: Runs) =>
  rowButton(
    {
      icon: 'award',
      title: badge.n,
      line: `<span>${badge.d}</span>${won ? earnedLine(badge) : progress(badge, days)}`,
      ...(!won && { end: '' }),
    },
    { class: won ? 'on' : undefined, 'data-badge': BADGES.indexOf(badge) },
  )

const badgeTile = (badge: Badge, won: boolean) =>
  `<button type="button" class="card${won ? ' on' : ''}" data-badge="${BADGES.indexOf(badge)}">
    <span class="seal">${won ? '✓' : RTL ? '؟' : '?'}</span><b>${badge.n}</b><small>${badge.d}</small></button>`

function form(won: Badge[], picked: Badge) {
  const name = store.get<unknown>('certName', null)
  const option = (badge: Badge) =>
    `<option value="${BADGES.indexOf(badge)}" ${badge === picked ? 'selected' : ''}>${badge.n}</option>`
  const chips = CERT_TPL.map(
    ([key, label, dark]) =>
      `<button type="button" class="${dark ? 'deep' : ''}" data-tpl="${key}" aria-pressed="${key === certTpl()[0]}"
        style="background-image:url(${ART2(`cert-${key}`)})">${label}</button>`,
  )
  return `<h2 class="sec">شهادتك</h2><div class="card certform">
    <label>الاسم<input class="field" id="certName" placeholder="اكتب اسمك" autocomplete="off"
      value="${esc(typeof name === 'string' ? name : pname())}"></label>
    <label>الإنجاز<select class="field" id="certFor">${won.map(option).join('')}</select></label>
    <div><span id="certTpls">التصميم</span>
      <div class="papers" role="group" aria-labelledby="certTpls">${chips.join('')}</div></div>
    <img id="certImg" alt="شهادة تقدير" width="1200" height="800">
    <button type="button" class="btn wide" id="certKeep">${ic(I.image)}<span>احفظ الشهادة وشاركها</span></button></div>`
}

/** `pick` is the key of the badge that the form begins with. */
function render(pick?: string) {
  const days = runs()
  certCheck(days)
  const won = BADGES.filter(badge => isEarned(badge, days))
  const picked = won.find(badge => badge.k === pick) ?? won.find(badge => badge.cert) ?? won[0]
  const rows = BADGES.filter(badge => badge.cert).map(badge =>
    certificateRow(badge, won.includes(badge), days),
  )
  const tiles = BADGES.filter(badge => !badge.cert).map(badge => badgeTile(badge, won.includes(badge)))
  return `<p class="lead">شهادات تقدير باسمك لما تحققه من إنجازات كبيرة، وأوسمة لإنجازاتك في يومك وأسبوعك.</p>
    <h2 class="sec">شهادات التقدير</h2><div class="list">${rows.join('')}</div>
    <h2 class="sec">الأوسمة</h2><div class="grid">${tiles.join('')}</div>
    ${picked ? form(won, picked) : '<p class="card tint">حين تحقق أول إنجاز تظهر هنا شهادتك باسمك، تحفظها وتشاركها.</p>'}`
}

/** Wires the form, and gives the way to show one badge's certificate in it. */
function wireForm(name: HTMLInputElement) {
  const chooser = $<HTMLSelectElement>('#certFor')!
  const shown = $<HTMLImageElement>('#certImg')!
  let template = certTpl()
  let newest: Promise<HTMLCanvasElement>

  async function draw() {
    const mine = drawCert(name.value, BADGES[Number(chooser.value)], template)
    newest = mine
    const canvas = await mine
    if (mine === newest) shown.src = preview(canvas)
  }

  name.addEventListener('input', () => {
    store.set('certName', name.value)
    void draw()
  })
  chooser.addEventListener('change', draw)
  onPress('#main', {
    '[data-tpl]': chip => {
      template = CERT_TPL.find(([key]) => key === chip.dataset.tpl)!
      store.set('certTpl', template[0])
      pressOnly(chip)
      return draw()
    },
    '#certKeep': async () => keepPicture(await newest, 'zarqen-certificate.png'),
  })
  void draw()
  return (badge: Badge) => {
    chooser.value = String(BADGES.indexOf(badge))
    void draw()
    shown.scrollIntoView({ behavior: 'smooth', block: 'center' })
  }
}

export const badges: View = {
  root: 'in-badges',
  title: () => 'الأوسمة والشهادات',
  render,
  after() {
    const name = $<HTMLInputElement>('#certName')
    const present = name ? wireForm(name) : undefined
    onPress('#main', {
      '[data-badge]': button => {
        const badge = BADGES[Number(button.dataset.badge)]
        if (button.matches('.on')) present?.(badge)
        else toast(`لم تحصل عليها بعد: ${badge.d}`)
      },
    })
  },
}
