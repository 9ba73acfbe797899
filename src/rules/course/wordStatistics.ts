import { lookUp } from '../lookUp'
import type { Section, SentenceMatch, WordRecord, WordStats } from './courseRecords'
import { joinParts, type StatisticsKind, statisticsKey } from './wordKeys'

export type StatisticsMap = Record<string, WordStats>

/** The share of right answers in per cent. */
export const percentCorrect = (correct = 0, incorrect = 0): number =>
  correct === 0 ? 0 : Math.min(100, Math.round((100 * correct) / (correct + incorrect)))

/** A course item with what the player's answers have shown of it; `percent` is false for an item never answered. */
export const withStatistics = (item: WordRecord, stats?: WordStats): WordRecord => ({
  ...item,
  ...stats,
  percent: item.sectionHeader ? 0 : stats ? percentCorrect(stats.correct, stats.incorrect) : false,
  vPercent: stats ? percentCorrect(stats.vCorrect, stats.vIncorrect) : false,
})

/**
 * A course list with what the player's answers have shown of its items, up to the last section that is open to the player.
 * `matches` are the sentences to be shown with a word.
 */
export function withAllStatistics(
  sections: readonly Section[],
  kind: StatisticsKind,
  statistics: StatisticsMap,
  lastSection: number,
  matches?: Record<string, SentenceMatch[]>,
): Section[] {
  const merged = (item: WordRecord): WordRecord => {
    if (!item?.spanish) return item
    const key = statisticsKey(item, kind)
    return {
      ...withStatistics({ ...item, tp: kind === 'word' ? item.which : item.type }, lookUp(statistics, key)),
      ...(matches && { sentenceMatches: lookUp(matches, key) }),
      ...(kind === 'sentence' && { spanishSentence: key, englishSentence: joinParts(item.english) }),
    }
  }
  const last = kind === 'letter' ? 0 : lastSection
  return sections.map((section, place) => (place > last ? section : { ...section, words: section.words.map(merged) }))
}
