/** What no copy of a translation that was found has in its right ayah, or has at all. */

type Texts = Record<string, string>
type Table<T> = { [key: string]: T | undefined }

/**
 * Ayat that stand under another's number. The Turkish gives some neighbours as one text, such as 12:80–82, but the
 * package counts a few of them wrongly, and the texts behind them come too early.
 */
const MISPLACED: Table<Record<string, string>> = {
  tr: {
    '12:81': '12:80',
    '12:82': '12:80',
    '12:83': '12:81',
    '18:68': '18:67',
    '18:69': '18:68',
    '20:116': '20:115',
    '56:25': '56:24',
    '56:26': '56:25',
    '56:27': '56:26',
  },
}

/** The first words of ayat that begin too early or too late: what stands before them belongs to the ayah before. */
const BEGINNINGS: Table<Record<string, string>> = {
  tr: { '7:100': 'Sahiplerinden sonra' },
  ur: {
    '2:46': 'جو سمجھتے ہیں',
    '7:84': 'اور اس قوم پر',
    '23:16': 'پھر قیامت کے روز',
    '23:15': 'پھر اس کے بعد',
    '30:49': 'حالانکہ اس کے نزول',
    '53:7': 'جبکہ وہ بالائی افق',
    '62:4': 'یہ اس کا فضل',
    '73:4': 'یا اس سے کچھ زیادہ',
  },
  bn: {
    '2:71': 'মূসা (আঃ) বললেন',
    '2:134': 'তারা ছিল এক সম্প্রদায়',
    '2:141': 'সে সম্প্রদায়',
    '3:4': 'এ কিতাবের পূর্বে',
    '6:61': 'তিনিই স্বীয় বান্দাদের',
    '6:113': 'যাতে কারুকার্যখচিত',
    '6:153': 'নিশ্চিত এটি',
    '7:4': 'অনেক জনপদকে',
    '7:84': 'আমি তাদের উপর প্রস্তর',
    '10:76': 'তারপর আমার পক্ষ থেকে',
    '89:3': 'শপথ তার',
  },
}

/** Words as a source has them, and as the ayah has them. "…" stands where words are lost. */
const WORDS: Table<[ayah: string, source: string, right: string][]> = {
  tr: [
    ['2:41', 've bile bile hakkı gizlemeyin', '…'],
    ['2:175', 'azabı alanlardır', 'azabı alanlardır …'],
    ['7:100', 'uğratırdık', 'uğratırdık.'],
    ['9:114', 'sözden ötürü idi', 'sözden ötürü idi …'],
    ['10:55', 'İyi bilin ki', '… İyi bilin ki'],
    ['10:93', 'ayrılığa düşmediler', 'ayrılığa düşmediler …'],
    ['20:115', `"Adem'e secde edin" demiştik; İblis'ten başka hepsi secde etmiş, o çekinmişti`, '…'],
    ['20:116', 'And olsun ki daha önce', '…'],
    ['35:7', 'çetin azap vardır', 'çetin azap vardır …'],
    ['42:29', 'delillerindendir', 'delillerindendir …'],
  ],
  bn: [
    ['2:134', 'তাদেরই জন্যে।', 'তাদেরই জন্যে। …'],
    ['2:180', ' নিশ্চয় আল্লাহ তা’আলা সবকিছু শোনেন ও জানেন।', ''],
    ['2:181', 'পতিত হবে।', 'পতিত হবে। নিশ্চয় আল্লাহ তা’আলা সবকিছু শোনেন ও জানেন।'],
    ['2:197', ' তোমাদের উপর তোমাদের পালনকর্তার অনুগ্রহ অন্বেষণ করায় কোন পাপ নেই।', ''],
    ['2:261', 'দানা থাকে।', 'দানা থাকে। …'],
    ['3:66', 'কেন বিবাদ করছ?', 'কেন বিবাদ করছ? …'],
    ['3:155', 'পাপের দরুন।', 'পাপের দরুন। …'],
    ['6:61', 'হস্তগত করে নেয়।', 'হস্তগত করে নেয়। …'],
    ['6:86', 'ইসরাঈল', 'ইসমাঈল'],
    ['7:65', 'উপাস্য নেই।', 'উপাস্য নেই। …'],
    ['7:145', 'নির্দেশ দাও।', 'নির্দেশ দাও। …'],
    ['9:109', 'যে ব্যাক্তি', '… যে ব্যাক্তি'],
    ['12:5', 'মানুষের প্রকাশ্য।', 'মানুষের প্রকাশ্য …।'],
    ['79:31', 'ঘাম', 'ঘাস'],
    ['46:31', 'মার্জনা করবেন।', 'মার্জনা করবেন। …'],
  ],
}

/** The text before and behind words that stand in it once. */
function around(words: string, text: string, ayah: string) {
  const parts = text.split(words)
  if (parts.length !== 2)
    throw new Error(`${ayah}: "${words}" stands ${parts.length - 1} times in the translation`)
  return parts
}

/** Gives each ayah its own words. */
export function place(source: Texts, key: string): Texts {
  const texts = { ...source }
  for (const [ayah, from] of Object.entries(MISPLACED[key] ?? {})) texts[ayah] = source[from]
  for (const [ayah, first] of Object.entries(BEGINNINGS[key] ?? {})) {
    const [surah, number] = ayah.split(':').map(Number)
    const before = `${surah}:${number - 1}`
    const [end, rest] = around(first, `${texts[before]} ${texts[ayah]}`, ayah)
    texts[before] = end.trimEnd()
    texts[ayah] = first + rest
  }
  for (const [ayah, words, right] of WORDS[key] ?? [])
    texts[ayah] = around(words, texts[ayah], ayah).join(right)
  return texts
}
