import { lookUp } from '../lookUp'
import type { FormerText } from './courseRecords'
import type { StatisticsMap } from './wordStatistics'

/**
 * A course grows: an item gets a better text, or a word becomes two. What was learnt under the old text counts for the new one. The maps hold
 * thousands of items, so they are changed in place.
 */
export function keepLearnt(statistics: StatisticsMap, alreadyMastered: Record<string, number>, formerTexts: readonly FormerText[]): void {
  for (const { from, to, until } of formerTexts) {
    const learnt = lookUp(statistics, from)
    if (!learnt || Object.hasOwn(statistics, to)) continue
    // Where the old text lives on as another word, only what was learnt while it was both counts for both.
    if (until !== undefined && (learnt.lastSeen ?? 0) >= until) continue
    statistics[to] = { ...learnt }
    if (Object.hasOwn(alreadyMastered, from)) alreadyMastered[to] = 1
    if (until === undefined) delete statistics[from]
  }
}
