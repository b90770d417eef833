/** The text in the reader's language. */
export const tl = (text: string) => text
