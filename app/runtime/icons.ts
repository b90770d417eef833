/**
 * Icons by name. A value that begins with "@" is a picture of the drawn set, in the colour of the text around it:
 * drawn.ts and drawn-more.ts have them. Any other name is a mask, which a style sheet must give. A value
 * without "@" is path markup on a 24-unit grid.
 */
const DRAWN = [
  ...['sunrise', 'sunset', 'sun', 'moon', 'moonstar', 'fajr', 'bed', 'nabawi', 'heart', 'drop', 'star'],
  ...['sparkle', 'home', 'plane', 'radio', 'live', 'kaaba', 'compass', 'brain', 'pen', 'wave', 'bookmark'],
  ...['search', 'game', 'palm', 'award', 'globe', 'rays', 'coin', 'scroll', 'people', 'quote', 'calendar'],
  ...['widget', 'kid', 'shield', 'names', 'play', 'pause', 'pin', 'bell', 'check', 'mosque', 'clock'],
  ...['image', 'list', 'tasbih', 'grid', 'mic', 'headphones', 'gear', 'share', 'asr'],
  ...['copy', 'words', 'tap', 'palette', 'frame', 'fill', 'one', 'two', 'wide', 'typed'],
  ...[
    'tack',
    'timer',
    'repeat',
    'awake',
    'voice',
    'flag',
    'hash',
    'slider',
    'stack',
    'notebook',
    'rows',
    'quarter',
  ],
] as const

/** The icons by name; `ic(I.sun)` draws one. */
export const I = {
  ...(Object.fromEntries(DRAWN.map(name => [name, `@${name}`])) as Record<(typeof DRAWN)[number], string>),
  hands: '@dua',
  book: '@quran',
  watch:
    '<rect x="6" y="6" width="12" height="12" rx="3.5"/><path d="M9 6l.6-3.5h4.8L15 6M9 18l.6 3.5h4.8L15 18M12 9.5V12l1.7 1.2"/>',
}

export type Icon = keyof typeof I

/** The drawn pictures that stand in the page itself, by name. */
export const shapes: Record<string, string> = {}

/** An icon as markup. */
export function ic(icon: string) {
  if (!icon.startsWith('@')) return `<svg class="i" viewBox="0 0 24 24" aria-hidden="true">${icon}</svg>`
  const name = icon.slice(1)
  return (
    shapes[name]?.replace('<svg', '<svg class="i drawn" aria-hidden="true"') ??
    `<svg class="i im" viewBox="0 0 24 24" aria-hidden="true" style="--m:var(--ic-${name})"></svg>`
  )
}
