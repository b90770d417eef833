/** The tafsir that no package has, from a public verse service. */

type Answer = {
  verses: { verse_key: string; tafsirs?: { text: string }[] }[]
  pagination: { next_page: number | null }
}

/** The service's number for al-Muyassar. */
const ID = 16

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', nbsp: ' ', '#39': "'" }

const plainText = (html: string) =>
  html
    .replace(/<sup[^>]*>.*?<\/sup>/gs, '')
    .replace(/<br[^>]*>|<\/p>/g, '\n')
    .replace(/<[^>]+>/g, '')
    .replace(/&(#?\w+);/g, (all, name) => ENTITIES[name] ?? all)
    .replace(/[^\S\n]+/g, ' ')
    .replace(/ ?\n\s*/g, '\n')
    .trim()

/** All 6236 ayat, or an error: half a tafsir is none. */
export async function fetchMuyassar(
  address: string,
  surahs = 114,
  ayat = 6236,
): Promise<Record<string, string>> {
  const texts: Record<string, string> = {}
  const readSurah = async (surah: number) => {
    for (let page: number | null = 1; page; ) {
      const url = new URL(`api/v4/verses/by_chapter/${surah}?tafsirs=${ID}&per_page=50&page=${page}`, address)
      const answer = await fetch(url, { signal: AbortSignal.timeout(15_000) })
      if (!answer.ok) throw new Error(`the verse service answered ${answer.status}`)
      const { verses, pagination }: Answer = await answer.json()
      for (const { verse_key, tafsirs } of verses) texts[verse_key] = plainText(tafsirs?.[0]?.text ?? '')
      page = pagination.next_page
    }
  }
  const waiting = Array.from({ length: surahs }, (_, i) => i + 1)
  const worker = async () => {
    while (waiting.length) await readSurah(waiting.shift()!)
  }
  await Promise.all(Array.from({ length: 6 }, worker))
  const found = Object.values(texts).filter(Boolean).length
  if (found !== ayat) throw new Error(`the verse service has ${found} of ${ayat} ayat`)
  return texts
}
