/**
 * Finds the Arabic texts that the view code puts on the page, as the page will hold them: cut at tags,
 * with a hole where the code inserts a value. A comment with the word data-ar before a declaration,
 * a property or at the head of a file says that its texts stay Arabic (search words, dhikr).
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseSync } from 'vite'

type Found = {
  file: string
  line: number
  text: string
  /** The text with its holes filled by guesses: one reading must be known. */
  readings: string[]
}

/** What an unknown value may look like, in place of a hole. */
const ANY = ['7', 'Xyz', '7:05', 'الفجر', 'الكهف', 'رمضان', 'الأول']
/** A value that the code puts into a text. */
export const HOLE = /[\uE000-\uF8FF]/g
export const AR = /[\u0621-\u063A\u0641-\u064A\u0671-\u06D3]/

// biome-ignore lint/suspicious/noExplicitAny: a syntax tree
type Node = any
type Part = string | { samples: string[]; all: boolean; markup: boolean }

/** Letters drawn out for the eye; the tables have the plain text. */
const STRETCH = /ـ+(?=[\u0621-\u064A])/g

/** Headings in ornate lettering, for Arabic alone. */
const DECORATED = /class="swash"/

/** Calls whose texts are searched, not shown. */
const SEARCHING =
  /^(replace|replaceAll|includes|startsWith|endsWith|split|indexOf|match|test|has|norm|RegExp)$/
const KEPT = /^(q|qv|qi|tx|mp|pgs|mhead)$/
const VOID = /^(br|img|input|hr|wbr|path|use|circle|meta|link|source)$/
const COUNTS = [1, 2, 3, 11, 100]

/** A text that two folders show belongs to the lower one. */
const FLOORS = ['index.html', 'runtime', 'quran', 'prayer', 'listening', 'adhkar', 'memorisation', 'asr']

const files = (folder: string): string[] =>
  readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    const path = join(folder, entry.name)
    if (entry.isDirectory())
      return /^(layers|public|desk|art|translation)$/.test(entry.name) && /^app(.runtime)?$/.test(folder)
        ? []
        : files(path)
    return /(?<!\.test|\.d)\.ts$|^index\.html$/.test(entry.name) ? [path] : []
  })

const callee = (node: Node) => node.callee?.property?.name ?? node.callee?.name ?? ''

/** The strings that an expression can be, as far as the code shows them. */
function choices(node: Node): string[] | undefined {
  if (!node) return
  const both = (a: Node, b: Node) => {
    const [x, y] = [choices(a), choices(b)]
    return x && y ? [...x, ...y] : undefined
  }
  switch (node.type) {
    case 'Literal':
      return [String(node.value)]
    case 'TemplateLiteral':
      return node.expressions.length ? undefined : [node.quasis[0].value.cooked]
    case 'ConditionalExpression':
      return both(node.consequent, node.alternate)
    case 'TSAsExpression':
    case 'TSNonNullExpression':
    case 'ParenthesizedExpression':
      return choices(node.expression)
  }
}

type Noun = (n: number, noun: string) => string

function reader(source: string, counted: Noun) {
  const code = (node: Node) => source.slice(node.start, node.end)

  function hole(node: Node): Part {
    const [first, second] = node.arguments ?? []
    if (callee(node) === 'nOf' && second?.type === 'Literal')
      return { samples: COUNTS.map(n => counted(n, second.value)), all: true, markup: false }
    const gendered = callee(node) === 'GN' && choices(first) && choices(second)
    const known = gendered ? [...choices(first)!, ...choices(second)!] : choices(node)
    if (known) return { samples: known, all: true, markup: known.some(text => text.includes('<')) }
    const markup = /^(ic|join|map)$/.test(callee(node)) || /<\w/.test(code(node))
    return { samples: ANY, all: false, markup }
  }

  /** What a text is made of; undefined when the expression is no text. */
  function parts(node: Node): Part[] | undefined {
    if (node.type === 'Literal' && typeof node.value === 'string') return [node.value]
    if (node.type === 'ConditionalExpression' && code(node.test) === 'EN') return parts(node.consequent)
    if (node.type === 'TemplateLiteral')
      return node.quasis.flatMap((quasi: Node, i: number) => {
        const next = node.expressions[i]
        const inner = next?.type === 'ConditionalExpression' ? parts(next) : undefined
        return [quasi.value.cooked, ...(inner ?? (next ? [hole(next)] : []))]
      })
    if (node.type === 'BinaryExpression' && node.operator === '+') {
      const [left, right] = [parts(node.left), parts(node.right)]
      if (left || right) return [...(left ?? [hole(node.left)]), ...(right ?? [hole(node.right)])]
    }
  }
  return { hole, parts, code }
}

/** The texts and labels of a piece of markup, without those in elements that stay Arabic. */
function* shown(markup: string): Generator<string> {
  const open: boolean[] = []
  const kept = () => open.some(Boolean)
  for (const piece of markup.split(/(<[^<>]*>)/)) {
    const tag = /^<(\/?)([\w-]+)([\s\S]*?)(\/?)>$/.exec(piece)
    if (!tag) {
      // a label whose tag the code builds in pieces ends up in the text: cut it at the quotes
      if (!kept()) yield* /^[^<]*="|=".*$/.test(piece) ? piece.split('"') : [piece]
      continue
    }
    const [, closing, name, attributes, single] = tag
    if (closing) open.pop()
    else {
      const classes = /class="([^"]*)"/.exec(attributes)?.[1].split(/\s+/) ?? []
      const stays = /\bdata-ar\b/.test(attributes) || classes.some(c => KEPT.test(c)) || name === 'script'
      if (!stays && !kept())
        for (const [, text] of attributes.matchAll(/(?:placeholder|aria-label|title)="([^"]*)"/g)) yield text
      if (!single && !VOID.test(name)) open.push(stays)
    }
  }
}

const decode = (text: string) =>
  text
    .replaceAll('&quot;', '"')
    .replaceAll('&nbsp;', '\u00a0')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&amp;', '&')

/** Words with nearly as many vowel marks as letters: Quran, hadith or dhikr. */
const vowelled = (text: string) =>
  (text.match(/[\u064B-\u0652\u0670]/g)?.length ?? 0) > 0.4 * (text.match(/[\u0621-\u064A]/g)?.length ?? 0)

/** Every text of the page app; `spoken` also gets those that stay Arabic or are only searched. */
export function codeTexts(counted: Noun) {
  const found: Found[] = []
  const spoken: string[] = []
  for (const file of files('app')) {
    const source = readFileSync(file, 'utf8')
    if (!AR.test(source)) continue
    const line = (at: number) => source.slice(0, at).split('\n').length
    const add = (list: Part[], at: number) => {
      if (list.some(part => typeof part === 'string' && DECORATED.test(part))) return
      const markup = list
        .map((part, i) =>
          typeof part === 'string' ? part : part.markup ? '<br>' : String.fromCharCode(0xe000 + i),
        )
        .join('')
      const holeOf = (sign: string) => list[sign.charCodeAt(0) - 0xe000] as Hole
      for (const raw of shown(markup))
        for (const one of fill(decode(raw).trim(), holeOf))
          if (AR.test(one.text) && !vowelled(one.text)) found.push({ file, line: line(at), ...one })
    }
    if (file.endsWith('.html')) {
      add([source.replace(/<title>.*?<\/title>/, '')], 0)
      spoken.push(source)
      continue
    }
    const { program, comments } = parseSync(file, source)
    const { hole, parts, code } = reader(source, counted)
    const marks = comments.filter(one => /\bdata-ar\b/.test(one.value))
    if (marks.some(one => one.start === 0)) {
      spoken.push(source)
      continue
    }
    const stays = (node: Node) =>
      marks.some(one => one.end <= node.start && !source.slice(one.end, node.start).replace(/export|\s/g, ''))

    const walk = (node: Node, quiet: boolean) => {
      if (!node || typeof node !== 'object') return
      if (Array.isArray(node)) {
        for (const one of node) walk(one, quiet)
        return
      }
      if (typeof node.type !== 'string' || /^(TS(?!As|NonNull|Satis)|Import)/.test(node.type)) return
      const silent = quiet || (marks.length > 0 && stays(node))
      const list = parts(node)
      if (list) {
        spoken.push(list.map(part => (typeof part === 'string' ? part : '\uE000')).join(''))
        if (!silent) add(list, node.start)
        const inside = node.expressions ?? [node.left, node.right].filter(Boolean)
        for (const one of inside) {
          if (parts(one) && !node.expressions) continue
          const part = hole(one)
          // what the text was tried with needs no look of its own
          if (typeof part === 'string' || !part.all || part.markup) walk(one, silent)
        }
        return
      }
      const compares = node.type === 'BinaryExpression' && node.operator !== '+'
      if (compares || node.type === 'SwitchCase') {
        const test = node.type === 'SwitchCase' ? [node.test] : [node.left, node.right]
        walk(test, true)
        walk(node.consequent, silent)
        return
      }
      if (node.type === 'ConditionalExpression') {
        const test = code(node.test)
        walk(node.test, silent)
        walk(node.consequent, silent || /^(!EN|LANG === 'ar')$/.test(test))
        walk(node.alternate, silent || /^(EN|LANG !== 'ar')$/.test(test))
        return
      }
      if (node.type === 'CallExpression' || node.type === 'NewExpression') {
        walk(node.callee, silent)
        walk(node.arguments, silent || SEARCHING.test(callee(node)))
        return
      }
      if (node.type === 'Property' || node.type === 'PropertyDefinition') {
        if (node.computed) walk(node.key, true)
        else if (typeof node.key.value === 'string') spoken.push(node.key.value)
        walk(node.value, silent)
        return
      }
      for (const [key, value] of Object.entries(node)) if (key !== 'type') walk(value, silent)
    }
    walk(program.body, false)
  }
  const floor = ({ file }: Found) => (FLOORS.indexOf(file.split(/[\\/]/)[1]) + 99) % 99
  spoken.push(...found.map(one => one.text))
  return { found: found.sort((a, b) => floor(a) - floor(b)), spoken: spoken.join('\n').replace(STRETCH, '') }
}

type Hole = Exclude<Part, string>

const spread = (lists: string[][]): string[][] =>
  lists.reduce<string[][]>((all, list) => all.flatMap(some => list.map(one => [...some, one])), [[]])

/** One text for each way in which the code itself fills it. */
function fill(text: string, holeOf: (sign: string) => Hole) {
  const signs = text.match(HOLE) ?? []
  const sure = signs.filter(sign => holeOf(sign).all)
  const guessed = signs.filter(sign => !holeOf(sign).all)
  const put = (from: string, at: string[], values: string[]) =>
    from.replace(HOLE, sign => (at.includes(sign) ? values[at.indexOf(sign)] : sign))
  const guesses = spread(guessed.map(() => (guessed.length > 2 ? ANY.slice(0, 2) : ANY)))
  return spread(sure.map(sign => holeOf(sign).samples)).map(known => {
    const one = put(text, sure, known).trim()
    return { text: one.replace(STRETCH, ''), readings: guesses.map(guess => put(one, guessed, guess).trim()) }
  })
}
