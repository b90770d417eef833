import type { CategoryId } from './adhkar'

/** What people call the groups, in all languages; none is shown (data-ar). */
export const CALLED: Record<CategoryId, string> = {
  sabah: 'صبح بكور morning matin pagi sabah صبح সকাল',
  masa: 'مساء evening soir sore petang akşam شام সন্ধ্যা বিকাল',
  nawm: 'نوم انام sleep sleeping bed bedtime night dormir sommeil nuit tidur malam uyku yatarken نیند رات ঘুম রাত',
  wake: 'صحيان استيقاظ wake waking up réveil bangun uyanınca جاگنے জাগা',
  salah: 'بعد دبر after après setelah sesudah selesai sonra sonrası بعد পরে',
  karb: 'هم حزن كرب ضيق قلق distress anxiety worry sadness angoisse tristesse sedih cemas gelisah sıkıntı üzüntü پریشانی غم দুশ্চিন্তা',
  istighfar:
    'استغفار توبة سيد istighfar forgiveness repentance astaghfirullah pardon repentir istighfar ampunan taubat istiğfar tövbe توبہ معافی ক্ষমা তওবা',
  salawat:
    'صلوات درود salawat salat durood darood blessings sholawat shalawat salavat prières درود شریف দরূদ শরিফ',
  baqiyat: 'سبحان الحمد الله اكبر subhanallah alhamdulillah tasbih',
  daily:
    'طعام اكل لبس حمام خلاء منزل خروج دخول مسجد وضوء eating food toilet bathroom leaving entering home clothes manger repas toilettes maison makan kamar mandi rumah pakaian yemek tuvalet ev کھانے بیت الخلا گھر খাওয়া বাথরুম ঘর',
  travel:
    'سفر مسافر ركوب سيارة طائرة travel journey trip car plane travelling voyage voiture avion bepergian perjalanan kendaraan safar yolculuk araç سواری ভ্রমণ যাত্রা',
  adhan: 'اذان مؤذن adhan azan call appel adzan ezan اذان আযান',
  rain: 'مطر رعد برق ريح rain thunder wind storm pluie orage tonnerre hujan petir yağmur gök بارش বৃষ্টি',
  salat:
    'ركوع سجود تشهد قنوت استفتاح ruku sujud tashahhud qunut inclinaison prosternation rukuk sujud tahiyat rükû secde kunut رکوع سجدہ تشہد রুকু সিজদা তাশাহহুদ',
  musiba:
    'مصيبة مرض مريض شفاء تعزية وفاة sick sickness illness condolence death malade maladie condoléances sakit musibah takziah hasta şifa taziye بیمار شفا تعزیت অসুস্থ রোগ',
}
