/** What the knowledge pages ask of the quizzes, which stand beside them and fill this at the start. */

/** Text and options are markup. The right option stands first; the note is shown once it is answered. */
export type Question = [text: string, options: string[], note?: string]

type QuizBanks = {
  /** The questions of a category, in the reader's language. */
  questions: (category: 'tajweed') => Promise<Question[]>
  /** Opens the quiz that follows a prophet's story, by his place among the prophets. */
  playStory: (prophet: number) => void
}

export const quizBanks = {} as QuizBanks
