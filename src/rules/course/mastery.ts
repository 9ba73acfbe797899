/*
 * Judges which course items the player has mastered, by tapping and by voice, and splits them into
 * mastered and other. Statistics become rows with a percentage and an average time, `isMastered`
 * holds a row against the limits of its kind, and the lists and counts follow from its verdict.
 * Stored times are milliseconds, row averages are seconds and the limits are milliseconds again,
 * so mind the unit when changing any of them. No state is kept here: `getNewMasteredWords` writes
 * to the caller's achievements and hands the rest to a callback.
 */
import { ATTACK_HANDICAP } from '../battles/answerSpeed'
import type { WordRecord, WordStats } from './courseRecords'
import { percentCorrect, type StatisticsMap } from './wordStatistics'

/** What masters an item: so many answers, so many of them right in per cent, in so many milliseconds on average. */
export const mastery = {
  words: { total: 10, percent: 80, avg: 3000 },
  grammar: { total: 10, percent: 80, avg: 4000 },
  sentences: { total: 10, percent: 80, avg: 6500, avg1: 7500, avg2: 9500, getWhichAvg },
} as const

/** Longer sentences take longer. */
export function getWhichAvg(text: unknown): number {
  const { avg, avg1, avg2 } = mastery.sentences
  // 19 characters give 6500 ms, 20 to 29 give 7500 and 30 already give 9500. Empty text, or a
  // value that isn't a string such as a list of parts, gets the longest limit too.
  if (typeof text !== 'string' || !text || text.length >= 30) return avg2
  return text.length < 20 ? avg : avg1
}

/** Speaking and being understood take longer than tapping. */
const spokenLimits = { words: mastery.words.avg + 2000, grammar: mastery.grammar.avg + 1000 }

type Named = { name?: unknown; percentage?: number; average?: number }
export type MasteryRow = Partial<WordStats> & Named

/**
 * A missing or empty list gives 0, where dividing by its length would give NaN. The numbers 1, 2
 * and 2 give 1.667.
 */
export const getAvg = (numbers?: readonly number[]): number =>
  numbers?.length ? thousandths(numbers.reduce((sum, number) => sum + number, 0) / numbers.length) : 0

const thousandths = (number: number): number => Math.round(number * 1000) / 1000

/** Seconds of an average answer; a moment of each doesn't count. */
const averageSeconds = (times?: readonly number[]): number => getAvg(times?.map(time => time / 1000 - ATTACK_HANDICAP))

/**
 * Puts the voice figures under the names of the tapped ones, so that one check serves both.
 * `percentage` stays out because it belongs to the tapped answers; `isMastered` then works it out
 * from the voice counts.
 */
const spoken = ({ vCorrect, vIncorrect, vTimesArray, name }: MasteryRow): MasteryRow => ({
  correct: vCorrect,
  incorrect: vIncorrect,
  timesArray: vTimesArray,
  name,
})

export function isMastered(row: MasteryRow, kind?: string, byVoice = false): boolean {
  const { correct, incorrect, timesArray, percentage, name } = byVoice ? spoken(row) : row
  if (correct === undefined || incorrect === undefined) return false
  const list = kind === 'sentences' || kind === 'grammar' ? kind : 'words'
  const { total, percent } = mastery[list]
  // Voice raises the limit to 5000 ms for words and for grammar; sentences keep the limit of their
  // text length either way.
  const limit = list === 'sentences' ? getWhichAvg(name) : byVoice ? spokenLimits[list] : mastery[list].avg
  // Eight right and two wrong just pass the first two tests. A percentage of 0 or none is worked
  // out from the counts. No times average 0, which is within the limit. Rounding turns seconds
  // back into whole milliseconds, so a floating-point remainder can't tip the comparison.
  return (
    (percentage || percentCorrect(correct, incorrect)) >= percent &&
    correct + incorrect >= total &&
    Math.round(averageSeconds(timesArray) * 1000) <= limit
  )
}

/** The statistics of an item as a row of a list. */
const rowOf = <Stats extends Partial<WordStats>>(name: unknown, stats: Stats) => ({
  name,
  percentage: percentCorrect(stats.correct, stats.incorrect),
  average: averageSeconds(stats.timesArray),
  ...stats,
})

export function sortData(statistics: StatisticsMap, kind = 'words') {
  const rows = Object.entries(statistics).map(([name, stats]) => rowOf(name, stats))
  const masteredWords: typeof rows = []
  const otherWords: typeof rows = []
  for (const row of rows) (isMastered(row, kind) ? masteredWords : otherWords).push(row)
  // The mastered come fastest first, the others lowest percentage first. Averages of 0 are left
  // out of `averageTime`, so 0, 2 and 4 give 3, while a percentage of 0 does count.
  // `averageCorrect` is a string with one decimal.
  return {
    masteredWords: masteredWords.sort((one, other) => one.average - other.average),
    otherWords: otherWords.sort((one, other) => one.percentage - other.percentage),
    averageTime: getAvg(rows.map(row => row.average).filter(Boolean)),
    averageCorrect: getAvg(rows.map(row => row.percentage)).toFixed(1),
  }
}

type Mastered = Record<string, number>

/** What the player has mastered since the last look. Counts all that is mastered into the achievements. */
export function getNewMasteredWords(
  wordData: StatisticsMap,
  grammarData: StatisticsMap,
  sentenceData: StatisticsMap,
  alreadyMastered: Readonly<Mastered>,
  achievements: Record<string, number>,
  setAlreadyMastered: (mastered: Mastered) => void,
) {
  const all = [
    ...sortData(wordData, 'words').masteredWords,
    ...sortData(grammarData, 'grammar').masteredWords,
    ...sortData(sentenceData, 'sentences').masteredWords,
  ]
  const mastered = { ...alreadyMastered }
  // Marks a name in the copy as soon as it is met, so a name in two lists is new only once, though
  // `total` counts both. `Object.hasOwn` keeps a word like "constructor" from being found on the
  // prototype.
  const fresh = all.filter(({ name }) => {
    const isNew = !Object.hasOwn(mastered, String(name))
    if (isNew) mastered[String(name)] = 1
    return isNew
  })
  achievements.wordsMastered = all.length
  setAlreadyMastered(mastered)
  return { new: fresh, total: all.length }
}

const categories = ['commonWords', 'numbers', 'verbs', 'sentences', 'grammar', 'letters'] as const
type Category = (typeof categories)[number] | 'speech'
type Name = `${Category}${'Mastered' | 'Unmastered'}`
type Items = readonly WordRecord[]
type MasteryLists = Record<Name, ReturnType<typeof rowOf<WordRecord>>[]>
type MasteryCounts = Record<Name | 'allMastered' | 'allUnmastered', number>

/** The mastered and the other items of each category, and of speech. */
export function getMasteredWordsByType(...lists: [Items, Items, Items, Items, Items, Items, true]): MasteryLists
export function getMasteredWordsByType(...lists: [Items, Items, Items, Items, Items, Items, false?]): MasteryCounts
export function getMasteredWordsByType(
  ...[commonWords, numbers, verbs, sentences, grammar, letters, asLists]: [Items, Items, Items, Items, Items, Items, boolean?]
): MasteryLists | MasteryCounts {
  const names = [...categories, 'speech' as const].flatMap((category): Name[] => [`${category}Mastered`, `${category}Unmastered`])
  const sorted = Object.fromEntries(names.map(name => [name, []])) as unknown as MasteryLists
  for (const item of [commonWords, numbers, verbs, sentences, grammar, letters].flat()) {
    if (item.sectionHeader) continue
    const row = rowOf(item.spanish, item)
    const category = item.which === 'letters' ? 'letters' : categories.find(name => name === item.tp)
    if (category) sorted[`${category}${isMastered(row, item.tp) ? 'Mastered' : 'Unmastered'}`].push(row)
    // Speech takes the item besides its category, and even where it has none.
    sorted[isMastered(row, item.tp, true) ? 'speechMastered' : 'speechUnmastered'].push(row)
  }
  if (asLists) return sorted
  const counts = Object.fromEntries(names.map(name => [name, sorted[name].length])) as Record<Name, number>
  // `categories` leaves speech out, so items that are filed there as well aren't counted twice.
  const sum = (end: 'Mastered' | 'Unmastered') => categories.reduce((total, category) => total + counts[`${category}${end}`], 0)
  return { ...counts, allMastered: sum('Mastered'), allUnmastered: sum('Unmastered') }
}
