import type { DiscussedItem } from '../../rules/course/courseRecords'
import { type Language, taughtIn } from '../../rules/course/languages'
import { blanks } from '../../rules/course/wordFixes'
import { joinParts } from '../../rules/course/wordKeys'

/** What the player wants the item to be. A sentence has its parts, a grammar question its answers in `spanish`. */
export type Draft = {
  spanish: string | string[]
  english: string | string[]
  translated?: string
  spanish2?: string
  english2?: string
  pairs?: string[]
  options?: string[]
  alt?: string[][]
}

type FormKind = 'word' | 'sentences' | 'grammar'
export const formKindOf = ({ type, spanish }: DiscussedItem): FormKind =>
  type === 'grammar' ? 'grammar' : type === 'sentences' && Array.isArray(spanish) ? 'sentences' : 'word'

/** A single other order of a sentence may come without a list around it. */
const listOfOrders = (alt: DiscussedItem['alt']): string[][] | undefined =>
  alt && ((typeof alt[0] === 'string' ? [alt] : alt) as string[][])

export function draftOf(item: DiscussedItem): Draft {
  const { translated, spanish2, english2, pairs, options } = item
  const kind = formKindOf(item)
  return {
    spanish: kind === 'word' ? joinParts(item.spanish) : kind === 'grammar' ? (item.realSpanish ?? item.spanish) : item.spanish,
    english: kind === 'sentences' ? item.english : joinParts(item.english),
    translated,
    spanish2,
    english2,
    pairs,
    options,
    alt: listOfOrders(item.alt),
  }
}

const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other)
const hasGap = (texts?: string | readonly string[]): boolean => Array.isArray(texts) && texts.includes('')
const trimAll = <Texts extends string | string[] | undefined>(texts: Texts): Texts =>
  (Array.isArray(texts) ? texts.map(text => text.trim()) : texts?.trim()) as Texts

/** Whether the parts of a sentence have to end with a blank. */
const isParted = {
  English: true,
  Spanish: true,
  French: true,
  German: true,
  Russian: true,
  Italian: true,
  Portuguese: true,
  Thai: false,
  Japanese: false,
  Korean: false,
  Chinese: false,
  Arabic: false,
} satisfies Record<Language, boolean>

/** Languages that part their words need a blank after every part but the last. */
const sentenceHasCorrectSpacing = (parts: string | readonly string[], language: string): boolean =>
  !isParted[taughtIn(language)] || typeof parts === 'string' || parts.slice(0, -1).every(part => part === '' || part.endsWith(' '))

/** Why the draft can't be sent, or nothing. `language` is the name of the language that is learnt. */
export function findFault(item: DiscussedItem, draft: Draft, language: string): string | undefined {
  const before = draftOf(item)
  const same = (...fields: (keyof Draft)[]) => fields.every(field => isSame(draft[field], before[field]))
  switch (formKindOf(item)) {
    case 'sentences':
      if (same('spanish', 'english', 'options', 'alt')) return 'No fields were changed.'
      if (hasGap(draft.options)) return 'There are empty fields for Options.'
      if (!sentenceHasCorrectSpacing(draft.spanish, language)) {
        return `${language} sentences have to be separated by a space, only the last item should not have a space.`
      }
      if (!sentenceHasCorrectSpacing(draft.english, 'English')) {
        return 'Translated sentences have to be separated by a space, only the last item should not have a space.'
      }
      if (draft.alt?.some(order => !sentenceHasCorrectSpacing(order, language))) {
        return 'The items in alternate sentences have to be separated by a space, only the last item should not have a space.'
      }
      return undefined
    case 'grammar':
      if (same('spanish') && (!draft.english || same('english')) && (!draft.translated || same('translated')))
        return 'No fields were changed.'
      if (hasGap(draft.spanish)) return 'There are empty fields for Pairs.'
      if (!blanks.some(blank => draft.english.includes(blank))) return 'You must enter a blank using 4 underscores: ____'
      return undefined
    case 'word':
      if (same('spanish', 'english', 'spanish2', 'english2') && (draft.pairs?.length ?? 0) <= (item.pairs?.length ?? 0)) {
        return 'No fields were changed.'
      }
      return hasGap(draft.pairs) ? 'There are empty fields in Pairs.' : undefined
  }
}

/** What the server keeps for those who write the course: each value as it is and as it should be. */
export function makeFix(item: DiscussedItem, draft: Draft) {
  const isWord = formKindOf(item) === 'word'
  const { id, grade, realSpanish, spanish, english, translated, type, spanish2, english2, pairs, alt, options } = item
  return {
    id,
    grade,
    translationSpanish: realSpanish ?? spanish,
    translationEnglish: english,
    spanishFixed: formKindOf(item) === 'sentences' ? draft.spanish : trimAll(draft.spanish),
    englishFixed: isWord ? trimAll(draft.english) : draft.english,
    translated,
    translatedFixed: draft.translated,
    vocab_type: type,
    spanish2,
    english2,
    spanish2Fixed: draft.spanish2,
    english2Fixed: draft.english2,
    pairs,
    pairsCopy: draft.pairs,
    alt,
    altCopy: draft.alt,
    options,
    optionsCopy: trimAll(draft.options),
  }
}
