import { categoryNames } from '../../rules/course/categoryNames'
import type { BookRecord, BookWord } from '../../rules/course/courseRecords'
import { lookUp } from '../../rules/lookUp'

/** Stands in a book's text for a line break. */
export const LINE_BREAK = '~n~'

/** The paragraphs of a book. Each entry is told its place in the book, which a correction names. */
export function createParagraphs(words: readonly BookWord[]): BookWord[][] {
  const paragraphs: BookWord[][] = []
  let open: BookWord[] = []
  words.forEach((word, place) => {
    word.i = place
    open.push(word)
    const next = words[place + 1]?.w
    if (word.w !== LINE_BREAK || (next !== LINE_BREAK && next !== '')) return
    paragraphs.push(open)
    open = []
  })
  if (open.length > 0) paragraphs.push(open)
  return paragraphs
}

/** What a touched entry means; a line break means nothing. */
export const getMeaning = ({ t }: BookWord): string => (t === LINE_BREAK || t === '\n' ? '' : t)

export const getTitle = (tab: string): string => lookUp(categoryNames, tab) ?? ''

/** "1 point", "20 coins". */
export const getReward = ({ amount, type }: { amount?: number; type: string }): string =>
  `${amount} ${amount === 1 ? type.slice(0, -1) : type}`

/** The beasts that books are about: each is a picture and a kind. */
const beasts = ['wolf', 'unicorn', 'minotaur', 'dragon', 'griffin', 'yeti'] as const

export const getOldImage = (image: BookRecord['image']): (typeof beasts)[number] => beasts.find(beast => beast === image) ?? 'wolf'
