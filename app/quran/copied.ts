/** Quran text that is selected on a screen and copied goes to other fonts, like what the copy button takes. */
import { forOtherFaces } from './model'

/** Whether this text is set in the press's font, and so in its signs. */
const isPress = ({ parentElement }: Text) =>
  !!parentElement && /hafs/i.test(getComputedStyle(parentElement).fontFamily)

/** The selected words of the texts in that font, in their order. */
function pressWords(range: Range) {
  const texts = document.createNodeIterator(range.commonAncestorContainer, NodeFilter.SHOW_TEXT)
  const words: string[] = []
  for (let node = texts.nextNode() as Text | null; node; node = texts.nextNode() as Text | null) {
    if (!range.intersectsNode(node) || !isPress(node)) continue
    const end = node === range.endContainer ? range.endOffset : node.length
    const start = node === range.startContainer ? range.startOffset : 0
    words.push(...(node.data.slice(start, end).match(/\S+/g) ?? []))
  }
  return words
}

function copied(selection: Selection) {
  const text = selection.toString()
  let [out, done] = ['', 0]
  for (const word of pressWords(selection.getRangeAt(0))) {
    const at = text.indexOf(word, done)
    if (at < 0) continue
    out += text.slice(done, at) + forOtherFaces(word)
    done = at + word.length
  }
  return done ? out + text.slice(done) : ''
}

export function start() {
  document.addEventListener('copy', e => {
    const selection = getSelection()
    // what is selected in a field is the user's own
    if (!selection?.rangeCount || selection.isCollapsed || (e.target as Element).matches?.('input, textarea'))
      return
    const text = copied(selection)
    if (!text) return
    e.clipboardData!.setData('text/plain', text)
    e.preventDefault()
  })
}
