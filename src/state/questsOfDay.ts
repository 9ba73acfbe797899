import { getCollars } from '../rules/beasts/collars'
import { wornCollars } from '../rules/beasts/lineupPlaces'
import { now } from '../rules/clock'
import { ARENA_LVL, CLAN_WARS_LVL, EXAMS_LVL, LEAGUE_LVL } from '../rules/levelGates'
import type { QuestRecord } from '../rules/rewards/questRecords'
import { EXAM, LEAGUE } from '../rules/rewards/questRules'
import { chooseQuests, isComplete } from '../rules/rewards/questSets'
import { checkWhichInstitute } from '../rules/school/institution'
import { isModeOpen } from './onlineModes'
import type { State } from './state'

/** By quest id: what it takes besides a place that is there. */
const needs: Readonly<Record<number, (state: State) => boolean>> = {
  2: state => isModeOpen(state, ARENA_LVL),
  [EXAM]: state => isModeOpen(state, EXAMS_LVL),
  [LEAGUE]: state => isModeOpen(state, LEAGUE_LVL),
  8: ({ currentShop }) => currentShop.level > 0,
  9: ({ traps, mapExplored }) => traps > 0 && mapExplored.includes(true),
  10: ({ explores }) => explores > 0,
  11: state => getCollars(state.collars, ...wornCollars(state)).length > 0,
  12: ({ grade, curBeast }) => checkWhichInstitute(grade, curBeast.level).unlockInstitution,
  18: state => isModeOpen(state, CLAN_WARS_LVL),
}

/**
 * The player's quests of the day, and the online quests of which one may join them. All of them can be done, or are done. `shut` names
 * those for which the server has no place just now.
 */
export function questsOfDay(state: State, shut: readonly (number | false)[] = []): { quests: QuestRecord[]; addToState: QuestRecord[] } {
  const { dailyQuests, mapExplored, grade, whichDailyQuest, advanceInDailyQuest } = state
  const canBeDone = (quest: QuestRecord) =>
    isComplete(quest, whichDailyQuest) || (!shut.includes(quest.id) && (needs[quest.id]?.(state) ?? true))
  return chooseQuests(dailyQuests.filter(canBeDone), mapExplored, grade, whichDailyQuest, advanceInDailyQuest, now())
}
