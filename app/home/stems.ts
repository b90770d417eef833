/** data-ar: what the app's search makes of words: their stems, and which of them tell what is meant. */
import { words } from '../runtime/fold'

/** Of a folded word. The order of the steps counts. Al-Bukhari keeps his first letter, or every text of his would answer to "istikhara". */
export const stem = (word: string) =>
  word
    .replace(/^(?:وال|بال|فال|كال|لل|ال)(?=.{3})/, '')
    .replace(/^(?!بخاري)[وفب](?=.{4})/, '')
    .replace(/(?:ات|ون|ين|ان|ه|ي)$/, '')
    .replace(/^ا(?=.{3})/, '')

const known = new Map<string, string[]>()

/** Under these a word meets another: itself, without its article or a joined letter, and its stem. */
export function forms(word: string) {
  let all = known.get(word)
  if (!all) {
    const bare = word.replace(/^(?:[وفبك]?ال|لل)(?=..)/, '')
    const alone = bare.replace(/^[وفبل](?=...)/, '')
    const ways = /[\u0621-\u064A]/.test(word)
      ? [word, bare, alone, stem(word), stem(alone)]
      : [word, word.replace(/(?<=...)s$/, '')]
    known.set(word, (all = [...new Set(ways)].filter(way => way.length > 2 || way === word)))
  }
  return all
}

/** Words that ask or join, and name nothing. */
const LITTLE = new Set(
  words(`باقي بقي عليه عليها القادمة التالية في من على الى عن مع ما هو هي هل كيف متى اين وين اي كم لماذا ماذا يا انا لي عند عندي اريد ابي ابغى
    the and for you your with am im so very this that have has had can be being from its are how of to in on at an my me by or is it as do does what when where why can need want feel find show next own list last two
    de du des le la les suis ai ce cette ne pas un une et ou en au aux pour dans sur mon ma mes je que qui est comment quand où quel quelle
    dan di ke dari untuk yang dengan ini itu saya aku apa cara bagaimana kapan dimana mana sedang lagi
    ve ile için bir bu ne nasıl ne zaman nerede benim nedir mi hangi en
    کا کی کے کو میں سے پر اور ہے ہیں کیا کیسے کب کہاں کون میرا میری میرے لیے
    ও এবং এর জন্য কি কী কিভাবে কীভাবে কখন কোথায় আমার কোন করা করে`),
)

/** Words that say what kind of thing is meant, not which one. */
const KIND = new Set(
  words(`دعاء ادعيه ذكر اذكار ايه سوره قصه حديث صلاه صلوات نبي النبي سيدنا السلام
    dua duas supplication adhkar dhikr zikr azkar prayer prayers pray surah ayah ayahs verse verses story hadith prophet prophets
    doua invocation invocations prière prières prier sourate verset histoire prophète prophètes
    doa zikir dzikir salat sholat shalat surat ayat kisah nabi
    duası duaları dualar zikri zikirleri zikirler namaz namazı namazdan suresi ayeti kıssası hz hazreti
    دعا دعائیں اذکار نماز سورہ سورت آیت قصہ حضرت
    দোয়া দোআ দুআ জিকির যিকির নামাজ সালাত সূরা আয়াত কাহিনি নবী হযরত`).flatMap(forms),
)

const isKind = (word: string) => KIND.has(word) || KIND.has(stem(word))

/** The words that say which one is meant, and those that say only its kind. Where none tells, all of them do. */
export function telling(text: string): { core: string[]; kind: string[] } {
  const all = words(text)
  const said = all.filter(word => word.length > 1 && !LITTLE.has(word))
  const core = said.filter(word => !isKind(word))
  if (core.length) return { core, kind: said.filter(isKind) }
  return { core: said.length ? said : all, kind: [] }
}
