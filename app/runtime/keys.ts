/** The key of every view, by the folder that has it. It stands on the ground floor since links lead upward too. */

type Quran = 'search' | 'tafsirv' | 'notes' | 'bigq' | 'tadabbur'
type Prayer = 'prayer' | 'qada' | 'friday' | 'qibla' | 'mosques' | 'salahmode'
type Listening = 'reciters' | 'audiokhatma' | 'radio' | 'dl' | 'dlr'
type Adhkar = 'adhkar' | 'adhkarCat' | 'names99' | 'ruqyah' | 'tasbih' | 'mydhikr'
type Duas = 'duas' | 'loved' | 'forothers' | 'mood' | 'moodv'
type Memorisation = 'hifz' | 'hzSessions' | 'hzSession' | 'hzWeak' | 'mutash' | 'hquiz' | 'teachq'
type Plans = 'review' | 'hplan' | 'plans' | 'planNew' | 'plan'
type Knowledge =
  'seerah' | 'prophets' | 'hadith' | 'velmor' | 'tajweed' | 'life' | 'newmuslim' | 'women' | 'udhr'
type Guides = 'umrah' | 'hajj' | 'istikhara' | 'learnsalah' | 'special'
type Seasons = 'ramadan' | 'fasting' | 'zakat' | 'calendar'
type Journey = 'stats' | 'muhasaba' | 'khushu' | 'harvest' | 'challenge' | 'garden' | 'badges' | 'favs'
type Khatma = 'mykh' | 'wird' | 'khatma'
type Quizzes = 'games' | 'game' | 'sqpick'
type Home =
  'today' | 'library' | 'mushaf' | 'find' | 'mysecs' | 'reminders' | 'settings' | 'widget' | 'wallpapers'

export type ViewKey =
  | Quran
  | Prayer
  | Listening
  | (Adhkar | Duas)
  | (Memorisation | Plans)
  | (Knowledge | Guides | Seasons)
  | (Journey | Khatma)
  | Quizzes
  | Home
