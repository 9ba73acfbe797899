import type { EventChallenge } from '../../rules/contests/rankingRecords'
import { NO_SEASON_RANK } from '../../rules/contests/seasons'
import { lookUp } from '../../rules/lookUp'
import type { Counters } from '../../rules/rewards/questRecords'

type Challenge = Pick<EventChallenge, 'key' | 'neededToComplete' | 'reversed'>

/** How far a challenge of the week is done. One that asks for a rank is done or it isn't. */
export function challengeProgressOf({ key, neededToComplete, reversed }: Challenge, counters: Counters) {
  const counter = lookUp(counters, key) ?? 0
  if (!reversed) {
    const percent = Math.floor((Math.min(counter, neededToComplete) / neededToComplete) * 100)
    return { text: `${counter}/${neededToComplete}`, percent, isComplete: counter >= neededToComplete }
  }
  const isRanked = counter !== 0 && counter !== NO_SEASON_RANK
  const isComplete = isRanked && counter <= neededToComplete
  return { text: isRanked ? String(counter) : 'Unranked', percent: isComplete ? 100 : 0, isComplete }
}
