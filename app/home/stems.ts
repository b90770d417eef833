/** data-ar: what the app's search makes of words: their stems, and which of them tell what is meant. */
import { words } from '../runtime/fold'
import type { ViewKey } from '../runtime/keys'

/** Bengali joins "of", "in" and "to" to the word: "of the Hajj" is হজের. */
const CASES = /(?<=..)(?:\u09C7\u09B0|(?<=[\u09BE-\u09C7])র|দের|(?<=...)(?:\u09C7|তে|কে))$/

/** Of a folded word. The order of the steps counts. Al-Bukhari keeps his first letter, or every text of his would answer to "istikhara". */
export const stem = (word: string) =>
  word
    .replace(/^(?:وال|بال|فال|كال|لل|ال)(?=.{3})/, '')
    .replace(/^(?!بخاري)[وفب](?=.{4})/, '')
    .replace(/(?:ات|ون|ين|ان|ه|ي)$/, '')
    .replace(/^ا(?=.{3})/, '')
    .replace(CASES, '')

const known = new Map<string, string[]>()

/** Under these a word meets another: itself, without its article or a joined letter, and its stem. */
export function forms(word: string) {
  let all = known.get(word)
  if (!all) {
    const bare = word.replace(/^(?:[وفبك]?ال|لل)(?=..)/, '')
    const alone = bare.replace(/^[وفبل](?=...)/, '')
    const ways = /[\u0621-\u064A]/.test(word)
      ? [word, bare, alone, stem(word), stem(alone)]
      : [word, word.replace(/(?<=...)s$/, ''), stem(word)]
    const least = /\p{Script=Bengali}/u.test(word) ? 2 : 3
    known.set(word, (all = [...new Set(ways)].filter(way => way.length >= least || way === word)))
  }
  return all
}

/** Words that ask or join, and name nothing. */
const LITTLE = new Set(
  words(`باقي بقي عليا عليه عليها القادمة التالية في من على الى عن مع ما هو هي هل كيف متى اين وين اي كم لماذا ماذا يا انا لي عند عندي اريد ابي ابغى بكره بكرا غدا عايز عاوز بدي ايش شو وش ازاي اذا الجاي كل هذا هذه هذي جدا اوي كثير يبدا اول حق احس اشعر حاسس
    the and for you your with am im so very this that have has had can be being from its are how of to in on at an my me by or is it as do does what when where why can need want feel find show next own list last two dont cant didnt isnt ive myself there here should would could will was were some something someone start starts begin begins much many long left now short best please tomorrow
    de du des le la les suis ai ce cette ne pas un une et ou en au aux pour dans sur mon ma mes je que qui est comment quand où quel quelle ai suis étais était été sont plus moins veux peux besoin faire fais fait avoir être combien il elle on nous vous si avec maintenant prochain prochaine début commence
    dan di ke dari untuk yang dengan ini itu saya aku apa cara bagaimana kapan dimana mana sedang lagi gak ga nggak tidak bisa mau ingin ada buat sudah udah berapa jam sini tolong akan mulai berikutnya selanjutnya sekarang
    ve ile için bir bu ne nasıl zaman nerede benim ben bana nedir mi hangi en çok kadar kaç var yok şimdi sonraki başlıyor başlar istiyorum lazım gerek nerde olur oluyor yapılır yapmak etmek
    کا کی کے کو میں سے پر اور ہے ہیں کیا کیسے کب کہاں کون میرا میری میرے لیے بہت ہوں ہو رہا رہی رہے کن کس چیز چیزوں کرنا کریں کرنے کر ہوتا ہوتی نہیں نہ تو بھی اگلی اب شروع چاہیے چاہتا
    ka ki ko kya kaise kab kahan hai er kivabe kibhabe kokhon kobe
    ও এবং এর জন্য কি কী কিভাবে কীভাবে কখন কোথায় আমার আমি আমাকে কোন করা করে খুব হচ্ছে হয় লাগে লাগছে পড়ে পড়ব পড়বো পড়তে হয়েছে আছি আছে নাই নেই না হবে চাই শুরু করব করবো আজকের এখন উঠার যাওয়ার`),
)

/** Words that say what kind of thing is meant, not which one, and the pages that have such things. */
const KINDS: [ViewKey[], string][] = [
  [
    ['adhkarCat', 'duas', 'forothers'],
    `دعاء ادعيه ذكر اذكار
    dua duas supplication adhkar dhikr zikr azkar remembrance remembrances wazifa wirid evocation évocations doua invocation invocations doa zikir dzikir
    duası duaları dualar zikri zikirleri zikirler دعا دعائیں اذکار দোয়া দোআ দুআ জিকির যিকির`,
  ],
  [
    ['mushaf'],
    `ايه سوره surah ayah ayahs verse verses sourate verset surat ayat suresi ayeti سورہ سورت آیت সূরা আয়াত`,
  ],
  [
    ['prophets', 'seerah'],
    `قصه نبي النبي سيدنا السلام story prophet prophets histoire prophète prophètes
    kisah nabi kıssası hz hazreti قصہ حضرت কাহিনি নবী হযরত`,
  ],
  [['velmor', 'hadith'], 'حديث hadith'],
  [
    [],
    `صلاه صلوات prayer prayers pray prière prières prier salat sholat shalat
    namaz namazı namazdan نماز নামাজ সালাত namaj namajer`,
  ],
]
const KIND = new Map(
  KINDS.flatMap(([pages, all]) =>
    words(all)
      .flatMap(forms)
      .map(word => [word, pages]),
  ),
)

const kindOf = (word: string) => KIND.get(word) ?? KIND.get(stem(word))

/** The words that say which one is meant, and those that say only its kind. Where none tells, all of them do. */
export function telling(text: string): { core: string[]; kind: string[]; pages: ViewKey[] } {
  const all = words(text)
  const said = all.filter(word => word.length > 1 && !LITTLE.has(word))
  const core = said.filter(word => !kindOf(word))
  const pages = said.flatMap(word => kindOf(word) ?? [])
  if (core.length) return { core, kind: said.filter(kindOf), pages }
  return { core: said.length ? said : all, kind: [], pages }
}
