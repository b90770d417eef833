/** Sets quoted Quran text in the Quran font, wherever it lands on the page. */

/** Marks that only the Mushaf's own spelling holds. */
const Q_TEST = /[\u0671\u06D6-\u06DC\u06DF-\u06E8\u06EA-\u06ED\u08F0-\u08F3]/
const ARABIC = /^[\u0600-\u06FF\u08F0-\u08F3]+$/
const VOWELS = /[\u064B-\u0652\u0670]/g

/** Where text already is in its own font, or must stay as typed. */
const SET = '.qv, .qi, .q, .mp, .pgs, .aya, .tx, textarea, script, style'
const SET_INLINE = '.qv, .qi, .q, .mp, script, style, textarea, input, #reader'

function textsWith(root: Node, test: (text: string) => boolean): Text[] {
  if (root instanceof Text) return test(root.data) ? [root] : []
  if (!(root instanceof Element)) return []
  const found: Text[] = []
  const walk = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
  for (let node = walk.nextNode() as Text | null; node; node = walk.nextNode() as Text | null)
    if (test(node.data)) found.push(node)
  return found
}

/** Puts the pieces in the text's place, the marked ones in spans of this class. */
function replace(node: Text, pieces: [text: string, marked: boolean][], className: string) {
  node.replaceWith(
    ...pieces
      .filter(([text]) => text)
      .map(([text, marked]) => {
        if (!marked) return text
        const span = document.createElement('span')
        span.className = className
        span.textContent = text
        return span
      }),
  )
}

/** Words between the ornate brackets ﴿ and ﴾. */
export function qwrap(root: Node) {
  for (const node of textsWith(root, text => text.includes('﴿'))) {
    if (!node.parentElement || node.parentElement.closest(SET)) continue
    const pieces = node.data.split(/(﴿[^﴾]*﴾)/)
    if (pieces.length > 1)
      replace(
        node,
        pieces.map((text, i) => [text, i % 2 === 1]),
        'qv',
      )
  }
}

/**
 * The stretches of Quran text in a text, as start and end. A stretch is made of words in the Mushaf's
 * spelling and the fully vowelled words before and between them. Looked through word by word: a single
 * pattern for this takes minutes on a long dhikr.
 */
export function Q_RUN(text: string): [number, number][] {
  const runs: [number, number][] = []
  let start = -1
  let end = -1
  const close = () => {
    if (end > start) runs.push([start, end])
    start = end = -1
  }
  for (const { 0: word, index } of text.matchAll(
    /[\u0600-\u06FF\u08F0-\u08F3]+|[^\s\u0600-\u06FF\u08F0-\u08F3]+/g,
  )) {
    const quran = ARABIC.test(word) && Q_TEST.test(word)
    if (!quran && !(ARABIC.test(word) && (word.match(VOWELS)?.length ?? 0) >= 2)) {
      close()
      continue
    }
    if (start < 0) start = index
    if (quran) end = index + word.length
  }
  close()
  return runs
}

/** Quran text without brackets, known by its spelling. */
export function qInline(root: Node | null | undefined) {
  if (!root) return
  for (const node of textsWith(root, text => Q_TEST.test(text))) {
    if (!node.parentElement || node.parentElement.closest(SET_INLINE)) continue
    const pieces: [string, boolean][] = []
    let last = 0
    for (const [start, end] of Q_RUN(node.data)) {
      pieces.push([node.data.slice(last, start), false], [node.data.slice(start, end), true])
      last = end
    }
    if (last) replace(node, [...pieces, [node.data.slice(last), false]], 'qi')
  }
}
