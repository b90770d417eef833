/** The prophets' stories: how far one has come, where to go on, and every story by name. */
import './prophets.css'
import { SMALL } from '../runtime/art'
import { onPress, progressBar } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { keyOf, NONE, ranks } from '../runtime/names'
import { refresh, type View } from '../runtime/router'
import { store } from '../runtime/store'
import { $, $$, esc, pressOnly } from '../runtime/text'
import { artFonts, artLead, artOpen } from './article'
import { keptScene, lastStory, storyProgress, storyStatus, styBuild, styDone, styMin } from './scenes'
import { PR_NAME, prName, prxLoad, prxPending, styChBg, styCov, styS, styX } from './stories'
import { PROPHETS } from './texts/prophets'

/** The five prophets of firm resolve. */
const ULUL = [2, 5, 13, 23, 24]

const ALL = PROPHETS.map((_, i) => i)

const FILTERS = { all: 'الكل', new: 'لم أقرأها', part: 'بدأتها', done: 'أكملتها', ul: 'أولو العزم' }

const filter = () => Object.keys(FILTERS).find(key => key === store.get('styFl', 'all')) ?? 'all'

/** Opens a story where it was left. */
const styOpen = (i: number) => artOpen('pr', i)

const mark = (i: number) =>
  styDone(i)
    ? `<span class="read" role="img" aria-label="أكملتها">${ic('<path d="m5.5 12.8 4.2 4.2 8.8-9.4"/>')}</span>`
    : ''

function bar(i: number) {
  const percent = storyProgress(i)
  return percent === undefined ? '' : progressBar(percent)
}

function headHTML() {
  const done = ALL.filter(styDone).length
  const percent = Math.round((done / ALL.length) * 100)
  const line =
    done === ALL.length
      ? 'أتممت القصص كلها، تقبّل الله منك'
      : 'من آدم عليه السلام إلى خاتم الأنبياء ﷺ، من القرآن والسنة الصحيحة'
  return `<div class="journey"><div class="grow"><h2>${done ? `قرأت ${done} من 25 قصة` : 'رحلة مع ٢٥ نبيًّا'}</h2>
    <p class="ref">${line}</p></div><span class="ring" style="--read:${percent}%"><b>${percent}٪</b></span></div>`
}

const avatar = (i: number) =>
  `<button type="button" class="${styDone(i) ? 'done' : ''}" data-bkpr="${i}">
    <span class="face"><img src="${styCov(i, SMALL)}" alt="" loading="lazy">${mark(i)}</span><span>${prName(i)}</span></button>`

function continueHTML() {
  const i = lastStory() ?? 0
  const { at } = keptScene(i)
  const scenes = styBuild(i)
  const scene = scenes[Math.min(at, scenes.length - 1)]
  const [picture, caption] =
    scene.t === 'sc'
      ? [
          styChBg(i, scene.k, scene.nc),
          `<span>المشهد ${scene.k + 1} من ${scene.nc}</span> · <span>${esc(scene.ct)}</span>`,
        ]
      : [`background-image:url(${styCov(i)})`, styS(i)]
  return `<button type="button" class="card goon" id="styGo" data-bkpr="${i}">
    <span class="scene" style="${picture}"></span>
    <span class="told"><span class="grow">
      <span class="badge">${at && lastStory() !== undefined ? 'تابع من حيث وقفت' : 'ابدأ من هنا'}</span>
      <b>${prName(i)}</b><small>${caption}</small>${bar(i)}</span><span class="play">${ic(I.play)}</span></span></button>`
}

function card(i: number) {
  const chapters = styX(i)?.chapters?.length
  return `<button type="button" class="story" data-bkpr="${i}"><img src="${styCov(i, SMALL)}" alt="" loading="lazy">
    <span class="no">${i + 1}</span>${mark(i)}
    <span class="named"><b>${prName(i)}</b><small>${chapters ? `${chapters} مشاهد · ${styMin(i)} د` : styS(i)}</small>
    ${storyStatus(i) === 'part' ? bar(i) : ''}</span></button>`
}

function sift() {
  const names = ALL.map(i => keyOf([PR_NAME(i), PROPHETS[i][0]]))
  const rank = ranks(names, $<HTMLInputElement>('#styFind')!.value)
  const chosen = $('[data-fl][aria-pressed="true"]')!.dataset.fl
  const fits = (i: number) =>
    rank[i] < NONE && (chosen === 'all' || (chosen === 'ul' ? ULUL.includes(i) : chosen === storyStatus(i)))
  const found = ALL.filter(fits)
  for (const [i, story] of $$('#main .story').entries()) story.hidden = !found.includes(i)
  $('#styCount')!.textContent = `${found.length} قصة`
  $('#styNone')!.hidden = found.length > 0
}

export const prophets: View = {
  root: 'in-prophets',
  start: artFonts,
  title: () => 'قصص الأنبياء',
  render() {
    const chips = Object.entries(FILTERS).map(
      ([key, name]) =>
        `<button type="button" class="chip" data-fl="${key}" aria-pressed="${key === filter()}">${name}</button>`,
    )
    return `${headHTML()}<div class="avatars">${ALL.map(avatar).join('')}</div>${continueHTML()}
      <div class="every"><h2 class="sec">كل القصص</h2><span class="ref" id="styCount" role="status"></span></div>
      <div class="findbox">${ic(I.search)}
        <input type="search" id="styFind" placeholder="ابحث باسم النبي" aria-label="ابحث باسم النبي" autocomplete="off"></div>
      <div class="chips">${chips.join('')}</div><div class="stories">${ALL.map(card).join('')}</div>
      <p class="center" id="styNone" hidden>لا توجد قصة بهذا الاسم</p>
      <p class="ref center">القصص مأخوذة من القرآن الكريم والأحاديث الصحيحة، دون الإسرائيليات.</p>`
  },
  /** The search names the story that it has found. */
  after(asked?: string) {
    if (asked) artLead('pr', Number(asked))
    onPress('#main', {
      '[data-bkpr]': story => styOpen(Number(story.dataset.bkpr)),
      '[data-fl]': chip => {
        store.set('styFl', chip.dataset.fl)
        pressOnly(chip)
        sift()
      },
    })
    $('#styFind')!.addEventListener('input', sift)
    sift()
    if (prxPending()) void prxLoad().then(() => refresh('prophets'))
  },
}
