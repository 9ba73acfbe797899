import type { Where } from '../../requests/ask'
import { getExamTimes } from '../../requests/exams'
import { EXAM, LEAGUE } from '../../rules/rewards/questRules'

/** The online quest of the day is an exam while one can be taken, and the League otherwise. */
export async function getOnlineQuest(where: Where): Promise<{ id: number; until: number }> {
  const { taking, until } = await getExamTimes(where)
  return { id: taking ? EXAM : LEAGUE, until }
}
