/** The ayah as people type it. */
export const plain = (words: string[]) =>
  words
    .join(' ')
    .replaceAll('\u00A0', ' ')
    .replaceAll('ٱ', 'ا')
    .replace(/[\p{M}\u0640\u06DE\u06E9]/gu, '')
    .replace(/\u0670/g, 'ا')
    .trim()
