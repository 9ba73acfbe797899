import { getOnlyClanData } from '../../requests/clans'
import { getExamTimes } from '../../requests/exams'
import { fighterOf, getLeagueData } from '../../requests/league'
import { BOSS_MEMBERS } from '../../rules/contests/clanRecords'
import { EXAM, LEAGUE } from '../../rules/rewards/questNumbers'
import type { State } from '../../state/state'

/** The online quest of the day is an exam while one can be taken, and the League otherwise: in the last hours of a day that is shut. */
export async function getOnlineQuest(state: State): Promise<{ id: number; until: number; isShut: boolean }> {
  const { taking, until } = await getExamTimes(state)
  if (taking) return { id: EXAM, until, isShut: false }
  const isShut = await getLeagueData(state, fighterOf(state)).then(
    ({ fighting }) => !fighting,
    () => false,
  )
  return { id: LEAGUE, until, isShut }
}

/** Whether the player's clan is too small for the bosses. */
export async function isClanSmall(state: State): Promise<boolean> {
  const { count = BOSS_MEMBERS } = state.clan ? await getOnlyClanData(state, state.clan) : { count: 0 }
  return count < BOSS_MEMBERS
}
