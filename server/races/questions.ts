import { loadCourse } from '../../content'
import { areAlike } from '../../src/questions/answerOptions'
import { itemsOf } from '../../src/questions/itemPool'
import { type Chance, drawOne, shuffle } from '../../src/rules/chance'
import type { RaceQuestion, RaceSettings } from '../../src/rules/contests/raceRecords'
import type { CourseList, WordKind, WordRecord } from '../../src/rules/course/courseRecords'
import { LAST_SECTION } from '../../src/rules/course/grades'
import { joinParts } from '../../src/rules/course/wordKeys'
import { luckFrom } from '../simulated/luck'

export type QuestionList = {
  /** What the racers get. */
  text: string
  /** How far a right answer to each leads. */
  steps: readonly number[]
  kinds: readonly (WordKind | 'matching')[]
}

/** A wrong answer leads back and uses its question up all the same. */
const lengthOf = (total: number) => 2 * total + 20

const OPTIONS = 5
const FORMS = 4
/** A mixed race asks in rounds, each with every kind. */
const mixedRound = ['commonWords', 'sentences', 'verbs', 'matching', 'numbers', 'grammar', 'commonWords', 'verbs'] as const
type Kind = (typeof mixedRound)[number]
const words = ['commonWords', 'verbs', 'numbers'] as const

const roundOf = (type: string, luck: Chance): readonly Kind[] => (type === 'all' ? shuffle(mixedRound, luck) : [type as Kind])
const stepOf = (kind: string): number => (kind === 'sentences' ? 2 : 1)

/** What simulated players race over when they are among themselves: nobody reads their questions. */
export function outlineRace({ type, total }: Pick<RaceSettings, 'type' | 'total'>, seed: string): QuestionList {
  const luck = luckFrom('race', seed)
  const round: Kind[] = []
  while (round.length < lengthOf(total)) round.push(...roundOf(type, luck))
  const isWord = (kind: Kind) => (words as readonly Kind[]).includes(kind)
  return { text: '', steps: round.map(stepOf), kinds: round.map(kind => (isWord(kind) ? 'questions' : (kind as WordKind | 'matching'))) }
}

/** The questions of a race, the same for the same seed: every server can draw them again. */
export function drawRace(language: string, { type, grade, total }: RaceSettings, seed: string): QuestionList {
  const luck = luckFrom('race', seed)
  const decks = decksOf(language, grade === 'all' ? LAST_SECTION : grade, luck)
  const questions: RaceQuestion[] = []
  while (questions.length < lengthOf(total)) {
    questions.push(...roundOf(type, luck).map(kind => ask(kind, decks, luck)))
  }
  return {
    text: JSON.stringify(questions),
    steps: questions.map(([item]) => stepOf(item!.type)),
    kinds: questions.map(([item]) => item!.specialType ?? item!.type),
  }
}

type Deck = { items: WordRecord[]; next: () => WordRecord }

/** The items of the course up to a section, as decks: none comes again before all have come. */
function decksOf(language: string, section: number, luck: Chance) {
  const vocab = loadCourse(language)!.vocab
  const deck = (list: CourseList): Deck => {
    const items = itemsOf(list, 0, section).filter(isWhole).map(trim)
    let left: WordRecord[] = []
    const next = () => {
      if (left.length === 0) left = shuffle(items, luck)
      return left.pop()!
    }
    return { items, next }
  }
  return {
    commonWords: deck(vocab.commonWordsList),
    numbers: deck(vocab.numbersList),
    verbs: deck(vocab.verbsList),
    sentences: deck(vocab.sentencesList),
    grammar: deck(vocab.grammarList),
  }
}

const isWord = (part: string) => /\p{L}/u.test(part)

/** A letter among the grammar would need the other letters beside it, and one word is no sentence. */
const isWhole = ({ type, which, spanish }: WordRecord) =>
  which !== 'letters' && (type !== 'sentences' || [spanish].flat().filter(isWord).length > 1)

/** What a race shows of an item: the list travels to every racer. */
const trim = ({ type, which, english, spanish, grade, ...item }: WordRecord): WordRecord => {
  const { shown, spanish2, english2, word, pairs, apart, options, alt, translated, englishAnswer } = item
  return { type, which, english, spanish, shown, grade, spanish2, english2, word, pairs, apart, options, alt, translated, englishAnswer }
}

function ask(kind: Kind, decks: ReturnType<typeof decksOf>, luck: Chance): RaceQuestion {
  if (kind === 'sentences') return [decks.sentences.next()]
  if (kind === 'grammar') return [withForms(decks.grammar, luck)]
  const deck = decks[kind === 'matching' ? drawOne(words, luck) : kind]
  const [asked, ...others] = standTogether(deck, OPTIONS, luck)
  return [kind === 'matching' ? { ...asked!, specialType: 'matching' } : asked!, ...others]
}

/** Some courses name only the right form: those of other gaps stand beside it. */
function withForms(deck: Deck, luck: Chance): WordRecord {
  if (Array.isArray(deck.items[0]?.spanish)) return deck.next()
  if (deck.items[0]?.options) {
    const item = deck.next()
    return { ...item, spanish: [joinParts(item.spanish), ...(item.options ?? [])] }
  }
  const items = standTogether(deck, FORMS, luck)
  return { ...items[0]!, spanish: items.map(({ spanish }) => joinParts(spanish)) }
}

/** An item, and others that can't be taken for it or for one another. */
function standTogether({ items, next }: Deck, count: number, luck: Chance): WordRecord[] {
  const chosen = [next()]
  for (let tries = 0; chosen.length < count && tries < 100; tries++) {
    const item = drawOne(items, luck)
    if (!chosen.some(other => isAlike(item, other))) chosen.push(item)
  }
  return chosen
}

const isAlike = (one: WordRecord, other: WordRecord): boolean =>
  joinParts(one.spanish) === joinParts(other.spanish) || joinParts(one.english) === joinParts(other.english) || areAlike(one, other)
