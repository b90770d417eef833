/**
 * Words that the Bengali source has damaged: half of a letter, then the rest as a torn number code. They stand
 * here whole, by ayah, in the order of the text.
 */
const WHOLE: Record<string, string[]> = {
  '2:230': ['কর্তৃক'],
  '3:33': ['(আঃ) ও'],
  '3:97': ['সামর্থ্য রয়েছে'],
  '3:125': ['চিহ্নিত'],
  '5:9': ['তাদেরকে'],
  '5:64': ['প্রজ্জ্বলিত'],
  '6:83': ['সম্প্রদায়ের'],
  '6:151': ['দারিদ্র্যের'],
  '9:28': ['দারিদ্র্যের'],
  '9:86': ['সামর্থ্যবান'],
  '10:83': ['কর্তৃত্বের'],
  '11:40': ['পূর্বাহ্নেই'],
  '12:76': ['কিন্তু আল্লাহ'],
  '13:4': ['খর্জুর'],
  '16:5': ['আহার্যে পরিণত'],
  '16:7': ['পরিশ্রম'],
  '16:44': ['নির্দেশাবলী'],
  '17:59': ['কর্তৃক'],
  '17:111': ['মাহাত্ম্য বর্ণনা'],
  '18:95': ['সামর্থ্য দিয়েছেন,'],
  '20:59': ['পূর্বাহ্নে লোকজন'],
  '20:96': ['পদচিহ্নের'],
  '22:3': ['সম্পর্কে'],
  '22:41': ['শক্তি-সামর্থ্য দান'],
  '23:68': ['সম্পর্কে'],
  '23:71': ['মধ্যবর্তী'],
  '23:88': ['কর্তৃত্ব,'],
  '24:55': ['শাসনকর্তৃত্ব'],
  '24:60': ['সৌন্দর্য প্রকাশ'],
  '26:211': ['সামর্থ্যও'],
  '27:19': ['সামর্থ্য দাও'],
  '27:64': ['মর্ত্য থেকে'],
  '28:40': ['সমুদ্রে'],
  '28:46': ['পূর্বে'],
  '28:71': ['কর্ণপাত'],
  '30:18': ['অপরাহ্নে ও', 'মধ্যাহ্নে।'],
  '40:3': ['সামর্থ্যবান।'],
  '46:15': ['শক্তি-সামর্থ্যের'],
  '47:4': ['তাদেরকে'],
  '51:34': ['চিহ্নিত'],
  '52:48': ['পালনকর্তার'],
  '59:23': ['মাহাত্ম্যশীল।'],
  '65:6': ['সামর্থ্য অনুযায়ী'],
  '82:19': ['কর্তৃত্ব'],
}

const DAMAGED = /\S*[^\u0980-\u09FF\u0964\s.,:;!?()"'‘’-]\S*/g

export function mendBengali(text: string, key: string): string {
  const whole = [...(WHOLE[key] ?? [])]
  const mended = text.replace(DAMAGED, word => {
    const right = whole.shift()
    if (!right) throw new Error(`${key}: "${word}" in the Bengali translation`)
    return right
  })
  if (whole.length) throw new Error(`${key}: the Bengali translation has no damage left`)
  return mended
}

/** Sentences that the Bengali source has in a neighbouring ayah, each before or behind the text that it belongs to. */
const STRAYED: [from: string, to: string, sentence: string, before?: 'before'][] = [
  [
    '2:70',
    '2:71',
    'মূসা (আঃ) বললেন, তিনি বলেন যে, এ গাভী ভূকর্ষণ ও জল সেচনের শ্রমে অভ্যস্ত নয়-হবে নিষ্কলঙ্ক, নিখুঁত।',
    'before',
  ],
  ['2:134', '2:133', 'আমরা সবাই তাঁর আজ্ঞাবহ।'],
  [
    '2:141',
    '2:140',
    'তার চাইতে অত্যাচারী কে, যে আল্লাহর পক্ষ থেকে তার কাছে প্রমাণিত সাক্ষ্যকে গোপন করে? আল্লাহ তোমাদের কর্ম সম্পর্কে বেখবর নন।',
  ],
  ['2:180', '2:181', 'নিশ্চয় আল্লাহ তা’আলা সবকিছু শোনেন ও জানেন।'],
  ['6:61', '6:60', 'অনন্তর তাঁরই দিকে তোমাদের প্রত্যাবর্তন। অতঃপর তোমাদেরকে বলে দিবেন, যা কিছু তোমরা করছিলে।'],
  ['7:4', '7:3', 'আর তোমরা অল্পই উপদেশ গ্রহণ কর।'],
  ['7:83', '7:84', 'আমি তাদের উপর প্রস্তর বৃষ্টি বর্ষণ করলাম।', 'before'],
  ['10:76', '10:75', 'বস্তুতঃ তারা ছিল গোনাহগার।'],
]
/** What stands in the next ayah, too. */
const TWICE: [ayah: string, sentence: string] = [
  '2:197',
  'তোমাদের উপর তোমাদের পালনকর্তার অনুগ্রহ অন্বেষণ করায় কোন পাপ নেই।',
]

export function placeBengali(texts: Record<string, string>) {
  const take = (ayah: string, sentence: string) => {
    if (!texts[ayah].includes(sentence))
      throw new Error(`${ayah}: the Bengali translation lacks "${sentence}"`)
    texts[ayah] = texts[ayah].replace(sentence, '').trim()
  }
  take(...TWICE)
  for (const [from, to, sentence, before] of STRAYED) {
    take(from, sentence)
    texts[to] = before ? `${sentence} ${texts[to]}` : `${texts[to]} ${sentence}`
  }
}
