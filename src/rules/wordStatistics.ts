import type { Section, SentencesMatches, WordRecord, WordStats } from './course'
import { lookUp } from './lookUp'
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
 * Copies the player's statistics into the items of a course list, up to the last section that is open to the player. Changes the
 * sections themselves: the lists are long, and this runs behind the loading screen.
 */
export function setAllWordData(
  sections: Section[] | undefined,
  kind: StatisticsKind,
  wordData: StatisticsMap | undefined,
  sentenceData: StatisticsMap | undefined,
  grammarData: StatisticsMap | undefined,
  lastSection: number,
  /** Handed over for the lists whose words are shown with sentences. */
  sentences?: Section[] | false,
  listKey?: string,
  _language?: string,
  letterData?: StatisticsMap,
  sentencesMatches?: SentencesMatches,
): void {
  const statistics = { word: wordData, sentence: sentenceData, grammar: grammarData, letter: letterData }[kind]
  if (!sections || !statistics) return

  const { commonWordsMatches, verbsMatches } = sentencesMatches ?? {}
  const matches = sentences && commonWordsMatches ? (listKey === 'verbs' ? verbsMatches : commonWordsMatches) : undefined

  const merged = (item: WordRecord): WordRecord => {
    if (!item?.spanish) return item
    const key = statisticsKey(item, kind)
    const stats = lookUp(statistics, key)
    const tp = kind === 'word' ? item.which : item.type
    if (stats) stats.tp = tp
    return {
      ...withStatistics({ ...item, tp }, stats),
      ...(matches && { sentenceMatches: lookUp(matches, key) }),
      ...(kind === 'sentence' && { spanishSentence: key, englishSentence: joinParts(item.english) }),
    }
  }
  for (const section of sections.slice(0, kind === 'letter' ? 1 : lastSection + 1)) section.words = section.words.map(merged)
}
