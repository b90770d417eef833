/**
 * Where the tables of the further languages are. The list is longer than all the English texts that a start needs, so it
 * comes to their readers only.
 */
import type { Lang } from '../runtime/translation/lang'
import { setTables, type Texts } from '../runtime/translation/tables'

export const FILES = import.meta.glob<Texts>(['./*/*.json', './*/tables/*.json', '!./en/**'], {
  import: 'default',
})

/** Brings the tables that come with the start: those that lie in no folder of their own. */
export async function loadFurther(lang: Lang, lacking: (error: unknown) => Texts) {
  const own = new RegExp(`^\\./${lang}/([\\w-]+)\\.json$`)
  const files = await Promise.all(
    Object.entries(FILES).map(async ([path, load]) => {
      const name = own.exec(path)?.[1]
      return name ? [[name, await load().catch(lacking)] as const] : []
    }),
  )
  const { lines = {}, amounts = {}, ...areas }: Record<string, Texts> = Object.fromEntries(files.flat())
  setTables(lang, Object.values(areas), Object.entries(lines), amounts)
}
