import type { CategoryId } from './adhkar'

/** What people call the groups, in all languages; none is shown (data-ar). */
export const CALLED: Record<CategoryId, string> = {
  sabah: 'صبح بكور morning matin pagi subah sabah صبح সকাল',
  masa: 'مساء evening soir sore petang shaam akşam شام সন্ধ্যা বিকাল',
  nawm: 'نوم انام كابوس حلم sleep sleeping bed bedtime night nightmare dream dormir sommeil nuit cauchemar rêve tidur malam mimpi uyku yatarken rüya kabus sone ghum ghumer ghumanor نیند رات خواب ঘুম রাত স্বপ্ন',
  wake: 'صحيان استيقاظ wake waking up réveil bangun uyanınca جاگنے জাগা',
  salah: 'بعد دبر after salah après setelah sesudah selesai sonra sonrası tesbihat بعد পরে',
  karb: 'هم حزن كرب ضيق قلق distress anxiety worry sadness angoisse tristesse sedih cemas gelisah sıkıntı üzüntü پریشانی غم দুশ্চিন্তা',
  istighfar:
    'استغفار استغفر توبة سيد istighfar forgiveness repentance astaghfirullah pardon repentir istighfar ampunan taubat istiğfar tövbe توبہ معافی ক্ষমা তওবা',
  salawat:
    'صلوات درود salawat salat durood darood blessings sholawat shalawat salavat prières درود شریف দরূদ শরিফ',
  baqiyat: 'سبحان الحمد الله اكبر subhanallah alhamdulillah tasbih',
  daily:
    'مجلس كفارة طعام اكل لبس حمام خلاء منزل خروج دخول مسجد وضوء mosque mosquée masjid cami মসজিদ eating food meal toilet wc bathroom leaving entering home clothes manger repas toilettes maison makan kamar mandi rumah pakaian khana khane khawar yemek sofra tuvalet ev elbise کپڑے لباس কাপড় পোশাক کھانے بیت الخلا گھر খাওয়া খাবার খাবারের বাথরুম ঘর',
  travel:
    'سفر مسافر ركوب سيارة طائرة travel journey trip car plane travelling voyage voiture avion bepergian perjalanan kendaraan safar yolculuk araç araba سواری ভ্রমণ যাত্রা',
  adhan: 'اذان مؤذن adhan azan call appel adzan ezan اذان আযান',
  rain: 'مطر رعد برق ريح rain thunder wind storm pluie orage tonnerre tempête hujan petir badai yağmur gök fırtına şimşek بارش آندھی طوفان বৃষ্টি ঝড় বজ্র',
  salat:
    'ركوع سجود تشهد قنوت استفتاح ruku sujud tashahhud qunut inclinaison prosternation rukuk sujud tahiyat iftitah rükû secde kunut sübhaneke ettehiyyatü salli barik رکوع سجدہ تشہد ثنا التحیات রুকু সিজদা তাশাহহুদ আত্তাহিয়াতু ছানা কুনুত',
  musiba:
    'مصيبة مرض مريض شفاء تعزية وفاة inna lillahi sick sickness illness condolence death malade maladie condoléances sakit musibah takziah hasta şifa taziye بیمار شفا تعزیت অসুস্থ রোগ',
}

/** What people say of how they feel, where it isn't the label itself; none is shown (data-ar). */
export const FELT: Record<string, string | undefined> = {
  anxious:
    'قلقان متوتر خايف anxiety worry worried worrying overthinking stress stressed nervous panic angoisse angoissé anxieux anxiété stressé khawatir gelisah endişe endişeli stresli فکر ٹینشن گھبراہٹ টেনশন চিন্তা অস্থির',
  sad: 'حزين زعلان مكتئب اكتئاب sadness depressed depression unhappy heartbroken heartbreak breakup triste déprimé déprime sedih depresi mutsuz üzgünüm غمگین অবসাদ মন খারাপ ভালো নেই',
  distressed:
    'مهموم مكروب متضايق ضايق ضيقة مخنوق زهقان طفشان هم distress hardship lost trouble angoisse susah sıkıntı sıkıl daral bunal پریشانی পেরেশানি কষ্ট',
  afraid: 'خائف خايف scared fear frightened effrayé peur takut korku korkuyorum ڈر ভয়',
  angry: 'غضبان غاضب معصب عصبي anger rage énervé fâché emosi kızgın sinirli غصے রাগ',
  lonely: 'وحيد وحدي loneliness alone seul seule sendiri yalnızlık اکیلا তনহা একা',
  sick: 'مريض تعبان sick illness unwell pain malade sakit hastalık بیمار রোগ অসুখ',
  grieving:
    'ميت مات توفي وفاة عزاء death died loss grief mort décès perdu meninggal kehilangan ölüm vefat انتقال মৃত্যু মারা গেছেন',
  guilty: 'مذنب ذنوب ذنوبي معصية sin sins sinned guilt péché péchés dosa günah گناہ পাপ',
  repentant: 'تائب اتوب repent repentance tobat taubat tövbe توبہ তওবা',
  happy: 'سعيد فرحان فرح happiness joy heureux heureuse contente senang mutluluk খুশি',
  grateful: 'شكر شاكر ممتن thankful gratitude thanks reconnaissant syukur şükür شکر কৃতজ্ঞতা',
  hopeless: 'يائس محبط احباط hopeless despair suicidal désespéré umutsuz umudu ümidi نا امید হতাশ',
  whispers: 'وساوس موسوس waswas ocd doubts whispers waswasa doutes vesvese وسوسہ',
  exam: 'اختبار اختبارات مذاكرة دراسة exams test success study studying étudier révision ujian sınav امتحانات পরীক্ষা',
  debt: 'دين ديون مديون قرض سداد قضاء debts loan owe dette endetté prêt utang hutang borç قرضہ ঋণ দেনা',
  provision:
    'رزق فقر فقير مال فلوس وظيفة عمل عاطل بطالة money poor job work unemployed jobless chômage menganggur işsiz بیروزگار বেকার rizq argent pauvre travail rezeki kerja pekerjaan rızık iş نوکری রিজিক চাকরি',
  travelling: 'مسافر travel journey',
  sleepless: 'سهر نوم ارق insomnia cannot sleep dormir insomnie insomnia uykusuzluk uyuyam بے خوابی অনিদ্রা',
  undecided: 'محتار متردد confused decision décision hésite bingung keputusan karar کنفیوز সিদ্ধান্ত',
  distant: 'ايمان بعيد كسول قسوة قلب iman motivation faith weak lazy foi faible malas iman inanç ایمان ঈমান',
  wronged: 'مظلوم ظالم oppressed injustice unfair bullied opprimé dizalimi zulüm مظلوم জুলুম',
  envious: 'حسود غيرة jealous jealousy envy jaloux jalousie cemburu kıskan حسد হিংসা',
  overwhelmed: 'مرهق متعب تعب tired exhausted burnout fatigué épuisé lelah capek yorgun تھکا ক্লান্তি',
}
