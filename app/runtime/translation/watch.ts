/** Keeps the page in the reader's language: every text is translated as it arrives, before it is painted. */
import { dated, EN, glued, L2, LANG, RTL } from './lang'
import { qInline, qwrap } from './quotes'
import { tidySoon } from './tidy'
import { AR_RE, tl } from './translate'

const LABELS = ['placeholder', 'aria-label', 'title', 'alt']

/** What stays as it is. The lists differ on purpose; a text area holds the user's own words. */
const SACRED = '.q, .qv, .qi, .tx, .mp, [data-ar] > .suraname'
const KEPT = `${SACRED}, .pgs, [data-ar]`
const ARABIC = `${SACRED}, .mhead`
const KEPT_WALK = `${KEPT}, .mhead, textarea, script, style`
const KEPT_ALONE = `${KEPT_WALK}, .n99i b`

/** Tells a screen reader's voice which texts are Arabic, but for the user's own words. */
function markArabic(root: Node) {
  if (!EN || !(root instanceof HTMLElement)) return
  const kept = [...root.querySelectorAll<HTMLElement>(ARABIC)]
  if (root.matches(ARABIC)) kept.push(root)
  for (const element of kept) if (!element.lang && !element.querySelector(':scope > bdi')) element.lang = 'ar'
}

/** What was last written into a text, so that our own writing isn't translated again. */
const written = new WeakMap<Node, string>()

/** Turns the chevrons of a text round. */
const flipChev = (text: string) => text.replace(/[‹›]/g, c => (c === '‹' ? '›' : '‹'))

/** No line ends within a name, as "Al-Kahf" or "al-Qura"; in French within no word: "relevez-vous". */
const HYPHEN = LANG === 'fr' ? /(?<=\p{L})-(?=\p{L})/gu : /(?<=(?<!\p{L})\p{L}\p{Ll}{1,3})-(?=\p{Lu})/gu
const unbroken = (text: string) => text.replace(HYPHEN, '\u2011')

/** Translates one text in place. */
function enNode(node: Text) {
  const { data } = node
  if (written.get(node) === data) return
  const text = data.trim()
  if (!text) return
  let out = tl(text)
  // a translation has its own chevrons, but for Urdu's
  if (RTL ? out !== text : out === text) out = flipChev(out)
  out = unbroken(glued(dated(out)))
  if (out === text) return
  const value = data.replace(text, () => out)
  written.set(node, value)
  if (value !== data) node.data = value
}

/** A label that still holds Arabic is translated again, as if it had changed; three times at most. Urdu always does. */
function turned(text: string) {
  let out = tl(text)
  for (let i = 0; i < 2 && !RTL && AR_RE.test(out); i++) out = tl(out)
  return out
}

/** What was last written into an element's labels: Urdu's words may be Arabic ones with another meaning. */
const labelled = new WeakMap<Element, Record<string, string | undefined>>()

function setLabel(element: Element, name: string, text: string) {
  const own = labelled.get(element) ?? {}
  if (own[name] === text) return
  const out = turned(text)
  labelled.set(element, { ...own, [name]: out })
  if (out !== text) element.setAttribute(name, out)
}

/** Translates one label of an element in place. */
function enAttr(element: Element, name: string) {
  const text = element.getAttribute(name)?.trim()
  if (text && AR_RE.test(text) && !element.closest(KEPT)) setLabel(element, name, text)
}

function labels(element: Element) {
  for (const name of LABELS) {
    const text = element.getAttribute(name)?.trim()
    if (text && (L2 || AR_RE.test(text))) setLabel(element, name, text)
  }
}

/** Translates an element with all its texts and labels, in place and at once. */
export function enEl(target: Node) {
  if (!EN) return
  if (target instanceof Text) {
    if (!target.parentElement?.closest(KEPT_ALONE)) enNode(target)
    return
  }
  if (!(target instanceof Element) || target.closest(KEPT)) return
  const walk = document.createTreeWalker(target, NodeFilter.SHOW_TEXT)
  for (let node = walk.nextNode() as Text | null; node; node = walk.nextNode() as Text | null)
    if (!node.parentElement?.closest(KEPT_WALK)) enNode(node)
  labels(target)
  for (const element of target.querySelectorAll('[placeholder], [aria-label], [title], [alt]'))
    labels(element)
}

function onChange(changes: MutationRecord[], watcher: MutationObserver) {
  if (EN)
    for (const { type, target, addedNodes, attributeName } of changes) {
      if (type === 'characterData') enEl(target)
      else if (type === 'attributes') enAttr(target as Element, attributeName!)
      else for (const node of addedNodes) enEl(node)
    }
  let inMain = false
  for (const { addedNodes, target } of changes) {
    const place = (target instanceof Element ? target : target.parentElement)?.closest('#main, #sheet')
    inMain ||= place?.id === 'main'
    for (const node of addedNodes) {
      if (!node.isConnected) continue
      // a lone text is replaced by its pieces: look at them all
      const root = node instanceof Text ? target : node
      qwrap(root)
      if (place) qInline(root)
      markArabic(root)
    }
  }
  if (inMain) tidySoon()
  // our own writing is no news
  watcher.takeRecords()
}

/**
 * The page's one watcher: each batch of changes is translated, then its Quran text gets its font, all
 * before it is painted. Called when the tables are there: an unknown text would be taken for good.
 */
export function watchPage() {
  enEl(document.body)
  qwrap(document.body)
  markArabic(document.body)
  new MutationObserver(onChange).observe(document.body, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: EN ? LABELS : undefined,
  })
}
