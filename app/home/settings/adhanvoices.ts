/** Tells, in the settings' list of adhan voices, what this machine has of them. */
import { ADHANS } from '../../prayer/alerts'
import { filesOf } from '../../prayer/recordings'
import { hasFile } from '../../runtime/files'

const SILENT =
  'الأذان صامت الآن، فلا تسجيل له على هذا الجهاز. تُنزَّل التسجيلات مرة واحدة حين تشغّل زرقين من مجلّده والجهاز متصل بالإنترنت.'

export async function markVoices(group: HTMLElement) {
  const voices = await Promise.all(
    ADHANS.filter(({ k }) => k !== 'system').map(async ({ k }) => {
      const [own, fetched] = await Promise.all(filesOf(k).map(hasFile))
      return { k, own, there: own || fetched }
    }),
  )
  const any = voices.some(({ there }) => there)
  group.querySelector('[name=adhan][value=system] ~ * small')!.textContent =
    any && 'desk' in window ? 'على الهاتف فقط، ويؤذّن هنا صوت آخر' : 'على الهاتف فقط، ولا أذان هنا'
  for (const { k, own, there } of voices) {
    const line = group.querySelector(`[name=adhan][value=${k}] ~ * small`)!
    if (own) line.textContent = 'يؤذّن مكانه تسجيلك الخاص'
    else if (!there) line.textContent = any ? 'لم يُنزَّل بعد، ويؤذّن مكانه صوت آخر' : 'لم يُنزَّل بعد'
  }
  if (!any)
    group
      .querySelector('[role=radiogroup]')!
      .insertAdjacentHTML('beforebegin', `<p class="ref joined" id="adhSilent"><b>${SILENT}</b></p>`)
}
