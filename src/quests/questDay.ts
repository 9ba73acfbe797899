import { ask } from '../app/requests'
import type { State } from '../app/state'
import { valueForSet } from '../rules/questSets'
import type { QuestRecord, RewardCounter } from '../rules/records'

/** The sets that a player can choose, in the order of a quest's lists. Only who has a clan can choose the last two. */
export const questSets = [
  { name: 'Long', needed: 10 },
  { name: 'Short', needed: 10 },
  { name: 'Offline', needed: 6 },
  { name: 'BW/Clan', needed: 6, clan: true },
  { name: 'BW/Clan', needed: 6, clan: true },
] as const
export const OFFLINE = 2

export const EXAM = 4
export const LEAGUE = 5
export const SPEECH = 17

export const isComplete = (quest: QuestRecord, set: number): boolean =>
  quest.completed >= (valueForSet(quest.neededToComplete, set) ?? Number.POSITIVE_INFINITY)

export const isCollectable = (quest: QuestRecord, set: number): boolean => isComplete(quest, set) && !quest.collected

/** What a quest pays in a set. */
export function rewardOf(quest: QuestRecord, set: number): { type: RewardCounter; amount: number } {
  const type = quest.rewardBW && quest.amountBW ? quest.rewardBW : quest.reward
  const amount = quest.rewardBW && quest.amountBW ? quest.amountBW : quest.amount
  return { type: valueForSet<RewardCounter>(type ?? 'points', set) ?? 'points', amount: valueForSet(amount ?? 0, set) ?? 0 }
}

type ExamAnswer = [users: unknown, exams: { taking: string; nextTime: number }[], ...unknown[]]

/** The online quest of the day is an exam while one can be taken, and the League otherwise. */
export async function getOnlineQuest(where: Pick<State, 'server' | 'language'>): Promise<{ id: number; until: number }> {
  const [, exams] = await ask<ExamAnswer>(where, 'get-exam-data')
  const exam = exams[0]
  if (!exam) throw new Error('No exam')
  return { id: String(exam.taking) === 'true' ? EXAM : LEAGUE, until: Number(exam.nextTime) }
}
