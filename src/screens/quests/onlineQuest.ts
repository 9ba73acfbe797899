import { getExamTimes } from '../../requests/exams'
import { EXAM, LEAGUE } from '../../rules/rewards/questRules'
import type { State } from '../../state/state'

/** The online quest of the day is an exam while one can be taken, and the League otherwise. */
export async function getOnlineQuest(where: Pick<State, 'server' | 'language'>): Promise<{ id: number; until: number }> {
  const { taking, until } = await getExamTimes(where)
  return { id: taking ? EXAM : LEAGUE, until }
}
