/**
 * What a worshipper says himself, for one who reads no Arabic letters: in English (and French), Indonesian, Turkish
 * and Bengali letters, as that language writes prayers. â, î and û are long. At a comma one pauses, so the last
 * vowel before it falls silent.
 */
import { IBRAHIM, ISTIFTAH, TASHAHHUD, WUDU } from '../../adhkar/texts/shared'
import { ON_SAFA, TALBIYAH } from './guides'

type Letters = { en: string; id: string; tr: string; bn: string }

export const ALOUD: [words: string, letters: Letters][] = [
  [
    WUDU,
    {
      en: 'Ashhadu an lâ ilâha illallâhu wahdahu lâ sharîka lah, wa ashhadu anna Muhammadan abduhu wa rasûluh',
      id: "Asyhadu allâ ilâha illallâhu wahdahu lâ syarîka lah, wa asyhadu anna Muhammadan 'abduhu wa rasûluh",
      tr: 'Eşhedü en lâ ilâhe illallâhu vahdehû lâ şerîke leh, ve eşhedü enne Muhammeden abdühû ve resûlüh',
      bn: 'আশহাদু আল লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, ওয়া আশহাদু আন্না মুহাম্মাদান আবদুহু ওয়া রাসুলুহ',
    },
  ],
  [
    ISTIFTAH,
    {
      en: 'Subhânakallâhumma wa bihamdik, wa tabârakasmuk, wa ta’âlâ jadduk, wa lâ ilâha ghayruk',
      id: "Subhânakallâhumma wa bihamdik, wa tabârakasmuk, wa ta'âlâ jadduk, wa lâ ilâha ghairuk",
      tr: 'Sübhânekellâhümme ve bi-hamdik, ve tebârekesmük, ve teâlâ ceddük, ve lâ ilâhe gayrük',
      bn: 'সুবহানাকাল্লাহুম্মা ওয়া বিহামদিক, ওয়া তাবারাকাসমুক, ওয়া তাআলা জাদ্দুক, ওয়া লা ইলাহা গাইরুক',
    },
  ],
  [
    TASHAHHUD,
    {
      en: 'At-tahiyyâtu lillâh, was-salawâtu wat-tayyibât, as-salâmu alayka ayyuhan-nabiyyu wa rahmatullâhi wa barakâtuh, as-salâmu alaynâ wa alâ ibâdillâhis-sâlihîn, ashhadu an lâ ilâha illallâh, wa ashhadu anna Muhammadan abduhu wa rasûluh',
      id: "Attahiyyâtu lillâh, wash shalawâtu wath thayyibât, assalâmu 'alaika ayyuhan nabiyyu wa rahmatullâhi wa barakâtuh, assalâmu 'alainâ wa 'alâ 'ibâdillâhish shâlihîn, asyhadu allâ ilâha illallâh, wa asyhadu anna Muhammadan 'abduhu wa rasûluh",
      tr: "Ettehiyyâtü lillâh, ve's-salavâtü ve't-tayyibât, esselâmü aleyke eyyühe'n-nebiyyü ve rahmetullâhi ve berekâtüh, esselâmü aleynâ ve alâ ibâdillâhi's-sâlihîn, eşhedü en lâ ilâhe illallâh, ve eşhedü enne Muhammeden abdühû ve resûlüh",
      bn: 'আত্তাহিয়্যাতু লিল্লাহ, ওয়াস সালাওয়াতু ওয়াত তাইয়্যিবাত, আসসালামু আলাইকা আইয়্যুহান নাবিয়্যু ওয়া রাহমাতুল্লাহি ওয়া বারাকাতুহ, আসসালামু আলাইনা ওয়া আলা ইবাদিল্লাহিস সালিহিন, আশহাদু আল লা ইলাহা ইল্লাল্লাহ, ওয়া আশহাদু আন্না মুহাম্মাদান আবদুহু ওয়া রাসুলুহ',
    },
  ],
  [
    IBRAHIM,
    {
      en: 'Allâhumma salli alâ Muhammadin wa alâ âli Muhammad, kamâ sallayta alâ Ibrâhîma wa alâ âli Ibrâhîm, innaka hamîdun majîd, Allâhumma bârik alâ Muhammadin wa alâ âli Muhammad, kamâ bârakta alâ Ibrâhîma wa alâ âli Ibrâhîm, innaka hamîdun majîd',
      id: "Allâhumma shalli 'alâ Muhammadin wa 'alâ âli Muhammad, kamâ shallaita 'alâ Ibrâhîma wa 'alâ âli Ibrâhîm, innaka hamîdun majîd, Allâhumma bârik 'alâ Muhammadin wa 'alâ âli Muhammad, kamâ bârakta 'alâ Ibrâhîma wa 'alâ âli Ibrâhîm, innaka hamîdun majîd",
      tr: 'Allâhümme salli alâ Muhammedin ve alâ âli Muhammed, kemâ salleyte alâ İbrâhîme ve alâ âli İbrâhîm, inneke hamîdün mecîd, Allâhümme bârik alâ Muhammedin ve alâ âli Muhammed, kemâ bârekte alâ İbrâhîme ve alâ âli İbrâhîm, inneke hamîdün mecîd',
      bn: 'আল্লাহুম্মা সাল্লি আলা মুহাম্মাদিন ওয়া আলা আলি মুহাম্মাদ, কামা সাল্লাইতা আলা ইবরাহিমা ওয়া আলা আলি ইবরাহিম, ইন্নাকা হামিদুন মাজিদ, আল্লাহুম্মা বারিক আলা মুহাম্মাদিন ওয়া আলা আলি মুহাম্মাদ, কামা বারাকতা আলা ইবরাহিমা ওয়া আলা আলি ইবরাহিম, ইন্নাকা হামিদুন মাজিদ',
    },
  ],
  [
    TALBIYAH,
    {
      en: 'Labbaykallâhumma labbayk, labbayka lâ sharîka laka labbayk, innal-hamda wan-ni’mata laka wal-mulk, lâ sharîka lak',
      id: "Labbaikallâhumma labbaik, labbaika lâ syarîka laka labbaik, innal hamda wan ni'mata laka wal mulk, lâ syarîka lak",
      tr: "Lebbeykellâhümme lebbeyk, lebbeyke lâ şerîke leke lebbeyk, inne'l-hamde ve'n-ni'mete leke ve'l-mülk, lâ şerîke lek",
      bn: 'লাব্বাইকাল্লাহুম্মা লাব্বাইক, লাব্বাইকা লা শারিকা লাকা লাব্বাইক, ইন্নাল হামদা ওয়ান নিমাতা লাকা ওয়াল মুলক, লা শারিকা লাক',
    },
  ],
  [
    ON_SAFA,
    {
      en: 'Lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr, lâ ilâha illallâhu wahdah, anjaza wa’dah, wa nasara abdah, wa hazamal-ahzâba wahdah',
      id: "Lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr, lâ ilâha illallâhu wahdah, anjaza wa'dah, wa nashara 'abdah, wa hazamal ahzâba wahdah",
      tr: "Lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr, lâ ilâhe illallâhu vahdeh, enceze va'deh, ve nasara abdeh, ve hezeme'l-ahzâbe vahdeh",
      bn: 'লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাইয়িন কাদির, লা ইলাহা ইল্লাল্লাহু ওয়াহদাহ, আনজাজা ওয়াদাহ, ওয়া নাসারা আবদাহ, ওয়া হাজামাল আহজাবা ওয়াহদাহ',
    },
  ],
]
