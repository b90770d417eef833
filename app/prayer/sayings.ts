/** The hadith and rulings that the prayer screens show, each beside the collection it stands in. */
import type { Icon } from '../runtime/icons'

/** The words as the collection has them, in everyday spelling, and its name. */
export type Saying = readonly [text: string, source: string]

export const sayingHTML = ([text, source]: Saying) => `${text} <span class="src">${source}</span>`

export const BEST_DAY: Saying = ['«خير يوم طلعت عليه الشمس يوم الجمعة»', 'رواه مسلم']
export const SALAWAT = 'اللَّهُمَّ صَلِّ وَسَلِّمْ عَلَى نَبِيِّنَا مُحَمَّدٍ'
export const LAST_THIRD: Saying = [
  '«ينزل ربنا تبارك وتعالى كل ليلة إلى السماء الدنيا حين يبقى ثلث الليل الآخر»',
  'متفق عليه',
]
export const TWELVE: Saying = ['«من صلّى اثنتي عشرة ركعة في يوم وليلة بُني له بهن بيت في الجنة»', 'رواه مسلم']

/** For short notes, which hold one text. */
export const FORGOT = '«من نسي صلاة أو نام عنها فكفّارتها أن يصلّيها إذا ذكرها» رواه مسلم'

/** The sunnah prayers of day and night. */
export const RAWATIB: readonly [prayer: string, description: string][] = [
  ['الفجر', 'ركعتان قبلها'],
  ['الظهر', '4 ركعات قبلها، وركعتان بعدها'],
  ['المغرب', 'ركعتان بعدها'],
  ['العشاء', 'ركعتان بعدها'],
  ['الوتر', 'ركعة أو أكثر، وتكون آخر صلاة الليل'],
  ['الضحى', 'ركعتان أو أكثر بعد طلوع الشمس بقليل'],
]

type FridaySunnah = { k: string; n: string; i: Icon; why: Saying[] }

export const FRIDAY: FridaySunnah[] = [
  { k: 'ghusl', n: 'الاغتسال', i: 'drop', why: [['«من جاء منكم الجمعة فليغتسل»', 'متفق عليه']] },
  {
    k: 'tib',
    n: 'الطيب والسواك وأحسن الثياب',
    i: 'sparkle',
    why: [['«الغسل يوم الجمعة واجب على كل محتلم، وأن يستنّ، وأن يمسّ طيبًا إن وجد»', 'رواه البخاري']],
  },
  {
    k: 'early',
    n: 'التبكير للصلاة',
    i: 'clock',
    why: [['«إذا كان يوم الجمعة كان على كل باب من أبواب المسجد الملائكة، يكتبون الأول فالأول»', 'متفق عليه']],
  },
  {
    k: 'khutba',
    n: 'الإنصات للخطبة',
    i: 'mosque',
    why: [['«إذا قلت لصاحبك يوم الجمعة: أنصت، والإمام يخطب، فقد لغوت»', 'متفق عليه']],
  },
  {
    k: 'kahf',
    n: 'قراءة سورة الكهف',
    i: 'book',
    why: [
      [
        '«من قرأ سورة الكهف في يوم الجمعة أضاء له النور ما بين الجمعتين»',
        'رواه الحاكم والبيهقي · اختُلف في رفعه',
      ],
    ],
  },
  {
    k: 'salawat',
    n: 'الإكثار من الصلاة على النبي ﷺ',
    i: 'nabawi',
    why: [
      ['«إن من أفضل أيامكم يوم الجمعة، فأكثروا عليّ من الصلاة فيه، فإن صلاتكم معروضة عليّ»', 'رواه أبو داود'],
    ],
  },
  {
    k: 'dua',
    n: 'الدعاء في ساعة الإجابة',
    i: 'hands',
    why: [
      ['«فيه ساعة لا يوافقها عبد مسلم، وهو قائم يصلي، يسأل الله تعالى شيئًا إلا أعطاه إياه»', 'متفق عليه'],
      ['«فالتمسوها آخر ساعة بعد العصر»', 'رواه أبو داود'],
    ],
  },
]
