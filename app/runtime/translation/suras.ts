/** Names of surahs and juz. */
import { RTL } from './lang'

/** The surahs' names in Latin letters. */
export const SURA_EN = `
Al-Fatihah, Al-Baqarah, Aal-Imran, An-Nisa, Al-Maidah, Al-Anam, Al-Araf, Al-Anfal, At-Tawbah, Yunus,
Hud, Yusuf, Ar-Rad, Ibrahim, Al-Hijr, An-Nahl, Al-Isra, Al-Kahf, Maryam, Taha, Al-Anbiya, Al-Hajj,
Al-Muminun, An-Nur, Al-Furqan, Ash-Shuara, An-Naml, Al-Qasas, Al-Ankabut, Ar-Rum, Luqman, As-Sajdah,
Al-Ahzab, Saba, Fatir, Ya-Sin, As-Saffat, Sad, Az-Zumar, Ghafir, Fussilat, Ash-Shura, Az-Zukhruf,
Ad-Dukhan, Al-Jathiyah, Al-Ahqaf, Muhammad, Al-Fath, Al-Hujurat, Qaf, Adh-Dhariyat, At-Tur, An-Najm,
Al-Qamar, Ar-Rahman, Al-Waqiah, Al-Hadid, Al-Mujadilah, Al-Hashr, Al-Mumtahanah, As-Saff, Al-Jumuah,
Al-Munafiqun, At-Taghabun, At-Talaq, At-Tahrim, Al-Mulk, Al-Qalam, Al-Haqqah, Al-Maarij, Nuh,
Al-Jinn, Al-Muzzammil, Al-Muddaththir, Al-Qiyamah, Al-Insan, Al-Mursalat, An-Naba, An-Naziat, Abasa,
At-Takwir, Al-Infitar, Al-Mutaffifin, Al-Inshiqaq, Al-Buruj, At-Tariq, Al-Ala, Al-Ghashiyah,
Al-Fajr, Al-Balad, Ash-Shams, Al-Layl, Ad-Duha, Ash-Sharh, At-Tin, Al-Alaq, Al-Qadr, Al-Bayyinah,
Az-Zalzalah, Al-Adiyat, Al-Qariah, At-Takathur, Al-Asr, Al-Humazah, Al-Fil, Quraysh, Al-Maun,
Al-Kawthar, Al-Kafirun, An-Nasr, Al-Masad, Al-Ikhlas, Al-Falaq, An-Nas`
  .trim()
  .split(/,\s*/)

/** As they follow the word for juz; data-ar, since lines carry them whole. */
export const JUZ_N = [
  'الأول',
  'الثاني',
  'الثالث',
  'الرابع',
  'الخامس',
  'السادس',
  'السابع',
  'الثامن',
  'التاسع',
  'العاشر',
  'الحادي عشر',
  'الثاني عشر',
  'الثالث عشر',
  'الرابع عشر',
  'الخامس عشر',
  'السادس عشر',
  'السابع عشر',
  'الثامن عشر',
  'التاسع عشر',
  'العشرون',
  'الحادي والعشرون',
  'الثاني والعشرون',
  'الثالث والعشرون',
  'الرابع والعشرون',
  'الخامس والعشرون',
  'السادس والعشرون',
  'السابع والعشرون',
  'الثامن والعشرون',
  'التاسع والعشرون',
  'الثلاثون',
]

/** The name of a juz where the sentence governs it: "أتممت الجزء الثلاثين"; data-ar. */
export const juzObject = (juz: number) => JUZ_N[juz - 1].replace(/ون$/, 'ين')

const bare = (name: string) => name.replace(/^سورة\s+/, '')
const english = new Map<string, string>()

/** The 114 Arabic names in order, as the Quran model holds them. */
export function nameSuras(names: string[]) {
  names.forEach((name, i) => {
    english.set(bare(name), SURA_EN[i])
  })
}

/** "سورة الكهف" gives "Al-Kahf"; the Arabic name until the names are known, and in Urdu. */
export function enSura(name: string) {
  const short = bare(name)
  return RTL ? short : (english.get(short) ?? short)
}

/** The English text without the surah names that Urdu keeps in Arabic: they are no sign of a text left undone. */
export const withoutSuras = (text: string) =>
  RTL
    ? text.replace(/Surah ([\u0600-\u06FF ]+)/g, (all, name) => (english.has(name.trim()) ? '' : all))
    : text
