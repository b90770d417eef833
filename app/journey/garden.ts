/** The garden: a palm for every saying of the glorification that is promised one. */
import './garden.css'
import { PALM_PHRASE, TZ, tzFollow } from '../adhkar/beads'
import { countDhikr, palms, plantPalm } from '../prayer/tally'
import { onPress, rowButton } from '../runtime/controls'
import type { View } from '../runtime/router'
import { $, vib } from '../runtime/text'
import { onTheme } from '../runtime/theme'
import { EN } from '../runtime/translation/lang'
import { lettersHTML, lettersOf } from '../runtime/translation/said'
import { drawGarden, drawNewest, gardenZoom } from './palms'

const EASE = 450

/** The zoom that the last drawing went to. */
let gZoom: number | undefined
/** The next frame of the easing; 0 while the garden stands still. */
let frame = 0

/** Draws the garden, if it is on screen, easing from the last zoom to that of the stored count. */
function redrawGardens() {
  const canvas = $<HTMLCanvasElement>('#garden')
  if (!canvas) return
  const count = palms()
  const to = gardenZoom(count)
  const from = gZoom ?? to
  gZoom = to
  cancelAnimationFrame(frame)
  frame = 0
  if (Math.abs(to - from) < 0.01) return drawGarden(canvas, count, to)
  const began = performance.now()
  const step = () => {
    const k = Math.min(1, (performance.now() - began) / EASE)
    drawGarden(canvas, count, to + (from - to) * (1 - k) ** 3)
    frame = k < 1 && canvas.isConnected ? requestAnimationFrame(step) : 0
  }
  step()
}

/** A large garden keeps its zoom: then only what the new palm touches is drawn. */
function drawNewPalm() {
  const count = palms()
  if (count > 1 && !frame && gardenZoom(count) === gZoom)
    drawNewest($<HTMLCanvasElement>('#garden')!, count, gZoom)
  else redrawGardens()
}

function plant(button: HTMLElement) {
  plantPalm()
  countDhikr()
  vib(10)
  tzFollow()
  $('#gardenN')!.textContent = String(palms())
  drawNewPalm()
  button.animate({ scale: [0.97, 1] }, 180)
}

const MEANING =
  '<p class="enmean">Whoever says «Glory be to Allah, the Magnificent, and praise be to Him» has a palm planted for him in Paradise.</p>'

export const garden: View = {
  root: 'in-garden',
  title: () => 'بستانك',
  start() {
    onTheme(redrawGardens)
    addEventListener('resize', redrawGardens)
    document.fonts.addEventListener('loadingdone', () => palms() || redrawGardens())
  },
  render: () => `<canvas id="garden" height="300" role="img" aria-label="بستان النخيل"></canvas>
    <div class="card planting"><p><output id="gardenN">${palms()}</output> <span>نخلة غرستها بالتسبيح</span></p>
      <button type="button" id="gardenGo" aria-label="قل سبحان الله العظيم وبحمده">
        <span class="tx">${TZ[PALM_PHRASE]}</span>${lettersHTML(lettersOf(TZ[PALM_PHRASE]))}<small>👆 اضغط هنا مع كل تسبيحة، وكل ضغطة = نخلة 🌴</small></button></div>
    <div class="card tint t-leaf why"><b>لماذا نخلة؟</b>
      <p class="tx" dir="rtl">«مَنْ قَالَ: سُبْحَانَ اللَّهِ الْعَظِيمِ وَبِحَمْدِهِ، غُرِسَتْ لَهُ نَخْلَةٌ فِي الْجَنَّةِ»</p>${EN ? MEANING : ''}
      <p class="ref">رواه الترمذي (3464) عن جابر رضي الله عنه عن النبي ﷺ، وصححه الألباني</p>
      <p><b>معناها:</b> «سبحان الله» تنزيه له عن كل نقص، و«العظيم» الذي له العظمة كلها فلا شيء أعظم منه، و«بحمده» أي أسبّحه حامدًا له، مثنيًا عليه بكماله ونعمه.</p>
      <p class="ref">ويكبر هذا البستان أيضًا من المسبحة، ومن ذكر «سبحان الله العظيم وبحمده» في الأذكار. ولا يراه أحد غيرك.</p></div>
    <div class="list">${rowButton({ icon: 'award', tint: 'sun', title: 'أوسمتك وشهاداتك', line: 'لكل إنجاز وسام وشهادة باسمك' }, { 'data-go': 'badges' })}</div>`,
  after() {
    redrawGardens()
    onPress('#main', { '#gardenGo': plant })
  },
}
