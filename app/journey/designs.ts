/** The grounds that a picture can be set on. A design's place in `ART_TH` is what the store keeps. */
import { pad } from '../runtime/text'
import { EN } from '../runtime/translation/lang'

/** The colours of the text, of the reference, and of rules and pattern; and whether they stand on a dark ground. */
export type Inks = { ink: string; acc: string; line: string; dark: boolean }

export type Design = Inks & {
  n: string
  /** A gradient, from the top left corner. */
  bg: string[]
  /** The picture in the size of a story, and of a post. */
  img?: string
  post?: string
  /** The inks follow the picture's brightness. */
  auto?: boolean
  photo?: boolean
  /** The app's marks are part of the picture. */
  baked?: boolean
}

// biome-ignore format: a table of paints
const PLAIN: Design[] = [
  { n: 'فجر', bg: ['#E6DEF6', '#F5E4EC', '#FBEADB'], ink: '#2E2240', acc: '#5B4A8B', line: '#8E7CC3', dark: false },
  { n: 'عاجي', bg: ['#FBFAF6', '#F4EFF7', '#EFE5F1'], ink: '#2E2240', acc: '#5B4A8B', line: '#B9A9E8', dark: false },
  { n: 'وردي', bg: ['#F8E2E8', '#F5E8F0', '#EFE3F6'], ink: '#3E2A4F', acc: '#B85873', line: '#E08A9A', dark: false },
  { n: 'شروق', bg: ['#FCEEDC', '#F9E5DE', '#F2E2EE'], ink: '#3E2A3A', acc: '#9C6236', line: '#E9B06E', dark: false },
  { n: 'سكينة', bg: ['#DFF0EE', '#ECF0F4', '#EAE4F4'], ink: '#1F3838', acc: '#3F7F7B', line: '#4E9A96', dark: false },
  { n: 'ليل', bg: ['#2E3A66', '#3E2A4F', '#52304F'], ink: '#F7F6F2', acc: '#F2C48D', line: '#B9A9E8', dark: true },
]

export const DAWN = PLAIN[0]
export const NIGHT = PLAIN[5]

export const ON_LIGHT: Inks = { ink: '#2A1F3D', acc: '#5B4A8B', line: '#8E7CC3', dark: false }
export const ON_DARK: Inks = { ink: '#F7F6F2', acc: '#F2C48D', line: '#D9CCF2', dark: true }

/** A design on one of the app's pictures. Where that is missing, the dawn stands in. */
export const pictured = (n: string, img: string): Design => ({
  ...ON_LIGHT,
  n,
  bg: DAWN.bg,
  img,
  auto: true,
  baked: true,
})

const ART_IMG = [
  ...['قمم الثلج', 'غابة الضباب', 'فوق السحاب', 'السنابل', 'تلال الضباب', 'شجرة التل', 'المرج'],
  ...['حقل القمح', 'واحة النخيل', 'التلال', 'جبال المغيب', 'الخزامى', 'نجوم الواحة', 'شاطئ النخلة'],
  ...['بحيرة الجبال', 'كثبان المغيب', 'الجزيرة', 'نخيل المغيب', 'سماء الليل'],
  // in the dictionary this word would also rename the surah
  EN ? 'The light' : 'النور',
].map((name, i): Design => ({ ...pictured(name, `sn-${pad(i + 1)}`), post: `sp-${pad(i + 1)}`, photo: true }))

/** Every design: six plain ones, then twenty on pictures. */
export const ART_TH = [...PLAIN, ...ART_IMG]
