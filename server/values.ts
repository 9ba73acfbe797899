/** What comes in may be anything, also where the game sends a text or a number: a record has no words, and making some of it may fail. */
export const textOf = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')

/** Not a number, where there is none. */
export const numberOf = (value: unknown): number => Number(textOf(value) || Number.NaN)
