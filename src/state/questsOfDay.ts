import { getCollars } from '../rules/beasts/collars'
import { wornCollars } from '../rules/beasts/lineupPlaces'
import { now } from '../rules/clock'
import { type QuestPlayer, questOf } from '../rules/rewards/dailyQuests'
import type { QuestRecord } from '../rules/rewards/questRecords'
import { chooseQuests, isComplete } from '../rules/rewards/questSets'
import { isModeOpen } from './onlineModes'
import type { State } from './state'

/**
 * The player's quests of the day, and the online quests of which one may join them. All of them can be done, or are done. `shut` names
 * those for which the server has no place just now.
 */
export function questsOfDay(state: State, shut: readonly (number | false)[] = []): { quests: QuestRecord[]; addToState: QuestRecord[] } {
  const { dailyQuests, mapExplored, grade, whichDailyQuest, advanceInDailyQuest } = state
  const player: QuestPlayer = {
    ...state,
    mayEnter: level => isModeOpen(state, level),
    hasFreeCollar: () => getCollars(state.collars, ...wornCollars(state)).length > 0,
  }
  const canBeDone = (quest: QuestRecord) =>
    isComplete(quest, whichDailyQuest) || (!shut.includes(quest.id) && (questOf(quest)?.canBeDone?.(player) ?? true))
  return chooseQuests(dailyQuests.filter(canBeDone), mapExplored, grade, whichDailyQuest, advanceInDailyQuest, now())
}
