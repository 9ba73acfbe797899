/** A word that was heard or is expected: how it is written, and how it sounds. */
export type Word = { text: string; sound: string }

export const isFigure = (text: string): boolean => /^\d+$/.test(text)

/** All that stands between blanks in a list of a table, also in its groups. */
export const listed = (words = ''): string[] => words.split(/[\s/]+/).filter(Boolean)
