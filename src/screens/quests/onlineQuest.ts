import { ask } from '../../requests/ask'
import { EXAM, LEAGUE } from '../../rules/rewards/questRules'
import type { State } from '../../state/state'

type ExamAnswer = [users: unknown, exams: { taking: string; nextTime: number }[], ...unknown[]]

/** The online quest of the day is an exam while one can be taken, and the League otherwise. */
export async function getOnlineQuest(where: Pick<State, 'server' | 'language'>): Promise<{ id: number; until: number }> {
  const [, exams] = await ask<ExamAnswer>(where, 'get-exam-data')
  const exam = exams[0]
  if (!exam) throw new Error('No exam')
  return { id: String(exam.taking) === 'true' ? EXAM : LEAGUE, until: Number(exam.nextTime) }
}
