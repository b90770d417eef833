/** The free-app card and what the app is made from. */
import { appName } from '../../runtime/brand'
import { ico, onPress } from '../../runtime/controls'
import { APP_STORE, PLAY_STORE, SITE } from '../../runtime/hosts'
import { toast } from '../../runtime/sheet'
import { tl } from '../../runtime/translation/translate'
import type { Group } from './groups'

const APP_LINKS = [
  APP_STORE && `App Store: ${APP_STORE}`,
  PLAY_STORE && `Google Play: ${PLAY_STORE}`,
  SITE,
].filter(Boolean)

const storePage = () => (/iPhone|iPad|iPod/.test(navigator.userAgent) ? APP_STORE : PLAY_STORE)

const rateApp = () => open(storePage(), '_blank', 'noopener')

async function shareApp() {
  const lead = tl('«زرقين»: مصحف وأذكار ومواقيت الصلاة في تطبيق واحد، مجاني بالكامل وبلا إعلانات.')
  const text = [lead, ...APP_LINKS].join('\n')
  if (navigator.share) return navigator.share({ title: tl(appName), text })
  await navigator.clipboard.writeText(text)
  toast(APP_LINKS.length ? 'نُسخ الرابط، شاركه مع من تحب' : 'نُسخت الرسالة، شاركها مع من تحب')
}

export const share: Group = {
  title: 'شارك الأجر',
  icon: 'heart',
  html: () => `<div class="free">${ico('heart', 'rose')}<b>التطبيق مجاني بالكامل</b>
    <p>كل ما فيه مجاني، وكل تحديث قادم مجاني، بلا إعلانات ولا اشتراكات، وسيبقى كذلك بإذن الله. وإن أحببت أن تشاركنا الأجر:</p>
    <div class="two">${storePage() && '<button type="button" class="btn soft" id="rateApp">قيّم التطبيق</button>'}
      <button type="button" class="btn soft" id="shareApp">شارك التطبيق</button></div>
    ${SITE && `<a class="link" href="${SITE}" target="_blank" rel="noopener">موقع التطبيق</a>`}</div>`,
  wire(body) {
    onPress(body, { '#rateApp': rateApp })
    // A share that was called off, or a clipboard that refuses, needs no word.
    onPress(body, { '#shareApp': () => shareApp().catch(() => {}) })
  },
}

/** Only what this build carries or asks; a feature that brings a source adds its line. */
const CREDITS = [
  [
    'صفحات المصحف',
    'مرسومة على أسطر مصحف المدينة النبوية، طبعة 1405 هـ، عن حزمة quran-madina-html برخصة ISC.',
  ],
  ['نص المصحف وخطّه', 'مجمع الملك فهد لطباعة المصحف الشريف، برواية حفص عن عاصم، عن موسوعة القرآن الكريم.'],
  [
    'التفسير وغريب القرآن',
    'التفسير الميسر، والمختصر في التفسير، والسراج في بيان غريب القرآن: تُنزَّل من موسوعة القرآن الكريم QuranEnc.com بلا تغيير، ويظهر إصدار كل منها تحت نصّه.',
  ],
  ['معاني الكلمات', 'تُطلب عند الحاجة من خدمة Quran.com.'],
  [
    'التلاوات',
    'تُسمع من خدمات EveryAyah وQuranicAudio وMP3Quran وQuran.com، ومن الأخيرتين توقيت الآيات والكلمات.',
  ],
  [
    'الإذاعة والبث المباشر',
    'إذاعتا القرآن الكريم من مصر والسعودية، وقناتا القرآن الكريم والسنة النبوية؛ وتُشغَّل القناتان بمكتبة hls.js برخصة Apache 2.0.',
  ],
  [
    'تسجيلات الأذان',
    'تُنزَّل من Wikimedia Commons بلا تغيير: المسجد الحرام من Seyfula Islam، والمسجد النبوي من ejaz215، وكلاهما برخصة CC BY 3.0؛ وتسجيل Adam-synagda برخصة CC0؛ وتسجيل Aaqib Azeez برخصة CC BY-SA 4.0.',
  ],
  ['تسجيلات الرقية', 'تُسمع من أرشيف الإنترنت archive.org.'],
  ['المساجد القريبة', 'من بيانات المساهمين في OpenStreetMap، برخصة ODbL.'],
  ['حساب المواقيت', 'بمكتبة Adhan برخصة MIT، على الطرق الرسمية المنشورة.'],
  ['أسماء المدن ومواقعها', 'من بيانات GeoNames، برخصة CC BY 4.0.'],
  ['ترجمات المعاني', 'ست ترجمات منشورة، تظهر كل منها باسم صاحبها، من حزمة quran-json برخصة CC BY-SA 4.0.'],
  ['التسميع', 'يُشغَّل نموذج التعرّف على التلاوة، حيث وُجد، بمحرّك ONNX Runtime برخصة MIT، على جهازك ودون إنترنت.'],
  [
    'الخطوط والأيقونات',
    'خطوط أميري وIBM Plex Sans Arabic وIBM Plex Sans وNoto Sans Bengali برخصة OFL، وأيقونات Phosphor برخصة MIT.',
  ],
  ['الصور والزخارف', 'رُسمت لهذا التطبيق.'],
  ['برنامج سطح المكتب', 'مبنيّ على Electron برخصة MIT.'],
]

export const about: Group = {
  title: 'عن التطبيق',
  icon: 'book',
  html: () =>
    `<dl class="credits">${CREDITS.map(([what, source]) => `<dt>${what}</dt><dd>${source}</dd>`).join('')}</dl>`,
}
