/** The course: what the server hands out and the player learns. */

/** What the player's answers have shown of one item. */
export type WordStats = {
  correct: number
  incorrect: number
  /** Milliseconds of right answers, the newest first. */
  timesArray: number[]
  vCorrect: number
  vIncorrect: number
  vTimesArray: number[]
  lastSeen?: number
  tp?: string
}

export type WordKind = 'questions' | 'sentences' | 'grammar'
export type WordList = 'commonWords' | 'numbers' | 'verbs' | 'letters'

/**
 * One item: a word, number, verb form, letter, sentence or grammar question. `spanish` is the side of the language
 * being learnt in every course, `english` the player's own: the names date from the first course.
 */
export type WordRecord<Text = string | string[]> = Partial<WordStats> & {
  type: WordKind
  /** A sentence is a list of parts, each but the last ending in a blank. */
  english: Text
  /** A grammar question has its four options here, the right one first. */
  spanish: Text
  /** `spanish` as it is drawn, with its marks (`questions/written.ts`), where that differs. A sentence has one text for each tile. */
  shown?: string | string[]
  grade: number
  which?: WordList
  spanish2?: string
  english2?: string
  word?: string
  id?: string
  tags?: string[]
  /** What is right as well. */
  pairs?: string[]
  /** Other whole sentences that are right when said, "[Mamá/Mi madre] cocina." for two of them. */
  wordings?: string[]
  /** Too close to stand beside it among the answers, but not right. */
  apart?: string[]
  /** A caption between the items. */
  sectionHeader?: boolean
  /** A caption inside a section: the rule that the grammar questions below it ask for. */
  isPoint?: boolean
  explanation?: string
  link?: string
  /** Further tiles beside the right ones of a sentence. */
  options?: string[]
  /** Other accepted orders of a sentence. */
  alt?: string[][] | string[]
  translated?: string
  englishAnswer?: string
  spanishSentence?: string
  englishSentence?: string
  sentenceMatches?: SentenceMatch[]
  specialType?: 'matching'
  lastIncorrect?: string
  lastIncorrectDate?: number
  lastType?: 'normal' | 'voice'
  /** False for an item never answered. */
  percent?: number | false
  vPercent?: number | false
}

export type SentenceMatch = { spanish: string; english: string }
export type Section = { words: WordRecord[] }
/** Fifteen sections: the entrance, eight grades, six packs. */
export type CourseList = Section[]

/** A course under the names that its lists have in the game. */
export type CourseLists = Record<
  'vocabCommonWords' | 'vocabNumbers' | 'vocabVerbs' | 'vocabLetters' | 'sentences' | 'vocabGrammar',
  CourseList
>

export type SentencesMatches = {
  commonWordsMatches?: Record<string, SentenceMatch[]>
  verbsMatches?: Record<string, SentenceMatch[]>
}

/** An item that has another text now. `until` is the time in ms up to which the old text, still taught as another word, stood for it too. */
export type FormerText = { from: string; to: string; until?: number }

export type VocabPart = {
  commonWordsList: CourseList
  numbersList: CourseList
  verbsList: CourseList
  sentencesList: CourseList
  grammarList: CourseList
  lettersList?: CourseList
  sentencesMatches: SentencesMatches
  preVerbsObj: Record<string, true>
  /** The Chinese characters that each section opens. */
  kanji?: string[]
  formerTexts?: FormerText[]
  /** How words in another script are read, in Latin letters. */
  readings?: Record<string, string>
  dateUpdated: number
}

/** One entry of a book's text: a word or a few, with the translation that a press shows. */
export type BookWord = { w: string; t: string; bold?: boolean; underline?: boolean; chapter?: boolean; i?: number }

export type BookRecord = {
  id: number
  name: string
  grade: number
  about: string
  words: BookWord[]
  image?: string
  badTranslations?: boolean
  bookId?: string | number
  chapter?: string | number
}

export type BookQuestion = {
  question: string
  /** Lower case; an answer that holds one of them is right. */
  answers: string[]
  book: string
  reward: { amount: number; type: 'points' | 'potions' | 'coins' }
  completed: boolean
  grade?: number
}

/** The questions of each book, by the book's id. */
export type BookQuestions = Record<string, BookQuestion[]>

export type BooksPart = { books: BookRecord[]; questions: BookQuestions; fileName: string; dateUpdated: number }

/** A course as the server sends it: only the parts that are newer than the device's. */
export type LanguageData = { vocab?: VocabPart; books?: BooksPart }

/** An item that players comment on and correct. Where a profile leads back to it, only its texts are left. */
export type DiscussedItem = Partial<Omit<WordRecord, 'type'>> &
  Pick<WordRecord, 'english' | 'spanish'> & {
    id: string
    /** "grammar", "sentences", or the list of a word. */
    type?: string
    /** All answers of a grammar question, the right one first. */
    realSpanish?: string | string[]
  }
