/** A row holds both languages, so that they have one order, one right option and their notes in the same places. */
import type { Question } from '../../runtime/quizbanks'

export type QuestionRow = { ar: Question; en: Question }

/** The fact confirms or corrects the statement, and is shown after every answer. */
type Statement = [text: string, fact: string]

export type TruthRow = { truth: 0 | 1; ar: Statement; en: Statement }
