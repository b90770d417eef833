/** The words that lack a vowel. Alif, the long vowels and the article's lam before a doubled letter are bare by rule. */
export function unvowelled(texts: string[]) {
  const byRule = /[اآى]|(?<=\u064F)و|(?<=\u0650)ي|ل(?=.\u0651)/g
  const unmarked = /[\u0621-\u064A](?![\u064B-\u0652])/
  // a shadda may stand before its vowel or, in Unicode's own order, after it
  const words = texts.flatMap(text => text.replace(/([\u064B-\u0650])\u0651/g, '\u0651$1').split(' '))
  return words.filter(word => unmarked.test(word.replace(byRule, '-')))
}
