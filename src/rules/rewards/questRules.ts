/*
 * Tells whether a quest can be collected and what it then pays, both for the chosen set, since the
 * need and the reward may differ by set.
 */
import type { QuestRecord } from './questRecords'
import { isComplete, valueForSet } from './questSets'
import type { RewardCounter } from './rewardRecords'

export const isCollectable = (quest: QuestRecord, set: number): boolean => isComplete(quest, set) && !quest.collected

/** What a quest pays in a set. */
export function rewardOf(quest: QuestRecord, set: number): { type: RewardCounter; amount: number } {
  // Type and amount switch together, and only if both BW lists are there, so a type is never
  // paired with an amount from the other pair. The bonus in set 1 pays 2 `superChests`.
  const type = quest.rewardBW && quest.amountBW ? quest.rewardBW : quest.reward
  const amount = quest.rewardBW && quest.amountBW ? quest.amountBW : quest.amount
  return { type: valueForSet<RewardCounter>(type ?? 'points', set) ?? 'points', amount: valueForSet(amount ?? 0, set) ?? 0 }
}
