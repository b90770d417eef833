/**
 * What a worshipper says himself, in letters for one who reads no Arabic: English, French, Indonesian, Turkish and
 * Bengali, each as that language writes prayers. â, î and û are long. At a comma one pauses, so the last vowel before
 * it falls silent, save in Bengali that of "I" and "you": «আন্ত» would be read "anto". By the whole text without its
 * marks, or by surah and ayah. In Urdu one who can read the page can read the words.
 */
import type { Lang } from '../runtime/translation/lang'

type Letters = Record<Exclude<Lang, 'ar' | 'ur'>, string>

/** French writes the English letters as it says them. */
const french = (letters: string) =>
  letters
    .replace(/([aiuâîû])s(?=[aiuâîû])/g, '$1ss')
    .replace(/sh/g, 'ch')
    .replace(/u/g, 'ou')
    .replace(/û/g, 'oû')

const WRITTEN: Record<string, Omit<Letters, 'fr'>> = {
  // Wudu, the testimony and the prayer
  'أشهد أن لا إله إلا الله وحده لا شريك له وأشهد أن محمدا عبده ورسوله': {
    en: 'Ashhadu an lâ ilâha illallâhu wahdahu lâ sharîka lah, wa ashhadu anna Muhammadan abduhu wa rasûluh',
    id: "Asyhadu allâ ilâha illallâhu wahdahu lâ syarîka lah, wa asyhadu anna Muhammadan 'abduhu wa rasûluh",
    tr: 'Eşhedü en lâ ilâhe illallâhu vahdehû lâ şerîke leh, ve eşhedü enne Muhammeden abdühû ve resûlüh',
    bn: 'আশহাদু আল লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, ওয়া আশহাদু আন্না মুহাম্মাদান আবদুহু ওয়া রাসুলুহ',
  },
  'أشهد أن لا إله إلا الله وأشهد أن محمدا عبده ورسوله': {
    en: 'Ashhadu an lâ ilâha illallâh, wa ashhadu anna Muhammadan abduhu wa rasûluh',
    id: "Asyhadu allâ ilâha illallâh, wa asyhadu anna Muhammadan 'abduhu wa rasûluh",
    tr: 'Eşhedü en lâ ilâhe illallâh, ve eşhedü enne Muhammeden abdühû ve resûlüh',
    bn: 'আশহাদু আল লা ইলাহা ইল্লাল্লাহ, ওয়া আশহাদু আন্না মুহাম্মাদান আবদুহু ওয়া রাসুলুহ',
  },
  'الله أكبر': {
    en: 'Allâhu akbar',
    id: 'Allâhu akbar',
    tr: 'Allâhu ekber',
    bn: 'আল্লাহু আকবার',
  },
  'سبحانك اللهم وبحمدك وتبارك اسمك وتعالى جدك ولا إله غيرك': {
    en: 'Subhânakallâhumma wa bihamdik, wa tabârakasmuk, wa ta’âlâ jadduk, wa lâ ilâha ghayruk',
    id: "Subhânakallâhumma wa bihamdik, wa tabârakasmuk, wa ta'âlâ jadduk, wa lâ ilâha ghairuk",
    tr: 'Sübhânekellâhümme ve bi-hamdik, ve tebârekesmük, ve teâlâ ceddük, ve lâ ilâhe gayrük',
    bn: "সুবহানাকাল্লাহুম্মা ওয়া বিহামদিক, ওয়া তাবারাকাসমুক, ওয়া তা'আলা জাদ্দুক, ওয়া লা ইলাহা গাইরুক",
  },
  'سبحان ربي العظيم': {
    en: 'Subhâna rabbiyal-azîm',
    id: "Subhâna rabbiyal 'azhîm",
    tr: "Sübhâne rabbiye'l-azîm",
    bn: 'সুবহানা রাব্বিয়াল আজিম',
  },
  'سمع الله لمن حمده ربنا ولك الحمد': {
    en: 'Sami’allâhu liman hamidah, rabbanâ wa lakal-hamd',
    id: "Sami'allâhu liman hamidah, rabbanâ wa lakal hamd",
    tr: "Semiallâhu limen hamideh, rabbenâ ve leke'l-hamd",
    bn: "সামি'আল্লাহু লিমান হামিদাহ, রাব্বানা ওয়া লাকাল হামদ",
  },
  'سبحان ربي الأعلى': {
    en: 'Subhâna rabbiyal-a’lâ',
    id: "Subhâna rabbiyal a'lâ",
    tr: "Sübhâne rabbiye'l-a'lâ",
    bn: "সুবহানা রাব্বিয়াল আ'লা",
  },
  'رب اغفر لي رب اغفر لي': {
    en: 'Rabbighfir lî, rabbighfir lî',
    id: 'Rabbighfir lî, rabbighfir lî',
    tr: 'Rabbiğfir lî, rabbiğfir lî',
    bn: 'রাব্বিগফির লি, রাব্বিগফির লি',
  },
  'التحيات لله والصلوات والطيبات السلام عليك أيها النبي ورحمة الله وبركاته السلام علينا وعلى عباد الله الصالحين أشهد أن لا إله إلا الله وأشهد أن محمدا عبده ورسوله':
    {
      en: 'At-tahiyyâtu lillâh, was-salawâtu wat-tayyibât, as-salâmu alayka ayyuhan-nabiyyu wa rahmatullâhi wa barakâtuh, as-salâmu alaynâ wa alâ ibâdillâhis-sâlihîn, ashhadu an lâ ilâha illallâh, wa ashhadu anna Muhammadan abduhu wa rasûluh',
      id: "Attahiyyâtu lillâh, wash shalawâtu wath thayyibât, assalâmu 'alaika ayyuhan nabiyyu wa rahmatullâhi wa barakâtuh, assalâmu 'alainâ wa 'alâ 'ibâdillâhish shâlihîn, asyhadu allâ ilâha illallâh, wa asyhadu anna Muhammadan 'abduhu wa rasûluh",
      tr: "Ettehiyyâtü lillâh, ve's-salavâtü ve't-tayyibât, esselâmü aleyke eyyühe'n-nebiyyü ve rahmetullâhi ve berekâtüh, esselâmü aleynâ ve alâ ibâdillâhi's-sâlihîn, eşhedü en lâ ilâhe illallâh, ve eşhedü enne Muhammeden abdühû ve resûlüh",
      bn: 'আত্তাহিয়্যাতু লিল্লাহ, ওয়াস সালাওয়াতু ওয়াত তাইয়্যিবাত, আসসালামু আলাইকা আইয়্যুহান নাবিয়্যু ওয়া রাহমাতুল্লাহি ওয়া বারাকাতুহ, আসসালামু আলাইনা ওয়া আলা ইবাদিল্লাহিস সালিহিন, আশহাদু আল লা ইলাহা ইল্লাল্লাহ, ওয়া আশহাদু আন্না মুহাম্মাদান আবদুহু ওয়া রাসুলুহ',
    },
  'اللهم صل على محمد وعلى آل محمد كما صليت على إبراهيم وعلى آل إبراهيم إنك حميد مجيد اللهم بارك على محمد وعلى آل محمد كما باركت على إبراهيم وعلى آل إبراهيم إنك حميد مجيد':
    {
      en: 'Allâhumma salli alâ Muhammadin wa alâ âli Muhammad, kamâ sallayta alâ Ibrâhîma wa alâ âli Ibrâhîm, innaka hamîdun majîd, Allâhumma bârik alâ Muhammadin wa alâ âli Muhammad, kamâ bârakta alâ Ibrâhîma wa alâ âli Ibrâhîm, innaka hamîdun majîd',
      id: "Allâhumma shalli 'alâ Muhammadin wa 'alâ âli Muhammad, kamâ shallaita 'alâ Ibrâhîma wa 'alâ âli Ibrâhîm, innaka hamîdun majîd, Allâhumma bârik 'alâ Muhammadin wa 'alâ âli Muhammad, kamâ bârakta 'alâ Ibrâhîma wa 'alâ âli Ibrâhîm, innaka hamîdun majîd",
      tr: 'Allâhümme salli alâ Muhammedin ve alâ âli Muhammed, kemâ salleyte alâ İbrâhîme ve alâ âli İbrâhîm, inneke hamîdün mecîd, Allâhümme bârik alâ Muhammedin ve alâ âli Muhammed, kemâ bârekte alâ İbrâhîme ve alâ âli İbrâhîm, inneke hamîdün mecîd',
      bn: 'আল্লাহুম্মা সাল্লি আলা মুহাম্মাদিন ওয়া আলা আলি মুহাম্মাদ, কামা সাল্লাইতা আলা ইবরাহিমা ওয়া আলা আলি ইবরাহিম, ইন্নাকা হামিদুন মাজিদ, আল্লাহুম্মা বারিক আলা মুহাম্মাদিন ওয়া আলা আলি মুহাম্মাদ, কামা বারাকতা আলা ইবরাহিমা ওয়া আলা আলি ইবরাহিম, ইন্নাকা হামিদুন মাজিদ',
    },
  'اللهم إني أعوذ بك من عذاب جهنم ومن عذاب القبر ومن فتنة المحيا والممات ومن شر فتنة المسيح الدجال': {
    en: 'Allâhumma innî a’ûdhu bika min adhâbi jahannam, wa min adhâbil-qabr, wa min fitnatil-mahyâ wal-mamât, wa min sharri fitnatil-masîhid-dajjâl',
    id: "Allâhumma innî a'ûdzu bika min 'adzâbi jahannam, wa min 'adzâbil qabr, wa min fitnatil mahyâ wal mamât, wa min syarri fitnatil masîhid dajjâl",
    tr: "Allâhümme innî eûzü bike min azâbi cehennem, ve min azâbi'l-kabr, ve min fitneti'l-mahyâ ve'l-memât, ve min şerri fitneti'l-mesîhi'd-deccâl",
    bn: "আল্লাহুম্মা ইন্নি আ'উজু বিকা মিন আজাবি জাহান্নাম, ওয়া মিন আজাবিল কাবর, ওয়া মিন ফিতনাতিল মাহইয়া ওয়াল মামাত, ওয়া মিন শাররি ফিতনাতিল মাসিহিদ দাজ্জাল",
  },
  'السلام عليكم ورحمة الله': {
    en: 'As-salâmu alaykum wa rahmatullâh',
    id: "Assalâmu 'alaikum wa rahmatullâh",
    tr: 'Esselâmü aleyküm ve rahmetullâh',
    bn: 'আসসালামু আলাইকুম ওয়া রাহমাতুল্লাহ',
  },
  'اللهم اهدني فيمن هديت وعافني فيمن عافيت وتولني فيمن توليت وبارك لي فيما أعطيت وقني شر ما قضيت إنك تقضي ولا يقضى عليك وإنه لا يذل من واليت ولا يعز من عاديت تباركت ربنا وتعاليت':
    {
      en: 'Allâhummahdinî fîman hadayt, wa âfinî fîman âfayt, wa tawallanî fîman tawallayt, wa bârik lî fîmâ a’tayt, wa qinî sharra mâ qadayt, innaka taqdî wa lâ yuqdâ alayk, wa innahu lâ yadhillu man wâlayt, wa lâ ya’izzu man âdayt, tabârakta rabbanâ wa ta’âlayt',
      id: "Allâhummahdinî fîman hadait, wa 'âfinî fîman 'âfait, wa tawallanî fîman tawallait, wa bârik lî fîmâ a'thait, wa qinî syarra mâ qadhait, innaka taqdhî wa lâ yuqdhâ 'alaik, wa innahu lâ yadzillu man wâlait, wa lâ ya'izzu man 'âdait, tabârakta rabbanâ wa ta'âlait",
      tr: "Allâhümmehdinî fîmen hedeyt, ve âfinî fîmen âfeyt, ve tevellenî fîmen tevelleyt, ve bârik lî fîmâ a'tayt, ve kınî şerre mâ kadayt, inneke takdî ve lâ yukdâ aleyk, ve innehû lâ yezillü men vâleyt, ve lâ yeizzü men âdeyt, tebârekte rabbenâ ve teâleyt",
      bn: "আল্লাহুম্মাহদিনি ফিমান হাদাইতা, ওয়া আফিনি ফিমান আফাইতা, ওয়া তাওয়াল্লানি ফিমান তাওয়াল্লাইতা, ওয়া বারিক লি ফিমা আ'তাইতা, ওয়া কিনি শাররা মা কাদাইতা, ইন্নাকা তাকদি ওয়া লা ইউকদা আলাইক, ওয়া ইন্নাহু লা ইয়াজিল্লু মান ওয়ালাইতা, ওয়া লা ইয়া'ইজ্জু মান আদাইতা, তাবারাকতা রাব্বানা ওয়া তা'আলাইতা",
    },
  'سبحان الملك القدوس': {
    en: 'Subhânal-malikil-quddûs',
    id: 'Subhânal malikil quddûs',
    tr: "Sübhâne'l-meliki'l-kuddûs",
    bn: 'সুবহানাল মালিকিল কুদ্দুস',
  },
  'سبحان الله والحمد لله ولا إله إلا الله والله أكبر ولا حول ولا قوة إلا بالله': {
    en: 'Subhânallâh, wal-hamdu lillâh, wa lâ ilâha illallâh, wallâhu akbar, wa lâ hawla wa lâ quwwata illâ billâh',
    id: 'Subhânallâh, wal hamdu lillâh, wa lâ ilâha illallâh, wallâhu akbar, wa lâ haula wa lâ quwwata illâ billâh',
    tr: "Sübhânallâh, ve'l-hamdü lillâh, ve lâ ilâhe illallâh, vallâhu ekber, ve lâ havle ve lâ kuvvete illâ billâh",
    bn: 'সুবহানাল্লাহ, ওয়াল হামদু লিল্লাহ, ওয়া লা ইলাহা ইল্লাল্লাহ, ওয়াল্লাহু আকবার, ওয়া লা হাওলা ওয়া লা কুওয়াতা ইল্লা বিল্লাহ',
  },

  // After the prayer, and on the beads
  'أستغفر الله': {
    en: 'Astaghfirullâh',
    id: 'Astaghfirullâh',
    tr: 'Estağfirullâh',
    bn: 'আসতাগফিরুল্লাহ',
  },
  'اللهم أنت السلام ومنك السلام تباركت ذا الجلال والإكرام': {
    en: 'Allâhumma antas-salâm, wa minkas-salâm, tabârakta dhal-jalâli wal-ikrâm',
    id: 'Allâhumma antas salâm, wa minkas salâm, tabârakta dzal jalâli wal ikrâm',
    tr: "Allâhümme ente's-selâm, ve minke's-selâm, tebârekte ze'l-celâli ve'l-ikrâm",
    bn: 'আল্লাহুম্মা আনতাস সালাম, ওয়া মিনকাস সালাম, তাবারাকতা জাল জালালি ওয়াল ইকরাম',
  },
  'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير اللهم لا مانع لما أعطيت ولا معطي لما منعت ولا ينفع ذا الجد منك الجد':
    {
      en: 'Lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr, Allâhumma lâ mâni’a limâ a’tayt, wa lâ mu’tiya limâ mana’t, wa lâ yanfa’u dhal-jaddi minkal-jadd',
      id: "Lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr, Allâhumma lâ mâni'a limâ a'thait, wa lâ mu'thiya limâ mana't, wa lâ yanfa'u dzal jaddi minkal jadd",
      tr: "Lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr, Allâhümme lâ mânia limâ a'tayt, ve lâ mu'tıye limâ mena't, ve lâ yenfeu ze'l-ceddi minke'l-cedd",
      bn: "লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির, আল্লাহুম্মা লা মানি'আ লিমা আ'তাইতা, ওয়া লা মু'তিয়া লিমা মানা'তা, ওয়া লা ইয়ানফা'উ জাল জাদ্দি মিনকাল জাদ্দ",
    },
  'سبحان الله': {
    en: 'Subhânallâh',
    id: 'Subhânallâh',
    tr: 'Sübhânallâh',
    bn: 'সুবহানাল্লাহ',
  },
  'الحمد لله': {
    en: 'Al-hamdu lillâh',
    id: 'Alhamdu lillâh',
    tr: 'Elhamdü lillâh',
    bn: 'আলহামদু লিল্লাহ',
  },
  'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير': {
    en: 'Lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr',
    id: "Lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr",
    tr: "Lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr",
    bn: "লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির",
  },
  'اللهم أعني على ذكرك وشكرك وحسن عبادتك': {
    en: 'Allâhumma a’innî alâ dhikrik, wa shukrik, wa husni ibâdatik',
    id: "Allâhumma a'innî 'alâ dzikrik, wa syukrik, wa husni 'ibâdatik",
    tr: 'Allâhümme einnî alâ zikrik, ve şükrik, ve hüsni ibâdetik',
    bn: "আল্লাহুম্মা আ'ইন্নি আলা জিকরিক, ওয়া শুকরিক, ওয়া হুসনি ইবাদাতিক",
  },
  'لا إله إلا الله': {
    en: 'Lâ ilâha illallâh',
    id: 'Lâ ilâha illallâh',
    tr: 'Lâ ilâhe illallâh',
    bn: 'লা ইলাহা ইল্লাল্লাহ',
  },
  'سبحان الله وبحمده': {
    en: 'Subhânallâhi wa bihamdih',
    id: 'Subhânallâhi wa bihamdih',
    tr: 'Sübhânallâhi ve bi-hamdih',
    bn: 'সুবহানাল্লাহি ওয়া বিহামদিহ',
  },
  'سبحان الله العظيم وبحمده': {
    en: 'Subhânallâhil-azîmi wa bihamdih',
    id: "Subhânallâhil 'azhîmi wa bihamdih",
    tr: "Sübhânallâhi'l-azîmi ve bi-hamdih",
    bn: 'সুবহানাল্লাহিল আজিমি ওয়া বিহামদিহ',
  },
  'لا حول ولا قوة إلا بالله': {
    en: 'Lâ hawla wa lâ quwwata illâ billâh',
    id: 'Lâ haula wa lâ quwwata illâ billâh',
    tr: 'Lâ havle ve lâ kuvvete illâ billâh',
    bn: 'লা হাওলা ওয়া লা কুওয়াতা ইল্লা বিল্লাহ',
  },
  'اللهم صل على محمد': {
    en: 'Allâhumma salli alâ Muhammad',
    id: "Allâhumma shalli 'alâ Muhammad",
    tr: 'Allâhümme salli alâ Muhammed',
    bn: 'আল্লাহুম্মা সাল্লি আলা মুহাম্মাদ',
  },
  'اللهم صل وسلم على نبينا محمد': {
    en: 'Allâhumma salli wa sallim alâ nabiyyinâ Muhammad',
    id: "Allâhumma shalli wa sallim 'alâ nabiyyinâ Muhammad",
    tr: 'Allâhümme salli ve sellim alâ nebiyyinâ Muhammed',
    bn: 'আল্লাহুম্মা সাল্লি ওয়া সাল্লিম আলা নাবিয়্যিনা মুহাম্মাদ',
  },
  'سبحان الله والحمد لله ولا إله إلا الله والله أكبر': {
    en: 'Subhânallâh, wal-hamdu lillâh, wa lâ ilâha illallâh, wallâhu akbar',
    id: 'Subhânallâh, wal hamdu lillâh, wa lâ ilâha illallâh, wallâhu akbar',
    tr: "Sübhânallâh, ve'l-hamdü lillâh, ve lâ ilâhe illallâh, vallâhu ekber",
    bn: 'সুবহানাল্লাহ, ওয়াল হামদু লিল্লাহ, ওয়া লা ইলাহা ইল্লাল্লাহ, ওয়াল্লাহু আকবার',
  },

  // What a beginner takes up first in the morning, in the evening and at night
  'رضيت بالله ربا وبالإسلام دينا وبمحمد نبيا': {
    en: 'Radîtu billâhi rabbâ, wa bil-islâmi dînâ, wa bi-Muhammadin nabiyyâ',
    id: 'Radhîtu billâhi rabbâ, wa bil islâmi dînâ, wa bi Muhammadin nabiyyâ',
    tr: "Radîtü billâhi rabbâ, ve bi'l-islâmi dînâ, ve bi-Muhammedin nebiyyâ",
    bn: 'রাদিতু বিল্লাহি রাব্বা, ওয়া বিল ইসলামি দিনা, ওয়া বিমুহাম্মাদিন নাবিয়্যা',
  },
  'بسم الله الذي لا يضر مع اسمه شيء في الأرض ولا في السماء وهو السميع العليم': {
    en: 'Bismillâhil-ladhî lâ yadurru ma’asmihi shay’un fil-ardi wa lâ fis-samâ’, wa huwas-samî’ul-alîm',
    id: "Bismillâhil ladzî lâ yadhurru ma'asmihi syai'un fil ardhi wa lâ fis samâ', wa huwas samî'ul 'alîm",
    tr: "Bismillâhi'l-lezî lâ yedurru measmihî şey'ün fi'l-ardi ve lâ fi's-semâ', ve hüve's-semîu'l-alîm",
    bn: "বিসমিল্লাহিল লাজি লা ইয়াদুররু মা'আসমিহি শাই'উন ফিল আরদি ওয়া লা ফিস সামা', ওয়া হুওয়াস সামি'উল আলিম",
  },
  'اللهم ما أصبح بي من نعمة فمنك وحدك لا شريك لك فلك الحمد ولك الشكر': {
    en: 'Allâhumma mâ asbaha bî min ni’matin faminka wahdaka lâ sharîka lak, falakal-hamdu wa lakash-shukr',
    id: "Allâhumma mâ ashbaha bî min ni'matin faminka wahdaka lâ syarîka lak, falakal hamdu wa lakasy syukr",
    tr: "Allâhümme mâ esbaha bî min ni'metin fe-minke vahdeke lâ şerîke lek, fe-leke'l-hamdü ve leke'ş-şükr",
    bn: "আল্লাহুম্মা মা আসবাহা বি মিন নি'মাতিন ফামিনকা ওয়াহদাকা লা শারিকা লাক, ফালাকাল হামদু ওয়া লাকাশ শুকর",
  },
  'اللهم ما أمسى بي من نعمة فمنك وحدك لا شريك لك فلك الحمد ولك الشكر': {
    en: 'Allâhumma mâ amsâ bî min ni’matin faminka wahdaka lâ sharîka lak, falakal-hamdu wa lakash-shukr',
    id: "Allâhumma mâ amsâ bî min ni'matin faminka wahdaka lâ syarîka lak, falakal hamdu wa lakasy syukr",
    tr: "Allâhümme mâ emsâ bî min ni'metin fe-minke vahdeke lâ şerîke lek, fe-leke'l-hamdü ve leke'ş-şükr",
    bn: "আল্লাহুম্মা মা আমসা বি মিন নি'মাতিন ফামিনকা ওয়াহদাকা লা শারিকা লাক, ফালাকাল হামদু ওয়া লাকাশ শুকর",
  },
  'أستغفر الله وأتوب إليه': {
    en: 'Astaghfirullâha wa atûbu ilayh',
    id: 'Astaghfirullâha wa atûbu ilaih',
    tr: 'Estağfirullâhe ve etûbü ileyh',
    bn: 'আসতাগফিরুল্লাহা ওয়া আতুবু ইলাইহ',
  },
  'أعوذ بكلمات الله التامات من شر ما خلق': {
    en: 'A’ûdhu bikalimâtillâhit-tâmmâti min sharri mâ khalaq',
    id: "A'ûdzu bikalimâtillâhit tâmmâti min syarri mâ khalaq",
    tr: "Eûzü bi-kelimâtillâhi't-tâmmâti min şerri mâ halak",
    bn: "আ'উজু বিকালিমাতিল্লাহিত তাম্মাতি মিন শাররি মা খালাক",
  },
  'باسمك اللهم أموت وأحيا': {
    en: 'Bismikallâhumma amûtu wa ahyâ',
    id: 'Bismikallâhumma amûtu wa ahyâ',
    tr: 'Bismikellâhümme emûtü ve ahyâ',
    bn: 'বিসমিকাল্লাহুম্মা আমুতু ওয়া আহইয়া',
  },
  'الحمد لله الذي أحيانا بعد ما أماتنا وإليه النشور': {
    en: 'Al-hamdu lillâhil-ladhî ahyânâ ba’da mâ amâtanâ, wa ilayhin-nushûr',
    id: "Alhamdu lillâhil ladzî ahyânâ ba'da mâ amâtanâ, wa ilaihin nusyûr",
    tr: "Elhamdü lillâhi'l-lezî ahyânâ ba'de mâ emâtenâ, ve ileyhi'n-nüşûr",
    bn: "আলহামদু লিল্লাহিল লাজি আহইয়ানা বা'দা মা আমাতানা, ওয়া ইলাইহিন নুশুর",
  },

  // At the adhan, on sneezing, at iftar, on Laylat al-Qadr, on the two Eids
  'اللهم رب هذه الدعوة التامة والصلاة القائمة آت محمدا الوسيلة والفضيلة وابعثه مقاما محمودا الذي وعدته': {
    en: 'Allâhumma rabba hâdhihid-da’watit-tâmmah, was-salâtil-qâ’imah, âti Muhammadanil-wasîlata wal-fadîlah, wab’athhu maqâman mahmûdanil-ladhî wa’adtah',
    id: "Allâhumma rabba hâdzihid da'watit tâmmah, wash shalâtil qâ'imah, âti Muhammadanil wasîlata wal fadhîlah, wab'atshu maqâman mahmûdanil ladzî wa'adtah",
    tr: "Allâhümme rabbe hâzihi'd-da'veti't-tâmmeh, ve's-salâti'l-kâimeh, âti Muhammedeni'l-vesîlete ve'l-fadîleh, veb'ashü makâmen mahmûdeni'l-lezî veadteh",
    bn: "আল্লাহুম্মা রাব্বা হাজিহিদ দা'ওয়াতিত তাম্মাহ, ওয়াস সালাতিল কা'ইমাহ, আতি মুহাম্মাদানিল ওয়াসিলাতা ওয়াল ফাদিলাহ, ওয়াব'আসহু মাকামান মাহমুদানিল লাজি ওয়া'আদতাহ",
  },
  'يرحمك الله': {
    en: 'Yarhamukallâh',
    id: 'Yarhamukallâh',
    tr: 'Yerhamükellâh',
    bn: 'ইয়ারহামুকাল্লাহ',
  },
  'ذهب الظمأ وابتلت العروق وثبت الأجر إن شاء الله': {
    en: 'Dhahabaz-zama’, wabtallatil-urûq, wa thabatal-ajru in shâ’allâh',
    id: "Dzahabazh zhama', wabtallatil 'urûq, wa tsabatal ajru in syâ'allâh",
    tr: "Zehebe'z-zame', vebtelleti'l-urûk, ve sebete'l-ecrü in şâallâh",
    bn: "জাহাবাজ জামা', ওয়াবতাল্লাতিল উরুক, ওয়া সাবাতাল আজরু ইন শা'আল্লাহ",
  },
  'اللهم إنك عفو تحب العفو فاعف عني': {
    en: 'Allâhumma innaka afuwwun tuhibbul-afw, fa’fu annî',
    id: "Allâhumma innaka 'afuwwun tuhibbul 'afw, fa'fu 'annî",
    tr: "Allâhümme inneke afüvvün tuhibbü'l-afv, fa'fu annî",
    bn: "আল্লাহুম্মা ইন্নাকা আফুউন তুহিব্বুল আফও, ফা'ফু আন্নি",
  },
  'الله أكبر الله أكبر لا إله إلا الله والله أكبر الله أكبر ولله الحمد': {
    en: 'Allâhu akbar, Allâhu akbar, lâ ilâha illallâh, wallâhu akbar, Allâhu akbar, wa lillâhil-hamd',
    id: 'Allâhu akbar, Allâhu akbar, lâ ilâha illallâh, wallâhu akbar, Allâhu akbar, wa lillâhil hamd',
    tr: "Allâhu ekber, Allâhu ekber, lâ ilâhe illallâh, vallâhu ekber, Allâhu ekber, ve lillâhi'l-hamd",
    bn: 'আল্লাহু আকবার, আল্লাহু আকবার, লা ইলাহা ইল্লাল্লাহ, ওয়াল্লাহু আকবার, আল্লাহু আকবার, ওয়া লিল্লাহিল হামদ',
  },

  // Istikhara, the funeral prayer, the pilgrimage
  'اللهم إني أستخيرك بعلمك وأستقدرك بقدرتك وأسألك من فضلك العظيم فإنك تقدر ولا أقدر وتعلم ولا أعلم وأنت علام الغيوب اللهم إن كنت تعلم أن هذا الأمر خير لي في ديني ومعاشي وعاقبة أمري فاقدره لي ويسره لي ثم بارك لي فيه وإن كنت تعلم أن هذا الأمر شر لي في ديني ومعاشي وعاقبة أمري فاصرفه عني واصرفني عنه واقدر لي الخير حيث كان ثم أرضني به':
    {
      en: 'Allâhumma innî astakhîruka bi’ilmik, wa astaqdiruka biqudratik, wa as’aluka min fadlikal-azîm, fa’innaka taqdiru wa lâ aqdir, wa ta’lamu wa lâ a’lam, wa anta allâmul-ghuyûb, Allâhumma in kunta ta’lamu anna hâdhal-amra khayrun lî fî dînî wa ma’âshî wa âqibati amrî, faqdurhu lî, wa yassirhu lî, thumma bârik lî fîh, wa in kunta ta’lamu anna hâdhal-amra sharrun lî fî dînî wa ma’âshî wa âqibati amrî, fasrifhu annî, wasrifnî anh, waqdur lil-khayra haythu kân, thumma ardinî bih',
      id: "Allâhumma innî astakhîruka bi'ilmik, wa astaqdiruka biqudratik, wa as'aluka min fadhlikal 'azhîm, fa'innaka taqdiru wa lâ aqdir, wa ta'lamu wa lâ a'lam, wa anta 'allâmul ghuyûb, Allâhumma in kunta ta'lamu anna hâdzal amra khairun lî fî dînî wa ma'âsyî wa 'âqibati amrî, faqdurhu lî, wa yassirhu lî, tsumma bârik lî fîh, wa in kunta ta'lamu anna hâdzal amra syarrun lî fî dînî wa ma'âsyî wa 'âqibati amrî, fashrifhu 'annî, washrifnî 'anh, waqdur lil khaira haitsu kân, tsumma ardhinî bih",
      tr: "Allâhümme innî estahîruke bi-ilmik, ve estakdiruke bi-kudretik, ve es'elüke min fadlike'l-azîm, fe-inneke takdiru ve lâ akdir, ve ta'lemü ve lâ a'lem, ve ente allâmü'l-guyûb, Allâhümme in künte ta'lemü enne hâze'l-emra hayrun lî fî dînî ve meâşî ve âkıbeti emrî, fakdurhü lî, ve yessirhü lî, sümme bârik lî fîh, ve in künte ta'lemü enne hâze'l-emra şerrun lî fî dînî ve meâşî ve âkıbeti emrî, fasrifhü annî, vasrifnî anh, vakdur li'l-hayra haysü kân, sümme ardınî bih",
      bn: "আল্লাহুম্মা ইন্নি আসতাখিরুকা বি'ইলমিক, ওয়া আসতাকদিরুকা বিকুদরাতিক, ওয়া আস'আলুকা মিন ফাদলিকাল আজিম, ফা'ইন্নাকা তাকদিরু ওয়া লা আকদির, ওয়া তা'লামু ওয়া লা আ'লাম, ওয়া আনতা আল্লামুল গুয়ুব, আল্লাহুম্মা ইন কুনতা তা'লামু আন্না হাজাল আমরা খাইরুন লি ফি দিনি ওয়া মা'আশি ওয়া আকিবাতি আমরি, ফাকদুরহু লি, ওয়া ইয়াসসিরহু লি, সুম্মা বারিক লি ফিহ, ওয়া ইন কুনতা তা'লামু আন্না হাজাল আমরা শাররুন লি ফি দিনি ওয়া মা'আশি ওয়া আকিবাতি আমরি, ফাসরিফহু আন্নি, ওয়াসরিফনি আনহ, ওয়াকদুর লিল খাইরা হাইসু কান, সুম্মা আরদিনি বিহ",
    },
  'اللهم اغفر لحينا وميتنا وشاهدنا وغائبنا وصغيرنا وكبيرنا وذكرنا وأنثانا اللهم من أحييته منا فأحيه على الإسلام ومن توفيته منا فتوفه على الإيمان':
    {
      en: 'Allâhummaghfir lihayyinâ wa mayyitinâ, wa shâhidinâ wa ghâ’ibinâ, wa saghîrinâ wa kabîrinâ, wa dhakarinâ wa unthânâ, Allâhumma man ahyaytahu minnâ fa’ahyihi alal-islâm, wa man tawaffaytahu minnâ fatawaffahu alal-îmân',
      id: "Allâhummaghfir lihayyinâ wa mayyitinâ, wa syâhidinâ wa ghâ'ibinâ, wa shaghîrinâ wa kabîrinâ, wa dzakarinâ wa untsânâ, Allâhumma man ahyaitahu minnâ fa'ahyihi 'alal islâm, wa man tawaffaitahu minnâ fatawaffahu 'alal îmân",
      tr: "Allâhümmağfir li-hayyinâ ve meyyitinâ, ve şâhidinâ ve gâibinâ, ve sagîrinâ ve kebîrinâ, ve zekerinâ ve ünsânâ, Allâhümme men ahyeytehû minnâ fe-ahyihî ale'l-islâm, ve men teveffeytehû minnâ fe-teveffehû ale'l-îmân",
      bn: "আল্লাহুম্মাগফির লিহাইয়্যিনা ওয়া মাইয়্যিতিনা, ওয়া শাহিদিনা ওয়া গা'ইবিনা, ওয়া সাগিরিনা ওয়া কাবিরিনা, ওয়া জাকারিনা ওয়া উনসানা, আল্লাহুম্মা মান আহইয়াইতাহু মিন্না ফা'আহইয়িহি আলাল ইসলাম, ওয়া মান তাওয়াফফাইতাহু মিন্না ফাতাওয়াফফাহু আলাল ইমান",
    },
  'لبيك اللهم لبيك لبيك لا شريك لك لبيك إن الحمد والنعمة لك والملك لا شريك لك': {
    en: 'Labbaykallâhumma labbayk, labbayka lâ sharîka laka labbayk, innal-hamda wan-ni’mata laka wal-mulk, lâ sharîka lak',
    id: "Labbaikallâhumma labbaik, labbaika lâ syarîka laka labbaik, innal hamda wan ni'mata laka wal mulk, lâ syarîka lak",
    tr: "Lebbeykellâhümme lebbeyk, lebbeyke lâ şerîke leke lebbeyk, inne'l-hamde ve'n-ni'mete leke ve'l-mülk, lâ şerîke lek",
    bn: "লাব্বাইকাল্লাহুম্মা লাব্বাইক, লাব্বাইকা লা শারিকা লাকা লাব্বাইক, ইন্নাল হামদা ওয়ান নি'মাতা লাকা ওয়াল মুলক, লা শারিকা লাক",
  },
  'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير لا إله إلا الله وحده أنجز وعده ونصر عبده وهزم الأحزاب وحده':
    {
      en: 'Lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr, lâ ilâha illallâhu wahdah, anjaza wa’dah, wa nasara abdah, wa hazamal-ahzâba wahdah',
      id: "Lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr, lâ ilâha illallâhu wahdah, anjaza wa'dah, wa nashara 'abdah, wa hazamal ahzâba wahdah",
      tr: "Lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr, lâ ilâhe illallâhu vahdeh, enceze va'deh, ve nasara abdeh, ve hezeme'l-ahzâbe vahdeh",
      bn: "লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির, লা ইলাহা ইল্লাল্লাহু ওয়াহদাহ, আনজাজা ওয়া'দাহ, ওয়া নাসারা আবদাহ, ওয়া হাজামাল আহজাবা ওয়াহদাহ",
    },

  // What the 99 Names have one say
  'اللهم اغفر لي وارحمني واجبرني واهدني وارزقني': {
    en: 'Allâhummaghfir lî warhamnî wajburnî wahdinî warzuqnî',
    id: 'Allâhummaghfir lî warhamnî wajburnî wahdinî warzuqnî',
    tr: 'Allâhümmağfir lî verhamnî vecburnî vehdinî verzuknî',
    bn: 'আল্লাহুম্মাগফির লি ওয়ারহামনি ওয়াজবুরনি ওয়াহদিনি ওয়ারজুকনি',
  },
  'سبحان ذي الجبروت والملكوت والكبرياء والعظمة': {
    en: 'Subhâna dhil-jabarûti wal-malakûti wal-kibriyâ’i wal-azamah',
    id: "Subhâna dzil jabarûti wal malakûti wal kibriyâ'i wal 'azhamah",
    tr: "Sübhâne zi'l-ceberûti ve'l-melekûti ve'l-kibriyâi ve'l-azameh",
    bn: "সুবহানা জিল জাবারুতি ওয়াল মালাকুতি ওয়াল কিবরিয়া'ই ওয়াল আজামাহ",
  },
  'الله أكبر كبيرا والحمد لله كثيرا': {
    en: 'Allâhu akbaru kabîrâ, wal-hamdu lillâhi kathîrâ',
    id: 'Allâhu akbaru kabîrâ, wal hamdu lillâhi katsîrâ',
    tr: "Allâhu ekberu kebîrâ, ve'l-hamdü lillâhi kesîrâ",
    bn: 'আল্লাহু আকবারু কাবিরা, ওয়াল হামদু লিল্লাহি কাসিরা',
  },
  'إنك حميد مجيد': {
    en: 'Innaka hamîdun majîd',
    id: 'Innaka hamîdun majîd',
    tr: 'İnneke hamîdün mecîd',
    bn: 'ইন্নাকা হামিদুন মাজিদ',
  },
  'اللهم قني عذابك يوم تبعث عبادك': {
    en: 'Allâhumma qinî adhâbaka yawma tab’athu ibâdak',
    id: "Allâhumma qinî 'adzâbaka yauma tab'atsu 'ibâdak",
    tr: "Allâhümme kınî azâbeke yevme teb'asü ibâdek",
    bn: "আল্লাহুম্মা কিনি আজাবাকা ইয়াওমা তাব'আসু ইবাদাক",
  },
  'أنت الحق ووعدك الحق وقولك الحق ولقاؤك حق': {
    en: 'Antal-haqq, wa wa’dukal-haqq, wa qawlukal-haqq, wa liqâ’uka haqq',
    id: "Antal haqq, wa wa'dukal haqq, wa qaulukal haqq, wa liqâ'uka haqq",
    tr: "Ente'l-hakk, ve va'düke'l-hakk, ve kavlüke'l-hakk, ve likâüke hakk",
    bn: "আনতাল হাক্ক, ওয়া ওয়া'দুকাল হাক্ক, ওয়া কাওলুকাল হাক্ক, ওয়া লিকা'উকা হাক্ক",
  },
  'حسبنا الله ونعم الوكيل': {
    en: 'Hasbunallâhu wa ni’mal-wakîl',
    id: "Hasbunallâhu wa ni'mal wakîl",
    tr: "Hasbünallâhu ve ni'me'l-vekîl",
    bn: "হাসবুনাল্লাহু ওয়া নি'মাল ওয়াকিল",
  },
  'أهل الثناء والمجد أحق ما قال العبد وكلنا لك عبد': {
    en: 'Ahlath-thanâ’i wal-majd, ahaqqu mâ qâlal-abd, wa kullunâ laka abd',
    id: "Ahlats tsanâ'i wal majd, ahaqqu mâ qâlal 'abd, wa kullunâ laka 'abd",
    tr: "Ehle's-senâi ve'l-mecd, ehakku mâ kâle'l-abd, ve küllünâ leke abd",
    bn: "আহলাস সানা'ই ওয়াল মাজদ, আহাক্কু মা কালাল আবদ, ওয়া কুল্লুনা লাকা আবদ",
  },
  'لا إله إلا الله وحده لا شريك له': {
    en: 'Lâ ilâha illallâhu wahdahu lâ sharîka lah',
    id: 'Lâ ilâha illallâhu wahdahu lâ syarîka lah',
    tr: 'Lâ ilâhe illallâhu vahdehû lâ şerîke leh',
    bn: 'লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ',
  },
  'اللهم إني أستخيرك بعلمك وأستقدرك بقدرتك': {
    en: 'Allâhumma innî astakhîruka bi’ilmik, wa astaqdiruka biqudratik',
    id: "Allâhumma innî astakhîruka bi'ilmik, wa astaqdiruka biqudratik",
    tr: 'Allâhümme innî estahîruke bi-ilmik, ve estakdiruke bi-kudretik',
    bn: "আল্লাহুম্মা ইন্নি আসতাখিরুকা বি'ইলমিক, ওয়া আসতাকদিরুকা বিকুদরাতিক",
  },
  'وتولني فيمن توليت': {
    en: 'Wa tawallanî fîman tawallayt',
    id: 'Wa tawallanî fîman tawallait',
    tr: 'Ve tevellenî fîmen tevelleyt',
    bn: 'ওয়া তাওয়াল্লানি ফিমান তাওয়াল্লাইতা',
  },

  // What is learnt for the prayer, week by week
  'اللهم اغفر لي ذنبي كله دقه وجله وأوله وآخره وعلانيته وسره': {
    en: 'Allâhummaghfir lî dhanbî kullah, diqqahu wa jillah, wa awwalahu wa âkhirah, wa alâniyatahu wa sirrah',
    id: "Allâhummaghfir lî dzanbî kullah, diqqahu wa jillah, wa awwalahu wa âkhirah, wa 'alâniyatahu wa sirrah",
    tr: 'Allâhümmağfir lî zenbî külleh, dikkahû ve cilleh, ve evvelehû ve âhireh, ve alâniyetehû ve sirreh',
    bn: 'আল্লাহুম্মাগফির লি জানবি কুল্লাহ, দিক্কাহু ওয়া জিল্লাহ, ওয়া আওয়ালাহু ওয়া আখিরাহ, ওয়া আলানিয়াতাহু ওয়া সিররাহ',
  },
  'ربنا ولك الحمد حمدا كثيرا طيبا مباركا فيه': {
    en: 'Rabbanâ wa lakal-hamd, hamdan kathîran tayyiban mubârakan fîh',
    id: 'Rabbanâ wa lakal hamd, hamdan katsîran thayyiban mubârakan fîh',
    tr: "Rabbenâ ve leke'l-hamd, hamden kesîran tayyiben mübâreken fîh",
    bn: 'রাব্বানা ওয়া লাকাল হামদ, হামদান কাসিরান তাইয়্যিবান মুবারাকান ফিহ',
  },
  'سبحانك اللهم ربنا وبحمدك اللهم اغفر لي': {
    en: 'Subhânakallâhumma rabbanâ wa bihamdik, Allâhummaghfir lî',
    id: 'Subhânakallâhumma rabbanâ wa bihamdik, Allâhummaghfir lî',
    tr: 'Sübhânekellâhümme rabbenâ ve bi-hamdik, Allâhümmağfir lî',
    bn: 'সুবহানাকাল্লাহুম্মা রাব্বানা ওয়া বিহামদিক, আল্লাহুম্মাগফির লি',
  },
  'اللهم لك ركعت وبك آمنت ولك أسلمت خشع لك سمعي وبصري ومخي وعظمي وعصبي': {
    en: 'Allâhumma laka raka’t, wa bika âmant, wa laka aslamt, khasha’a laka sam’î wa basarî, wa mukhkhî wa azmî wa asabî',
    id: "Allâhumma laka raka't, wa bika âmant, wa laka aslamt, khasya'a laka sam'î wa basharî, wa mukhkhî wa 'azhmî wa 'ashabî",
    tr: "Allâhümme leke reka't, ve bike âment, ve leke eslemt, haşea leke sem'î ve basarî, ve muhhî ve azmî ve asabî",
    bn: "আল্লাহুম্মা লাকা রাকা'তু, ওয়া বিকা আমানতু, ওয়া লাকা আসলামতু, খাশা'আ লাকা সাম'ই ওয়া বাসারি, ওয়া মুখখি ওয়া আজমি ওয়া আসাবি",
  },
  'سبحان الله (33) الحمد لله (33) الله أكبر (33) لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير':
    {
      en: 'Subhânallâh (33), al-hamdu lillâh (33), Allâhu akbar (33), lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr',
      id: "Subhânallâh (33), alhamdu lillâh (33), Allâhu akbar (33), lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr",
      tr: "Sübhânallâh (33), elhamdü lillâh (33), Allâhu ekber (33), lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr",
      bn: "সুবহানাল্লাহ (33), আলহামদু লিল্লাহ (33), আল্লাহু আকবার (33), লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির",
    },
  'اللهم لك سجدت وبك آمنت ولك أسلمت سجد وجهي للذي خلقه وصوره وشق سمعه وبصره تبارك الله أحسن الخالقين': {
    en: 'Allâhumma laka sajadt, wa bika âmant, wa laka aslamt, sajada wajhî lilladhî khalaqahu wa sawwarah, wa shaqqa sam’ahu wa basarah, tabârakallâhu ahsanul-khâliqîn',
    id: "Allâhumma laka sajadt, wa bika âmant, wa laka aslamt, sajada wajhî lilladzî khalaqahu wa shawwarah, wa syaqqa sam'ahu wa basharah, tabârakallâhu ahsanul khâliqîn",
    tr: "Allâhümme leke secedt, ve bike âment, ve leke eslemt, secede vechî lillezî halekahû ve savvereh, ve şakka sem'ahû ve basareh, tebârekallâhu ahsenü'l-hâlikîn",
    bn: "আল্লাহুম্মা লাকা সাজাদতু, ওয়া বিকা আমানতু, ওয়া লাকা আসলামতু, সাজাদা ওয়াজহি লিল্লাজি খালাকাহু ওয়া সাওয়ারাহ, ওয়া শাক্কা সাম'আহু ওয়া বাসারাহ, তাবারাকাল্লাহু আহসানুল খালিকিন",
  },
  'اللهم إني أسألك يا الله الأحد الصمد الذي لم يلد ولم يولد ولم يكن له كفوا أحد أن تغفر لي ذنوبي إنك أنت الغفور الرحيم':
    {
      en: 'Allâhumma innî as’aluka yâ Allâh, al-ahadus-samad, al-ladhî lam yalid wa lam yûlad, wa lam yakun lahu kufuwan ahad, an taghfira lî dhunûbî, innaka antal-ghafûrur-rahîm',
      id: "Allâhumma innî as'aluka yâ Allâh, al ahadush shamad, alladzî lam yalid wa lam yûlad, wa lam yakul lahu kufuwan ahad, an taghfira lî dzunûbî, innaka antal ghafûrur rahîm",
      tr: "Allâhümme innî es'elüke yâ Allâh, el-ehadü's-samed, ellezî lem yelid ve lem yûled, ve lem yekün lehû küfüven ehad, en tağfira lî zünûbî, inneke ente'l-gafûru'r-rahîm",
      bn: "আল্লাহুম্মা ইন্নি আস'আলুকা ইয়া আল্লাহ, আল আহাদুস সামাদ, আল্লাজি লাম ইয়ালিদ ওয়া লাম ইউলাদ, ওয়া লাম ইয়াকুল লাহু কুফুওয়ান আহাদ, আন তাগফিরা লি জুনুবি, ইন্নাকা আনতাল গাফুরুর রাহিম",
    },
  'اللهم ربنا لك الحمد ملء السموات وملء الأرض وملء ما بينهما وملء ما شئت من شيء بعد': {
    en: 'Allâhumma rabbanâ lakal-hamd, mil’as-samâwât, wa mil’al-ard, wa mil’a mâ baynahumâ, wa mil’a mâ shi’ta min shay’in ba’d',
    id: "Allâhumma rabbanâ lakal hamd, mil'as samâwât, wa mil'al ardh, wa mil'a mâ bainahumâ, wa mil'a mâ syi'ta min syai'in ba'd",
    tr: "Allâhümme rabbenâ leke'l-hamd, mil'e's-semâvât, ve mil'e'l-ard, ve mil'e mâ beynehümâ, ve mil'e mâ şi'te min şey'in ba'd",
    bn: "আল্লাহুম্মা রাব্বানা লাকাল হামদ, মিল'আস সামাওয়াত, ওয়া মিল'আল আরদ, ওয়া মিল'আ মা বাইনাহুমা, ওয়া মিল'আ মা শি'তা মিন শাই'ইন বা'দ",
  },
  'سبوح قدوس رب الملائكة والروح': {
    en: 'Subbûhun quddûs, rabbul-malâ’ikati war-rûh',
    id: "Subbûhun quddûs, rabbul malâ'ikati war rûh",
    tr: "Sübbûhun kuddûs, rabbü'l-melâiketi ve'r-rûh",
    bn: "সুব্বুহুন কুদ্দুস, রাব্বুল মালা'ইকাতি ওয়ার রুহ",
  },
  'اللهم اغفر لي وارحمني وعافني واهدني وارزقني': {
    en: 'Allâhummaghfir lî, warhamnî, wa âfinî, wahdinî, warzuqnî',
    id: "Allâhummaghfir lî, warhamnî, wa 'âfinî, wahdinî, warzuqnî",
    tr: 'Allâhümmağfir lî, verhamnî, ve âfinî, vehdinî, verzuknî',
    bn: 'আল্লাহুম্মাগফির লি, ওয়ারহামনি, ওয়া আফিনি, ওয়াহদিনি, ওয়ারজুকনি',
  },
  'اللهم أعوذ برضاك من سخطك وبمعافاتك من عقوبتك وأعوذ بك منك لا أحصي ثناء عليك أنت كما أثنيت على نفسك': {
    en: 'Allâhumma a’ûdhu biridâka min sakhatik, wa bimu’âfâtika min uqûbatik, wa a’ûdhu bika mink, lâ uhsî thanâ’an alayk, anta kamâ athnayta alâ nafsik',
    id: "Allâhumma a'ûdzu biridhâka min sakhathik, wa bimu'âfâtika min 'uqûbatik, wa a'ûdzu bika mink, lâ uhshî tsanâ'an 'alaik, anta kamâ atsnaita 'alâ nafsik",
    tr: 'Allâhümme eûzü bi-rıdâke min sehatık, ve bi-muâfâtike min ukûbetik, ve eûzü bike mink, lâ uhsî senâen aleyk, ente kemâ esneyte alâ nefsik',
    bn: "আল্লাহুম্মা আ'উজু বিরিদাকা মিন সাখাতিক, ওয়া বিমু'আফাতিকা মিন উকুবাতিক, ওয়া আ'উজু বিকা মিনক, লা উহসি সানা'আন আলাইক, আনতা কামা আসনাইতা আলা নাফসিক",
  },
  'سبحانك اللهم وبحمدك أستغفرك وأتوب إليك': {
    en: 'Subhânakallâhumma wa bihamdik, astaghfiruka wa atûbu ilayk',
    id: 'Subhânakallâhumma wa bihamdik, astaghfiruka wa atûbu ilaik',
    tr: 'Sübhânekellâhümme ve bi-hamdik, estağfiruke ve etûbü ileyk',
    bn: 'সুবহানাকাল্লাহুম্মা ওয়া বিহামদিক, আসতাগফিরুকা ওয়া আতুবু ইলাইক',
  },
  'اللهم إني ظلمت نفسي ظلما كثيرا ولا يغفر الذنوب إلا أنت فاغفر لي مغفرة من عندك وارحمني إنك أنت الغفور الرحيم':
    {
      en: 'Allâhumma innî zalamtu nafsî zulman kathîrâ, wa lâ yaghfirudh-dhunûba illâ ant, faghfir lî maghfiratan min indik, warhamnî, innaka antal-ghafûrur-rahîm',
      id: "Allâhumma innî zhalamtu nafsî zhulman katsîrâ, wa lâ yaghfirudz dzunûba illâ ant, faghfir lî maghfiratan min 'indik, warhamnî, innaka antal ghafûrur rahîm",
      tr: "Allâhümme innî zalemtü nefsî zulmen kesîrâ, ve lâ yağfiru'z-zünûbe illâ ent, fağfir lî mağfireten min indik, verhamnî, inneke ente'l-gafûru'r-rahîm",
      bn: 'আল্লাহুম্মা ইন্নি জালামতু নাফসি জুলমান কাসিরা, ওয়া লা ইয়াগফিরুজ জুনুবা ইল্লা আনতা, ফাগফির লি মাগফিরাতান মিন ইনদিক, ওয়ারহামনি, ইন্নাকা আনতাল গাফুরুর রাহিম',
    },
  'اللهم اجعل في قلبي نورا واجعل في سمعي نورا واجعل في بصري نورا واجعل من تحتي نورا واجعل من فوقي نورا وعن يميني نورا وعن يساري نورا واجعل أمامي نورا واجعل خلفي نورا وأعظم لي نورا':
    {
      en: 'Allâhummaj’al fî qalbî nûrâ, waj’al fî sam’î nûrâ, waj’al fî basarî nûrâ, waj’al min tahtî nûrâ, waj’al min fawqî nûrâ, wa an yamînî nûrâ, wa an yasârî nûrâ, waj’al amâmî nûrâ, waj’al khalfî nûrâ, wa a’zim lî nûrâ',
      id: "Allâhummaj'al fî qalbî nûrâ, waj'al fî sam'î nûrâ, waj'al fî basharî nûrâ, waj'al min tahtî nûrâ, waj'al min fauqî nûrâ, wa 'an yamînî nûrâ, wa 'an yasârî nûrâ, waj'al amâmî nûrâ, waj'al khalfî nûrâ, wa a'zhim lî nûrâ",
      tr: "Allâhümmec'al fî kalbî nûrâ, vec'al fî sem'î nûrâ, vec'al fî basarî nûrâ, vec'al min tahtî nûrâ, vec'al min fevkî nûrâ, ve an yemînî nûrâ, ve an yesârî nûrâ, vec'al emâmî nûrâ, vec'al halfî nûrâ, ve a'zım lî nûrâ",
      bn: "আল্লাহুম্মাজ'আল ফি কালবি নুরা, ওয়াজ'আল ফি সাম'ই নুরা, ওয়াজ'আল ফি বাসারি নুরা, ওয়াজ'আল মিন তাহতি নুরা, ওয়াজ'আল মিন ফাওকি নুরা, ওয়া আন ইয়ামিনি নুরা, ওয়া আন ইয়াসারি নুরা, ওয়াজ'আল আমামি নুরা, ওয়াজ'আল খালফি নুরা, ওয়া আ'জিম লি নুরা",
    },
  'سبحانك وبحمدك لا إله إلا أنت': {
    en: 'Subhânaka wa bihamdik, lâ ilâha illâ ant',
    id: 'Subhânaka wa bihamdik, lâ ilâha illâ ant',
    tr: 'Sübhâneke ve bi-hamdik, lâ ilâhe illâ ent',
    bn: 'সুবহানাকা ওয়া বিহামদিক, লা ইলাহা ইল্লা আনতা',
  },
  'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير لا حول ولا قوة إلا بالله لا إله إلا الله ولا نعبد إلا إياه له النعمة وله الفضل وله الثناء الحسن لا إله إلا الله مخلصين له الدين ولو كره الكافرون':
    {
      en: 'Lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr, lâ hawla wa lâ quwwata illâ billâh, lâ ilâha illallâh, wa lâ na’budu illâ iyyâh, lahun-ni’matu wa lahul-fadl, wa lahuth-thanâ’ul-hasan, lâ ilâha illallâh, mukhlisîna lahud-dîna wa law karihal-kâfirûn',
      id: "Lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr, lâ haula wa lâ quwwata illâ billâh, lâ ilâha illallâh, wa lâ na'budu illâ iyyâh, lahun ni'matu wa lahul fadhl, wa lahuts tsanâ'ul hasan, lâ ilâha illallâh, mukhlishîna lahud dîna wa lau karihal kâfirûn",
      tr: "Lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr, lâ havle ve lâ kuvvete illâ billâh, lâ ilâhe illallâh, ve lâ na'büdü illâ iyyâh, lehü'n-ni'metü ve lehü'l-fadl, ve lehü's-senâü'l-hasen, lâ ilâhe illallâh, muhlisîne lehü'd-dîne ve lev kerihe'l-kâfirûn",
      bn: "লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির, লা হাওলা ওয়া লা কুওয়াতা ইল্লা বিল্লাহ, লা ইলাহা ইল্লাল্লাহ, ওয়া লা না'বুদু ইল্লা ইয়্যাহ, লাহুন নি'মাতু ওয়া লাহুল ফাদল, ওয়া লাহুস সানা'উল হাসান, লা ইলাহা ইল্লাল্লাহ, মুখলিসিনা লাহুদ দিনা ওয়া লাও কারিহাল কাফিরুন",
    },

  // The rest of the morning and the evening
  'أصبحنا وأصبح الملك لله والحمد لله لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير رب أسألك خير ما في هذا اليوم وخير ما بعده وأعوذ بك من شر ما في هذا اليوم وشر ما بعده رب أعوذ بك من الكسل وسوء الكبر رب أعوذ بك من عذاب في النار وعذاب في القبر':
    {
      en: 'Asbahnâ wa asbahal-mulku lillâh, wal-hamdu lillâh, lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr, rabbi as’aluka khayra mâ fî hâdhal-yawmi wa khayra mâ ba’dah, wa a’ûdhu bika min sharri mâ fî hâdhal-yawmi wa sharri mâ ba’dah, rabbi a’ûdhu bika minal-kasali wa sû’il-kibar, rabbi a’ûdhu bika min adhâbin fin-nâri wa adhâbin fil-qabr',
      id: "Ashbahnâ wa ashbahal mulku lillâh, wal hamdu lillâh, lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr, rabbi as'aluka khaira mâ fî hâdzal yaumi wa khaira mâ ba'dah, wa a'ûdzu bika min syarri mâ fî hâdzal yaumi wa syarri mâ ba'dah, rabbi a'ûdzu bika minal kasali wa sû'il kibar, rabbi a'ûdzu bika min 'adzâbin fin nâri wa 'adzâbin fil qabr",
      tr: "Asbahnâ ve asbaha'l-mülkü lillâh, ve'l-hamdü lillâh, lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr, rabbi es'elüke hayra mâ fî hâze'l-yevmi ve hayra mâ ba'deh, ve eûzü bike min şerri mâ fî hâze'l-yevmi ve şerri mâ ba'deh, rabbi eûzü bike mine'l-keseli ve sûi'l-kiber, rabbi eûzü bike min azâbin fi'n-nâri ve azâbin fi'l-kabr",
      bn: "আসবাহনা ওয়া আসবাহাল মুলকু লিল্লাহ, ওয়াল হামদু লিল্লাহ, লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির, রাব্বি আস'আলুকা খাইরা মা ফি হাজাল ইয়াওমি ওয়া খাইরা মা বা'দাহ, ওয়া আ'উজু বিকা মিন শাররি মা ফি হাজাল ইয়াওমি ওয়া শাররি মা বা'দাহ, রাব্বি আ'উজু বিকা মিনাল কাসালি ওয়া সু'ইল কিবার, রাব্বি আ'উজু বিকা মিন আজাবিন ফিন নারি ওয়া আজাবিন ফিল কাবর",
    },
  'أمسينا وأمسى الملك لله والحمد لله لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير رب أسألك خير ما في هذه الليلة وخير ما بعدها وأعوذ بك من شر ما في هذه الليلة وشر ما بعدها رب أعوذ بك من الكسل وسوء الكبر رب أعوذ بك من عذاب في النار وعذاب في القبر':
    {
      en: 'Amsaynâ wa amsal-mulku lillâh, wal-hamdu lillâh, lâ ilâha illallâhu wahdahu lâ sharîka lah, lahul-mulku wa lahul-hamd, wa huwa alâ kulli shay’in qadîr, rabbi as’aluka khayra mâ fî hâdhihil-laylati wa khayra mâ ba’dahâ, wa a’ûdhu bika min sharri mâ fî hâdhihil-laylati wa sharri mâ ba’dahâ, rabbi a’ûdhu bika minal-kasali wa sû’il-kibar, rabbi a’ûdhu bika min adhâbin fin-nâri wa adhâbin fil-qabr',
      id: "Amsainâ wa amsal mulku lillâh, wal hamdu lillâh, lâ ilâha illallâhu wahdahu lâ syarîka lah, lahul mulku wa lahul hamd, wa huwa 'alâ kulli syai'in qadîr, rabbi as'aluka khaira mâ fî hâdzihil lailati wa khaira mâ ba'dahâ, wa a'ûdzu bika min syarri mâ fî hâdzihil lailati wa syarri mâ ba'dahâ, rabbi a'ûdzu bika minal kasali wa sû'il kibar, rabbi a'ûdzu bika min 'adzâbin fin nâri wa 'adzâbin fil qabr",
      tr: "Emseynâ ve emse'l-mülkü lillâh, ve'l-hamdü lillâh, lâ ilâhe illallâhu vahdehû lâ şerîke leh, lehü'l-mülkü ve lehü'l-hamd, ve hüve alâ külli şey'in kadîr, rabbi es'elüke hayra mâ fî hâzihi'l-leyleti ve hayra mâ ba'dehâ, ve eûzü bike min şerri mâ fî hâzihi'l-leyleti ve şerri mâ ba'dehâ, rabbi eûzü bike mine'l-keseli ve sûi'l-kiber, rabbi eûzü bike min azâbin fi'n-nâri ve azâbin fi'l-kabr",
      bn: "আমসাইনা ওয়া আমসাল মুলকু লিল্লাহ, ওয়াল হামদু লিল্লাহ, লা ইলাহা ইল্লাল্লাহু ওয়াহদাহু লা শারিকা লাহ, লাহুল মুলকু ওয়া লাহুল হামদ, ওয়া হুওয়া আলা কুল্লি শাই'ইন কাদির, রাব্বি আস'আলুকা খাইরা মা ফি হাজিহিল লাইলাতি ওয়া খাইরা মা বা'দাহা, ওয়া আ'উজু বিকা মিন শাররি মা ফি হাজিহিল লাইলাতি ওয়া শাররি মা বা'দাহা, রাব্বি আ'উজু বিকা মিনাল কাসালি ওয়া সু'ইল কিবার, রাব্বি আ'উজু বিকা মিন আজাবিন ফিন নারি ওয়া আজাবিন ফিল কাবর",
    },
  'اللهم بك أصبحنا وبك أمسينا وبك نحيا وبك نموت وإليك النشور': {
    en: 'Allâhumma bika asbahnâ, wa bika amsaynâ, wa bika nahyâ, wa bika namût, wa ilaykan-nushûr',
    id: 'Allâhumma bika ashbahnâ, wa bika amsainâ, wa bika nahyâ, wa bika namût, wa ilaikan nusyûr',
    tr: "Allâhümme bike asbahnâ, ve bike emseynâ, ve bike nahyâ, ve bike nemût, ve ileyke'n-nüşûr",
    bn: 'আল্লাহুম্মা বিকা আসবাহনা, ওয়া বিকা আমসাইনা, ওয়া বিকা নাহইয়া, ওয়া বিকা নামুত, ওয়া ইলাইকান নুশুর',
  },
  'اللهم بك أمسينا وبك أصبحنا وبك نحيا وبك نموت وإليك المصير': {
    en: 'Allâhumma bika amsaynâ, wa bika asbahnâ, wa bika nahyâ, wa bika namût, wa ilaykal-masîr',
    id: 'Allâhumma bika amsainâ, wa bika ashbahnâ, wa bika nahyâ, wa bika namût, wa ilaikal mashîr',
    tr: "Allâhümme bike emseynâ, ve bike asbahnâ, ve bike nahyâ, ve bike nemût, ve ileyke'l-masîr",
    bn: 'আল্লাহুম্মা বিকা আমসাইনা, ওয়া বিকা আসবাহনা, ওয়া বিকা নাহইয়া, ওয়া বিকা নামুত, ওয়া ইলাইকাল মাসির',
  },
  'اللهم أنت ربي لا إله إلا أنت خلقتني وأنا عبدك وأنا على عهدك ووعدك ما استطعت أعوذ بك من شر ما صنعت أبوء لك بنعمتك علي وأبوء لك بذنبي فاغفر لي فإنه لا يغفر الذنوب إلا أنت':
    {
      en: 'Allâhumma anta rabbî, lâ ilâha illâ ant, khalaqtanî wa ana abduk, wa ana alâ ahdika wa wa’dika mastata’t, a’ûdhu bika min sharri mâ sana’t, abû’u laka bini’matika alayy, wa abû’u laka bidhanbî, faghfir lî, fa’innahu lâ yaghfirudh-dhunûba illâ ant',
      id: "Allâhumma anta rabbî, lâ ilâha illâ ant, khalaqtanî wa ana 'abduk, wa ana 'alâ 'ahdika wa wa'dika mastatha't, a'ûdzu bika min syarri mâ shana't, abû'u laka bini'matika 'alayy, wa abû'u laka bidzanbî, faghfir lî, fa'innahu lâ yaghfirudz dzunûba illâ ant",
      tr: "Allâhümme ente rabbî, lâ ilâhe illâ ent, halaktenî ve ene abdük, ve ene alâ ahdike ve va'dike mesteta't, eûzü bike min şerri mâ sana't, ebûü leke bi-ni'metike aleyy, ve ebûü leke bi-zenbî, fağfir lî, fe-innehû lâ yağfiru'z-zünûbe illâ ent",
      bn: "আল্লাহুম্মা আনতা রাব্বি, লা ইলাহা ইল্লা আনতা, খালাকতানি ওয়া আনা আবদুক, ওয়া আনা আলা আহদিকা ওয়া ওয়া'দিকা মাসতাতা'তু, আ'উজু বিকা মিন শাররি মা সানা'তু, আবু'উ লাকা বিনি'মাতিকা আলাই, ওয়া আবু'উ লাকা বিজানবি, ফাগফির লি, ফা'ইন্নাহু লা ইয়াগফিরুজ জুনুবা ইল্লা আনতা",
    },
  'اللهم إني أصبحت أشهدك وأشهد حملة عرشك وملائكتك وجميع خلقك أنك أنت الله لا إله إلا أنت وأن محمدا عبدك ورسولك':
    {
      en: 'Allâhumma innî asbahtu ushhiduk, wa ushhidu hamalata arshik, wa malâ’ikatak, wa jamî’a khalqik, annaka antallâhu lâ ilâha illâ ant, wa anna Muhammadan abduka wa rasûluk',
      id: "Allâhumma innî ashbahtu usyhiduk, wa usyhidu hamalata 'arsyik, wa malâ'ikatak, wa jamî'a khalqik, annaka antallâhu lâ ilâha illâ ant, wa anna Muhammadan 'abduka wa rasûluk",
      tr: 'Allâhümme innî asbahtü üşhidük, ve üşhidü hamelete arşik, ve melâiketek, ve cemîa halkık, enneke entellâhu lâ ilâhe illâ ent, ve enne Muhammeden abdüke ve resûlük',
      bn: "আল্লাহুম্মা ইন্নি আসবাহতু উশহিদুক, ওয়া উশহিদু হামালাতা আরশিক, ওয়া মালা'ইকাতাক, ওয়া জামি'আ খালকিক, আন্নাকা আনতাল্লাহু লা ইলাহা ইল্লা আনতা, ওয়া আন্না মুহাম্মাদান আবদুকা ওয়া রাসুলুক",
    },
  'اللهم إني أمسيت أشهدك وأشهد حملة عرشك وملائكتك وجميع خلقك أنك أنت الله لا إله إلا أنت وأن محمدا عبدك ورسولك':
    {
      en: 'Allâhumma innî amsaytu ushhiduk, wa ushhidu hamalata arshik, wa malâ’ikatak, wa jamî’a khalqik, annaka antallâhu lâ ilâha illâ ant, wa anna Muhammadan abduka wa rasûluk',
      id: "Allâhumma innî amsaitu usyhiduk, wa usyhidu hamalata 'arsyik, wa malâ'ikatak, wa jamî'a khalqik, annaka antallâhu lâ ilâha illâ ant, wa anna Muhammadan 'abduka wa rasûluk",
      tr: 'Allâhümme innî emseytü üşhidük, ve üşhidü hamelete arşik, ve melâiketek, ve cemîa halkık, enneke entellâhu lâ ilâhe illâ ent, ve enne Muhammeden abdüke ve resûlük',
      bn: "আল্লাহুম্মা ইন্নি আমসাইতু উশহিদুক, ওয়া উশহিদু হামালাতা আরশিক, ওয়া মালা'ইকাতাক, ওয়া জামি'আ খালকিক, আন্নাকা আনতাল্লাহু লা ইলাহা ইল্লা আনতা, ওয়া আন্না মুহাম্মাদান আবদুকা ওয়া রাসুলুক",
    },
  'اللهم عافني في بدني اللهم عافني في سمعي اللهم عافني في بصري لا إله إلا أنت اللهم إني أعوذ بك من الكفر والفقر اللهم إني أعوذ بك من عذاب القبر لا إله إلا أنت':
    {
      en: 'Allâhumma âfinî fî badanî, Allâhumma âfinî fî sam’î, Allâhumma âfinî fî basarî, lâ ilâha illâ ant, Allâhumma innî a’ûdhu bika minal-kufri wal-faqr, Allâhumma innî a’ûdhu bika min adhâbil-qabr, lâ ilâha illâ ant',
      id: "Allâhumma 'âfinî fî badanî, Allâhumma 'âfinî fî sam'î, Allâhumma 'âfinî fî basharî, lâ ilâha illâ ant, Allâhumma innî a'ûdzu bika minal kufri wal faqr, Allâhumma innî a'ûdzu bika min 'adzâbil qabr, lâ ilâha illâ ant",
      tr: "Allâhümme âfinî fî bedenî, Allâhümme âfinî fî sem'î, Allâhümme âfinî fî basarî, lâ ilâhe illâ ent, Allâhümme innî eûzü bike mine'l-küfri ve'l-fakr, Allâhümme innî eûzü bike min azâbi'l-kabr, lâ ilâhe illâ ent",
      bn: "আল্লাহুম্মা আফিনি ফি বাদানি, আল্লাহুম্মা আফিনি ফি সাম'ই, আল্লাহুম্মা আফিনি ফি বাসারি, লা ইলাহা ইল্লা আনতা, আল্লাহুম্মা ইন্নি আ'উজু বিকা মিনাল কুফরি ওয়াল ফাকর, আল্লাহুম্মা ইন্নি আ'উজু বিকা মিন আজাবিল কাবর, লা ইলাহা ইল্লা আনতা",
    },
  'حسبي الله لا إله إلا هو عليه توكلت وهو رب العرش العظيم': {
    en: 'Hasbiyallâhu lâ ilâha illâ hû, alayhi tawakkalt, wa huwa rabbul-arshil-azîm',
    id: "Hasbiyallâhu lâ ilâha illâ hû, 'alaihi tawakkalt, wa huwa rabbul 'arsyil 'azhîm",
    tr: "Hasbiyallâhu lâ ilâhe illâ hû, aleyhi tevekkelt, ve hüve rabbü'l-arşi'l-azîm",
    bn: 'হাসবিয়াল্লাহু লা ইলাহা ইল্লা হু, আলাইহি তাওয়াক্কালতু, ওয়া হুওয়া রাব্বুল আরশিল আজিম',
  },
  'اللهم إني أسألك العافية في الدنيا والآخرة اللهم إني أسألك العفو والعافية في ديني ودنياي وأهلي ومالي اللهم استر عوراتي وآمن روعاتي اللهم احفظني من بين يدي ومن خلفي وعن يميني وعن شمالي ومن فوقي وأعوذ بعظمتك أن أغتال من تحتي':
    {
      en: 'Allâhumma innî as’alukal-âfiyata fid-dunyâ wal-âkhirah, Allâhumma innî as’alukal-afwa wal-âfiyata fî dînî wa dunyâya wa ahlî wa mâlî, Allâhummastur awrâtî, wa âmin raw’âtî, Allâhummahfaznî min bayni yadayy, wa min khalfî, wa an yamînî, wa an shimâlî, wa min fawqî, wa a’ûdhu bi’azamatika an ughtâla min tahtî',
      id: "Allâhumma innî as'alukal 'âfiyata fid dunyâ wal âkhirah, Allâhumma innî as'alukal 'afwa wal 'âfiyata fî dînî wa dunyâya wa ahlî wa mâlî, Allâhummastur 'aurâtî, wa âmin rau'âtî, Allâhummahfazhnî min baini yadayy, wa min khalfî, wa 'an yamînî, wa 'an syimâlî, wa min fauqî, wa a'ûdzu bi'azhamatika an ughtâla min tahtî",
      tr: "Allâhümme innî es'elüke'l-âfiyete fi'd-dünyâ ve'l-âhireh, Allâhümme innî es'elüke'l-afve ve'l-âfiyete fî dînî ve dünyâye ve ehlî ve mâlî, Allâhümmestür avrâtî, ve âmin rav'âtî, Allâhümmehfaznî min beyni yedeyy, ve min halfî, ve an yemînî, ve an şimâlî, ve min fevkî, ve eûzü bi-azametike en uğtâle min tahtî",
      bn: "আল্লাহুম্মা ইন্নি আস'আলুকাল আফিয়াতা ফিদ দুনইয়া ওয়াল আখিরাহ, আল্লাহুম্মা ইন্নি আস'আলুকাল আফওয়া ওয়াল আফিয়াতা ফি দিনি ওয়া দুনইয়াইয়া ওয়া আহলি ওয়া মালি, আল্লাহুম্মাসতুর আওরাতি, ওয়া আমিন রাও'আতি, আল্লাহুম্মাহফাজনি মিন বাইনি ইয়াদাই, ওয়া মিন খালফি, ওয়া আন ইয়ামিনি, ওয়া আন শিমালি, ওয়া মিন ফাওকি, ওয়া আ'উজু বি'আজামাতিকা আন উগতালা মিন তাহতি",
    },
  'اللهم عالم الغيب والشهادة فاطر السموات والأرض رب كل شيء ومليكه أشهد أن لا إله إلا أنت أعوذ بك من شر نفسي ومن شر الشيطان وشركه':
    {
      en: 'Allâhumma âlimal-ghaybi wash-shahâdah, fâtiras-samâwâti wal-ard, rabba kulli shay’in wa malîkah, ashhadu an lâ ilâha illâ ant, a’ûdhu bika min sharri nafsî, wa min sharrish-shaytâni wa shirkih',
      id: "Allâhumma 'âlimal ghaibi wasy syahâdah, fâthiras samâwâti wal ardh, rabba kulli syai'in wa malîkah, asyhadu allâ ilâha illâ ant, a'ûdzu bika min syarri nafsî, wa min syarrisy syaithâni wa syirkih",
      tr: "Allâhümme âlime'l-gaybi ve'ş-şehâdeh, fâtıra's-semâvâti ve'l-ard, rabbe külli şey'in ve melîkeh, eşhedü en lâ ilâhe illâ ent, eûzü bike min şerri nefsî, ve min şerri'ş-şeytâni ve şirkih",
      bn: "আল্লাহুম্মা আলিমাল গাইবি ওয়াশ শাহাদাহ, ফাতিরাস সামাওয়াতি ওয়াল আরদ, রাব্বা কুল্লি শাই'ইন ওয়া মালিকাহ, আশহাদু আল লা ইলাহা ইল্লা আনতা, আ'উজু বিকা মিন শাররি নাফসি, ওয়া মিন শাররিশ শাইতানি ওয়া শিরকিহ",
    },
  'يا حي يا قيوم برحمتك أستغيث أصلح لي شأني كله ولا تكلني إلى نفسي طرفة عين': {
    en: 'Yâ hayyu yâ qayyûm, birahmatika astaghîth, aslih lî sha’nî kullah, wa lâ takilnî ilâ nafsî tarfata ayn',
    id: "Yâ hayyu yâ qayyûm, birahmatika astaghîts, ashlih lî sya'nî kullah, wa lâ takilnî ilâ nafsî tharfata 'ain",
    tr: "Yâ hayyü yâ kayyûm, bi-rahmetike esteğîs, aslih lî şe'nî külleh, ve lâ tekilnî ilâ nefsî tarfete ayn",
    bn: "ইয়া হাইয়্যু ইয়া কাইয়্যুম, বিরাহমাতিকা আসতাগিস, আসলিহ লি শা'নি কুল্লাহ, ওয়া লা তাকিলনি ইলা নাফসি তারফাতা আইন",
  },
  'اللهم فاطر السموات والأرض عالم الغيب والشهادة لا إله إلا أنت رب كل شيء ومليكه أعوذ بك من شر نفسي ومن شر الشيطان وشركه وأن أقترف على نفسي سوءا أو أجره إلى مسلم':
    {
      en: 'Allâhumma fâtiras-samâwâti wal-ard, âlimal-ghaybi wash-shahâdah, lâ ilâha illâ ant, rabba kulli shay’in wa malîkah, a’ûdhu bika min sharri nafsî, wa min sharrish-shaytâni wa sharakih, wa an aqtarifa alâ nafsî sû’â, aw ajurrahu ilâ muslim',
      id: "Allâhumma fâthiras samâwâti wal ardh, 'âlimal ghaibi wasy syahâdah, lâ ilâha illâ ant, rabba kulli syai'in wa malîkah, a'ûdzu bika min syarri nafsî, wa min syarrisy syaithâni wa syarakih, wa an aqtarifa 'alâ nafsî sû'â, au ajurrahu ilâ muslim",
      tr: "Allâhümme fâtıra's-semâvâti ve'l-ard, âlime'l-gaybi ve'ş-şehâdeh, lâ ilâhe illâ ent, rabbe külli şey'in ve melîkeh, eûzü bike min şerri nefsî, ve min şerri'ş-şeytâni ve şerekih, ve en akterife alâ nefsî sûâ, ev ecürrahû ilâ müslim",
      bn: "আল্লাহুম্মা ফাতিরাস সামাওয়াতি ওয়াল আরদ, আলিমাল গাইবি ওয়াশ শাহাদাহ, লা ইলাহা ইল্লা আনতা, রাব্বা কুল্লি শাই'ইন ওয়া মালিকাহ, আ'উজু বিকা মিন শাররি নাফসি, ওয়া মিন শাররিশ শাইতানি ওয়া শারাকিহ, ওয়া আন আকতারিফা আলা নাফসি সু'আ, আও আজুররাহু ইলা মুসলিম",
    },
  'أصبحنا على فطرة الإسلام وعلى كلمة الإخلاص وعلى دين نبينا محمد ﷺ وعلى ملة أبينا إبراهيم حنيفا مسلما وما كان من المشركين':
    {
      en: 'Asbahnâ alâ fitratil-islâm, wa alâ kalimatil-ikhlâs, wa alâ dîni nabiyyinâ Muhammadin sallallâhu alayhi wa sallam, wa alâ millati abînâ Ibrâhîm, hanîfan muslimâ, wa mâ kâna minal-mushrikîn',
      id: "Ashbahnâ 'alâ fithratil islâm, wa 'alâ kalimatil ikhlâsh, wa 'alâ dîni nabiyyinâ Muhammadin shallallâhu 'alaihi wa sallam, wa 'alâ millati abînâ Ibrâhîm, hanîfan muslimâ, wa mâ kâna minal musyrikîn",
      tr: "Asbahnâ alâ fıtrati'l-islâm, ve alâ kelimeti'l-ihlâs, ve alâ dîni nebiyyinâ Muhammedin sallallâhu aleyhi ve sellem, ve alâ milleti ebînâ İbrâhîm, hanîfen müslimâ, ve mâ kâne mine'l-müşrikîn",
      bn: 'আসবাহনা আলা ফিতরাতিল ইসলাম, ওয়া আলা কালিমাতিল ইখলাস, ওয়া আলা দিনি নাবিয়্যিনা মুহাম্মাদিন সাল্লাল্লাহু আলাইহি ওয়া সাল্লাম, ওয়া আলা মিল্লাতি আবিনা ইবরাহিম, হানিফান মুসলিমা, ওয়া মা কানা মিনাল মুশরিকিন',
    },
  'أمسينا على فطرة الإسلام وعلى كلمة الإخلاص وعلى دين نبينا محمد ﷺ وعلى ملة أبينا إبراهيم حنيفا مسلما وما كان من المشركين':
    {
      en: 'Amsaynâ alâ fitratil-islâm, wa alâ kalimatil-ikhlâs, wa alâ dîni nabiyyinâ Muhammadin sallallâhu alayhi wa sallam, wa alâ millati abînâ Ibrâhîm, hanîfan muslimâ, wa mâ kâna minal-mushrikîn',
      id: "Amsainâ 'alâ fithratil islâm, wa 'alâ kalimatil ikhlâsh, wa 'alâ dîni nabiyyinâ Muhammadin shallallâhu 'alaihi wa sallam, wa 'alâ millati abînâ Ibrâhîm, hanîfan muslimâ, wa mâ kâna minal musyrikîn",
      tr: "Emseynâ alâ fıtrati'l-islâm, ve alâ kelimeti'l-ihlâs, ve alâ dîni nebiyyinâ Muhammedin sallallâhu aleyhi ve sellem, ve alâ milleti ebînâ İbrâhîm, hanîfen müslimâ, ve mâ kâne mine'l-müşrikîn",
      bn: 'আমসাইনা আলা ফিতরাতিল ইসলাম, ওয়া আলা কালিমাতিল ইখলাস, ওয়া আলা দিনি নাবিয়্যিনা মুহাম্মাদিন সাল্লাল্লাহু আলাইহি ওয়া সাল্লাম, ওয়া আলা মিল্লাতি আবিনা ইবরাহিম, হানিফান মুসলিমা, ওয়া মা কানা মিনাল মুশরিকিন',
    },
  'سبحان الله وبحمده عدد خلقه ورضا نفسه وزنة عرشه ومداد كلماته': {
    en: 'Subhânallâhi wa bihamdih, adada khalqih, wa ridâ nafsih, wa zinata arshih, wa midâda kalimâtih',
    id: "Subhânallâhi wa bihamdih, 'adada khalqih, wa ridhâ nafsih, wa zinata 'arsyih, wa midâda kalimâtih",
    tr: 'Sübhânallâhi ve bi-hamdih, adede halkıh, ve rıdâ nefsih, ve zinete arşih, ve midâde kelimâtih',
    bn: 'সুবহানাল্লাহি ওয়া বিহামদিহ, আদাদা খালকিহ, ওয়া রিদা নাফসিহ, ওয়া জিনাতা আরশিহ, ওয়া মিদাদা কালিমাতিহ',
  },
  'اللهم إني أسألك علما نافعا ورزقا طيبا وعملا متقبلا': {
    en: 'Allâhumma innî as’aluka ilman nâfi’â, wa rizqan tayyibâ, wa amalan mutaqabbalâ',
    id: "Allâhumma innî as'aluka 'ilman nâfi'â, wa rizqan thayyibâ, wa 'amalan mutaqabbalâ",
    tr: "Allâhümme innî es'elüke ilmen nâfiâ, ve rızkan tayyibâ, ve amelen mütekabbelâ",
    bn: "আল্লাহুম্মা ইন্নি আস'আলুকা ইলমান নাফি'আ, ওয়া রিজকান তাইয়্যিবা, ওয়া আমালান মুতাকাব্বালা",
  },
  'اللهم صل على محمد وعلى آل محمد': {
    en: 'Allâhumma salli alâ Muhammadin wa alâ âli Muhammad',
    id: "Allâhumma shalli 'alâ Muhammadin wa 'alâ âli Muhammad",
    tr: 'Allâhümme salli alâ Muhammedin ve alâ âli Muhammed',
    bn: 'আল্লাহুম্মা সাল্লি আলা মুহাম্মাদিন ওয়া আলা আলি মুহাম্মাদ',
  },

  // From the Quran
  '1:1': {
    en: 'Bismillâhir-rahmânir-rahîm',
    id: 'Bismillâhir rahmânir rahîm',
    tr: "Bismillâhi'r-rahmâni'r-rahîm",
    bn: 'বিসমিল্লাহির রাহমানির রাহিম',
  },
  '1:2': {
    en: 'Al-hamdu lillâhi rabbil-âlamîn',
    id: "Alhamdu lillâhi rabbil 'âlamîn",
    tr: "Elhamdü lillâhi rabbi'l-âlemîn",
    bn: 'আলহামদু লিল্লাহি রাব্বিল আলামিন',
  },
  '1:3': {
    en: 'Ar-rahmânir-rahîm',
    id: 'Arrahmânir rahîm',
    tr: "Errahmâni'r-rahîm",
    bn: 'আর রাহমানির রাহিম',
  },
  '1:4': {
    en: 'Mâliki yawmid-dîn',
    id: 'Mâliki yaumid dîn',
    tr: "Mâliki yevmi'd-dîn",
    bn: 'মালিকি ইয়াওমিদ দিন',
  },
  '1:5': {
    en: 'Iyyâka na’budu wa iyyâka nasta’în',
    id: "Iyyâka na'budu wa iyyâka nasta'în",
    tr: "İyyâke na'büdü ve iyyâke nesta'în",
    bn: "ইয়্যাকা না'বুদু ওয়া ইয়্যাকা নাসতা'ইন",
  },
  '1:6': {
    en: 'Ihdinas-sirâtal-mustaqîm',
    id: 'Ihdinash shirâthal mustaqîm',
    tr: "İhdine's-sırâta'l-müstakîm",
    bn: 'ইহদিনাস সিরাতাল মুসতাকিম',
  },
  '1:7': {
    en: 'Sirâtal-ladhîna an’amta alayhim ghayril-maghdûbi alayhim wa lad-dâllîn',
    id: "Shirâthal ladzîna an'amta 'alaihim ghairil maghdhûbi 'alaihim wa ladh dhâllîn",
    tr: "Sırâta'l-lezîne en'amte aleyhim gayri'l-mağdûbi aleyhim ve le'd-dâllîn",
    bn: "সিরাতাল লাজিনা আন'আমতা আলাইহিম গাইরিল মাগদুবি আলাইহিম ওয়া লাদ দাল্লিন",
  },
  '112:1': {
    en: 'Qul huwallâhu ahad',
    id: 'Qul huwallâhu ahad',
    tr: 'Kul hüvallâhu ehad',
    bn: 'কুল হুওয়াল্লাহু আহাদ',
  },
  '112:2': {
    en: 'Allâhus-samad',
    id: 'Allâhush shamad',
    tr: "Allâhu's-samed",
    bn: 'আল্লাহুস সামাদ',
  },
  '112:3': {
    en: 'Lam yalid wa lam yûlad',
    id: 'Lam yalid wa lam yûlad',
    tr: 'Lem yelid ve lem yûled',
    bn: 'লাম ইয়ালিদ ওয়া লাম ইউলাদ',
  },
  '112:4': {
    en: 'Wa lam yakun lahu kufuwan ahad',
    id: 'Wa lam yakul lahu kufuwan ahad',
    tr: 'Ve lem yekün lehû küfüven ehad',
    bn: 'ওয়া লাম ইয়াকুল লাহু কুফুওয়ান আহাদ',
  },
  '113:1': {
    en: 'Qul a’ûdhu birabbil-falaq',
    id: "Qul a'ûdzu birabbil falaq",
    tr: "Kul eûzü bi-rabbi'l-felak",
    bn: "কুল আ'উজু বিরাব্বিল ফালাক",
  },
  '113:2': {
    en: 'Min sharri mâ khalaq',
    id: 'Min syarri mâ khalaq',
    tr: 'Min şerri mâ halak',
    bn: 'মিন শাররি মা খালাক',
  },
  '113:3': {
    en: 'Wa min sharri ghâsiqin idhâ waqab',
    id: 'Wa min syarri ghâsiqin idzâ waqab',
    tr: 'Ve min şerri gâsikın izâ vekab',
    bn: 'ওয়া মিন শাররি গাসিকিন ইজা ওয়াকাব',
  },
  '113:4': {
    en: 'Wa min sharrin-naffâthâti fil-uqad',
    id: "Wa min syarrin naffâtsâti fil 'uqad",
    tr: "Ve min şerri'n-neffâsâti fi'l-ukad",
    bn: 'ওয়া মিন শাররিন নাফফাসাতি ফিল উকাদ',
  },
  '113:5': {
    en: 'Wa min sharri hâsidin idhâ hasad',
    id: 'Wa min syarri hâsidin idzâ hasad',
    tr: 'Ve min şerri hâsidin izâ hased',
    bn: 'ওয়া মিন শাররি হাসিদিন ইজা হাসাদ',
  },
  '114:1': {
    en: 'Qul a’ûdhu birabbin-nâs',
    id: "Qul a'ûdzu birabbin nâs",
    tr: "Kul eûzü bi-rabbi'n-nâs",
    bn: "কুল আ'উজু বিরাব্বিন নাস",
  },
  '114:2': {
    en: 'Malikin-nâs',
    id: 'Malikin nâs',
    tr: "Meliki'n-nâs",
    bn: 'মালিকিন নাস',
  },
  '114:3': {
    en: 'Ilâhin-nâs',
    id: 'Ilâhin nâs',
    tr: "İlâhi'n-nâs",
    bn: 'ইলাহিন নাস',
  },
  '114:4': {
    en: 'Min sharril-waswâsil-khannâs',
    id: 'Min syarril waswâsil khannâs',
    tr: "Min şerri'l-vesvâsi'l-hannâs",
    bn: 'মিন শাররিল ওয়াসওয়াসিল খান্নাস',
  },
  '114:5': {
    en: 'Al-ladhî yuwaswisu fî sudûrin-nâs',
    id: 'Alladzî yuwaswisu fî shudûrin nâs',
    tr: "Ellezî yüvesvisü fî sudûri'n-nâs",
    bn: 'আল্লাজি ইউওয়াসউইসু ফি সুদুরিন নাস',
  },
  '114:6': {
    en: 'Minal-jinnati wan-nâs',
    id: 'Minal jinnati wan nâs',
    tr: "Mine'l-cinneti ve'n-nâs",
    bn: 'মিনাল জিন্নাতি ওয়ান নাস',
  },
  '2:255': {
    en: 'Allâhu lâ ilâha illâ huwal-hayyul-qayyûm, lâ ta’khudhuhu sinatun wa lâ nawm, lahu mâ fis-samâwâti wa mâ fil-ard, man dhal-ladhî yashfa’u indahu illâ bi’idhnih, ya’lamu mâ bayna aydîhim wa mâ khalfahum, wa lâ yuhîtûna bishay’in min ilmihi illâ bimâ shâ’, wasi’a kursiyyuhus-samâwâti wal-ard, wa lâ ya’ûduhu hifzuhumâ, wa huwal-aliyyul-azîm',
    id: "Allâhu lâ ilâha illâ huwal hayyul qayyûm, lâ ta'khudzuhu sinatun wa lâ naum, lahu mâ fis samâwâti wa mâ fil ardh, man dzal ladzî yasyfa'u 'indahu illâ bi'idznih, ya'lamu mâ baina aidîhim wa mâ khalfahum, wa lâ yuhîthûna bisyai'in min 'ilmihi illâ bimâ syâ', wasi'a kursiyyuhus samâwâti wal ardh, wa lâ ya'ûduhu hifzhuhumâ, wa huwal 'aliyyul 'azhîm",
    tr: "Allâhu lâ ilâhe illâ hüve'l-hayyü'l-kayyûm, lâ te'huzühû sinetün ve lâ nevm, lehû mâ fi's-semâvâti ve mâ fi'l-ard, men ze'l-lezî yeşfeu indehû illâ bi-iznih, ya'lemü mâ beyne eydîhim ve mâ halfehüm, ve lâ yuhîtûne bi-şey'in min ilmihî illâ bimâ şâ', vesia kürsiyyühü's-semâvâti ve'l-ard, ve lâ yeûdühû hifzuhümâ, ve hüve'l-aliyyü'l-azîm",
    bn: "আল্লাহু লা ইলাহা ইল্লা হুওয়াল হাইয়্যুল কাইয়্যুম, লা তা'খুজুহু সিনাতুন ওয়া লা নাওম, লাহু মা ফিস সামাওয়াতি ওয়া মা ফিল আরদ, মান জাল লাজি ইয়াশফা'উ ইনদাহু ইল্লা বি'ইজনিহ, ইয়া'লামু মা বাইনা আইদিহিম ওয়া মা খালফাহুম, ওয়া লা ইউহিতুনা বিশাই'ইন মিন ইলমিহি ইল্লা বিমা শা', ওয়াসি'আ কুরসিয়্যুহুস সামাওয়াতি ওয়াল আরদ, ওয়া লা ইয়া'উদুহু হিফজুহুমা, ওয়া হুওয়াল আলিয়্যুল আজিম",
  },
}

export const ALOUD: Record<string, Letters> = Object.fromEntries(
  Object.entries(WRITTEN).map(([words, letters]) => [words, { ...letters, fr: french(letters.en) }]),
)
