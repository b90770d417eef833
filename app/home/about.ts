/** The free-app card and what the app is made from. */
import { toast } from '../runtime/sheet'

/** The maker's own addresses; a link without one is not shown. */
const LINKS = { site: '', ios: '', android: '' }

const shareText = () =>
  [
    '«زرقين»: مصحف وأذكار ومواقيت الصلاة في تطبيق واحد، مجاني بالكامل وبلا إعلانات.',
    LINKS.ios && `App Store: ${LINKS.ios}`,
    LINKS.android && `Google Play: ${LINKS.android}`,
    LINKS.site,
  ]
    .filter(Boolean)
    .join('\n')

export const freeHTML = () => `<div class="card free"><b>التطبيق مجاني بالكامل</b>
  <p>كل ما فيه مجاني، وكل تحديث قادم مجاني، بلا إعلانات ولا اشتراكات، وسيبقى كذلك بإذن الله. وإن أحببت أن تشاركنا الأجر:</p>
  <div class="two">${LINKS.android ? '<button type="button" class="btn soft" id="rateApp">قيّم التطبيق</button>' : ''}
  <button type="button" class="btn soft" id="shareApp">شارك التطبيق</button></div>
  ${LINKS.site ? `<a class="link center" href="${LINKS.site}" target="_blank" rel="noopener">موقع التطبيق</a>` : ''}</div>`

export function rateApp() {
  open(/iPhone|iPad|iPod/.test(navigator.userAgent) ? LINKS.ios : LINKS.android, '_blank', 'noopener')
}

export async function shareApp() {
  const text = shareText()
  try {
    if (navigator.share) await navigator.share({ title: 'زرقين', text })
    else {
      await navigator.clipboard.writeText(text)
      toast('نُسخ الرابط، شاركه مع من تحب')
    }
  } catch {}
}

const CREDITS = [
  'نص المصحف وخطّه من مجمع الملك فهد لطباعة المصحف الشريف، رواية حفص عن عاصم.',
  'توزيع الصفحات والأسطر على مصحف المدينة النبوية، طبعة 1405 هـ.',
  'ترجمات معاني القرآن منشورة بأسماء مترجميها، برخصة CC BY-SA.',
  'حساب المواقيت بمكتبة adhan المفتوحة، على الطرق الرسمية المنشورة.',
  'أسماء المدن ومواقعها من GeoNames، برخصة CC BY 4.0.',
  'بيانات المساجد القريبة من OpenStreetMap.',
  'الخطوط: أميري، وIBM Plex Sans Arabic. والأيقونات من Phosphor.',
]

export const creditsHTML = () =>
  `<div class="card credits">${CREDITS.map(line => `<p class="ref">${line}</p>`).join('')}</div>`
